#pragma once
#include "features/city/CityDataManager.h"
#include "game/core/GameBus.h"

// What the city hears on the bus, and what it tells. A number that comes first is a BuildId.
namespace CityMsg {
inline constexpr Msg<> OPEN_CITY{"CityMsgopen_city"};
inline constexpr Msg<> CLOSE_CITY{"CityMsgclose_city"};                      // log-off: the scene is gone
inline constexpr Msg<> CITY_BUILDLIST_START{"CityMsgcity_buildlist_start"};  // all buildings have come
inline constexpr Msg<Ref<CityBuildVo>> CITY_BUILD_UPDATE{"CityMsgcity_build_update"};
inline constexpr Msg<int> ADD_ONE_BUILD{"CityMsgadd_one_build"};  // it has been unlocked
inline constexpr Msg<int> SHOW_BUILDING{"CityMsgshow_building"};  // the map moves there, if it has to
inline constexpr Msg<Ref<CityBuildVo>> ADD_ONE_PEOPLE{"CityMsgadd_one_people"};
inline constexpr Msg<int> HARVESTED{"CityMsgharvested"};
inline constexpr Msg<> FARM_UPDATE{"farm_farmFood_update"};  // its stock has grown; every second
inline constexpr Msg<> MARKET_UPDATE{"goldStone_stoneCoin_update"};

// What other features raise over a building and take away again. It is kept until log-off, whether the building is there or not.
inline constexpr Msg<int, int> CHARGE_TIP_NUM{"CityMsgcharge_tip_num"};  // and the number
inline constexpr Msg<int> ADD_MESSAGE_EFFECT{"CityMsgadd_message_effect"};
inline constexpr Msg<int> REMOVE_MESSAGE_IMAGE{"CityMsgremove_message_image"};
inline constexpr Msg<int> ADD_HARVEST_EFFECT{"CityMsgadd_harvest_effect"};  // allies ask for support
inline constexpr Msg<int> REMOVE_HARVEST_IMAGE{"CityMsgremove_harvest_image"};
}  // namespace CityMsg

// A harvest flies to what bears this name on the main UI layer: the icon of that GoodsType.
std::string harvestGoal(int goodsType);

// The player's city: its buildings, its people, and the scene that shows them.
struct CityFacade {
  static void init();
  static inline CityDataManager dataManager;
  static int getLevelOpen(int code);                  // the building that a code of the system-open table unlocks, or 0
  static int getGuided(const std::string& buttonId);  // the building that the guide knows by this, or 0
};
