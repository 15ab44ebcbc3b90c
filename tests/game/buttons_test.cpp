// Every button of every window is tapped. Whatever asks gets each of its answers, and whatever costs something is bought until no
// more can be had. A new window is covered without a line here; what there is to tap comes from tests/world/.
#include <deque>
#include <regex>
#include <set>

#include "game/assets/ModuleAssetManager.h"
#include "game/goods/ClientTools.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/ButtonAround.h"
#include "game/ui/GameTab.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/AlertWindows.h"
#include "game/window/RegistWindow.h"
#include "game/window/WindowName.h"
#include "pilot/Buttons.h"
#include "pilot/PriceTags.h"
#include "tests/support/Accepted.h"
#include "tests/support/Description.h"
#include "tests/support/LeastPurse.h"
#include "tests/support/World.h"

namespace {
using Button = PilotedGame::Button;
using Lines = std::vector<std::string>;

// From the city to what a tap leads to.
struct Way {
  // Empty stands for the city itself: go() then opens nothing and starts with the taps.
  std::string window;
  Value data;
  // Counted from 0, while told() counts from 1 and leaves out the first tab.
  int tab = 0;
  bool atEnd = false;  // its lists are scrolled there
  std::vector<Button> taps = {};

  // Gives a longer copy and leaves this one as it is, since ways are kept in lists and walked
  // again later.
  Way then(const Button& button) const {
    Way further = *this;
    further.taps.push_back(button);
    return further;
  }
  // Needs at least one tap, as there is nothing to take from an empty list.
  Way back() const {
    Way before = *this;
    before.taps.pop_back();
    return before;
  }
  // Tab 1 of a window X, scrolled to its end, with a tap on "buy" reads "X 2, at the end > buy".
  // The text also serves as the key by which equal ways are recognized.
  std::string told() const {
    std::string all = window + (tab ? " " + std::to_string(tab + 1) : "") + (atEnd ? ", at the end" : "");
    for (const Button& tap : taps) all += " > " + tap.name;
    return all;
  }
};

// Where somebody goes who agrees; the first that fits.
constexpr std::pair<const char*, const char*> roads[] = {
    {"更多钻石", WindowName::STORE_VIEW},
    {"VIP", WindowName::VIP_VIEW},
    {"前往兵营征兵", WindowName::BARRACK_PANEL},
    {"联盟", WindowName::ALLIANCE_DISCUSS},
    {"您的武将等级", WindowName::HERO_UPGRADE_VIEW},
    {"", WindowName::BUILDLIST_VIEW},
};

// What doesn't hold for all orders, windows and buttons.
enum class Rule { IsTapped, StaysAsItWas, Costs, NamesItsPrice, IsPaidExactly };
// What stands in the second field depends on the rule: the name of a button for IsTapped, of a
// window for StaysAsItWas, the number of an order for Costs and NamesItsPrice, and either of the
// last two for IsPaidExactly.
constexpr struct {
  Rule rule;
  std::string_view except;
} exceptions[] = {
    {Rule::IsTapped, "close"},  // these lead away
    {Rule::IsTapped, "common/window/btn_Back"},
    {Rule::IsTapped, "帐号切换"},
    {Rule::StaysAsItWas, WindowName::WORLD_BOSS_PANEL},  // others attack at any time
    {Rule::StaysAsItWas, WindowName::MILITARY_VIEW},     // or send help
    {Rule::Costs, "10611"},                              // cards: only the server knows whether the bag has room
    {Rule::Costs, "10621"},                              // goods, and tries on the ladder: or how many are left
    {Rule::Costs, "10651"},
    {Rule::Costs, "11705"},
    {Rule::Costs, "12814"},          // who turns the wheel may win back what it costs
    {Rule::NamesItsPrice, "10130"},  // polishing, and an arsenal's research: the client asks for nothing
    {Rule::NamesItsPrice, "10201"},
    {Rule::IsPaidExactly, WindowName::BARRACK_PANEL},  // each soldier that comes or goes changes the price
    {Rule::IsPaidExactly, "10813"},                    // an alliance's terms: the client waits for an answer, never a refusal
};
// Rule and text must both match in full: 10611 is excused from Costs but not from NamesItsPrice.
bool holds(Rule rule, std::string_view what) {
  return std::ranges::none_of(exceptions, [&](const auto& one) { return one.rule == rule && one.except == what; });
}
constexpr Amount aFight = 250;  // food
// Orders that begin a battle. They are kept apart from the purchases, since payExactly() compares
// them without their details and buyAll() stops at them.
const std::set<std::string> battles{"10505", "10506", "10545", "10549", "11710", "11805",
                                    "12207", "12410", "12507", "12610", "12701", "12910"};

// Starts with the part itself and climbs to its parents. Null comes back if nothing fits, and also
// for a null part.
template <class T>
T* around(DisplayObject* part) {
  while (part && !dynamic_cast<T*>(part)) part = part->parent();
  return dynamic_cast<T*>(part);
}

template <class T>
void collect(const Sprite& part, std::vector<T*>& found) {
  // A hidden part ends the search for all that it holds. A match is searched further, so one
  // nested in another is found as well, after the outer one.
  for (size_t i = 0; part.visible() && i < part.count(); ++i) {
    if (auto* one = dynamic_cast<T*>(&part.child(i)); one && one->visible()) found.push_back(one);
    if (const auto* group = dynamic_cast<const Sprite*>(&part.child(i))) collect(*group, found);
  }
}
template <class T>
std::vector<T*> allOf(const Sprite& part) {
  std::vector<T*> found;
  return collect(part, found), found;
}

// The same, whoever and however many it is about.
std::string kindOf(const std::string& text) {
  // In the units 分钟 has to stand before 分, or "3分钟" would leave 钟 behind. The brackets reach from
  // the first opening one to the last closing one in a line, so what stands between two bracketed
  // names goes too.
  static const std::regex particulars("[0-9]+(小时|分钟|分|秒)?|【.*】|\\[.*\\]");
  return std::regex_replace(text, particulars, "");
}

// What has come and what has gone.
std::string changes(Lines before, Lines after) {
  // The comparison needs sorted lists, and sorting the copies leaves the caller's untouched. Order
  // on the screen therefore doesn't matter but number does: a line seen twice before and once
  // after is told once.
  std::ranges::sort(before), std::ranges::sort(after);
  Lines all;
  std::ranges::set_symmetric_difference(before, after, std::back_inserter(all));
  std::string told;
  for (const std::string& line : all) told += line + "\n";
  return told;
}

// A lord as the console makes him, by the lines in "is". One who spends keeps the tries he is
// given, and buys until nothing more can be had.
struct Fortune {
  const char* name;
  bool spends;
  Lines is;
};

// Explores first and pays later. exploreAll() opens window after window, explore() picks the
// buttons, and lookAround() taps them, notes where they lead and has questions answered. The ways
// that order something or ask a price collect in orders and fights, which payAllExactly() and
// buyAll() then walk again. A way is replayed from a closed screen by go(), so no step depends on
// what an earlier one left open.
struct Buttons : World, testing::WithParamInterface<Fortune> {
  // The first two tell the server how to treat the next order, the third is the text by which a
  // refusal is known, and the last is what it reports when nothing was ordered.
  static constexpr const char *granted = "next answer", *refused = "next refuse", *refusal = "请稍后再试", *nothing = "none";

