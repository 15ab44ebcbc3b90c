#include "game/goods/ClientTools.h"

#include "game/core/GameManager.h"
#include "game/core/StringTool.h"
#include "game/goods/CardBook.h"
#include "game/protocol/Shop.h"
#include "game/tables/TypeCodes.h"
#include "game/tables/Vip.h"
#include "game/ui/Message.h"
#include "game/window/Privileges.h"
#include "game/window/Request.h"
#include "game/window/WindowManager.h"
#include "game/window/names/City.h"
#include "game/window/names/Store.h"

using StringTool::changeTxt;

namespace {
constexpr int rechargeTab = 1, foodPack = 12500;
const PlayerVo& player = GameManager::playerVo;
Object owner;  // of the answers to alerts: they stay valid for the whole run

Request<P10635, U10635> purchase;
void buy(int type, Amount num) { purchase.send({.type = static_cast<uint32_t>(type), .num = static_cast<uint32_t>(num)}); }

void offerDiamonds() {
  Alert::showNotice("钻石不足，您想获得更多钻石吗？", "点击充值", [] {
    if (WindowManager::isOpen(WindowName::STORE_VIEW)) App::gameBus.sendMsg(StoreMsg::CHANGE_TAB_UPDATE, rechargeTab);
    else WindowManager::visit(WindowName::STORE_VIEW, rechargeTab);
  });
}

Amount priceOfCoin(Amount coin) { return std::max<Amount>(1, (coin + 499) / 500); }

void offerCoin(Amount needed) {
  if (needed > player->coinMax) {
    return Alert::showMsg("主公，当前需要白银已超过当前仓库上限，是否前往升级仓库？",
                          [] { WindowManager::visit(WindowName::BUILDLIST_VIEW, 1); });
  }
  const Amount missing = needed - player->coinNum, refill = player->coinMax - player->coinNum;
  Alert::showRes(changeTxt("要购买所缺的{0}白银吗？", missing), GoodsType::GOLD, priceOfCoin(missing),
                 {&owner, [missing] { buy(GoodsType::COIN, missing); }},
                 {.goesBy = [] { return player->coinNum; },
                  .refillMsg = changeTxt("购买{0}白银补满白银库存", refill),
                  .refillPrice = priceOfCoin(refill),
                  .refill = {&owner, [refill] { buy(GoodsType::COIN, refill); }}});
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
      {GoodsType::GOLD, "您的钻石不足", [](Amount) { offerDiamonds(); }},
      {GoodsType::COIN, "您的白银不足", offerCoin},
      {GoodsType::FOOD, "您的粮草不足", [](Amount) { needBuyFood(); }},
      {GoodsType::WILL, "您的点将令不足"},
      {GoodsType::FEAT, "您的功勋不足"},
      {GoodsType::MATERIALS, "您的联盟物资不足"},
  };
  const Check* check = std::ranges::find(checks, moneyType, &Check::type);
  if (check == std::end(checks) || moneyNum <= held(moneyType)) return true;
  if (check->offer && !needTip) check->offer(moneyNum);
  else Message::show(check->notice);
  return false;
}

void ClientTools::needBuyFood(bool foodLess) {
  const int allowed = vipData.count(VipFunctionType::FOOD_BUY_CNT);
  Privileges::offerMore({.question = "确定花费{0}钻石立即购买{1}粮草吗？这是今日第{2}次购买，当前VIP每日可购买次数为{3}次。",
                         .firstPrice = 500,
                         .dearer = 500,
                         .amount = foodPack,
                         .most = allowed,
                         .bought = [allowed] { return allowed - stock.foodPurchases; },
                         .reason = foodLess ? "粮草不足，" : ""},
                        [] { buy(GoodsType::FOOD, foodPack); });
}

void ClientTools::receive(const std::vector<RewardTuple>& rewards, const Alert::Answer& take, const Alert::Basis& goesBy) {
  Amount silver = player->coinNum, food = player->foodNum;
  for (const RewardTuple& reward : rewards) {
    const char* full = reward.type == GoodsType::COIN && (silver += reward.val1) > player->coinMax ? "白银"
                       : reward.type == GoodsType::FOOD && (food += reward.val1) > player->foodMax ? "粮草"
                                                                                                   : nullptr;
    if (full)
      return Alert::showMsg(changeTxt("领取后{0}将超出仓库上限，超出部分将无法获取，是否确定领取？", full), take,
                            {.goesBy = goesBy});
  }
  take();
}
