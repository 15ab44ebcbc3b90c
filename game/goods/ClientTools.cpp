#include "game/goods/ClientTools.h"

#include "game/core/GameManager.h"
#include "game/core/StringTool.h"
#include "game/goods/CardBook.h"
#include "game/protocol/Shop.h"
#include "game/tables/MessageUtils.h"
#include "game/tables/TypeCodes.h"
#include "game/tables/Vip.h"
#include "game/ui/Message.h"
#include "game/window/Alert.h"
#include "game/window/Request.h"
#include "game/window/WindowManager.h"
#include "game/window/WindowName.h"

using namespace MessageUtils;
using StringTool::changeTxt;

namespace {
constexpr int rechargeTab = 1, foodPack = 12500;
const PlayerVo& player = GameManager::playerVo;
Object owner;  // of the answers to alerts: they stay valid for the whole run

Request<P10635, U10635> purchase;
void buy(int type, Amount num) { purchase.send({.type = static_cast<uint32_t>(type), .num = static_cast<uint32_t>(num)}); }

void offerDiamonds() {
  Alert::showMsg(
      CLIENT_TOOLS_8,
      [] {
        if (WindowManager::isOpen(WindowName::STORE_VIEW))
          App::gameBus.sendMsg(StoreMsg::CHANGE_TAB_UPDATE, rechargeTab);
        else
          WindowManager::openWindow(WindowName::STORE_VIEW, rechargeTab);
      },
      Alert::NOTICE, CLIENT_TOOLS_9);
}

Amount priceOfCoin(Amount coin) { return std::max<Amount>(1, (coin + 499) / 500); }

void buyCoin(Amount coin) {
  if (coin > player->coinMax) return Alert::showMsg(CLIENT_TOOLS_14, {}, Alert::NOTICE);
  if (coin > 0) buy(GoodsType::COIN, coin);
}

void offerCoin(Amount needed) {
  if (needed > player->coinMax) {
    return Alert::showMsg(CLIENT_TOOLS_3, [] { WindowManager::openWindow(WindowName::BUILDLIST_VIEW, 1); });
  }
  const Amount missing = needed - player->coinNum, refill = player->coinMax - player->coinNum;
  Alert::showRes(changeTxt(CLIENT_TOOLS_10, missing), Alert::BUY_OR_REFILL, GoodsType::GOLD, priceOfCoin(missing),
                 {&owner, [missing] { buyCoin(missing); }},
                 {.goesBy = [] { return player->coinNum; },
                  .refillMsg = changeTxt(CLIENT_TOOLS_12, refill),
                  .refillPrice = priceOfCoin(refill),
                  .refill = {&owner, [refill] { buyCoin(refill); }}});
}

struct Check {
  int type;
  const char* notice;
  void (*offer)(Amount needed) = nullptr;
};
}  // namespace

Amount ClientTools::held(int moneyType) {
  const AllianceVo& alliance = GameManager::alliance;
  switch (moneyType) {
    case GoodsType::GOLD: return player->goldNum;
    case GoodsType::COIN: return player->coinNum;
    case GoodsType::FOOD: return player->foodNum;
    case GoodsType::GOODS: return player->mate;
    case GoodsType::BARRACK: return player->barrackNum;
    case GoodsType::MEDAL: return player->cup;
    case GoodsType::WILL: return player->will;
    case GoodsType::REFRESH: return player->fToken;
    case GoodsType::ADVANCE: return player->jToken;
    case GoodsType::FEAT: return player->feat;
    case GoodsType::PSTONE: return player->pStone;
    case GoodsType::GODSOUL: return player->mStone;
    case GoodsType::CHALLENGE: return player->cToken;
    case GoodsType::JEWEL: return player->jewelry;
    case GoodsType::MATERIALS: return alliance.coin;
    case GoodsType::MATE: return alliance.mate;
    case GoodsType::CONTRIBUTE: return alliance.contribute;
    default: return 0;
  }
}

bool ClientTools::canBuy(Amount moneyNum, int moneyType, bool needTip) {
  const Check checks[] = {
      {GoodsType::GOLD, CLIENT_TOOLS_1, [](Amount) { offerDiamonds(); }},
      {GoodsType::COIN, CLIENT_TOOLS_2, offerCoin},
      {GoodsType::FOOD, CLIENT_TOOLS_4, [](Amount) { needBuyFood(); }},
      {GoodsType::WILL, CLIENT_TOOLS_5},
      {GoodsType::FEAT, CLIENT_TOOLS_6},
      {GoodsType::MATERIALS, CLIENT_TOOLS_7},
  };
  const Check* check = std::ranges::find(checks, moneyType, &Check::type);
  if (check == std::end(checks) || moneyNum <= held(moneyType)) return true;
  if (check->offer && !needTip)
    check->offer(moneyNum);
  else
    Message::show(check->notice);
  return false;
}

void ClientTools::needBuyFood(bool foodLess) {
  constexpr std::string_view shortage = "粮草不足，";  // both texts begin with it
  const auto text = [=](const std::string& full) { return foodLess ? full : full.substr(shortage.size()); };
  const int allowed = vipData.count(VipFunctionType::FOOD_BUY_CNT), bought = allowed - stock.foodPurchases;
  if (stock.foodPurchases <= 0) {
    return Alert::showMsg(text(CLIENT_TOOLS_15), [] {
      WindowManager::closeWindow(WindowName::FARM_PANEL);
      WindowManager::openWindow(WindowName::VIP_VIEW);
    });
  }
  const int price = 500 * bought + 500;
  Alert::showRes(text(changeTxt(CLIENT_TOOLS_17, price, foodPack, bought + 1, allowed)), Alert::BUY, GoodsType::GOLD, price,
                 [] { buy(GoodsType::FOOD, foodPack); }, {.goesBy = [] { return stock.foodPurchases; }});
}

void ClientTools::receive(const std::vector<RewardTuple>& rewards, const Value::Function& take) {
  Amount silver = player->coinNum, food = player->foodNum;
  for (const RewardTuple& reward : rewards) {
    if (reward.type == GoodsType::COIN && (silver += reward.val1) > player->coinMax)
      return Alert::showMsg(changeTxt(CLIENT_TOOLS_16, "白银"), take);
    if (reward.type == GoodsType::FOOD && (food += reward.val1) > player->foodMax)
      return Alert::showMsg(changeTxt(CLIENT_TOOLS_16, "粮草"), take);
  }
  take({});
}