  void SetUp() override {
    World::SetUp();
    for (const WindowConfig& config : RegistWindow::all())  // so that none is loaded twice
      for (const std::string& url : config.assetsList()) ModuleAssetManager::instance().loadAssets(url);
    settle();
  }

  bool isChanged = true;  // since he was as he is meant to be
  void restore() {
    // Refused orders change nothing, so the console is needed just after a granted one or after
    // hold(). The flag starts as true, which sets up the lord before the first way.
    if (!std::exchange(isChanged, false)) return;
    PriceTags::read({});
    for (const std::string& line : GetParam().is) tell(line);
    settle();
  }

  // Null unless the window on top is a question.
  static AlertBase* question() { return dynamic_cast<AlertBase*>(WindowManager::getWindowView(WindowManager::targetWindow())); }
  // Without a question this is empty data, so callers may look at its price without asking first
  // whether there is one.
  static AlertData asked() { return question() ? question()->openData().to<AlertData>() : AlertData(); }
  static std::string words(const Sprite& part) {
    std::string all;
    // Lines that begin with a bracket are left out, and the others are joined with " / ".
    for (const std::string& line : describe(part)) all += line[0] == '[' ? "" : line + " / ";
    return all;
  }
  // Figures may still run up.
  static Lines sight() {
    // While one of the lively windows is open, the name of the top window is all that is compared,
    // since their contents change without a tap.
    for (const auto& [rule, lively] : exceptions)
      if (rule == Rule::StaysAsItWas && WindowManager::isOpen(lively)) return {WindowManager::targetWindow()};
    Lines lines = describe(*LayerManager::windowLayer);
    std::ranges::transform(lines, lines.begin(), kindOf);
    return lines;
  }

