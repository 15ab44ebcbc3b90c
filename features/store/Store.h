#pragma once
#include <map>
#include <optional>

#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/protocol/Shop.h"
#include "game/protocol/Welfare.h"
#include "game/window/Request.h"

enum StoreTabType { CARDBAG, PROPS, RESOURCE, AVOIDWAR };

namespace StoreMsg {
inline constexpr Msg<> PANEL_UPDATE{"storestore_panel_update"};
}
namespace FirstChargeMsg {
inline constexpr Msg<> PANEL_UPDATE{"FirstChargeMsgpanel_update"};
}

// The kinds of draws. The last one is only offered after another.
enum StoreCardBagIndex { COMMON_CARD, PICKED_CARD, GOD_CARD, COMMON_TEN };

struct StoreCardBag {
  int assetType, num, cardAssetsId;  // what it costs, and whose picture it bears
  const char* describe;
};
const StoreCardBag& cardBag(int kind);

struct StoreAvoidWar {
  int id;
  const char* name;
  int price, freeDayNum, cdDays;
};
const std::vector<StoreAvoidWar>& avoidWars();

// What the mall sells, as the server last said.
class StoreDataManager : public DataManager<StoreDataManager> {
 public:
  bool firstRequest = false;  // the rarely needed lists have been asked for
  int currentInTabIndex = CARDBAG;
  std::optional<ServerTime> nextFree;  // of the picked draw
  std::map<int, U10619ItemList> props;
  std::map<int, U10618ItemList> resources;
  std::map<int, ServerTime> shieldEnds;  // when each peace shield can be bought again

  bool isFirstCharge = false, isGetFirstReward = false;
  std::vector<RewardTuple> firstReward;

  int64_t freeIn() const;  // seconds until the picked draw is free
  bool isFree(int kind) const;
  bool canBuy(int kind) const;
  Amount freeNum() const { return freeNum_; }
  void detection();  // counts the free draws
  void setFirstCharge(bool charged, bool claimed, const std::string& rewards);
  void markIcons() const;  // of the mall and of the first recharge: the main screen may open later than news come

 private:
  Amount freeNum_ = 0;
};

struct StoreFacade {
  static void init();
  static inline StoreDataManager dataManager;

  static Request<P10611, U10611> draw;
  static Request<P10620, U10620> recharge;
  static Request<P10621, U10621> buyResource;
  static Request<P10631, U10631> buyShield;
  static Request<P11215, U11215> claimFirstGift;

  // Another feature has heroes drawn; once they have been seen, this window shows again.
  static void expectCards(const std::string& backWindow, StoreCardBagIndex kind);
};
