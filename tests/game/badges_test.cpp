// What waits is counted on the icons around the city, by each feature for itself. Whatever happens meanwhile, they say the same
// as after a new login, when the server tells everything anew.
#include "features/daily/achievement/Achievement.h"
#include "features/hud/MainFacade.h"
#include "features/hud/MainIconItem.h"
#include "features/hud/MainIconRule.h"
#include "features/task/Task.h"
#include "tests/support/World.h"

namespace {
struct Badges : World {
  static std::string shown() {
    settle(), Loop::pass(2), settle();
    WindowManager::disposeAllWindow();  // news open by themselves, and some hide the icons
    Loop::pass(1);
    std::string all;
    for (const MainIconVo& icon : MainIconRule::all()) {
      const Ref<MainIconItem> item = MainFacade::getIconItem(icon.iconId);
      if (!icon.parent && !item->onStage()) continue;
      all += std::string(icon.picture) + " " + std::to_string(item->iconNum()) + (item->glows() ? " glows\n" : "\n");
    }
    return all;
  }
  void comeAgain() {
    tell("close");
    Loop::pass(1);
    tap("确 定");
    enter();
  }
};

void claimAchievements() {
  for (const AchievementVo& one : AchievementFacade::dataManager.achievementList)
    if (one.isClaimable()) App::socket.send(P10710{.id = static_cast<uint32_t>(one.id())});
}
void claimQuests() {
  for (const int id : TaskFacade::dataManager.finished()) App::socket.send(P11301{.id = static_cast<uint32_t>(id)});
}
}  // namespace

TEST_F(Badges, AreThoseOfANewLogin) {
  const std::pair<const char*, std::function<void()>> events[] = {
      {"he has come", [] {}},
      {"challenges are spent", [this] { tell("strive left 0"), tell("challenges 0"); }},
      {"rewards are claimed", [] { claimAchievements(), claimQuests(); }},
      {"a beast's time runs out", [this] { tell("festival open 1 60"), settle(), tell("pass 120"); }},
      {"a day has gone by", [this] { tell("pass 86400"); }}};
  for (const auto& [what, happens] : events) {
    happens();
    const std::string before = shown();
    comeAgain();
    EXPECT_EQ(before, shown()) << what;
  }
}