  // Cuts from each bracket to the next blank: "10611[1,2] 10621[3]" becomes "10611 10621".
  static std::string withoutDetails(const std::string& orders) { return std::regex_replace(orders, std::regex("\\[[^ ]*"), ""); }
  std::string said;  // by the last order, in full
  // What is ordered by it.
  std::string touch(const Button& button, const char* answer = refused) {
    // The order of the steps matters. Asking for the orders clears away earlier ones, the answer
    // has to be set before the tap that it is for, and the price tags are read during this tap
    // alone, and then just for a granted one.
    constexpr Seconds glance = 0.4;
    Loop::pass(glance);
    tell("orders"), tell(answer);
    isChanged |= answer == granted;
    PriceTags::read(answer == granted ? std::optional(button.at) : std::nullopt);
    tap(button.at);
    settle();
    PriceTags::read({});
    said = tell("orders in full");
    return withoutDetails(said);
  }

  int tabs = 1;  // of the window where he went last
  bool scrolls = false;
  // False means that the window didn't open. Whether the replayed taps still lead where they did
  // isn't checked, so callers look for the question or the button themselves.
  bool go(const Way& way) {
    WindowManager::disposeAllWindow();
    restore();
    if (!way.window.empty()) {
      WindowManager::openWindow(way.window, way.data);
      settle();
      const BaseWindow* window = WindowManager::getWindowView(way.window);
      if (!window || !window->isOpen()) return false;
      if (const auto bars = allOf<GameTab>(*window); !bars.empty()) {
        // A window without a tab bar leaves the old number standing, which is why exploreAll()
        // sets it back to 1 before each window.
        tabs = bars[0]->tabs();
        if (way.tab) bars[0]->setIndex(way.tab), settle();
      }
      scrolls = false;
      for (ScrollScreen* list : allOf<ScrollScreen>(*window)) {
        scrolls |= list->maxScrollPosition() > 0;
        if (way.atEnd) list->scrollToPosition(list->maxScrollPosition());
      }
    }
    // Replayed with a refusal each time, so that walking a way again costs the lord nothing.
    for (const Button& button : way.taps) touch(button);
    return true;
  }

