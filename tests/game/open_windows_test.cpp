// An open window says what it would say if it were opened now, whatever the player does in it and whatever happens meanwhile.
#include <regex>
#include <set>

#include "features/alliance/Alliance.h"
#include "features/task/Task.h"
#include "game/list/ClaimItem.h"
#include "game/platform/pilot/FindShown.h"
#include "game/platform/pilot/Pilot.h"
#include "game/protocol/Player.h"
#include "game/socket/GameSocketManager.h"
#include "game/ui/GameTab.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/TanIcon.h"
#include "game/ui/WayBack.h"
#include "game/window/GotoWindow.h"
#include "game/window/WindowName.h"
#include "standin/Feature.h"
#include "tests/support/ReadWorld.h"

namespace {
// Opens windows, taps in them and compares their words with those of the same window opened
// afresh. The count of requests tells which taps concerned the server and so need that comparison.
struct OpenWindows : ReadWorld {
  static inline int asked = 0;  // how often a client wanted something of the server
  static void SetUpTestSuite() {
    World::SetUpTestSuite();
    // Each answer is replaced in place by one that counts and then calls the old one. The old one
    // is captured by value, as a reference would lead the new answer back to itself.
    for (auto& [command, answer] : standin::registry::all<standin::registry::Answers>())
      answer = [command, answer](standin::GameLink& link, const AnyMessage& message) {
        // The comparison adds 1 or 0, so P9996 is answered like the others but not counted.
        asked += command != P9996::commandId;
        answer(link, message);
      };
  }

  static void close() { WindowManager::disposeAllWindow(), settle(); }
  // One that he hasn't tapped yet; of those that say the same he tries two. The tabs have their turn elsewhere.
  static std::optional<PilotedGame::Button> nextOf(const BaseWindow& window, std::map<std::string, int>& tapped) {
    // Counts equal names within this call, while tapped lasts over all calls. With three buttons
    // of one name the first call gives the first (1 > 0), the second call passes over it and gives
    // the second (2 > 1), and the third call gives none, as two is the limit.
    std::map<std::string, int> met;
    // Two means used up, so the loop below passes over the tabs.
    for (const GameTab* bar : all<GameTab>(window))
      for (size_t i = 0; i < bar->count(); ++i) tapped[bar->child(i).name()] = 2;
    for (const PilotedGame::Button& button : buttonsOf(window)) {
      int& times = tapped[button.name];
      if (++met[button.name] > times && times < 2) return ++times, button;
    }
    return {};
  }
  static bool canBeClosed(const BaseWindow& window) {
    return std::ranges::count(buttonsOf(window), "close", &PilotedGame::Button::name);
  }
  // Opened here without what leads there: somebody who asks, an alliance, a hero who can advance, a city in reach.
  static bool lacksItsReason(const std::string& window) {
    using namespace WindowName;
    static const std::set<std::string> all{ALLIANCE_STORAGE,        DAILY_REWARD_PANEL, DAILY_REWARD_QUESTION_PANEL,
                                           DAILY_REWARD_TASK_PANEL, HEROADVANCE_VIEW,   PVPMATCH_INFO_VIEW};
    return all.contains(window);
  }
  // Yes to whatever is asked, and away with what lies over the window. Null if the player is somewhere else then.
  const BaseWindow* press(const BaseWindow& in, Point at) {
    const std::string name = in.windowName();
    const bool closable = canBeClosed(in);
    // The reply is dropped: it clears away older refusals, so that the next one tells of this tap
    // alone.
    tell("refusals");
    tap(at), rest();
    sayYes();
    const std::string refusals = tell("refusals");
    const bool soldOut = refusals == "10621 今日购买次数已用完";  // only the server knows
    // Whatever a window offers should be granted. Exempt are the windows opened without their
    // reason and the one refusal that matches the sold-out text exactly.
    if (!lacksItsReason(name) && !soldOut) EXPECT_EQ(refusals, "none") << name << " offers what the server refuses";
    const BaseWindow* window = WindowManager::getWindowView(name);
    if (WindowManager::targetWindow() != name || !window) return nullptr;
    // If the window could be closed before the tap and can't now, something is taken to lie over
    // it, and one way back removes that.
    if (closable && !canBeClosed(*window)) WayBack::take(screen->stage()), rest();
    return WindowManager::isOpen(name) ? window : nullptr;
  }

