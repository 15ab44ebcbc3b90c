// What the server tells bit by bit comes to the same as what it tells at a login: each window says so.
#include <regex>
#include <set>

#include "game/window/WindowName.h"
#include "runtime/core/Random.h"
#include "tests/support/ReadWorld.h"

namespace {
struct NewLogin : ReadWorld {
  // About others, who don't rest meanwhile, or by lot; or he is led to where he was.
  static bool isOfTheMoment(const std::string& window) {
    using namespace WindowName;
    static const std::set<std::string> all{ACTIVITY_PANEL,          ALLIANCE_BARRACK,          ALLIANCE_BATTLE_APPLY_CLAN,
                                           ALLIANCE_BATTLE_CHAT,    ALLIANCE_BATTLE_CLANCLASH, ALLIANCE_BATTLE_CLASH,
                                           ALLIANCE_BATTLE_PANEL,   ALLIANCE_BATTLE_PROCEED,   CHAT_PANEL,
                                           SNATCH_PVP_VIEW,         THROUGH_EMBATTLE_PANEL,    WORLD_BOSS_PANEL,
                                           WORLD_BOSS_RANKING_PANEL};
    return all.contains(window);
  }
  std::map<std::string, Lines> everything() {
    static const std::regex passing("可收获.*|common/task/tanIcon ");
    std::map<std::string, Lines> said;
    eachOpening([&](const std::string& name, const Value& data, const std::string& title) {
      if (isOfTheMoment(name)) return;
      Random::seed(1);
      const BaseWindow* window = open(name, data);
      Lines& lines = said[title] = window ? describe(*window) : Lines{"closed"};
      for (std::string& line : lines) line = std::regex_replace(line, passing, "");
      WindowManager::disposeAllWindow();
      settle();
    });
    return said;
  }
};
}  // namespace

TEST_F(NewLogin, TellsNothingNew) {
  comeAgain();  // nothing is left of what only this client has been told
  for (const char* line :
       {"level 61", "vip 5", "buildings 61", "item 10003", "item 10014", "item 31050", "item 32040", "friend joins 赵承志",
        "friend joins 彭长风", "mail system 1", "mail player 1", "alliance stores 50000", "alliance steel 426",
        "alliance given 700", "attacked 300", "strive left 3", "challenges 1", "snatches 2", "assaults 1"})
    tell(line);
  rest();
  const std::map<std::string, Lines> before = everything();
  comeAgain();
  for (const auto& [title, lines] : everything()) EXPECT_EQ(difference(before.at(title), lines), "") << title;
}