  // Of rows, and of things in a bag, the first two and the last two; the first twice, as some open their menu only once they are
  // chosen.
  std::map<std::string, int> seen;
  std::vector<Button> worthATap(const Way& way) {
    constexpr int enough = 4;
    const std::vector<Button> all = shownButtons(screen->stage());
    std::map<std::string, std::deque<size_t>> kinds;
    for (size_t i = 0; i < all.size(); ++i) {
      DisplayObject* under = screen->stage().hit(all[i].at);
      const auto* row = around<ListRender>(under);
      // Tabs are left out because exploreAll() visits each of them. At the end of a list just its
      // rows count, as the buttons around it were there on the first visit.
      if (!holds(Rule::IsTapped, all[i].name) || around<GameTab>(under) || (way.atEnd && way.taps.empty() && !row)) continue;
      // Rows go by their type and the button within, not by their text, so a hundred rows with
      // different names are still one kind.
      const std::string name = row ? typeid(*row).name() + buttonAround(under)->name() : all[i].name;
      kinds[way.window + std::to_string(way.tab) + (way.atEnd ? "+" : "") + kindOf(name)].push_back(i);
    }
    std::multiset<size_t> chosen;
    for (auto& [kind, left] : kinds) {
      // The count is kept in seen and lasts for the whole test, so a kind gets four places at
      // most, however often its window is visited.
      for (int& count = seen[kind]; count < enough && !left.empty(); ++count) {
        // Even counts take from the front and odd ones from the back: of rows 0 to 4 these are 0,
        // 4, 1 and 3. The multiset then puts them in screen order and leaves a double next to its
        // twin.
        const size_t place = count % 2 ? left.back() : left.front();
        count % 2 ? left.pop_back() : left.pop_front();
        chosen.insert(place);
        if (!count && dynamic_cast<ListRender*>(buttonAround(screen->stage().hit(all[place].at)))) chosen.insert(place);
      }
    }
    std::vector<Button> buttons;
    for (const size_t place : chosen) buttons.push_back(all[place]);
    return buttons;
  }

  // By window: where each tap leads, and what it orders.
  std::map<std::string, std::string> taps;
  void keep(const Way& way, const std::string& top) {
    const std::string now = WindowManager::targetWindow();
    // A tap that neither orders nor changes the window on top leaves no trace in the list.
    if (now == top && said == nothing) return;
    std::string tap = way.told() + (now == top ? "" : " = " + (now.empty() ? "city" : now)) + "\n";
    if (said != nothing) tap += "  orders " + said + "\n";
    std::string& all = taps[way.window.empty() ? "city" : way.window];
    if (all.find(tap) == all.npos) all += tap;
  }

  // Both may hold the same way several times; those who walk them sort that out by the way's text
  // or by what it orders.
  std::vector<Way> orders, fights;
  void explore(const Way& way) {
    if (!go(way) || question()) return;
    // The short way is what gets kept, and the long one is a fallback for questions that come up
    // only after several taps.
    Way further, here = way;  // by the last tap, or two on the same; and with all that has changed nothing
    for (const Button& button : worthATap(way)) {
      const bool again =
          !further.taps.empty() && further.taps.back().at.x == button.at.x && further.taps.back().at.y == button.at.y;
      further = (again ? further : way).then(button), here = here.then(button);
      // As long as a tap changes nothing the screen is used on, which saves opening the window
      // again for each button. After any change it starts anew and both ways are cut back.
      if (lookAround(further, here)) continue;
      if (!go(here = way)) return;
      further = {};
    }
  }
  // Taps the last of them, and goes on from there if that shows more. True if all is as before.
  bool lookAround(const Way& way, const Way& whole) {
    constexpr size_t deepest = 3;
    const std::string top = WindowManager::targetWindow();
    const size_t before = shownButtons(screen->stage()).size();
    const std::string ordered = touch(way.taps.back());
    keep(way, top);
    // A question with a price counts as an order even before it is answered.
    if (asked().price || ordered != nothing) (battles.contains(ordered) ? fights : orders).push_back(way);
    if (question()) return answerAll(way, whole), false;
    const size_t now = shownButtons(screen->stage()).size();
    const bool stays = WindowManager::targetWindow() == top;
    // More is to be seen if the same window has gained buttons, or if another lies over the one
    // that the way began with. From the city another window isn't followed, since exploreAll()
    // opens the windows by name.
    const bool more = stays ? now > before : !way.window.empty() && WindowManager::isOpen(way.window);
    if (more && way.taps.size() < deepest) return explore(way), false;
    return stays && ordered == nothing && now == before;
  }
  // Closed at its last tab.
  void comeAgain(const std::string& name) {
    // The window is opened again without data, and the tab it shows then goes into the list that
    // is compared.
    if (!shows("close")) return;
    tap("close"), settle();
    WindowManager::openWindow(name), settle();
    const BaseWindow* window = WindowManager::getWindowView(name);
    const auto bars = window ? allOf<GameTab>(*window) : std::vector<GameTab*>();
    if (!bars.empty()) taps[name] += "closed at its last tab, it opens with " + std::to_string(bars[0]->index() + 1) + "\n";
  }
  void exploreAll() {
    explore({});
    for (const std::string& name : WindowManager::boundNames()) {
      if (name.starts_with("gallery_") || name.starts_with("alert_view") || name == WindowName::CREATION_ROLE_VIEW) continue;
      for (const Value& data : openings(name)) {
        tabs = 1;
        // The number of tabs becomes known during the first round, when explore() opens the
        // window, so the limit may grow while this runs.
        for (int tab = 0; tab < tabs; ++tab) {
          explore({name, data, tab});
          // explore() may have ended elsewhere, so the tab is opened once more to learn whether it
          // has a list that scrolls.
          if (go({name, data, tab}) && scrolls) explore({name, data, tab, true});
        }
        if (tabs > 1 && go({name, data, tabs - 1})) comeAgain(name);
      }
    }
  }

