#pragma once
#include <map>

#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/protocol/Shop.h"
#include "game/tables/Alliance.h"
#include "game/window/Request.h"

namespace AlliancePossessionMsg {
inline constexpr Msg<> ALLIANCE_SHOP_MSG_UPDATE{"AlliancePossessionallianceShopMsgUpdate"};
}

// An article with how often the player has bought it today.
struct AllianceExchangeVo {
  const AllianceShopConfig* config;
  int buyNum = 0;
  int left() const { return std::max(0, config->exchangeCount - buyNum); }
};
inline auto identityOf(const AllianceExchangeVo& is) { return is.config; }

// The alliance's shop, which takes the player's contribution.
class AllianceShopDataManager : public DataManager<AllianceShopDataManager> {
 public:
  std::map<int, int> isBuyDic;  // today, by article
  std::vector<AllianceExchangeVo> exchangeShoplist() const;
  static bool isLocked(int level);  // the shop isn't so high yet
};

struct AllianceShopFacade {
  static void init();
  static inline AllianceShopDataManager dataManager;
  static constexpr const char *tooLittle = "主公，你的联盟贡献值不够。", *howToEarn = "主公，您可通过以下方式增加贡献。";
  static Request<P10651, U10651> exchange;
  static void buy(const AllianceExchangeVo& article, BitmapButton* button);
};