  // Once nothing moves any more. Times run on while the test does, the fields bear, and what he has ticked is the player's own.
  static Lines words(const BaseWindow* window) {
    // A whole run of times becomes a single 0, so that 2小时5分 and 1小时59分 read alike. From 可收获 on,
    // the rest of the line goes the same way.
    static const std::regex left("([0-9]+(天|小时|时|分钟|分|秒))+|可收获.*"), ticked("gouHas");
    if (!window) return {"closed"};
    // Lists may have been scrolled by a tap, and a list opened afresh stands elsewhere; from the
    // top both show the same rows.
    for (ScrollScreen* list : all<ScrollScreen>(*window)) list->scrollToPosition(0);
    Loop::pass(5);
    Lines lines;
    // Sorted, with duplicates kept: [b a b] becomes a, b, b. A picture missing or doubled still
    // shows, a changed order doesn't. The other lines keep their order.
    std::multiset<std::string> pictures;  // a wheel that turns changes their order
    for (std::string line : describe(*window)) {
      line = std::regex_replace(std::regex_replace(line, left, "0"), ticked, "gouNone");
      if (!line.starts_with("[")) lines.push_back(line);
      // For a line without a bracket the stream is empty and adds no picture.
      std::istringstream names(line.starts_with("[") ? line.substr(1, line.size() - 2) : "");
      pictures.insert(std::istream_iterator<std::string>(names), {});
    }
    lines.insert(lines.end(), pictures.begin(), pictures.end());
    return lines;
  }
};
}  // namespace

TEST_F(OpenWindows, SayAfterATapWhatTheyWouldIfOpenedNow) {
  eachOpening([&](const std::string& name, const Value& data, const std::string& title) {
    // One until the window has been opened and can be asked for its tabs.
    int tabs = 1;
    std::map<std::string, int> tapped;
    // Counts as tapped twice already, so nextOf doesn't offer it.
    if (name == WindowName::EXPLORE_VIEW) tapped["common/window/gouNone"] = 2;  // from then on the scout rides by himself
    for (int tab = 0; tab < tabs; ++tab) {
      // Both ways lead to the tab in turn, so that the words compared are those of the same tab.
      // Null if the window didn't open.
      const auto come = [&](bool again) {
        const BaseWindow* window = again ? openAgain(name, data) : open(name, data);
        if (window && tab) toTab(*window, tab);
        return window;
      };
      const BaseWindow* window = come(false);
      if (!window) return close();
      tabs = tabsOf(*window);
      std::vector<Point> way;  // all that he has tapped since he came
      // Ends because each turn raises a count in tapped that stops at two.
      while (const auto next = nextOf(*window, tapped)) {
        const int before = asked;
        way.push_back(next->at);
        window = press(*window, next->at);
        // Nothing was asked of the server, so he stays in the window; the tap remains in the way
        // and may have to be repeated later.
        if (window && asked == before) continue;
        if (window) {
          const Lines now = words(window);
          close();
          window = come(true);
          const Lines anew = words(window);
          bool same = now == anew;
          // Repeats the way in the new window and compares after the last tap but one and after
          // the last. Of four taps the first two are just made, the third would restore what he
          // had looked at, and the fourth does the deed again. Either match will do; with a single
          // tap there is one comparison.
          for (size_t i = 0; window && !same && i < way.size(); ++i)  // what he has only looked at, or the same deed again
            window = press(*window, way[i]), same = i + 2 >= way.size() && words(window) == now;
          if (!same) ADD_FAILURE() << title << ", tab " << tab << ", " << next->name << difference(now, anew);
        }
        close();
        // A tap may have ended the connection, and without it the next window would have nobody to
        // ask.
        if (!App::socket.isSocketConnected()) enter();
        // The window opened next knows nothing of the taps so far. What was tapped is still
        // remembered, so he goes on with the buttons left.
        way.clear();
        window = come(false);
        if (!window) break;
      }
      close();
    }
  });
}