  // Needs a question on the screen. Without one the comparison would be null with null, and
  // buttons outside any question would pass as answers.
  static std::vector<Button> answers() {
    std::vector<Button> all = shownButtons(screen->stage());
    std::erase_if(all, [](const Button& button) {
      return around<AlertBase>(screen->stage().hit(button.at)) != question() || button.name == "common/window/gouNone";
    });
    return all;
  }

  // The first answer that isn't the closing button: the condition gives 1 if "close" comes first
  // and 0 otherwise. A question without such an answer ends in an exception.
  static Button offer() {
    const std::vector<Button> all = answers();
    return all.at(all.at(0).name == "close");
  }

  // Window and kind of each question already answered; its size at the end shows whether enough
  // questions were found.
  std::set<std::string> known;
  // Mostly it doesn't matter what else was tapped before.
  void answerAll(Way way, const Way& whole) {
    const std::string asks = words(*question());
    if (asks.starts_with(refusal) || !known.insert(way.window + kindOf(asks)).second) return;
    const size_t count = answers().size();
    EXPECT_GE(count, 2) << asks;
    // The short way is tried first; if it doesn't bring up the question, the taps before it
    // mattered and the whole series is used.
    if (!go(way) || !question()) way = whole;
    for (size_t i = 0; i < count; ++i) {
      SCOPED_TRACE(way.told() + ": " + asks + std::to_string(i + 1));
      // Each answer gets a fresh question. The sight is taken before the tap that asks, so it
      // shows the window without the question over it.
      ASSERT_TRUE(go(way.back()));
      const Lines before = sight();
      touch(way.taps.back());
      ASSERT_TRUE(question()) << "it asks no more";
      ASSERT_EQ(kindOf(words(*question())), kindOf(asks));
      answer(answers().at(i), before, way);
    }
  }
  void answer(const Button& button, const Lines& before, const Way& way) {
    const AlertData data = asked();
    const bool stays = WindowManager::isOpen(way.window), declines = button.name == "close" || button.name == "取消";
    if (data.price && !declines) return void(pay(button));
    // The messages have to be read before the tap, or there would be nothing to compare the new
    // ones with.
    const std::string said = words(*LayerManager::messageLayer), ordered = touch(button);
    if (declines) {
      EXPECT_EQ(ordered, nothing);
      // Whoever declines must find the window as it was before the question. If the window has
      // gone, there is nothing to compare.
      if (stays) EXPECT_EQ(changes(before, sight()), "");
      return;
    }
    // An order, a different window or a new message will do. That the question closes isn't
    // enough, as it was not in the earlier sight either.
    const bool isDone = ordered != nothing || sight() != before || words(*LayerManager::messageLayer) != said;
    EXPECT_TRUE(isDone) << button.name << ": nothing happens";
    const std::string text = data.msg.markup();
    const bool leads = text.find("前往") != text.npos || text.find("是否升级") != text.npos || text.find("更多") != text.npos;
    if (!leads || button.name == data.more.cancelLabel) return;
    // The last road has an empty text, which is found in any other, so the search always ends at
    // an entry.
    const auto* road = std::ranges::find_if(roads, [&](const auto& one) { return text.find(one.first) != text.npos; });
    EXPECT_TRUE(WindowManager::isOpen(road->second)) << WindowManager::targetWindow() << " instead of " << road->second;
  }

