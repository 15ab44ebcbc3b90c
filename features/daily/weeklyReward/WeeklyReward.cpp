#include "features/daily/weeklyReward/WeeklyReward.h"

#include <algorithm>

#include "features/daily/weeklyReward/WeeklyRewardPanel.h"
#include "features/hud/MainFacade.h"
#include "features/store/Store.h"
#include "game/goods/ClientTools.h"
#include "game/tables/Daily.h"
#include "game/ui/GetAssetsManager.h"
#include "game/window/GotoWindow.h"
#include "game/window/SystemOpen.h"
#include "game/window/Unfinished.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Daily.h"

namespace {
constexpr uint32_t lastDay = 7;

void ask() { App::socket.send(P11205()); }
}  // namespace

// Days that the server leaves out have not come yet.
void WeeklyRewardDataManager::weeklyDataLoaded(const U11205& state) {
  weeklyData.clear();
  for (size_t i = 0; i < std::size(firstDays); ++i) {
    const U11205DayList told = i < state.dayList.size() ? state.dayList[i] : U11205DayList();
    weeklyData.push_back({static_cast<int>(i), firstDays[i].list(), told.day, told.isSign != 0, told.isGet != 0});
  }
  const bool lastCame = state.dayList.size() >= lastDay && state.dayList[lastDay - 1].isSign;
  draws_ = lastCame ? !state.card1 + !state.card2 : 0;
  showIcon = std::ranges::all_of(weeklyData, [](const WeeklyRewardVo& day) { return day.isSign && day.isGet; });
  over_ = showIcon && state.card1 && state.card2;
  markIcon();
  App::gameBus.sendMsg(WeeklyRewardMsg::WEEKLY_REWARD_LOADED);
}

int WeeklyRewardDataManager::waiting() const {
  return static_cast<int>(std::ranges::count_if(weeklyData, &WeeklyRewardVo::isClaimable)) + draws_;
}

void WeeklyRewardDataManager::markIcon() const {
  using namespace MainIconMsg;
  if (over_) App::gameBus.sendMsg(REMOVE_ONE_ICON, MainIconId::WEEKLY_REWARD);
  App::gameBus.sendMsg(CHANGE_ICON_NUM, MainIconId::WEEKLY_REWARD, waiting());
  App::gameBus.sendMsg(waiting() ? ADD_ICON_EFFECT : REMOVE_ICON_EFFECT, MainIconId::WEEKLY_REWARD);
}

void WeeklyRewardFacade::claim(const WeeklyRewardVo& day, BitmapButton* button) {
  if (!day.isClaimable()) return;
  ClientTools::claim(request, {.day = day.day}, button, day.rewardArr);
}

void WeeklyRewardFacade::draw(Draw which, BitmapButton* button) {
  request.send({.day = lastDay, .extra = static_cast<uint32_t>(which)}, button,
               [which] { StoreFacade::expectCards(WindowName::WEEKLY_REWARD_PANEL, which == PICKED ? PICKED_CARD : GOD_CARD); });
}

void WeeklyRewardFacade::claimed(const P11206& asked) {
  const auto day = std::ranges::find(dataManager.weeklyData, asked.day, &WeeklyRewardVo::day);
  if (day != dataManager.weeklyData.end()) GetAssetsManager::showGetAssetsEffect(day->rewardArr);
}

void WeeklyRewardFacade::init() {
  systemOpen.whenOpen(SystemOpenType::WEEKLY_REWARD, &ask);
  App::gameBus.registerMsg(MainMsg::OPEN_MAIN_TOTAL_UI, {&dataManager, &WeeklyRewardDataManager::markIcon});
  App::socket.addCMD<U11205>([](const U11205& state) { dataManager.weeklyDataLoaded(state); });
  Unfinished::bindTomorrow(TaskWindowType::WEEKLY_REWARD, [] { return !dataManager.showIcon; });
  WindowManager::bind<WeeklyRewardPanel>(WindowName::WEEKLY_REWARD_PANEL);
}
