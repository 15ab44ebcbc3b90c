/*
 * Keeps what the player has bought in the alliance's shop and sends his purchases. After the game
 * starts it asks for the counts; the answer fills isBuyDic and is announced on the bus, so that an
 * open shop can rebuild its list. That list joins the table of articles with the counts on demand.
 */
#include "features/alliance/shop/AllianceShop.h"

#include "features/alliance/discuss/Discuss.h"
#include "features/alliance/shop/AllianceShopPanel.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Alliance.h"

namespace {
constexpr int lastIndex = 255;  // that the request can name
}  // namespace

// An article without a count is taken as not bought yet. Rows numbered 0 or above 255 are left
// out. Entries point at the table's rows and don't copy them.
std::vector<AllianceExchangeVo> AllianceShopDataManager::exchangeShoplist() const {
  std::vector<AllianceExchangeVo> list;
  for (const AllianceShopConfig& row : leagueData.rows()) {
    const auto bought = isBuyDic.find(row.index);
    if (row.index > 0 && row.index <= lastIndex) list.push_back({&row, bought == isBuyDic.end() ? 0 : bought->second});
  }
  return list;
}

// Without a record of the shop building nothing is locked; with one at level 2, articles for level
// 3 are.
bool AllianceShopDataManager::isLocked(int level) {
  const DiscussBuildVo* shop = DiscussFacade::dataManager.getBuildVo(AllianceBuildType::SHOP);
  return shop && shop->lev < level;
}

Request<P10651, U10651> AllianceShopFacade::exchange{{.done = "兑换成功", .anyButZero = true}};

void AllianceShopFacade::buy(const AllianceExchangeVo& article, BitmapButton* button) {
  if (GameManager::alliance.contribute >= article.config->price)
    return void(exchange.send({.idx = static_cast<uint32_t>(article.config->index)}, button));
  if (!article.left()) return Message::show("主公，该物品兑换次数已满，请明天再来");
  WindowManager::openWindow(WindowName::ALLIANCE_SHOPPANEL_NOTICE, std::string(tooLittle));
}

void AllianceShopFacade::init() {
  App::socket.addCMD<U10650>([](const U10650& told) {
    for (const U10650LimitBuyList& is : told.limitBuyList)
      dataManager.isBuyDic[static_cast<int>(is.id)] = static_cast<int>(is.buyNum);
    App::gameBus.sendMsg(AlliancePossessionMsg::ALLIANCE_SHOP_MSG_UPDATE);
  });
  App::gameBus.registerMsg(GameEvent::GAME_START, [] { App::socket.send(P10650()); });
  WindowManager::bind<AllianceShopPanel>(WindowName::ALLIANCE_SHOP_PANEL);
  WindowManager::bind<AllianceShopNoticePanel>(WindowName::ALLIANCE_SHOPPANEL_NOTICE);
}
