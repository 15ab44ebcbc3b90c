#include "features/battle/BattleFacade.h"
#include "features/hud/MainFacade.h"
#include "features/snatch/Snatch.h"
#include "features/snatch/SnatchPVPView.h"
#include "features/snatch/SnatchView.h"
#include "game/core/GameManager.h"
#include "game/tables/Vip.h"
#include "game/window/GotoWindow.h"
#include "game/window/Privileges.h"
#include "game/window/SystemOpen.h"
#include "game/window/Unfinished.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Contests.h"

namespace {
constexpr int firstLevel = 30;
SnatchPVPDataManager& data() { return SnatchFacade::pvpDataManager; }
int tries() { return data().snatchPvpData ? static_cast<int>(data().snatchPvpData->cnt) : 0; }

Request<P11801, U11801> holders{{.covered = true}};
Request<P11805, U10510, U11805> fight{{.covered = true}};
Request<P11803, U11800> purchase;  // answered by the new count

void triesCame(const U11800& state) {
  data().snatchPvpData = state;
  App::gameBus.sendMsg(MainIconMsg::CHANGE_ICON_NUM, MainIconId::STRIVE2, tries());
  App::gameBus.sendMsg(SnatchMsg::PVP_UPDATE);
}

void offerTries(BitmapButton& button) {
  Privileges::offerMore(
      {.question = "是否花费{0}钻石购买{1}次夺宝次数?\n这是今日的第{2}次购买,\n当前VIP等级每日购买次数上限是{3}次",
       .firstPrice = 30,
       .dearer = 10,
       .amount = SnatchPVPDataManager::maxCnt,
       .most = vipData.count(VipFunctionType::SNATCH_BUY_CNT),
       .bought = [] { return Privileges::boughtWhenEmpty(data().snatchPvpData); }},
      {&button, [&button] { purchase.send({}, &button); }});
}
}  // namespace

Request<P10123, U10123> SnatchFacade::combine{
    {.succeeded = [](const U10123& made) { App::gameBus.sendMsg(SnatchMsg::COMBINE_SUCCEED, made.baseId); },
     .refused = [] { App::gameBus.sendMsg(SnatchMsg::PANEL_UPDATE); },
     .unanswered = [] { App::gameBus.sendMsg(SnatchMsg::PANEL_UPDATE); }}};

void SnatchFacade::requestSnatchPanel() {
  if (GameManager::playerVo->level >= firstLevel) App::socket.send(P11800());
}

void SnatchFacade::requestSnatchPvp() { holders.send({}); }

void SnatchFacade::snatchFrom(const PlayerId& holder, BitmapButton& button) {
  if (!data().snatchPvpData) return;
  if (!tries()) return offerTries(button);
  if (!BattleUtils::getByBarrackFill(WindowName::SNATCH_PVP_VIEW)) return;
  P11805 ask;
  ask.player = holder, ask.chipId = static_cast<uint32_t>(dataManager.targetSnatchChip);
  fight.send(ask, &button);
}

void SnatchFacade::init() {
  systemOpen.whenOpen(SystemOpenType::SNATCH, &requestSnatchPanel);
  App::socket.addCMD<U11800>(&triesCame);
  App::socket.addCMD<U11801>([](const U11801& list) {
    data().setData(list);
    App::gameBus.sendMsg(SnatchMsg::PVP_LIST_UPDATE);
  });
  WindowManager::bind<SnatchView>(WindowName::SNATCH_VIEW);
  WindowManager::bind<SnatchPVPView>(WindowName::SNATCH_PVP_VIEW);
  Unfinished::bind(TaskWindowType::SNATCH, &tries);
  BattleKinds::bind(BattleType::SNATCH, {.back = WindowName::SNATCH_PVP_VIEW});
}
