/*
 * Runs the challenge contest and its exchange shop. Server messages go to handlers on the shared
 * StriveManager, which store the data and then announce it on the game bus. The facade's actions
 * check that stored data before sending a request. init connects the handlers, the battle's repeat
 * and return, and the window, so it must run before these messages are expected.
 */
#include "features/strive/Strive.h"

#include <algorithm>

#include "features/battle/BattleFacade.h"
#include "features/hud/MainFacade.h"
#include "features/strive/StrivePanel.h"
#include "game/core/GameManager.h"
#include "game/goods/ClientTools.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/GetAssetsManager.h"
#include "game/window/Alert.h"
#include "game/window/GotoWindow.h"
#include "game/window/Privileges.h"
#include "game/window/SystemOpen.h"
#include "game/window/Unfinished.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Contests.h"

namespace {
StriveManager& data() { return StriveFacade::dataManager; }

void showGains() {
  // Shows the reward kept by myRewardInfoLoaded, so nothing appears if that message has not come.
  if (data().myRewardInfoVo) GetAssetsManager::showGetAssetsEffect(data().myRewardInfoVo->gain);
}

Request<P11710, U10510, U11710> fight{
    {.refused = BattleFacade::notBegun, .unanswered = BattleFacade::notBegun, .covered = true, .anyButZero = true}};
Request<P11705, U11705> refill{{.done = "购买成功", .anyButZero = true}};

// An exchange names a place in the shop, whatever lies there by then: no new goods come before it, or between two of them.
Request<P10641, U10641> goods;
constexpr const char* busy = "店家正忙，请稍候再试！";

void askForState() {
  App::socket.send(P10546{.type = StriveFacade::reports});
  App::socket.send(P11700());
}

void challengeNow(const PlayerId& rival, BitmapButton* button) {
  P11710 request;
  request.player = rival;
  // Remembers the rival, since challengeAgain gets no rival from the battle result.
  fight.send(request, button, [rival] { data().lastTargetVo = rival; });
}

bool challengeAgain(const U10510&) {
  // False means that no rival has been remembered, so nothing was sent.
  if (!data().lastTargetVo) return false;
  challengeNow(data().lastTargetVo, nullptr);
  return true;
}

void offerRefill(BitmapButton& button) {
  Privileges::offerMore(
      {.question = "是否花费{0}钻石补满挑战次数？\n这是今日的第{2}次购买，\n当前VIP等级每日购买次数上限是{3}次。",
       .firstPrice = 20,
       .dearer = 20,
       .most = GameManager::playerVo->vipLev + 1,
       .bought = [] { return Privileges::boughtWhenEmpty(data().myChallengeInfo); }},
      {&button, [&button] { refill.send({}, &button); }});
}
}  // namespace

void StriveManager::showLeft() const {
  App::gameBus.sendMsg(MainIconMsg::CHANGE_ICON_NUM, MainIconId::STRIVE, static_cast<int>(challengesLeft()));
}

void StriveManager::challengeListLoaded(const U10546& reports) {
  // The message carries a type, so reports of another kind must not overwrite this list.
  if (reports.type != StriveFacade::reports) return;
  challengeList = reports.list;
  // Newest first; reports of the same second keep the order in which they came.
  std::ranges::stable_sort(challengeList, std::greater(), [](const U10546List& log) { return log.ts.seconds; });
  App::gameBus.sendMsg(StriveMsg::CHALLENGE_RECORD_LOADED);
  showLeft();
}

void StriveManager::myChallengeInfoLoaded(const U11700& info) {
  myChallengeInfo = info;
  App::gameBus.sendMsg(StriveMsg::MY_CHALLENGE_INFO_LOADED);
  // Both this message and the report list update the number on the main icon, so it is refreshed
  // whichever comes last.
  showLeft();
}

void StriveManager::myRewardInfoLoaded(const U11702& reward) {
  myRewardInfoVo = reward;
  App::gameBus.sendMsg(StriveMsg::MY_REWARD_INFO_LOADED);
}

void StriveManager::zhuluRankListLoaded(const U11701& ranks) {
  zhuluRankList = ranks.listTop;
  // The leaders and the ranks near the player become one list ordered by idx. A rank present in
  // both stays in twice, with the leaders' entry first.
  zhuluRankList.insert(zhuluRankList.end(), ranks.listNear.begin(), ranks.listNear.end());
  std::ranges::stable_sort(zhuluRankList, {}, &StriveRankVo::idx);
  App::gameBus.sendMsg(StriveMsg::ZHULU_RANK_LOADED);
}

void StriveManager::todayLuckyListLoaded(const U11703& lucky) {
  todayLuckyList = lucky.listLucky;
  App::gameBus.sendMsg(StriveMsg::TODAY_LUCKY_LOADED);
}