  std::string pay(const Button& button) {
    const AlertData data = asked();
    // The price is read from the front of the button's label, which must begin with a number.
    const Amount price = std::stoll(button.name), before = ClientTools::held(data.resType);
    // 1 for a question about a running queue and 0 for others: a price of 20 may have become 19 by
    // the time it is paid.
    const Amount fallen = data.msg.markup().find("加速队列") != std::string::npos;  // while it was read
    const std::string ordered = touch(button, granted);
    const Amount paid = before - ClientTools::held(data.resType);
    if (const auto fault = Faults::take()) ADD_FAILURE() << *fault;
    // The client has to order if and only if the lord can afford it: with 40 in hand and a price
    // of 50 nothing may be sent.
    EXPECT_EQ(ordered != nothing, before >= price);
    if (ordered == nothing || (!paid && !holds(Rule::Costs, ordered))) return ordered;
    EXPECT_TRUE(paid == price || paid == price - fallen) << paid << " instead of " << price;
    return ordered;
  }

  // What comes and goes by itself left out.
  static std::map<int, Amount> fortune() {
    std::map<int, Amount> all;
    for (int type = GoodsType::GOLD; type <= GoodsType::CONTRIBUTE; ++type) all[type] = ClientTools::held(type);
    all.erase(GoodsType::FOOD), all.erase(GoodsType::BARRACK);
    return all;
  }
  static Amount spent(const std::map<int, Amount>& before) {
    Amount sum = 0;
    // Gains don't make up for losses: 50 less of one thing and 200 more of another are 50 spent.
    for (const auto& [type, now] : fortune()) sum += std::max<Amount>(0, before.at(type) - now);
    return sum;
  }

  static bool stillShows(const Button& button) {
    const auto is = [&](const Button& one) {
      return one.name == button.name && one.at.x == button.at.x && one.at.y == button.at.y;
    };
    return std::ranges::any_of(shownButtons(screen->stage()), is);
  }

  // What the console doesn't simply give: the alliance's, and the tries of a day.
  static constexpr int duels = -1, raids = -2, tales = -3, assaults = -4;
  void hold(const Holdings& purse) {
    static const std::map<int, std::string> others{{GoodsType::MATERIALS, "alliance stores "},
                                                   {GoodsType::MATE, "alliance steel "},
                                                   {GoodsType::CONTRIBUTE, "alliance given "},
                                                   {duels, "strive left "},
                                                   {raids, "snatches "},
                                                   {tales, "challenges "},
                                                   {assaults, "assaults "}};
    for (const auto& [type, amount] : purse) {
      // Goods are given as a difference, which may be below zero: 100 wanted and 30 held gives 70.
      // The others are set to the amount itself, and tries are set each time, as the client's
      // goods don't tell how many there are.
      const Amount missing = amount - ClientTools::held(type);
      const auto other = others.find(type);
      if (!missing && type > 0) continue;
      tell(other == others.end() ? "give " + std::to_string(type) + " " + std::to_string(missing)
                                 : other->second + std::to_string(amount));
      isChanged = true;
    }
    settle();
  }
  // By the last tap, and a yes to its price; in full.
  std::string orderWith(const Holdings& purse, const Way& way, const char* answer) {
    if (!GetParam().spends) hold(tries);  // what leads there may need them too
    // This comes before the purse is set, because go() may restore the lord and would undo it.
    if (!go(way.back()) || !stillShows(way.taps.back())) return nothing;
    tell("give 5 4000000000");  // nobody trains soldiers, who would eat
    hold(purse);
    if (touch(way.taps.back(), answer) == nothing && asked().price) touch(offer(), answer);
    return said;
  }
  static std::set<Amount> numbersShown() {
    // At most nine digits at once, so that each fits; a longer number falls into pieces. These are
    // the amounts at which the search for the least purse may look.
    static const std::regex number("[0-9]{1,9}");
    const std::string text = words(screen->stage());
    std::set<Amount> all;
    for (std::sregex_iterator one(text.begin(), text.end(), number), end; one != end; ++one) all.insert(std::stoll(one->str()));
    return all;
  }

