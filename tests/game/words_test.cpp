// What every window shows in the lived-in world, and what changes in it at midnight, compared with what somebody has read:
// tests/accepted/words and tests/accepted/midnight have a file for each folder of windows.
#include <cxxabi.h>
#include <fstream>
#include <regex>
#include <set>

#include "features/activity/Activity.h"
#include "game/core/Days.h"
#include "game/core/ServerClock.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/WindowName.h"
#include "runtime/core/Random.h"
#include "runtime/text/Utf8.h"
#include "tests/support/Accepted.h"
#include "tests/support/ReadWorld.h"

namespace {
using std::filesystem::path;
const path source = SOURCE_FOLDER;
using Lines = ReadWorld::Lines;

// Where each class is written.
std::map<std::string, std::string> foldersOfClasses() {
  std::map<std::string, std::string> folders;
  static const std::regex definition("^(class|struct) ([A-Za-z0-9_]+)[^;]*$");
  for (const char* part : {"features", "game", "pilot"}) {
    for (const auto& file : std::filesystem::recursive_directory_iterator(source / part)) {
      std::ifstream in(file.path());
      std::smatch found;
      for (std::string line; file.is_regular_file() && std::getline(in, line);) {
        if ((line.starts_with("class ") || line.starts_with("struct ")) && std::regex_match(line, found, definition))
          folders.emplace(found[2], relative(file.path().parent_path(), source).string());
      }
    }
  }
  return folders;
}

std::string folderOf(const BaseWindow& window) {
  static const std::map<std::string, std::string> folders = foldersOfClasses();
  char* name = abi::__cxa_demangle(typeid(window).name(), nullptr, nullptr, nullptr);
  const std::string whole = name;
  std::free(name);
  const auto found = folders.find(whole.substr(whole.rfind(':') + 1));
  return found == folders.end() ? "others" : found->second;
}

struct LooksInWords : ReadWorld {
  // It is drawn by lot. On a card its characters stand apart.
  static void hideName(std::string& line) {
    const std::string& name = GameManager::playerVo->playerName;
    std::string apart;
    for (const char32_t character : Utf8::decode(name)) Utf8::append(apart += apart.empty() ? "" : " ", character);
    for (const std::string& written : {name, apart}) {
      if (const size_t at = line.find(written); at != line.npos && !name.empty()) line.replace(at, written.size(), "主公");
    }
  }
  // Others have been at work meanwhile.
  static bool isOfTheRealm(const std::string& window) {
    static const std::set<std::string> all{WindowName::SHOP_VIEW,
                                           WindowName::CREATION_ROLE_VIEW,
                                           WindowName::CHAT_PANEL,
                                           WindowName::ALLIANCE_VIEW,
                                           WindowName::FESTIVAL_BOSS,
                                           WindowName::FESTIVAL_BOSS_REWARD,
                                           WindowName::WORLD_BOSS_PANEL,
                                           WindowName::RANK_PANEL,
                                           WindowName::STRIVE_PANEL,
                                           WindowName::PVPMATCH_VIEW,
                                           WindowName::ALLIANCE_BATTLE_PANEL,
                                           WindowName::ALLIANCE_BATTLE_APPLY_CLAN,
                                           WindowName::ALLIANCE_BATTLE_CLANCLASH,
                                           WindowName::ALLIANCE_BATTLE_PROCEED};
    return all.contains(window);
  }

  // Of all windows, as they open by themselves.
  std::map<std::string, Lines> seenByANewLord() {
    std::map<std::string, Lines> seen;
    ActivityFacade::dataManager.currentSelectTabId = ActivityType::NOTICE;  // only the first lord of all begins with it
    for (const std::string& name : WindowManager::boundNames()) {
      if (isOfTheRealm(name) || name.starts_with("gallery_") || !open(name, {})) continue;
      Lines& lines = seen[name] = shown();
      static const std::regex realms(" ?effect_icon_|逐鹿排名：[0-9]+");  // icons glow for what goes on in the realm
      for (std::string& line : lines) hideName(line), line = std::regex_replace(line, realms, "");
      std::erase(lines, "[]");
      leave();
    }
    return seen;
  }

