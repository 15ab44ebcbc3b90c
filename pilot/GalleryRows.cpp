/*
 * Shows three lists with made-up data: players, goals with a reward to claim, and goods on offer.
 * Each row type reads its entry in update() and passes it on to the show() of its base class,
 * which is given the layout in the constructor. The handlers for claiming and buying only set the
 * button waiting and send nothing, so the lists can be tried without changing any data.
 */
#include "game/list/ClaimItem.h"
#include "game/list/PlayerItem.h"
#include "game/shop/OfferItem.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/ScrollScreen.h"
#include "pilot/Gallery.h"

// Rows about players, rewards to claim and offers, in all their states.
namespace {
// The name is a bare pointer. The samples use literals, which live as long as the program; a name
// from anywhere else would have to outlive the list.
struct Person {
  uint32_t id;
  const char* name;
  int place;
  bool online;
  int quality;
};

struct PersonRow : PlayerItem {
  static constexpr Point size{440, 64};
  PersonRow() : PlayerItem(size, {.accent = Accent::ranks, .laurel = "ranking/num{0}Bg", .choosesFirst = true}) {}
  void update() override {
    const auto& person = data<Person>();
    // Makes up a number that falls with the place: place 2 gives 30000 and place 128 gives 697.
    // The added one keeps place 0 from dividing by zero.
    fight_.setText(std::to_string(90000 / (person.place + 1)));
    // An id of 0 stands for the player himself, which lets one sample show how his own row looks.
    const PlayerId id = person.id ? PlayerId{person.id, "dev", 1} : GameManager::self();
    show({.id = id,
          .name = person.name,
          .place = person.place,
          .online = person.online,
          .colour = ColorUtils::getQualityColor(person.quality)});
  }

 private:
  // Made once with the row, after the base class is ready to take children; update() only changes
  // its text, so a row can be given other data without adding labels.
  GameText& fight_ = add(UITools::createTxt("", {.x = 320, .y = 20, .w = 100, .h = 28}, Style::body.end()));
};

struct Goal {
  const char* words;
  Claim state;
  int now, needed;
};
// A goal has no id, so its words stand in for one; goals in the same list should differ in them.
auto identityOf(const Goal& is) { return is.words; }

struct GoalRow : ClaimItem {
  static constexpr Point size{440, 60};
  GoalRow() : ClaimItem(size, {.ready = "activitys/btn/btn_get"}) {}
  void update() override {
    const auto& goal = data<Goal>();
    words_.setText(goal.words);
    show(goal.state, goal.now, goal.needed);
  }
  // Nothing here ends the waiting, so the button stays in that state for as long as one wants to
  // look at it.
  void claim(BitmapButton& button) override { button.setWaiting(true); }

 private:
  GameText& words_ = add(UITools::createTxt("", {.x = 20, .y = 16, .w = 250, .h = 28}, Style::body));
};

struct Good {
  RewardTuple thing;
  int64_t price;
  int priceType;
  bool sold;
};
// The price serves as identity, and the four samples have four different ones. A new sample at
// 480, say, would share its identity with the first.
auto identityOf(const Good& is) { return is.price; }

struct GoodRow : OfferItem {
  static constexpr Point size{452, 138};
  GoodRow() : OfferItem(size, {.button = "activitys/btn/buy2"}) {}
  void update() override {
    const auto& good = data<Good>();
    show({.thing = good.thing, .price = good.price, .priceType = good.priceType, .sold = good.sold, .note = "类型: 武器"});
  }
  void buy(BitmapButton& button) override { button.setWaiting(true); }
};

class RowsWindow : public BaseWindow {
 public:
  RowsWindow() : BaseWindow({.close = true}) {
    setTitleText("列表");
    const ScrollOptions apart{.gap = {0, 6}};
    content()
        .add(UITools::createList<PersonRow>({.x = 20, .y = 66, .w = 440, .h = 276}, apart))
        .setDataSource(std::vector<Person>{{11, "飞将军吕奉先", 1, true, 5},
                                           {12, "常山赵子龙", 2, true, 4},
                                           {13, "小乔流水", 3, false, 3},
                                           {0, "一个名字很长很长的主公", 128, true, 1},
                                           {15, "卧龙", 0, false, 1}});
    // Besides a goal to claim, one under way and one already taken, there is one with 0 of 0,
    // where there is nothing to count.
    content()
        .add(UITools::createList<GoalRow>({.x = 20, .y = 352, .w = 440, .h = 264}, apart))
        .setDataSource(std::vector<Goal>{{"累计登录三天", Claim::Ready, 3, 3},
                                         {"通关第二章", Claim::Far, 7, 20},
                                         {"加入联盟", Claim::Far, 0, 0},
                                         {"主公等级达到10级", Claim::Taken, 10, 10}});
    content()
        .add(UITools::createList<GoodRow>({.x = 484, .y = 66, .w = 452, .h = 550}, apart))
        .setDataSource(std::vector<Good>{{{.type = 10, .val1 = 31080, .val3 = 1}, 480, GoodsType::GOLD, false},
                                         {{.type = 10, .val1 = 20013, .val3 = 20}, 90000000, GoodsType::COIN, false},
                                         {{.type = 10, .val1 = 37050, .val3 = 1}, 600, GoodsType::GOLD, true},
                                         {{.type = GoodsType::PSTONE, .val1 = 200}, 120, GoodsType::CONTRIBUTE, false}});
  }
};
}  // namespace

Ref<BaseWindow> Gallery::rows() { return make<RowsWindow>(); }
