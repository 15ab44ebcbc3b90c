/*
 * Keeps the player's achievements as the server reports them and passes the news on. The game's
 * start asks for the full list, which replaces everything; later changes swap single entries, and
 * both mark the icon and send a message for the view. A granted reward goes another way: claimed()
 * flags the entry and leaves it in place until the server sends what follows.
 */
#include "features/daily/achievement/Achievement.h"

#include <algorithm>

#include "features/daily/achievement/AchievementView.h"
#include "features/hud/MainFacade.h"
#include "game/core/GameEvent.h"
#include "game/ui/GetAssetsManager.h"
#include "game/window/GotoWindow.h"
#include "game/window/Unfinished.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Daily.h"

void AchievementDataManager::setAchievementList(const U10700& state) {
  achievementCnt = state.cnt, achievementMaxCnt = state.maxCnt;
  achievementList.clear();
  // config() looks its row up by id, so only ids that have a row in the table are let in.
  for (const U10700List& one : state.list)
    if (achievementData.find(static_cast<int>(one.id))) achievementList.push_back({one});
  markIcon();
}

// The next step takes the place of the one before.
void AchievementDataManager::changeAchievementList(const U10701& changes) {
  achievementCnt = changes.cnt;
  for (const U10701List& change : changes.list) {
    const int id = static_cast<int>(change.id);
    // A change fits the entry whose next step it is, or the same entry with new progress. If 12 is
    // in the list and its next() is 13, a change for 13 takes the place of 12, with isClaimed
    // false again. A change that fits no entry is passed over, so the list does not grow here.
    const auto place = std::ranges::find_if(
        achievementList, [id](const AchievementVo& one) { return one.config().next() == id || one.id() == id; });
    if (place != achievementList.end()) *place = {change};
  }
  markIcon();
}

// Points into the vector, so it must not be kept once the list is replaced. Null when no entry has
// this id.
AchievementVo* AchievementDataManager::getAchievementVo(int id) {
  const auto found = std::ranges::find(achievementList, id, &AchievementVo::id);
  return found == achievementList.end() ? nullptr : &*found;
}

std::vector<int> AchievementDataManager::getTabList(int tab) const {
  std::vector<int> places;
  for (size_t i = 0; i < achievementList.size(); ++i)
    if (achievementList[i].config().tabType == tab) places.push_back(static_cast<int>(i));
  return places;
}

std::vector<int> AchievementDataManager::finishTabList() const {
  std::vector<int> tabs;
  for (const AchievementVo& one : achievementList) {
    const int type = one.config().tabType, tab = type >= 0 && type < achievementTypes ? type : 0;
    if (one.isClaimable() && std::ranges::find(tabs, tab) == tabs.end()) tabs.push_back(tab);
  }
  return tabs;
}

int AchievementDataManager::finishNum() const {
  // Counts by the server's own flags; isClaimed does not lower the number.
  return static_cast<int>(std::ranges::count_if(achievementList, &AchievementVo::isClaimable));
}

void AchievementDataManager::markIcon() const {
  App::gameBus.sendMsg(MainIconMsg::CHANGE_ICON_NUM, MainIconId::ACHIEVEICON, finishNum());
}

void AchievementFacade::claimed(int id) {
  // The entry may be gone by the time the reply comes; the message below is sent all the same.
  if (AchievementVo* one = dataManager.getAchievementVo(id)) {
    one->isClaimed = true;
    GetAssetsManager::showGetAssetsEffect(one->config().reward.list());
  }
  App::gameBus.sendMsg(AchievementMsg::GET_REWARD_SUCCEED, id);
}

void AchievementFacade::init() {
  App::gameBus.registerMsg(GameEvent::GAME_START, [] { App::socket.send(P10700()); });
  App::gameBus.registerMsg(MainMsg::OPEN_MAIN_TOTAL_UI, {&dataManager, &AchievementDataManager::markIcon});
  App::socket.addCMD<U10700>([](const U10700& state) {
    dataManager.setAchievementList(state);
    App::gameBus.sendMsg(AchievementMsg::ACHIEVEMENT_LIST_UPDATE);
  });
  App::socket.addCMD<U10701>([](const U10701& changes) {
    dataManager.changeAchievementList(changes);
    App::gameBus.sendMsg(AchievementMsg::ACHIEVEMENT_LIST_UPDATE);
  });
  App::socket.addCMD<U10702>([] {});
  Unfinished::bind(TaskWindowType::ACHIEVEICON, [] { return dataManager.finishNum(); });
  WindowManager::bind<AchievementView>(WindowName::ACHIEVEMENT_VIEW);
}