namespace {
// The two lists of then undo or replace each other where they can, such as level 61 and level 60.
// Where time passes both are the same, as it passes further each time.
struct Event {
  const char* name;
  std::vector<std::string> before, then[2];  // what the server is told; by turns, so that each time something changes
};
// Runs the same comparison once for each event, with what happens given by the parameter.
struct WhileOpen : OpenWindows, testing::WithParamInterface<Event> {};

const Event events[] = {
    {"TimeRunsOut",
     {"hour 12", "worldboss open 1 600", "festival open 3 600", "arsenal 12 600", "research 2 600", "truce 600", "war on 60"},
     {{"pass 3600"}, {"pass 3600"}}},
    {"TheDayEnds", {"hour 23", "pass 1800"}, {{"pass 3600"}, {"pass 3600"}}},
    {"HeGrows",
     {},
     {{"level 61", "vip 5", "buildings 61", "item 10003", "item 31050", "own 0", "alliance stores 0", "alliance steel 0"},
      {"level 60", "vip 4", "buildings 60", "item 10004", "item 32040", "own 50000", "give 5 4000000000", "alliance stores 40000",
       "alliance steel 400"}}},
    {"OthersAct",
     {},
     {{"mail system 1", "friend comes 柳望舒", "alliance says", "attacked 300", "strive left 3", "war take 5 1"},
      {"mail player 1", "friend leaves 柳望舒", "alliance calls", "attacked 20", "strive left 7", "war take 5 2"}}}};

// What others have done is asked for when the player comes to look, and a result stays that of its moment.
bool isFromThen(const std::string& window, const Value& data) {
  using namespace WindowName;
  // These are left out of the comparison with a window opened now, since they may rightly show an
  // earlier state.
  static const std::set<std::string> all{RANK_PANEL,      ALLIANCE_BATTLE_PANEL, THROUGH_RANKING_PANEL, CLIMBTOWER_RANK_PANEL,
                                         SNATCH_PVP_VIEW, WORLD_BOSS_PANEL,      FESTIVAL_BOSS_END,     BATTLE_SNEAK_PANEL};
  // The alliance window counts only when it was opened at its contributions; its other tabs have
  // to keep up.
  return all.contains(window) || (window == ALLIANCE_VIEW && data.to<int>() == AllianceTabType::CONTRIBUTE);
}
}  // namespace

TEST_P(WhileOpen, TheySayWhatTheyWouldIfOpenedNow) {
  // Runs on through all windows. The first list told is then[1], the next then[0], and so on, even
  // where a window is left early, so the same list isn't told twice running.
  size_t turn = 0;
  eachOpening([&](const std::string& name, const Value& data, const std::string& title) {
    for (const std::string& line : GetParam().before) tell(line);
    settle();
    const BaseWindow* window = open(name, data);
    if (!window) return close();
    for (const std::string& line : GetParam().then[++turn % 2]) tell(line);
    rest();
    // Counts the rest just taken. Up to three more follow while something else lies in front, and
    // the window opened for comparison is given the same number, so that neither has had more time
    // than the other.
    int rests = 1;
    for (; rests < 4 && WindowManager::isOpen(name) && WindowManager::targetWindow() != name; ++rests)  // a result, read
      WayBack::take(screen->stage()), rest();
    window = WindowManager::getWindowView(name);
    // The event itself may have closed the window, and then there is nothing left to compare.
    if (!window || !window->isOpen()) return close();
    const Lines now = words(window);
    close();
    window = openAgain(name, data);
    while (rests--) rest();
    // Left after reopening, before its words are compared with the earlier ones.
    if (window && isFromThen(name, data)) return close();
    const Lines anew = words(window);
    EXPECT_EQ(difference(now, anew), "") << title;
    // Closed by name and not disposed of, since a window that is kept for the next opening is what
    // the rest is about. If no view remains, it isn't kept and there is no more to check.
    WindowManager::closeWindow(name);
    if (!WindowManager::getWindowView(name)) return close();
    for (const std::string& line : GetParam().then[++turn % 2]) tell(line);  // it is kept, and knows nothing of this
    settle();
    // The kept window is opened after news that came while it was closed. Then close() disposes of
    // it, and the one built anew has to say the same.
    const Lines kept = words(openAgain(name, data));
    close();
    EXPECT_EQ(difference(kept, words(openAgain(name, data))), "") << title << ", opened again";
    close();
  });
}
INSTANTIATE_TEST_SUITE_P(Events, WhileOpen, testing::ValuesIn(events), [](const auto& event) { return event.param.name; });