  static inline const Holdings tries{{duels, 3}, {raids, 3}, {tales, 3}, {assaults, 3}};

  std::set<std::string> paid;
  // The least that the client orders with is what the server takes. True if it has been ordered.
  bool payExactly(const Way& way) {
    SCOPED_TRACE(way.told());
    if (!GetParam().spends) hold(tries);
    const std::string id = touchedFirst(way);
    const bool falls = words(screen->stage()).find("加速队列") != std::string::npos, fights = battles.contains(id);
    const std::string ordered = fights ? id : said;  // against whom is another matter
    if (!holds(Rule::IsPaidExactly, way.window) || !holds(Rule::IsPaidExactly, id)) return false;
    // Once for each window, kind of button and order is enough; a way that orders nothing has no
    // price to find.
    if (id == nothing || !paid.insert(way.window + kindOf(way.taps.back().name) + ordered).second) return false;
    std::set<Amount> shown = numbersShown();
    go(way.back());
    shown.merge(numbersShown());
    Holdings all = fortune();
    all[GoodsType::FOOD] = ClientTools::held(GoodsType::FOOD);
    if (fights && !GetParam().spends) all.insert(tries.begin(), tries.end());
    // Tries out a purse with the order refused, so the search can repeat it without paying.
    // Details are compared too, since a smaller purse may still order, but less.
    const auto goesOut = [&](const Holdings& purse) {
      const std::string now = orderWith(purse, way, refused);
      return (fights ? withoutDetails(now) : now) == ordered;
    };
    Holdings purse = all;
    const Holdings price = leastPurse(all, shown, goesOut);
    // What the price names is now held at the least amount, and all else stays plentiful, so a
    // hidden cost in something else would show.
    for (const auto& [type, amount] : price) purse[type] = amount;
    if (!goesOut(all)) return false;  // it can be ordered but once
    if (fights) {
      for (const auto& [type, amount] : price) EXPECT_EQ(amount, type == GoodsType::FOOD ? aFight : 1) << type;
      return hold(all), false;
    }
    // Asking for the refusals first clears old ones, so the second asking speaks of this order
    // alone.
    tell("refusals");
    orderWith(purse, way, granted);
    const std::string refusal = tell("refusals");
    // The client let the order go, so the server must not answer that something is lacking.
    if (!price.empty()) EXPECT_TRUE(refusal.find("不足") == refusal.npos && refusal.find("不够") == refusal.npos) << refusal;
    for (const auto& [type, before] : purse) {
      const Amount left = ClientTools::held(type);
      const bool isNeeded = type == GoodsType::FOOD && before == aFight;  // for the fight that this allows
      // If 50 was the least that the client ordered with, 0 must be left, or 1 where the price
      // falls with time. Anything more means that the client asks for more than the server takes.
      // A refusal for another reason excuses it.
      const bool isTaken = left <= falls || refusal != nothing || (isNeeded && left == before) ||
                           (!holds(Rule::Costs, id) && shown.contains(before) && left != before);
      if (price.contains(type))
        EXPECT_TRUE(isTaken) << type << ": not for less than " << before << ", and " << left << " are left";
      else if (holds(Rule::NamesItsPrice, id)) EXPECT_GE(left, before) << type;
    }
    return hold(all), true;
  }
  std::string touchedFirst(const Way& way) {
    if (!go(way.back()) || !stillShows(way.taps.back())) return nothing;
    std::string id = touch(way.taps.back());
    if (id == nothing && asked().price) id = touch(offer());
    return id;
  }
  void payAllExactly() {
    // Fights go first and are never granted here; the least purse is all that is checked for them.
    for (size_t i = 0; i < fights.size(); ++i) payExactly(Way(fights[i]));
    std::set<std::string> tried;
    for (size_t i = 0; i < orders.size(); ++i) {  // some are offered only after another
      // A copy, because explore() may add to the list while this runs and move its elements. Going
      // by index lets the new ones have their turn too.
      const Way way = orders[i];
      if (tried.insert(way.told()).second && payExactly(way)) explore(way.back());
    }
  }

