#pragma once
#include <map>
#include <optional>

#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/protocol/SideAdventures.h"
#include "game/tables/Adventures.h"
#include "game/window/Request.h"

namespace BronzeStageMsg {
inline constexpr Msg<> UPDATE_PANEL{"friendsupdatePanel"};
inline constexpr Msg<> FAVOUR_EFFECT{"friendsfavourEffect"};  // a gift has pleased; her new level is still to come
}  // namespace BronzeStageMsg

struct BronzeStageDataManager : DataManager<BronzeStageDataManager> {
  std::optional<U12900> state;         // with what all beauties together add to the army; none before the first reply
  std::map<int, U12900List> beauties;  // by id
  std::map<int, std::vector<U12930CList>> conquerors;
  int currentBeautyID = 1;  // whom the player has chosen: again after a lost battle
  uint32_t crit = 0;        // how many times over the last gift has counted, until that has been shown

  void setBeautyData(const U12900& reply);
  void setConquerorListData(const U12930& reply);
  const U12900List* getBeautyVo(int beautyID) const;
  const std::vector<U12930CList>& getConquerorPlayerList(int beautyID) const;
  bool isConquered(int beautyID) const;
  int currentUpdateID() const;  // the last of those whom the player has conquered; 0: none
};

namespace BronzeStageRule {
inline constexpr int freeFavours = 3;
bool isUnlock(int beautyID);
Amount getCanTrainCount();                           // on the HUD
int freeFavorsLeft();                                // today; only high VIP levels have any
std::string getPropertyDesc(int beautyID, int lev);  // what she adds on this level
std::string conquerTime(ServerTime moment);          // "2015.01.13"
}  // namespace BronzeStageRule

// Beauties are conquered one after the other, and trained with gifts for what they add to the whole army.
struct BronzeStageFacade {
  static void init();
  static inline BronzeStageDataManager dataManager;
  static void conquer(int beautyID, BitmapButton* button = nullptr);
  static Request<P12920, U12900, U12920> favour;  // until the state follows nobody knows how many are still free
};