namespace {
// Looks at lists too long for their window: what waits in them must be in view on opening, and so
// must a chosen row.
struct LongLists : ReadWorld {
  // Null unless the player sees most of it.
  static const ListRender* seen(const ScrollScreen& list, int index) {
    const ListRender* row = list.item<ListRender>(index);
    if (!row) return nullptr;
    // Compares the part that is shown with the whole row on the stage; more than 60 percent of the
    // area counts as seen.
    const Rect all = row->toStage().bounds(row->area()), part = shownPart(*row);
    return part.w * part.h > 0.6f * all.w * all.h ? row : nullptr;
  }
  // The pass of the loop lets the list settle before the row is fetched, so a pointer from an
  // earlier position isn't used.
  static ListRender* scrollTo(ScrollScreen& list, int index) {
    list.scrollToItem(index), Loop::pass(0.05);
    return list.item<ListRender>(index);
  }
  // A row waits if it holds a TanIcon, or a claim button that is visible; a hidden claim button
  // doesn't count.
  static bool waits(const Sprite& row) {
    const auto isReady = [](ClaimButton* claim) { return claim->button().visible(); };
    return !all<TanIcon>(row).empty() || std::ranges::any_of(all<ClaimButton>(row), isReady);
  }
  // Something waits in it, and nothing of that is in view.
  static bool hides(ScrollScreen& list) {
    // No more than the first 80 rows are looked at, in both loops.
    const int length = std::min(list.length(), 80);
    for (int i = 0; i < length; ++i)
      if (const ListRender* row = seen(list, i); row && waits(*row)) return false;
    for (int i = 0; i < length; ++i)
      if (const ListRender* row = scrollTo(list, i); row && waits(*row)) return true;
    return false;
  }
  static std::vector<ScrollScreen*> longOnes(const Sprite& window) {
    std::vector<ScrollScreen*> lists = all<ScrollScreen>(window);
    // A list that can't be scrolled shows all it has and needs no check.
    std::erase_if(lists, [](ScrollScreen* list) { return list->maxScrollPosition() <= 0; });
    return lists;
  }
};
}  // namespace

TEST_F(LongLists, ShowWhatWaitsAndWhatIsChosen) {
  eachOpening([](const std::string& name, const Value& data, const std::string& title) {
    // One is a start that lets the first opening happen; the true number comes from the window.
    // Each list gets a fresh opening, as the tap on the one before may have changed the rest.
    size_t count = 1;
    for (size_t next = 0; next < count; ++next) {
      const BaseWindow* window = openAgain(name, data);
      if (!window) return leave();
      std::vector<ScrollScreen*> lists = longOnes(*window);
      count = lists.size();
      if (next >= count) break;
      if (name != WindowName::VIP_VIEW)  // which shows the level that was asked for
        EXPECT_FALSE(hides(*lists[next])) << title << ", list " << next;
      // The last row is the one most likely to be out of view when the window opens again.
      const int last = lists[next]->length() - 1;
      const ListRender* row = scrollTo(*lists[next], last);
      const Lines before = describe(*row);
      const Rect box = row->toStage().bounds(row->area());
      tap(Point{box.x + box.w / 2, box.y + box.h / 2}), rest();
      window = WindowManager::getWindowView(name);
      // The tap may have led elsewhere or changed the lists. Then the index would mean another
      // list, and nothing is compared.
      if (window && window->isOpen() && WindowManager::targetWindow() == name && longOnes(*window).size() == count) {
        lists = longOnes(*window);
        // A row that looks different after the tap is taken as chosen. If the list has changed its
        // length the last row is another one, and before stands in so that no difference is found.
        const ListRender* chosen = lists[next]->length() == last + 1 ? scrollTo(*lists[next], last) : nullptr;
        const Lines after = chosen ? describe(*chosen) : before;
        // Read before leave(), which takes the window away; it holds what the window was last
        // opened with.
        const Value back = window->openData();
        leave();
        window = openAgain(name, back);
        lists = window ? longOnes(*window) : std::vector<ScrollScreen*>();
        // The row is out of view after reopening. That is allowed if it is no longer chosen, so
        // its description must differ from the one it had after the tap.
        if (after != before && lists.size() == count && lists[next]->length() == last + 1 && !seen(*lists[next], last))
          EXPECT_NE(describe(*scrollTo(*lists[next], last)), after) << title << ", list " << next << ": the last one is chosen";
      }
      leave();
    }
  });
}

