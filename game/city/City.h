#pragma once
#include "game/city/CityDataManager.h"

// What the city hears on the bus, and what it tells. `building` is a BuildId.
namespace CityMsg {
inline constexpr const char* OPEN_CITY = "CityMsgopen_city";
inline constexpr const char* CLOSE_CITY = "CityMsgclose_city";  // log-off: the scene is gone
inline constexpr const char* ENTER_CITY = "CityMsgenter_city";  // nothing covers the city any more
inline constexpr const char* EXIT_CITY = "CityMsgexit_city";
inline constexpr const char* CITY_BUILDLIST_START = "CityMsgcity_buildlist_start";  // all buildings have come
inline constexpr const char* CITY_BUILD_UPDATE = "CityMsgcity_build_update";        // data: the CityBuildVo
inline constexpr const char* ADD_ONE_BUILD = "CityMsgadd_one_build";                // building: it has been unlocked
inline constexpr const char* ADD_ONE_PEOPLE = "CityMsgadd_one_people";              // data: the CityBuildVo
inline constexpr const char* HARVESTED = "CityMsgharvested";                        // building
inline constexpr const char* FARM_UPDATE = "farm_farmFood_update";                  // its stock has grown; every second
inline constexpr const char* MARKET_UPDATE = "goldStone_stoneCoin_update";

// What other features raise over a building and take away again. It is kept until log-off, whether the building is there or not.
inline constexpr const char* CHARGE_TIP_NUM = "CityMsgcharge_tip_num";              // [building, number]
inline constexpr const char* ADD_MESSAGE_EFFECT = "CityMsgadd_message_effect";      // [building]
inline constexpr const char* REMOVE_MESSAGE_IMAGE = "CityMsgremove_message_image";  // [building]
inline constexpr const char* ADD_HARVEST_EFFECT = "CityMsgadd_harvest_effect";      // [building]: allies ask for support
inline constexpr const char* REMOVE_HARVEST_IMAGE = "CityMsgremove_harvest_image";  // [building]
}  // namespace CityMsg

// A harvest flies to what bears this name on the main UI layer: the icon of that GoodsType.
std::string harvestGoal(int goodsType);

// The player's city: its buildings, its people, and the scene that shows them.
struct CityFacade {
  static void init();
  static inline CityDataManager dataManager;
};