  // Each time anew, until the client says no.
  void buyAll(const Way& way) {
    // Not every offer ends by itself: 16 rounds, six purchases at one price or four that cost
    // nothing end it as well. go() fills the purse again before each round, so it isn't poverty
    // that stops him.
    constexpr int most = 16, mostAlike = 6, mostGifts = 4;
    SCOPED_TRACE(way.told());
    std::map<Amount, int> paid;
    for (int times = 0, gifts = 0; times < most && gifts < mostGifts; ++times) {
      if (!go(way.back()) || !stillShows(way.taps.back())) break;
      const auto held = fortune();
      std::string ordered = touch(way.taps.back(), granted);
      if (asked().price) ordered = pay(offer());
      if (question()) answerAll(way, way);
      if (ordered == nothing || battles.contains(ordered)) break;
      const Amount price = spent(held);
      if (price > 0 && ++paid[price] == mostAlike) break;
      if (price <= 0) ++gifts;
      // Once something has cost a price, an order that takes nothing points to a refusal by the
      // server that the client should have foreseen. Free ones before the first price are fine.
      EXPECT_TRUE(price > 0 || paid.empty() || !holds(Rule::Costs, ordered)) << "only the server says no";
    }
    if (const auto fault = Faults::take()) ADD_FAILURE() << *fault;
  }
};
}  // namespace

TEST_P(Buttons, KeepTheirWord) {
  constexpr size_t leastQuestions = 20;
  exploreAll();
  EXPECT_GT(known.size(), leastQuestions);
  // The name is a plain pointer, so one side must be a string for the letters to be compared.
  if (GetParam().name == std::string("Rich")) expectAccepted("taps", taps);
  if (GetParam().name != std::string("Poor")) payAllExactly();
  if (!GetParam().spends) return;
  std::set<std::string> bought;
  for (const Way& way : std::vector(orders))
    if (bought.insert(way.told()).second) buyAll(way);
}
// The lines of a lord are told from left to right, so that what is given or taken afterwards
// changes what "own" has set. Rich has his taps compared with the accepted list, Tired has no
// tries left and buys all he can, and Poor is there for the questions and refusals.
INSTANTIATE_TEST_SUITE_P(
    Lords, Buttons,
    testing::Values(Fortune{"Rich", false, {"own 100000000", "give 1 -100000000", "give 5 -1000", "vip 12", "alliance post 20"}},
                    Fortune{"Tired",
                            true,
                            {"own 100000000", "give 5 -5000", "give 11 -100000000", "strive left 0", "snatches 0", "challenges 0",
                             "assaults 0", "alliance waits", "alliance given 100000"}},
                    Fortune{"Poor", false, {"own 0", "give 1 100000000", "vip 0", "buildings 1"}}),
    [](const auto& lord) { return std::string(lord.param.name); });