TEST_F(LongLists, ShowTheOnlyOneThatWaits) {
  MessageOf<U11300> told;
  U11300& quests = told.message;
  // Turns every task into an active one of the day, so that the list is as long as can be, and
  // finishes just the last, which therefore waits farthest from the top.
  std::vector<TaskRow> rows = taskData.rows();
  for (TaskRow& row : rows) {
    row.type = TaskType::DAY_TASK;
    quests.taskList.push_back({.id = static_cast<uint32_t>(row.id), .isActive = 1});
  }
  taskData.fill(rows);
  quests.taskList.back().isFinish = 1;
  const struct {
    const char* window;
    // Makes the one row that waits. For friends, six join and one of them writes; for tasks, the
    // message prepared above is dispatched as if it had come from the server.
    std::function<void()> happens;
  } cases[] = {{WindowName::FRIEND_PANEL,
                [this] {
                  for (const char* name : {"张长风", "彭长风", "张小虎", "冯望舒", "马安邦", "赵承志"})
                    tell(std::string("friend joins ") + name);
                  tell("friend writes 赵承志 今晚攻城");
                }},
               {WindowName::TASK_VIEW, [&] { App::socket.dispatch(told); }}};
  for (const auto& [name, happens] : cases) {
    happens();
    settle();
    const BaseWindow* window = openAgain(name, {});
    const auto lists = longOnes(*window);
    // Without a long list the loop below would check nothing and still pass.
    EXPECT_FALSE(lists.empty()) << name;
    for (ScrollScreen* list : lists) EXPECT_FALSE(hides(*list)) << name;
    leave();
  }
}

namespace {
using Jumps = ReadWorld;
}

TEST_F(Jumps, TellTheGuideWhichTabIsOpen) {
  int told = -1;
  const Ref<Object> guide = make<Object>();
  // The guide is the owner of this registration and is held by a Ref to the end of the test; told
  // is written through a reference.
  App::gameBus.registerMsg(GameTab::TAB_EVENT, {guide.get(), [&](int index) { told = index; }});
  const auto barOf = [](const BaseWindow* window) {
    const auto bars = window ? all<GameTab>(*window) : std::vector<GameTab*>();
    // Null also where there are several bars, since one number couldn't say which of them is
    // meant.
    return bars.size() == 1 ? bars[0] : nullptr;
  };
  eachOpening([&](const std::string& name, const Value& data, const std::string& title) {
    GameTab* bar = barOf(openAgain(name, data));
    // From the last tab to the first, or not at all if there is no bar.
    for (int tab = bar ? bar->tabs() - 1 : -1; tab >= 0; --tab) {
      if (!bar) break;
      bar->setIndex(tab);
      WindowManager::closeWindow(name);
      // Reset after the closing, so that what is compared below was told by the opening and isn't
      // left over from setIndex.
      told = -1;
      // No data is given, so the window picks the tab by itself. Whether it is the one he left
      // doesn't matter here, as long as the guide hears of the one that is open.
      bar = barOf(openAgain(name, {}));
      if (bar) EXPECT_EQ(told, bar->index()) << title << ", left at tab " << tab;
    }
    leave();
  });
}

