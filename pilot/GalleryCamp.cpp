/*
 * Builds a camp window on made-up heroes, goods and news. The data lie in one manager, the Ui
 * structs create and place the widgets, and the window and its rows connect the two. Tabs, sorting
 * and the recall button all lead to showHeroes(), which filters, sorts and hands the list a fresh
 * copy. A row's march button changes the manager directly and redraws just that row.
 */
#include <set>

#include "game/ui/GameTab.h"
#include "game/ui/Message.h"
#include "game/ui/ProgressBar.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/ToggleButton.h"
#include "pilot/Gallery.h"

// A small feature as any other would build it: tabs, lists, toggles, bars and buttons at work together.
namespace {
struct HeroVo {
  int id = 0;
  std::string name;
  int quality = 1, level = 0, fight = 0;
};

struct CampManager {
  std::vector<HeroVo> heroes = {
      {1, "关羽", 5, 98, 88120},   {2, "诸葛亮", 5, 92, 81007}, {3, "赵云", 4, 87, 76230},
      {4, "孙尚香", 4, 71, 54009}, {5, "黄盖", 3, 55, 31870},   {6, "一位名字长得写不下的无名小卒", 1, 3, 210},
      {7, "周泰", 3, 48, 27400},   {8, "廖化", 2, 20, 9050},    {9, "陈到", 2, 1, 0}};
  // Ids of heroes, not places in the list, so sorting doesn't disturb them.
  std::set<int> marching = {1, 3};
  std::vector<Html> news = {
      "<font color='#09bcff'>【诸葛亮】</font>：今夜东风起，诸将各依计而行，不得有误。",
      "<font color='#ffa820'>【系统】</font>：粮草已满，请主公尽快征兵。",
      "<font color='#09bcff'>【孙尚香】</font>：哥哥只管放心，江东自有我守着，谁敢渡江，先问过我手中这张弓！",
      "<font color='#3feb23'>【赵云】</font>：末将领命。",
      "<font color='#ffa820'>【系统】</font>：长坂坡已开放，主公可前往挑战。"};
};
// Outlives the windows: who marches is still known when the camp is opened again.
CampManager manager;

// The members add themselves to the row as they are initialised, in the order of declaration.
// Moving a line therefore changes what lies over what: the light has to come after the frame and
// before the icon and text.
struct HeroRowUi {
  Sprite& at;
  Scale9Image& frame = at.add(UITools::createScale9Image("common/window/item_frame_1", {.w = 430, .h = 88}));
  Scale9Image& light = at.add(UITools::createScale9Image("common/window/titleBg_2", {.x = 2, .y = 2, .w = 426, .h = 84}));
  Image& icon = at.add(UITools::createImage("common/goods/large_fight", {.x = 12, .y = 14, .w = 60, .h = 60}));
  GameText& name = at.add(UITools::createTxt("", {.x = 86, .y = 14, .w = 200, .h = 28}, Style::body.in(ColorUtils::BLACK)));
  ProgressBar& level = at.add(UITools::createBar({.x = 84, .y = 50, .w = 200}, {.labelSize = 17}));
  BitmapButton2& march = at.add(UITools::createBitmapButton2("", {.x = 308, .y = 20, .w = 108}));
};

struct HeroRow : ListRender {
  // The same as the frame's 430 by 88; the list that holds these rows is 430 wide too.
  static constexpr Point size{430, 88};
  HeroRowUi ui{*this};

  HeroRow() {
    // The hero is looked up at the tap, as the row has no data yet when it is built.
    ui.march.onClick = [this] { march(data<HeroVo>().id); };
  }
  void update() override {
    const HeroVo& hero = data<HeroVo>();
    ui.name.setText(hero.name);
    ui.name.setColour(ColorUtils::getQualityColor(hero.quality));
    ui.level.setValue(hero.level);
    ui.march.setLabel(manager.marching.contains(hero.id) ? "召 回" : "出 征", 22);
  }
  void select(bool selected) override { ui.light.setVisible(selected); }

  void march(int id) {
    // erase() returns how many it removed. For a marching hero that is 1 and the work is done; for
    // one at home it is 0, and the id is inserted.
    if (!manager.marching.erase(id)) manager.marching.insert(id);
    // Only the label changes here. On the tab of marching heroes a recalled one stays listed until
    // showHeroes() runs again.
    update();
  }
};

struct StoreTile : ListRender {
  static constexpr Point size{84, 84};
  Scale9Image& frame = add(UITools::createScale9Image("common/window/item_frame_3", {.w = 84, .h = 84}));
  // 12 on either side of a 60 wide icon fill the tile's 84.
  Image& icon = add(UITools::createImage("", {.x = 12, .y = 12}));
  StoreTile() { showEffect = true; }
  void update() override {
    icon.setTexture(UITools::getTexture("common/goods/large_" + data<std::string>()));
    icon.setSize(60, 60);
  }
};

struct CampUi {
  Sprite& at;
  GameTab& tabs = at.add(UITools::createTab(
      {{"common/title/regineTitle"}, {"common/title/tipsTitle"}, {"common/title/regineTitle", "主公等级达到30级开放"}}));

