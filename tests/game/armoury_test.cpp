#include <gmock/gmock.h>

#include "features/forging/armoury/Armoury.h"
#include "features/forging/promote/EquipPromote.h"
#include "features/forging/promote/Swallow.h"
#include "features/forging/select/SelectEquip.h"
#include "features/heroes/heroHome/HeroHome.h"
#include "game/goods/Army.h"
#include "game/goods/CardBook.h"
#include "game/goods/GoodsUtils.h"
#include "game/protocol/Growth.h"
#include "game/tables/Reborn.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/names/Forging.h"
#include "game/window/names/Growth.h"
#include "tests/support/Lord.h"
#include "tests/support/Owner.h"
#include "tests/support/ScriptedServer.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {
constexpr uint32_t hero = 10001, sabre = 31020, axe = 31050, glaive = 31120, armour = 32080, lamp = 35020, seal = 35060;

// The hero with id 1 wears the piece with id 2.
struct Armoury : Owner {
  static void SetUpTestSuite() {
    Owner::SetUpTestSuite();
    HeroHomeFacade::init();
    ForgingFacade::init();
    ArmouryFacade::init();
    SelectEquipFacade::init();
  }
  void SetUp() override {
    Lord{.lev = 60, .gold = 5000, .coin = 0, .coinMax = 600'000}.enter();
    U11500Army place;
    place.idx = place.cardId = 1, place.baseId = hero, place.equip = {{.id = 2, .type = ItemType::WEAPON}};
    armyStore.u11500 = U11500{.army = {place}};
  }
  static void bag(Items equips, Items chips = {}) { Owner::bag({item(1, hero)}, std::move(equips), std::move(chips)); }
};

std::vector<int> ids(const SwallowDataManager::List& pieces) {
  std::vector<int> ids;
  for (const auto& piece : pieces) ids.push_back(piece->id);
  return ids;
}
}  // namespace

TEST_F(Armoury, ANewBeginningGivesBackWhatWasSpent) {
  const int strengthened = rebornStrength.row(5, 30).coin, refined = rebornReEqm.row(5, 2).coin;
  const int copies = rebornReEqm.row(5, 2).equipNum;
  const auto& treasure = rebornTreasure.row(5, 90);
  const struct {
    uint32_t baseId;
    int lev, extLev;
    std::vector<std::array<int, 4>> back;
  } cases[] = {
      {armour, 30, 0, {{2, strengthened}}},
      {armour, 30, 2, {{2, strengthened}, {2, refined}, {10, armour, 1, copies}}},
      {seal, 90, 0, {{10, 36000, 10, treasure.treasure10}, {10, 36001, 35, treasure.treasure35}}},
      {lamp, 1, 0, {}},
      {lamp, 151, 0, {}},
  };
  for (const auto& c : cases) {
    GoodsItemVo piece(goodsData.row(static_cast<int>(c.baseId)));
    piece.stored.lev = c.lev, piece.extLev = c.extLev;
    std::vector<std::array<int, 4>> back;
    for (const RewardTuple& reward : GoodsUtils::getRebornRewardList(piece))
      back.push_back({static_cast<int>(reward.type), static_cast<int>(reward.val1), static_cast<int>(reward.val2),
                      static_cast<int>(reward.val3)});
    EXPECT_EQ(back, c.back) << c.baseId << " " << c.lev << " " << c.extLev;
  }
}

TEST_F(Armoury, EnoughChipsMakeAPiece) {
  ScriptedServer server;
  const EquipCombineRow& first = equipCombine.rows().at(0);
  const auto chip = static_cast<uint32_t>(first.chip_id), needed = static_cast<uint32_t>(first.num);
  bag({}, {item(5, chip, 0, needed - 1)});
  open(WindowName::FORGING_VIEW, static_cast<int>(ForgingTabType::CHIP));
  EXPECT_FALSE(shows("forging/commonBtn"));
  bag({}, {item(5, chip, 0, needed)});
  Loop::pass(0.1);
  tap("forging/commonBtn"), tap("forging/commonBtn");
  EXPECT_THAT(server.heard(), ElementsAre("P10122[" + std::to_string(first.index) + "]"));
  server.say(U10122{.ret = 0, .baseId = axe, .msg = "不行"});
  EXPECT_FALSE(WindowManager::isOpen(WindowName::COMBINE_SUCCEED_VIEW));
  Loop::pass(0.6);
  tap("forging/commonBtn");
  server.say(U10122{.ret = 1, .baseId = axe});
  arrives(WindowName::COMBINE_SUCCEED_VIEW);
  bag({});
  EXPECT_TRUE(shows("您当前没有任何装备碎片"));
}