TEST_F(Jumps, LeadToTheirWindowAndTab) {
  using namespace TaskWindowType;
  using namespace WindowName;
  // An empty window means that the code must lead nowhere. An empty tab means that just the window
  // is checked; otherwise it is the name of the tab that has to be in front.
  const struct {
    int code;
    std::string window, tab = {};
  } cases[] = {{TASKICON, TASK_VIEW},
               {BUILDLIST, BUILDLIST_VIEW},
               {FRIENDSICON, FRIEND_PANEL},
               {ALLIANCE, ALLIANCE_VIEW},
               {MAILICON, MAIL_VIEW},
               {RANK_HERO, RANK_PANEL, "ranking/wordWJPM"},
               {RANK_REPUTATION, RANK_PANEL, "ranking/wordSWPM"},
               {RANK_WEALTH, RANK_PANEL, "ranking/wordCFPM"},
               {RANK_FIGHT, RANK_PANEL, "ranking/wordZLPM"},
               {RANK_LEAGUE, RANK_PANEL, "ranking/wordLMPM"},
               {PVPROB, PVPMATCH_VIEW},
               {HEROICON, MILITARY_VIEW},
               {UPQUALITY, HERO_UP_QUALITY_VIEW},
               {VIPICON, VIP_VIEW},
               {ZHENICON, ARMING_VIEW},
               {POSITION, ADMINISTRATIVE_VIEW},
               {SNATCH, SNATCH_VIEW},
               {ARSENAL, ARSENAL_PANEL},
               {PVE_NORMAL, MATCH_VIEW},
               {PVE_HARD, MATCH_VIEW},
               {SETTING, SETTING_PANEL},
               {ACTIVE, ACTIVITY_PANEL},
               {ACHIEVEICON, ACHIEVEMENT_VIEW},
               {MALL_HERO, STORE_VIEW, "store/label_Title_DianJian"},
               {MALL_ITEM, ""},  // the mall has no such door
               {EXPLORE, EXPLORE_VIEW},
               {MALL_RES, ""},
               {MYSTERYSHOP, SHOP_VIEW},
               {MALL_AVOID, ""},
               {BARRACK, BARRACK_PANEL},
               {WORLD, CHAT_PANEL, "chat/label_World"},
               {CHAT, CHAT_PANEL, "chat/label_Synthesis"},
               {LEAGUE, ALLIANCE_VIEW},
               {FORGING_SELL, FORGING_VIEW, "forging/title/label_Refine"},
               {FORGING_GEAR, FORGING_VIEW, "forging/title/label_Eqm"},
               {FORGING_TREASURE, FORGING_VIEW, "forging/title/label_Treasure"},
               {FORGING_CHIP, FORGING_VIEW, "forging/title/label_Chip"},
               {FORGING_BOOK, FORGING_VIEW, "forging/title/label_Cardbook"},
               {GENERAL_BOOK, HEROHOME_VIEW, "heroHome/title/wordTJ"},
               {GENERAL_HERO, HEROHOME_VIEW, "heroHome/title/wordWJF"},
               {GENERAL_SOUL, HEROHOME_VIEW, "heroHome/title/wordJHT"},
               {GENERAL_SELL, HEROHOME_VIEW, "heroHome/title/wordCS"},
               {STRIVE_EXCHANGE, STRIVE_PANEL, "strive/label_Shop"},
               {STRIVE_RANK, STRIVE_PANEL, "strive/label_Zhulu"},
               {STRIVE_RECORD, STRIVE_PANEL, "strive/label_Challenge"},
               {STRIVE_LUCKY, STRIVE_PANEL, "strive/label_Lucky"},
               {TaskWindowType::DAILY_REWARD, DAILY_REWARD_PANEL},
               {TaskWindowType::WEEKLY_REWARD, WEEKLY_REWARD_PANEL},
               {THROUGH, THROUGH_PANEL},
               {VITALITY, VITALITY_PANEL},
               {CITY, ""}};
  for (const auto& [code, window, tab] : cases) {
    GotoWindow::openWindow(code);
    rest();
    // The target is compared even where the window itself didn't come to open, so a jump to the
    // wrong place shows in any case.
    EXPECT_EQ(WindowManager::targetWindow(), window) << code;
    // The tab can be read from an open window only.
    if (tab.empty() || !WindowManager::isOpen(window)) continue;
    const auto bars = all<GameTab>(*WindowManager::getWindowView(window));
    ASSERT_FALSE(bars.empty()) << code;
    // The index alone would say little if tabs were moved; the name of the child at that index is
    // what the player sees chosen.
    EXPECT_EQ(bars[0]->child(static_cast<size_t>(bars[0]->index())).name(), tab) << code;
  }
}