  ScrollScreen& heroes = at.add(UITools::createList<HeroRow>({.x = 20, .y = 122, .w = 430, .h = 422}, {.gap = 6}));
  GameText& nobody =
      at.add(UITools::createTxt("还没有武将出征", {.x = 20, .y = 310, .w = 430}, Style::body.middle().in(ColorUtils::GREY)));
  ToggleButton& byLevel = at.add(UITools::createTextToggle("按等级", {.x = 20, .y = 562}));
  ToggleButton& byFight = at.add(UITools::createTextToggle("按战力", {.x = 128, .y = 562}));
  // Takes references to both toggles, so it has to be declared after them. Their order here is the
  // index that showHeroes() reads: 0 by level, 1 by fight.
  TogglePool order{byLevel, byFight};
  BitmapButton2& callBack = at.add(UITools::createBitmapButton2("全部召回", {.x = 300, .y = 560, .w = 150}));

  // Four tiles fit: 4 * 84 and three gaps of 10 make 366 of the 370.
  ScrollScreen& row = at.add(
      UITools::createList<StoreTile>({.x = 520, .y = 122, .w = 370, .h = 84}, {.layout = ScrollType::HORIZONTAL, .gap = 10}));
  Image& previous = at.add(UITools::createImage("common/window/arrow", {.x = 472, .y = 134}));
  Image& next = at.add(UITools::createImage("common/window/arrow", {.x = 938, .y = 134}));

  ScrollScreen& store = at.add(UITools::createList<StoreTile>({.x = 472, .y = 222, .w = 466, .h = 190},
                                                              {.layout = ScrollType::ROWS, .gap = 6, .bar = true}));
  Scale9Image& newsFrame = at.add(UITools::createScale9Image("common/window/input_bg", {.x = 472, .y = 428, .w = 466, .h = 184}));
  ScrollView& news = at.add(UITools::createScroll({.x = 482, .y = 436, .w = 448, .h = 168}, {.gap = 8, .bar = true}));
};

class CampWindow : public BaseWindow {
 public:
  CampWindow() : BaseWindow({.close = true}), ui{content()} {
    setTitleText("军营");
    // The same arrow picture mirrored, so it reaches to the left from x = 938. That leaves 48
    // beside the row on both sides: 520 - 472 and 938 - 890.
    ui.next.setScaleX(-1);
    ui.row.setArrows(ui.previous, ui.next);
    ui.tabs.showTan(1, true);

    ui.tabs.onChange = [this](int) { showHeroes(); };
    ui.order.onChange = [this](int) { showHeroes(); };
    ui.callBack.onClick = [this] { manager.marching.clear(), showHeroes(); };
    ui.heroes.onTap = [](const HeroVo& hero) { Message::show(hero.name + "：主公有何吩咐？", 1); };
  }

 protected:
  void open() override {
    const std::vector<std::string> goods = {"gold",  "coin",  "food",    "mate",      "exp",      "gem",
                                            "will",  "feat",  "medal",   "star",      "item",     "goods",
                                            "money", "fight", "refresh", "challenge", "barracks", "godSoul"};
    // open() doesn't call showHeroes() itself; it is reached through onChange, which is why the
    // constructor sets the handlers. The row is selected after that, when there can be rows.
    ui.tabs.setIndex(0);
    ui.heroes.setSelectedIndex(1);
    ui.row.setDataSource(goods);
    ui.store.setDataSource(goods);
    for (const Html& line : manager.news)
      ui.news.content().add(UITools::createAutoTxt(line, {.w = 420}, Style::body, Grow::Down));
    // Only after all lines are in, as each one's place depends on the heights above it.
    ui.news.stack();
  }
  // open() adds the news each time, so without this a second opening would show them twice.
  void clear() override { ui.news.content().removeAll(); }

 private:
  void showHeroes() {
    // A copy, so that filtering and sorting leave the manager's own list whole.
    auto heroes = manager.heroes;
    if (ui.tabs.index() == 1) std::erase_if(heroes, [](const HeroVo& hero) { return !manager.marching.contains(hero.id); });
    // Highest first, and equal heroes keep the manager's order. With these numbers both keys give
    // the same result, ids 1, 2, 3, 4, 5, 7, 8, 6, 9, so a change of toggle moves nothing.
    std::ranges::stable_sort(heroes, std::greater(), ui.order.index() == 0 ? &HeroVo::level : &HeroVo::fight);
    ui.heroes.setDataSource(heroes);
    ui.nobody.setVisible(heroes.empty());
  }

  CampUi ui;
};
}  // namespace

Ref<BaseWindow> Gallery::camp() { return make<CampWindow>(); }
