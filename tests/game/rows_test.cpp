#include "game/list/ClaimItem.h"
#include "game/list/PlayerItem.h"
#include "game/list/RewardRow.h"
#include "game/shop/OfferItem.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/ScrollScreen.h"
#include "tests/support/Client.h"

namespace {
struct Person {
  uint32_t id;
  std::string name;
};

template <bool choosesFirst>
struct PersonRow : PlayerItem {
  static constexpr Point size{400, 64};
  PersonRow() : PlayerItem(size, {.accent = Accent::ranks, .choosesFirst = choosesFirst}) {}
  void update() override { show({.id = {data<Person>().id, "dev", 12}, .name = data<Person>().name}); }
};

struct Offer : OfferItem {
  static constexpr Point size{452, 138};
  Offer() : OfferItem(size, {.button = "common/btn/confirmBtn"}) {}
  void update() override {
    show({.thing = {.type = GoodsType::PSTONE, .val1 = 200},
          .price = 500,
          .priceType = GoodsType::GOLD,
          .sold = data<int>() == 0});
  }
  void buy(BitmapButton&) override {}
};

struct Rows : Client {
  void SetUp() override { GameManager::systemVo.setPlatform("dev"); }
  void TearDown() override {
    Menu::close();
    LayerManager::windowLayer->removeAll();
    GameManager::systemVo.isMerge = false;
    GameDataManager::disposeGameData();
  }
  template <class Row, class Data>
  static void list(const std::vector<Data>& data) {
    LayerManager::windowLayer->add(UITools::createList<Row>({.w = 460, .h = 600})).setDataSource(data);
    Loop::pass(0.1);
  }
};
}  // namespace

TEST_F(Rows, APlayersMenuOpensAtTheFirstOrTheSecondTap) {
  GameManager::systemVo.zoneId = 12;
  struct {
    PlayerId player{7, "dev", 12};
  } self;
  GameManager::playerVo.concat(self);
  const std::vector<Person> people{{7, "自己"}, {8, "赵云"}, {9, "马超"}};
  list<PersonRow<false>>(people);
  tap("自己");
  EXPECT_FALSE(shows("添加好友")) << "nobody writes to himself";
  tap("赵云");
  EXPECT_TRUE(shows("添加好友"));
  LayerManager::windowLayer->removeAll();
  Loop::pass(0.1);
  EXPECT_FALSE(shows("添加好友")) << "it ends with its row";

  list<PersonRow<true>>(people);
  for (const char* name : {"赵云", "马超", "赵云"}) {
    tap(name);
    EXPECT_FALSE(shows("添加好友")) << name;
  }
  tap("赵云");
  EXPECT_TRUE(shows("添加好友")) << "he was chosen before";
}

TEST_F(Rows, ServersAreNamedWhereTheyWereMerged) {
  list<PersonRow<false>>(std::vector<Person>{{8, "赵云"}});
  EXPECT_FALSE(shows("12服"));
  GameManager::systemVo.isMerge = true;
  list<PersonRow<false>>(std::vector<Person>{{8, "赵云"}});
  EXPECT_TRUE(shows("赵云 (12服)"));
}

TEST_F(Rows, RewardsShrinkThenScroll) {
  const auto row = UITools::createRewards({.w = 470}, {.side = 88, .gap = 10, .named = false});
  LayerManager::windowLayer->add(row);
  const auto& list = dynamic_cast<ScrollScreen&>(row->child(0));
  const struct {
    size_t count;
    float side;
    bool more;
  } cases[] = {{0, 88, false}, {4, 88, false}, {6, 70, false}, {30, 66, true}, {2, 88, false}};
  for (const auto& [count, side, more] : cases) {
    row->show(std::vector<RewardTuple>(count, {.type = GoodsType::COIN, .val1 = 5}));
    Loop::pass(0.1);
    EXPECT_NEAR(list.scaleX() * RewardItem::side, side, 1) << count;
    EXPECT_EQ(const_cast<ScrollScreen&>(list).maxScrollPosition() > 0, more) << count;
    EXPECT_EQ(row->child(2).visible(), more) << count << ": the arrow";
  }
}

TEST_F(Rows, APriceReddensWithThePurse) {
  const auto hold = [](uint32_t diamonds) {
    struct {
      uint32_t gold;
    } purse{diamonds};
    GameManager::playerVo.concat(purse);
  };
  const auto colour = [] { return dynamic_cast<GameText&>(*findShown(screen->stage(), "500")).format().rgb; };
  hold(500);
  list<Offer>(std::vector<int>{1, 0});
  EXPECT_EQ(colour(), ColorUtils::WHITE);
  hold(499);
  EXPECT_EQ(colour(), ColorUtils::RED);
}

TEST_F(Rows, AClaimIsFarThenReadyThenTaken) {
  const auto claim = make<ClaimButton>(ClaimLook{.ready = "common/btn/confirmBtn"});
  int claims = 0;
  claim->onClaim = [&claims] { ++claims; };
  LayerManager::windowLayer->add(claim);
  claim->show(Claim::Far, 3, 10);
  EXPECT_TRUE(shows("3/10"));
  EXPECT_FALSE(shows("common/btn/confirmBtn"));
  claim->show(Claim::Ready);
  dynamic_cast<SpriteButton&>(*findShown(screen->stage(), "common/btn/confirmBtn")).click({});
  EXPECT_EQ(claims, 1);
  claim->show(Claim::Taken);
  EXPECT_FALSE(shows("common/btn/confirmBtn"));
}