  std::map<std::string, std::string> files;
  void tell(const std::string& folder, const std::string& title, const Lines& lines) {
    std::string& file = files[folder.starts_with("features/") ? folder.substr(9) : folder];
    file += (file.empty() ? "" : "\n") + title + "\n";
    for (const std::string& line : lines) file += "  " + line + "\n";
  }
};

struct NewLordsWords : LooksInWords {
  void SetUp() override {}
};

// Each opening takes a day: a server of its own, so that what the others show doesn't depend on how many there are.
struct WordsAtMidnight : LooksInWords {};
// What moves, as it comes and goes: pictures without their number in a row of such.
struct ScenesInWords : LooksInWords {
  static std::set<std::string> scene() {
    static const std::regex number("[0-9]+$");
    std::set<std::string> all;
    for (const std::string& line : describe(screen->stage())) {
      if (!line.starts_with("[")) {
        all.insert(line);
        continue;
      }
      std::istringstream pictures(line.substr(1, line.size() - 2));
      for (std::string name; pictures >> name;) all.insert(std::regex_replace(name, number, ""));
    }
    return all;
  }
  void film(const std::string& file, int seconds) {
    std::set<std::string> before;
    for (int second = 0; second <= seconds; ++second) {
      const std::set<std::string> now = scene();
      Lines changes;
      for (const std::string& gone : before)
        if (!now.contains(gone)) changes.push_back("- " + gone);
      for (const std::string& come : now)
        if (!before.contains(come)) changes.push_back("+ " + come);
      if (!changes.empty()) tell(file, "after " + std::to_string(second) + " seconds", changes);
      before = now;
      settle(), Loop::pass(0.9);
    }
  }
};
}  // namespace

// The first lord of this client sees what the second does, after one who has lived long.
TEST_F(NewLordsWords, SayNothingOfTheLordBefore) {
  const std::map<std::string, Lines> first = seenByANewLord();
  LooksInWords::SetUp();
  for (const std::string& name : WindowManager::boundNames()) {
    for (const Value& data : openings(name)) open(name, data), leave();
  }
  World::tell("newcomer");
  Loop::pass(1);
  if (shows("确 定")) tap("确 定");
  enter();
  World::tell("sign 0");
  for (const auto& [name, lines] : seenByANewLord()) {
    const auto before = first.find(name);
    ASSERT_NE(before, first.end()) << name;
    EXPECT_EQ(difference(before->second, lines), "") << name;
  }
}

TEST_F(LooksInWords, AreAsAccepted) {
  tell("features/hud", "the icons around the city", shown(true));
  eachOpening([this](const std::string& name, const Value& data, const std::string& title) {
    if (const BaseWindow* window = open(name, data)) tell(folderOf(*window), title, shown());
    WindowManager::closeAllWindows(), settle(), Loop::pass(4);  // one that is kept says nothing of what it was about before
  });
  leave();
  // Only now: a tap may change what others show. The first item is mostly the chosen one, the second is another.
  eachOpening([this](const std::string& name, const Value& data, const std::string& title) {
    int tabs = 1;
    for (int tab = 0; tab < tabs; ++tab) {
      size_t count = 1;
      for (size_t tapped = 0; tapped < 2 * count; ++tapped) {
        if (const BaseWindow* window = open(name, data)) {
          tabs = tabsOf(*window);
          toTab(*window, tab);
          const auto lists = all<ScrollScreen>(*window);
          count = lists.size();
          const std::string folder = folderOf(*window);
          const Lines before = shown(true);
          const size_t list = tapped / 2, item = tapped % 2;
          if (list < count && tapOn(*lists[list], static_cast<int>(item))) {
            rest();
            tell(folder,
                 title + (tabs > 1 ? ", tab " + std::to_string(tab + 1) : "") + ", a tap in list " + std::to_string(list + 1) +
                     (item ? " on another" : ""),
                 changes(before, shown(true)));
          }
        }
        leave();
      }
    }
  });

  expectAccepted("words", files);
}

TEST_F(WordsAtMidnight, AreAsAccepted) {
  eachOpening([this](const std::string& name, const Value& data, const std::string& title) {
    if (name == WindowName::STRIVE_PANEL || name == WindowName::WORLD_BOSS_PANEL) return;  // about others, each day
    World::tell("pass " + std::to_string(Days::length - Days::passed({ServerClock::now.seconds + 1800})));
    rest();
    if (const BaseWindow* window = open(name, data)) {
      const std::string folder = folderOf(*window);
      const Lines evening = shown(true);
      World::tell("pass 3600");
      rest(), rest();
      if (const Lines night = changes(evening, shown(true)); !night.empty()) tell(folder, title, night);
    }
    leave();
  });
  expectAccepted("midnight", files);
}

TEST_F(ScenesInWords, AreAsAccepted) {
  Random::seed(1);
  WindowManager::disposeAllWindow();
  film("city", 10);
  const std::pair<const char*, const char*> fights[] = {{"fight", "battle 1 60 5 4"}, {"story", "battle 1 60 5 4 story"}};
  for (const auto& [name, fight] : fights) {
    World::tell(fight);
    await("embattle/btn_OpenFight");
    rest();
    tap("embattle/btn_OpenFight");
    await("battle/btn_Skip");
    film(name, 60);
    leave();
  }
  expectAccepted("scenes", files);
}
