#include "features/daily/dailyReward/DailyReward.h"

#include <algorithm>

#include "features/battle/BattleFacade.h"
#include "features/daily/dailyReward/DailyRewardPanel.h"
#include "features/daily/dailyReward/DailyTaskPanels.h"
#include "features/hud/MainFacade.h"
#include "features/hud/MainIconClickManager.h"
#include "features/reward/GetReward.h"
#include "game/ui/GetAssetsManager.h"
#include "game/window/GotoWindow.h"
#include "game/window/SystemOpen.h"
#include "game/window/Unfinished.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Common.h"
#include "game/window/names/Daily.h"

namespace {
DailyRewardDataManager& manager() { return DailyRewardFacade::dataManager; }

const char* windowOf(const DailyTaskVo& task) {
  return task.config().type == DailyRewardConfig::question ? WindowName::DAILY_REWARD_QUESTION_PANEL
                                                           : WindowName::DAILY_REWARD_TASK_PANEL;
}

// One that is on top hears the news by itself: it isn't built anew under the player's finger.
void show(const char* window, const Value& data = {}) {
  if (WindowManager::targetWindow() != window) WindowManager::openWindow(window, data);
}

void offerReward() {
  WindowManager::closeAllWindows();
  const Callback<BitmapButton*> claim = [](BitmapButton* button) { DailyRewardFacade::claim.send({}, button); };
  WindowManager::openWindow(WindowName::GETREWARD_VIEW,
                            GetReward{manager().politicalVo->inHand().rewardList, "恭喜您获得以下奖励", claim});
}

void askForCount() { App::socket.send(P11906()); }
}  // namespace

PoliticalVo::PoliticalVo(const U11900& state)
    : nowId(static_cast<int>(state.nowId)), progress(static_cast<int>(state.progress)), isFinish(state.isFinish) {
  for (const U11900List& task : state.list) list.push_back({static_cast<int>(task.id), {task.reward.begin(), task.reward.end()}});
  if (!state.queue.empty()) ts = state.queue.front().ts;
}

// One that the list lacks can still be carried out, ignored or claimed.
DailyTaskVo PoliticalVo::inHand() const {
  const auto found = std::ranges::find(list, nowId, &DailyTaskVo::id);
  return found == list.end() ? DailyTaskVo{nowId} : *found;
}

void DailyRewardDataManager::openDailyReward() const {
  if (!politicalVo) return App::socket.send(P11900());
  if (BattleFacade::dataManager.isBattleScene) return;
  if (!politicalVo->nowId) return show(WindowName::DAILY_REWARD_PANEL);
  if (politicalVo->isFinish) return offerReward();
  const DailyTaskVo task = politicalVo->inHand();
  show(windowOf(task), task);
}

bool DailyRewardDataManager::tryToGetReward() const {
  if (!politicalVo || !politicalVo->nowId || !politicalVo->isFinish) return false;
  offerReward();
  return true;
}

void DailyRewardDataManager::politicalVoLoaded(const U11900& state) {
  WindowManager::closeWindow(WindowName::GETREWARD_VIEW);
  politicalVo.emplace(state);
  App::gameBus.sendMsg(DailyRewardMsg::POLITICAL_LOADED);
}

void DailyRewardDataManager::dayCntLoaded(const U11906& count) {
  dayCnt = static_cast<int>(count.dayCnt);
  markIcon();
  App::gameBus.sendMsg(DailyRewardMsg::COUNT_LOADED);
}

void DailyRewardDataManager::markIcon() const {
  if (systemOpen.isOpen(SystemOpenType::DAILY_REWARD))
    App::gameBus.sendMsg(MainIconMsg::CHANGE_ICON_NUM, MainIconId::DAILY_REWARD, std::max(0, mostADay - dayCnt));
}

void DailyRewardFacade::accepted(uint32_t id) {
  if (!WindowManager::isOpen(WindowName::DAILY_REWARD_PANEL) || !dataManager.politicalVo) return;
  const auto& list = dataManager.politicalVo->list;
  const auto task = std::ranges::find(list, static_cast<int>(id), &DailyTaskVo::id);
  if (task != list.end()) WindowManager::openWindow(windowOf(*task), *task, WindowName::DAILY_REWARD_PANEL);
}

void DailyRewardFacade::claimed() {
  if (dataManager.politicalVo) GetAssetsManager::showGetAssetsEffect(dataManager.politicalVo->inHand().rewardList);
}

void DailyRewardFacade::init() {
  systemOpen.whenOpen(SystemOpenType::DAILY_REWARD, &askForCount);
  App::gameBus.registerMsg(MainMsg::OPEN_MAIN_TOTAL_UI, {&dataManager, &DailyRewardDataManager::markIcon});
  App::gameBus.registerMsg(DailyRewardMsg::POLITICAL_LOADED, {&dataManager, &DailyRewardDataManager::openDailyReward});
  App::socket.addCMD<U11900>([](const U11900& state) { dataManager.politicalVoLoaded(state); });
  App::socket.addCMD<U11906>([](const U11906& count) { dataManager.dayCntLoaded(count); });

  const auto open = [] { dataManager.openDailyReward(); };
  MainIconClickManager::bind(MainIconId::DAILY_REWARD, open);
  GotoWindow::bind(TaskWindowType::DAILY_REWARD, open);
  Unfinished::bind(TaskWindowType::DAILY_REWARD, [] { return DailyRewardDataManager::mostADay - dataManager.dayCnt; });
  WindowManager::bind<DailyRewardPanel>(WindowName::DAILY_REWARD_PANEL);
  WindowManager::bind<DailyRewardTaskPanel>(WindowName::DAILY_REWARD_TASK_PANEL);
  WindowManager::bind<DailyRewardQuestionPanel>(WindowName::DAILY_REWARD_QUESTION_PANEL);
}