TEST_F(Armoury, TheOpenCodexShowsWhatWasJustGained) {
  open(WindowName::FORGING_VIEW, static_cast<int>(ForgingTabType::BOOK));
  CardBookController::onCardBook({.list = {{2, {{seal}, {armour}}}}});
  EXPECT_TRUE(shows("开启个数：2/"));
}

TEST_F(Armoury, TheCodexStaysWhereItWasRead) {
  std::vector<BaseGoodsItem> rows(goodsData.rows().begin(), goodsData.rows().end());
  for (int i = 1; i <= 30; ++i) rows.push_back(goodsData.row(static_cast<int>(sabre))), rows.back().baseId = 39'000 + i;
  goodsData.fill(rows);
  open(WindowName::FORGING_VIEW, static_cast<int>(ForgingTabType::BOOK));
  DisplayObject* list = findShown(*LayerManager::windowLayer, goodsData.row(static_cast<int>(sabre)).name);
  while (list && !dynamic_cast<ScrollScreen*>(list)) list = list->parent();
  ASSERT_TRUE(list);
  auto& book = dynamic_cast<ScrollScreen&>(*list);
  book.scrollToPosition(60);
  tap("forging/title/label_Chip"), tap("forging/title/label_Cardbook");
  EXPECT_EQ(book.scrollPosition(), 60);
  tap(ItemType::getDescByGoodsType(ItemType::RIDE));
  EXPECT_EQ(book.scrollPosition(), 0) << "another kind begins at its top";
  fillTables();
}

TEST_F(Armoury, TicksReachWhatWasNeverSeen) {
  std::vector<U10100Items> equips{item(2, glaive)};
  for (uint32_t id = 3; id <= 302; ++id) equips.push_back(item(id, id % 3 ? sabre : axe));
  bag(equips);
  open(WindowName::FORGING_VIEW, static_cast<int>(ForgingTabType::REFINING));
  const std::set<int32_t>& ticked = ForgingFacade::dataManager.needRefiningList;
  tap("全选橙色");
  EXPECT_TRUE(shows("没有任何橙色装备")) << "the only one is worn";
  tap("全选蓝色");
  EXPECT_EQ(ticked.size(), 100u);
  EXPECT_TRUE(shows("总计可获得 " + std::to_string(100 * equipSale.row(ItemType::WEAPON, 3, 1).saleCoin) + " 白银"));
  tap("全选全部");
  EXPECT_EQ(ticked.size(), 300u);
  BagController::onDelete({.delList = {{3, {{300}}}}});
  EXPECT_THAT(ticked, IsEmpty()) << "the list is another one";
  tap("forging/refiningBtn");
  EXPECT_TRUE(shows("请选择要炼化的装备"));
}

TEST_F(Armoury, WhatIsWorthMuchIsSmeltedAfterTwoQuestions) {
  ScriptedServer server;
  Lord{.lev = 60, .gold = 5000, .coin = 599'999, .coinMax = 600'000}.enter();
  bag({item(3, glaive), item(4, sabre), item(5, axe)});
  open(WindowName::FORGING_VIEW, static_cast<int>(ForgingTabType::REFINING));
  tap("全选橙色");
  tap("forging/refiningBtn");
  arrives(WindowName::FORGING_REFINING_ALERT_VIEW);
  tap("common/btn/confirmBtn_1");
  EXPECT_TRUE(shows("领取后白银将超出仓库上限"));
  tap("确 定");
  EXPECT_TRUE(shows("当前选择的有紫色橙色装备,是否炼化"));
  EXPECT_THAT(server.heard(), IsEmpty());
  bag({item(3, glaive), item(4, sabre)});  // nothing is ticked any more, but this was shown
  tap("确 定");
  EXPECT_THAT(server.heard(), ElementsAre("P10117[[[3]]]"));
  EXPECT_FALSE(WindowManager::isOpen(WindowName::FORGING_REFINING_ALERT_VIEW));
}

