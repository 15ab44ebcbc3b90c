// What waits is counted on the icons around the city, by each feature for itself. Whatever happens meanwhile, they say the same
// as after a new login, when the server tells everything anew.
#include "features/alliance/Alliance.h"
#include "features/city/City.h"
#include "features/daily/achievement/Achievement.h"
#include "features/friends/Friends.h"
#include "features/hud/MainFacade.h"
#include "features/hud/MainIconItem.h"
#include "features/hud/MainIconRule.h"
#include "features/mail/Mail.h"
#include "features/task/Task.h"
#include "game/window/names/Alliance.h"
#include "game/window/names/Social.h"
#include "tests/support/ReadWorld.h"

namespace {
// Both methods turn what the icons say into text for comparison. shown() closes all windows and
// reads the main icons; marks() leaves windows alone and adds single marks and buildings.
struct Badges : World {
  static std::string shown() {
    // What an event has sent must be answered before anything is read; the claims below only send
    // requests and rely on this.
    settle(), Loop::pass(2), settle();
    WindowManager::disposeAllWindow();  // news open by themselves, and some hide the icons
    Loop::pass(1);
    std::string all;
    for (const MainIconVo& icon : MainIconRule::all()) {
      const Ref<MainIconItem> item = MainFacade::getIconItem(icon.iconId);
      // An icon without a parent counts only on the stage, so one that appears or vanishes changes
      // the text too. One with a parent is read even off it.
      if (!icon.parent && !item->onStage()) continue;
      all += std::string(icon.picture) + " " + std::to_string(item->iconNum()) + (item->glows() ? " glows\n" : "\n");
    }
    return all;
  }
  // On all icons and buildings.
  static std::vector<std::string> marks() {
    settle(), Loop::pass(1);
    std::vector<std::string> all;
    for (const MainIconVo& icon : MainIconRule::all()) {
      const Ref<MainIconItem> item = MainFacade::getIconItem(icon.iconId);
      all.push_back(std::string(icon.picture) + " " + std::to_string(item->iconNum()));
      // A hidden mark leaves a dash, so that it differs from one that isn't there.
      for (const EffectMark* mark : ReadWorld::all<EffectMark>(*item)) all.back() += mark->isShown() ? " marked" : " -";
    }
    for (const auto& [id, building] : CityFacade::dataManager.getBuildList()) {
      const CityMarks& is = CityFacade::dataManager.marks(id);
      all.push_back(building->buildConfig().name + " " + std::to_string(is.tipNum) + (is.message ? " letter" : "") +
                    (is.support ? " call" : ""));
    }
    return all;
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
  // Nothing is reset between the events, so each meets the world as the ones before have left it.
  // Their order matters: "own 0" takes away what he owned while he grew.
  const std::pair<const char*, std::function<void()>> events[] = {
      {"he has come", [] {}},
      {"challenges are spent", [this] { tell("strive left 0"), tell("challenges 0"); }},
      {"rewards are claimed", [] { claimAchievements(), claimQuests(); }},
      {"he grows",
       [this] {
         for (const char* line : {"level 61", "vip 5", "buildings 61", "item 10003", "item 31050", "own 100000"}) tell(line);
       }},
      {"others act",
       [this] {
         for (const char* line : {"mail system 1", "friend asks 赵承志", "friend comes 柳望舒", "alliance calls", "attacked 300"})
           tell(line);
       }},
      {"he can pay for nothing", [this] { tell("own 0"); }},
      {"a beast's time runs out", [this] { tell("festival open 1 60"), settle(), tell("pass 120"); }},
      {"a day has gone by", [this] { tell("pass 86400"); }}};
  for (const auto& [what, happens] : events) {
    happens();
    // Has to be read before comeAgain(). shown() closes the windows both times, so only the login
    // lies between the two texts.
    const std::string before = shown();
    comeAgain();
    EXPECT_EQ(before, shown()) << what;
  }
}

TEST_F(Badges, GoOnceTheirNewsHaveBeenSeen) {
  const auto open = [](const char* window, const Value& tab) {
    WindowManager::openWindow(window, tab);
    EXPECT_TRUE(turnUntil([&] { return WindowManager::isOpen(window); }));
    Loop::pass(1);
  };
  // The first member is a line for tell(), the second what the player does to see that news; a
  // friend's name has to be tapped as well.
  const struct {
    const char* happens;
    std::function<void()> look;
  } news[] = {{"friend writes 柳望舒 今晚攻城", [&] { open(WindowName::FRIEND_PANEL, 0), tap("柳望舒"); }},
              {"mail system 1", [&] { open(WindowName::MAIL_VIEW, MailTabIndex::SYSTEM_MESSAGE); }},
              {"mail player 1", [&] { open(WindowName::MAIL_VIEW, MailTabIndex::PLAYER_MESSAGE); }},
              {"alliance says", [&] { open(WindowName::ALLIANCE_VIEW, AllianceTabType::CHAT); }},
              {"alliance calls", [&] { open(WindowName::ALLIANCE_VIEW, AllianceTabType::CHAT); }}};
  const auto leave = [] { WindowManager::disposeAllWindow(); };
  tell("pass 7200");  // until his allies have helped
  // The list is copied first, since an answer may change the one in the data manager while the
  // loop walks through it.
  for (const FriendVo& asks : std::vector(FriendFacade::dataManager.friendAddData)) FriendFacade::answer(asks.player, true);
  // Looks at everything once, so that news from before the test isn't part of the quiet state.
  for (const auto& [happens, look] : news) look(), settle(), leave();
  const auto quiet = marks();
  for (const auto& [happens, look] : news) {
    tell(happens);
    // Without this the next comparison would also hold if the news had never raised a mark.
    EXPECT_NE(ReadWorld::difference(quiet, marks()), "") << happens;
    look(), settle(), leave();
    EXPECT_EQ(ReadWorld::difference(quiet, marks()), "") << happens;
    // Here the window is open before the news comes and is closed last, so no second look can have
    // cleared the mark.
    look(), tell(happens), settle(), Loop::pass(1), settle(), leave();
    EXPECT_EQ(ReadWorld::difference(quiet, marks()), "") << happens << " while he looks";
  }
  AllianceFacade::look(GameManager::alliance.clan);
  EXPECT_EQ(ReadWorld::difference(quiet, marks()), "") << "the board comes again, and nothing on it is new";
}
