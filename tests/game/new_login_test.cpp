// What the server tells bit by bit comes to the same as what it tells at a login: each window says so.
#include <regex>
#include <set>

#include "game/core/ServerClock.h"
#include "game/socket/GameSocketManager.h"
#include "game/window/WindowName.h"
#include "runtime/text/TextField.h"
#include "tests/support/ReadWorld.h"

namespace {
// One that is shown, and when that was.
struct Time {
  std::string words;
  int64_t seconds = 0, unit = 1, now = ServerClock::now.seconds;

  std::string sentence() const { return std::regex_replace(words, std::regex("[0-9]+(天|小时|时|分钟|分|秒)?"), ""); }
  // Both run to the same moment or from the same, or stand.
  bool agrees(const Time& other) const {
    const int64_t passed = other.now - now, room = 3 + std::max(unit, other.unit);
    return std::ranges::any_of(std::array{-passed, passed, int64_t{0}},
                               [&](int64_t way) { return std::abs(seconds + way - other.seconds) <= room; });
  }
};

struct NewLogin : ReadWorld {
  // About others, who don't rest meanwhile, or by lot; or he is led to where he was.
  static bool isOfTheMoment(const std::string& window) {
    using namespace WindowName;
    static const std::set<std::string> all{ACTIVITY_PANEL,           ALLIANCE_BARRACK,          ALLIANCE_BATTLE_APPLY_CLAN,
                                           ALLIANCE_BATTLE_CHAT,     ALLIANCE_BATTLE_CLANCLASH, ALLIANCE_BATTLE_CLASH,
                                           ALLIANCE_BATTLE_PANEL,    ALLIANCE_BATTLE_PROCEED,   CHAT_PANEL,
                                           SNATCH_PVP_VIEW,          THROUGH_EMBATTLE_PANEL,    WORLD_BOSS_PANEL,
                                           WORLD_BOSS_RANKING_PANEL, UPCHANGEHERO_VIEW};
    return all.contains(window);
  }
  static void timesIn(const Sprite& part, std::vector<Time>& found) {
    static const std::regex time(
        "(?:([0-9]+)天)?(?:([0-9]+)(?:小时|时))?(?:([0-9]+)(?:分钟|分))?(?:([0-9]+)秒)?"
        "(?:(?:([0-9]+):)?([0-9]+):([0-9]{2}))?");
    constexpr int64_t lengths[] = {86400, 3600, 60, 1, 3600, 60, 1};
    for (size_t i = 0; i < part.count(); ++i) {
      const DisplayObject& object = part.child(i);
      if (!object.visible() || object.alpha() <= 0) continue;
      if (const auto* group = dynamic_cast<const Sprite*>(&object)) timesIn(*group, found);
      const std::string text = dynamic_cast<const TextField*>(&object) ? object.shownText() : "";
      for (std::sregex_iterator match(text.begin(), text.end(), time), end; match != end; ++match) {
        if (!match->length()) continue;
        Time& one = found.emplace_back(text);
        for (size_t place = 0; place < std::size(lengths); ++place)
          if ((*match)[place + 1].matched)
            one.seconds += lengths[place] * std::stoll((*match)[place + 1]), one.unit = lengths[place];
      }
    }
  }
  struct Said {
    Lines lines;
    std::vector<Time> times;
  };
  std::map<std::string, Said> everything() {
    static const std::regex passing("可收获.*|common/task/tanIcon");
    std::map<std::string, Said> said;
    eachOpening([&](const std::string& name, const Value& data, const std::string& title) {
      if (isOfTheMoment(name)) return;
      const BaseWindow* window = open(name, data);
      auto& [lines, times] = said[title];
      lines = window ? apart(describe(*window)) : Lines{"closed"};
      for (std::string& line : lines) line = std::regex_replace(line, passing, "");
      std::erase(lines, "");
      if (window) timesIn(*window, times);
      WindowManager::disposeAllWindow();
      settle();
    });
    return said;
  }

  // Each of its buttons once, and yes to whatever is asked.
  void useAll(const std::string& name, const Value& data, std::set<std::string>& tapped) {
    tapped.insert({"close", "common/window/btn_Back"});
    for (const BaseWindow* window = open(name, data); window; window = openAgain(name, data)) {
      const std::vector<PilotedGame::Button> all = buttonsOf(*window);
      const auto next = std::ranges::find_if(all, [&](const auto& button) { return tapped.insert(button.name).second; });
      if (next == all.end()) break;
      tap(next->at), rest();
      sayYes();
      WindowManager::disposeAllWindow(), settle();
      if (!App::socket.isSocketConnected()) enter();
    }
    WindowManager::disposeAllWindow(), settle();
  }
};
}  // namespace

TEST_F(NewLogin, TellsNothingNew) {
  comeAgain();  // nothing is left of what only this client has been told
  everything();
  tell("pass 90000");  // what the server has answered by then isn't true any more
  for (const char* line :
       {"level 61", "vip 5", "buildings 61", "item 10003", "item 10014", "item 31050", "item 32040", "friend joins 赵承志",
        "friend joins 彭长风", "mail system 1", "mail player 1", "alliance stores 50000", "alliance steel 426",
        "alliance given 700", "attacked 300", "strive left 3", "challenges 1", "snatches 2", "assaults 1"})
    tell(line);
  rest();
  const std::map<std::string, Said> before = everything();
  comeAgain();
  for (const auto& [title, now] : everything()) {
    const auto& [lines, times] = before.at(title);
    EXPECT_EQ(difference(lines, now.lines), "") << title;
    for (size_t i = 0; i < std::min(times.size(), now.times.size()); ++i)
      EXPECT_TRUE(times[i].agrees(now.times[i])) << title << ": " << times[i].words << ", then " << now.times[i].words;
  }
}

// Where he has chosen something, that is another now, and so are its words.
TEST_F(NewLogin, TellsNoOtherTimesAfterAllHeHasDone) {
  const auto useEverything = [&] {
    std::map<std::string, std::set<std::string>> tapped;  // by window
    eachOpening([&](const std::string& name, const Value& data, const std::string&) { useAll(name, data, tapped[name]); });
  };
  useEverything();
  for (const char* line : {"pass 90000", "hour 13"}) tell(line);  // nothing begins or ends soon
  useEverything();
  std::map<std::string, Said> before = everything();
  comeAgain();
  for (const auto& [title, now] : everything()) {
    std::vector<Time>& times = before.at(title).times;
    for (const Time& time : now.times) {
      const auto same = std::ranges::find(times, time.sentence(), &Time::sentence);
      if (same == times.end()) continue;
      EXPECT_TRUE(same->agrees(time)) << title << ": " << same->words << ", then " << time.words;
      times.erase(same);
    }
  }
}