TEST_F(Armoury, WhatWasShownBeginsAnew) {
  ScriptedServer server;
  bag({item(3, glaive, 20), item(4, axe)});
  open(WindowName::FORGING_VIEW, static_cast<int>(ForgingTabType::REBORN));
  int32_t& target = ForgingFacade::dataManager.targetRebornVo;
  tap("forging/rebornBtn");
  EXPECT_FALSE(WindowManager::isOpen(WindowName::REBORNALERT_PANEL)) << "nothing is chosen";
  target = 4;
  tap("forging/rebornBtn");
  EXPECT_TRUE(shows("不需要重炼"));
  target = 3;
  tap("forging/rebornBtn");
  arrives(WindowName::REBORNALERT_PANEL);
  bag({item(3, glaive, 20), item(4, axe), item(5, axe)});
  EXPECT_EQ(target, 0) << "the player chooses anew";
  tap("rebornAlert/hero/okBtn");
  EXPECT_THAT(server.heard(), ElementsAre("P10142[3]"));
}

TEST_F(Armoury, ThePickerOffersWhatItsCallerCanUse) {
  bag({item(2, sabre), item(3, lamp), item(4, lamp, 9), item(5, glaive), item(6, armour)});
  struct Caller : Object {
    void chose(const Ref<GoodsItemVo>& piece) { chosen = piece->id; }
    int chosen = 0;
  };
  const Ref<Caller> caller = make<Caller>();
  const Callback<const Ref<GoodsItemVo>&> answer{caller.get(), &Caller::chose};
  const struct {
    SelectEquipVo wanted;
    size_t tabs;
    int last;  // the card that is chosen; 0: there is none
  } cases[] = {
      {{.tabList = {ItemType::WEAPON}, .callBack = answer}, 1, 2},
      {{.tabList = {ItemType::WEAPON}, .callBack = answer, .siftDress = true}, 1, 5},
      {{.callBack = answer, .siftIdList = {3}, .baseIdList = {lamp}}, 1, 4},
      {{.callBack = answer, .siftIdList = {3, 4}, .baseIdList = {lamp}}, 1, 0},
      {{.tabList = {ItemType::ARMOR}, .callBack = answer, .baseIdList = {lamp, armour}}, 2, 6},
      {{.callBack = answer}, 6, 2},
      {{}, 6, 0},
  };
  for (const auto& [wanted, tabs, last] : cases) {
    caller->chosen = 0;
    open(WindowName::FORGING_VIEW, static_cast<int>(ForgingTabType::CHIP));
    open(WindowName::SELECT_EQUIP_PANEL, wanted, WindowName::FORGING_VIEW);
    EXPECT_EQ(SelectEquipFacade::dataManager.selectEquipVo.tabList.size(), tabs);
    if (shows("selectEquip/selectBtn")) tap("selectEquip/selectBtn");
    EXPECT_EQ(caller->chosen, last);
    EXPECT_EQ(WindowManager::isOpen(WindowName::FORGING_VIEW), last != 0) << "from where it was opened";
  }
}

TEST_F(Armoury, TreasuresAreTickedForAnother) {
  std::vector<U10100Items> equips{item(3, seal), item(4, axe)};
  for (uint32_t id = 10; id < 30; ++id) equips.push_back(item(id, id < 20 ? lamp : seal, id));
  bag(equips);
  EquipPromoteFacade::dataManager.setTargetForgingEquip({bagManager.equipDic.get(3)});
  open(WindowName::SWALLOW_SELECTED_PANEL);
  tap("全选蓝色");
  EXPECT_EQ(SelectEquipFacade::dataManager.treasures.size(), 8u);
  tap("全选橙色");
  EXPECT_TRUE(shows("一次最多只能吞噬8件秘宝"));
  tap("swallowSelect/confirmBtn");
  EXPECT_THAT(ids(SwallowFacade::dataManager.selectList()), ElementsAre(10, 11, 12, 13, 14, 15, 16, 17));
}