void StriveManager::yesterLuckyListLoaded(const U11704& lucky) {
  yesterLuckyList = lucky.lastListLucky;
  App::gameBus.sendMsg(StriveMsg::YESTERDAY_LUCKY_LOADED);
}

void StriveManager::shopInfoLoaded(const U10640& shop) {
  nextTime = shop.nextTime;
  exchangeShoplist.clear();
  for (const U10640Items& item : shop.items) {
    StriveExchangeVo& good = exchangeShoplist.emplace_back(StriveExchangeVo{item});
    // Limits come in a list of their own and are matched by index. A good without an entry keeps
    // the buyNum it was built with, and if several match, the last one counts.
    for (const U10640Limit& limit : shop.limit)
      if (limit.idx == good.index) good.buyNum = limit.num;
  }
  std::ranges::stable_sort(exchangeShoplist, {}, &StriveExchangeVo::index);
  App::gameBus.sendMsg(StriveMsg::EXCHANGE_SHOP_LOADED);
}

void StriveFacade::challenge(const PlayerId& rival, BitmapButton& button) {
  const auto& info = dataManager.myChallengeInfo;
  // A refill is offered only when the info has arrived and its count is 0. Before it arrives the
  // challenge is sent all the same.
  if (info && !info->cnt) return offerRefill(button);
  challengeNow(rival, &button);
}

Request<P11706, U11706> StriveFacade::claim{{.succeeded = showGains, .quiet = true}};

Request<P10642, U10642> StriveFacade::purchase{{.done = "兑换成功", .anyButZero = true}};

// The checks run in order: a restock under way, an index out of range, no exchanges left, then the
// price. Index 255 still passes and 256 is refused.
void StriveFacade::exchange(const StriveExchangeVo& good, BitmapButton& button) {
  constexpr uint32_t most = 255;  // that the request can name: a higher one would buy something else
  if (goods) return Message::show(busy);
  if (good.index > most) return Message::show("该商品暂时无法兑换");
  if (!good.left()) return Message::show("您今日的可兑换次数已用完");
  if (ClientTools::canBuy(good.price, static_cast<int>(good.priceType))) purchase.send({.index = good.index}, &button);
}

void StriveFacade::restock(BitmapButton& button) {
  const auto pay = [&button] {
    // Tested when the player agrees, not when the question appears, because another request may
    // have started in between. An exchange under way blocks a restock too, as its index refers to
    // the present goods.
    if (goods || purchase) return Message::show(busy);
    if (ClientTools::canBuy(restockPrice, GoodsType::GOLD)) goods.send({.flag = 1}, &button);
  };
  Alert::showRes("是否花费" + std::to_string(restockPrice) + "钻石刷新", GoodsType::GOLD, restockPrice, {&button, pay},
                 {.notTips = Alert::STRIVE_EXCHANGE, .goesBy = [] { return dataManager.nextTime; }});
}

void StriveFacade::restockInTime() {
  // Until the shop has sent a time, its seconds are zero and nothing is asked. Unlike restock it
  // passes flag 0, checks no price and stays silent when another request is under way.
  if (dataManager.nextTime.seconds && !goods && !purchase) goods.send({.flag = 0});
}

void StriveFacade::init() {
  // The first requests wait for the contest to be open to the player.
  systemOpen.whenOpen(SystemOpenType::STRIVE, &askForState);
  App::socket.addCMD<U10546>({&dataManager, &StriveManager::challengeListLoaded});
  App::socket.addCMD<U10640>({&dataManager, &StriveManager::shopInfoLoaded});
  App::socket.addCMD<U11700>({&dataManager, &StriveManager::myChallengeInfoLoaded});
  App::socket.addCMD<U11701>({&dataManager, &StriveManager::zhuluRankListLoaded});
  App::socket.addCMD<U11702>({&dataManager, &StriveManager::myRewardInfoLoaded});
  App::socket.addCMD<U11703>({&dataManager, &StriveManager::todayLuckyListLoaded});
  App::socket.addCMD<U11704>({&dataManager, &StriveManager::yesterLuckyListLoaded});
  // Accepts U11707 without acting on it.
  App::socket.addCMD<U11707>([] {});
  BattleKinds::bind(BattleType::RACING, {.again = challengeAgain, .back = WindowName::STRIVE_PANEL});
  // The count of unfinished business is read from the manager when asked for, so it follows the
  // latest info.
  Unfinished::bind(TaskWindowType::STRIVE_RANK, [] { return static_cast<int>(dataManager.challengesLeft()); });
  WindowManager::bind<StrivePanel>(WindowName::STRIVE_PANEL);
}
