/*
 * Tests the goods model from its tables up: attributes worked out from level, quality and army
 * type, item records that put the army's or the server's values before those, and the bag, card
 * book and equipment lookups built on the records. The fixture fills the global tables with a few
 * round numbers; the tests then hand messages straight to the controllers and read the global
 * stores they change. Tables and stores are shared by the whole program, so the fixture refills
 * the tables for each test and empties the stores when it goes. The last two tests run without the
 * fixture.
 */
#include <gmock/gmock.h>

#include "game/core/App.h"
#include "game/core/GameEvent.h"
#include "game/goods/Army.h"
#include "game/goods/AttrCount.h"
#include "game/goods/BagController.h"
#include "game/goods/CardBook.h"
#include "game/goods/GoodsUtils.h"
#include "game/goods/HeroEquipManager.h"
#include "game/goods/HeroesManager.h"
#include "game/tables/Growth.h"
#include "game/tables/PlayerNameData.h"
#include "game/tables/TypeCodes.h"
#include "runtime/core/Random.h"

using testing::ElementsAre;
using testing::FieldsAre;
using testing::IsEmpty;

namespace {
// A hand-made world with one value of each attribute that is easily worked out.
struct Goods : testing::Test {
  // Only quality 4 has a row in attrQuality and only army type 3 one in attrTroop. So 101 and 301
  // are worked out with factors, while 102 and 302, both of quality 2, show what comes out
  // without.
  Goods() {
    goodsData.fill({{.baseId = 100, .name = "主公", .goodsType = 0, .quality = 2, .baseArmyType = 1},
                    {.baseId = 101, .name = "关羽", .goodsType = 1, .quality = 4, .baseArmyType = 3},
                    {.baseId = 102, .name = "张飞", .goodsType = 1, .quality = 2, .baseArmyType = 1},
                    {.baseId = 201, .name = "关羽将魂", .goodsType = 2, .quality = 4},
                    {.baseId = 301, .name = "刀", .goodsType = 3, .quality = 4},
                    {.baseId = 302, .name = "剑", .goodsType = 3, .quality = 2},
                    {.baseId = 401, .name = "刀碎片", .goodsType = 9, .quality = 4}});
    // 333 and 7 are chosen to leave fractions: 99 per cent of 333 and 50 per cent of 7 aren't
    // whole, so the tests notice a change in rounding.
    attrLev.fill({{10, {1000, 100, 333, 7, 0}}});
    attrAdvance.fill({{0, {}}, {2, {200, 0, 10, 0, 0}}});
    attrQuality.fill({{4, factors(150, 115, 100, 50, 100)}});
    attrTroop.fill({{3, factors(110, 100, 99, 100, 100)}});
    attrUpstar.fill({{1, {50, 0, 5, 1, 9}}});
    attrRevise.fill({{101, 10, {30, 0, 1, 0, 0}}});
    attrEquipLev.fill({{1, {0, 10, 0, 0, 0}}, {149, {0, 100, 0, 0, 0}}, {150, {0, 200, 0, 0, 0}}});
    attrEquip.fill({{3, factors(100, 100, 100, 100, 100)}});
    attrEquipRe.fill({{3, 4, 1, {0, 7, 0, 0, 0}}, {3, 4, 15, {0, 9, 0, 0, 0}}});
    // Ten pieces of 401 make one 301; the chip test counts on that ten.
    equipCombine.fill({{1, 301, 1, 401, 10}});
  }
  ~Goods() override { GameDataManager::disposeGameData(); }

  // The values are percentages, 115 meaning 1.15 times. They are assigned through the base part of
  // the row, so whatever else Factors holds keeps its default.
  static Factors factors(int hp, int atk, int def, int crit, int block) {
    Factors row;
    static_cast<GoodsAttrVo&>(row) = {hp, atk, def, crit, block};
    return row;
  }
  // The item has no id yet. A test that needs the army to find it must set one, as an army place
  // with cardId 0 counts as empty.
  static GoodsItemVo item(int baseId, int lev, int extLev = 0, int starLev = 0) {
    GoodsItemVo item(goodsData.row(baseId));
    item.stored.lev = lev, item.extLev = extLev, item.starLev = starLev;
    return item;
  }
};

// One U10100Items with what the tests look at.
U10100Items sent(uint32_t id, uint32_t baseId, uint32_t lev = 1, uint32_t atk = 0) {
  U10100Items item;
  // The quality 5 and the name made of the id occur in no row of goodsData, so a test can tell
  // whether a value was taken from the message or from the table.
  item.id = id, item.baseId = baseId, item.lev = lev, item.atk = atk, item.quality = 5, item.name = "名" + std::to_string(id);
  return item;
}
}  // namespace

TEST_F(Goods, HeroAttributesComeFromTheTables) {
  // Hit points: the level's 1000 and the advance's 200 are added first, then multiplied by 1.5 for
  // quality and 1.1 for the troop, which gives 1980; the star's 50 and the hero's own 30 come on
  // top unmultiplied, 2060 in all. Fractions are dropped at the end: defence is 343 * 0.99 + 5 + 1
  // = 345.57, shown as 345.
  EXPECT_THAT(HeroAttrCount::getHeroAttr(item(101, 10, 2, 1)), FieldsAre(2060, 115, 345, 4, 9));
  EXPECT_THAT(HeroAttrCount::getHeroAttr(item(101, 10)), FieldsAre(1680, 115, 330, 3, 0));
  EXPECT_THAT(HeroAttrCount::getHeroAttr(item(102, 10, 2)), FieldsAre(1200, 100, 343, 7, 0)) << "no factors, nothing of his own";
  // Without a row for level 11 the multiplied part is nothing, and just the star's values are
  // left.
  EXPECT_THAT(HeroAttrCount::getHeroAttr(item(101, 11, 0, 1)), FieldsAre(50, 0, 5, 1, 9)) << "no such level";
}

TEST_F(Goods, EquipmentAttributesAreStrengthAndRefinement) {
  const auto atk = [](const GoodsAttrVo& attr) { return attr.atk; };
  // Level 0 counts as level 1: 10 * 1.15 = 11.5, cut to 11. Refinement is added after the factor,
  // as in 100 * 1.15 + 7. 302 has neither a quality factor nor a refinement row, so its 10 stays
  // as it is.
  const struct {
    int baseId, lev, extLev, now;
  } cases[] = {{301, 0, 0, 11}, {301, 149, 1, 115 + 7}, {301, 150, 15, 230 + 9}, {302, 1, 1, 10}};
  for (const auto& c : cases) {
    const GoodsItemVo equip = item(c.baseId, c.lev, c.extLev);
    EXPECT_EQ(atk(EquipAttrCount::getEquipAttr(equip)), c.now) << c.lev;
  }
  // A chip has a level and a refinement here, yet gets no attributes, since it isn't equipment.
  EXPECT_EQ(atk(EquipAttrCount::getEquipAttr(item(401, 10, 1))), 0);
}

TEST_F(Goods, ShowTheArmysValuesElseTheServersElseTheTables) {
  GoodsItemVo hero = item(101, 10);
  hero.id = 5;
  EXPECT_EQ(hero.atk(), 115);
  EXPECT_EQ(hero.fight(), 481);
  // The fallback goes value by value: attack now comes from the server, while hit points, which it
  // left at zero, still come from the tables.
  hero.stored.attr.atk = 500;
  EXPECT_EQ(hero.atk(), 500);
  EXPECT_EQ(hero.maxHp(), 1680);

  // Once a hero is in the army, its entry there counts as a whole. Hit points aren't given in it
  // and so read 0, not the 1680 of the tables.
  armyStore.u11500 = U11500{.army = {{.cardId = 0, .atk = 1}, {.cardId = 5, .fight = 77, .atk = 900, .equip = {{.id = 3}}}}};
  EXPECT_TRUE(hero.inMilitary());
  EXPECT_EQ(hero.atk(), 900);
  EXPECT_EQ(hero.maxHp(), 0);
  EXPECT_EQ(hero.fight(), 77);
  EXPECT_EQ(hero.equip().size(), 1u);
  EXPECT_FALSE(item(101, 10).inMilitary()) << "an empty place is nobody's";
  GoodsItemVo weapon = item(301, 1);
  weapon.id = hero.id;
  EXPECT_FALSE(weapon.inMilitary()) << "heroes and equipment are numbered apart";
  EXPECT_EQ(weapon.atk(), 11);

  GoodsItemVo preview = item(102, 1);
  preview.currentPolishVo = {{1, 2, 3}};
  // The copy takes the hero's name and the server's 500, but neither the army's 900 nor the
  // equipment worn there. What the target had in currentPolishVo stays its own.
  hero.clone(preview);
  EXPECT_EQ(preview.name, "关羽");
  EXPECT_EQ(preview.atk(), 500);
  EXPECT_EQ(preview.maxHp(), 0);
  EXPECT_THAT(preview.equip(), IsEmpty());
  EXPECT_EQ(preview.currentPolishVo.size(), 1u);

  // A hero is at least level 1, whatever was stored; souls and chips have no level even when one
  // was sent.
  EXPECT_EQ(item(101, 0).lev(), 1);
  EXPECT_EQ(item(201, 9).lev(), 0);
  EXPECT_EQ(item(401, 9).lev(), 0);
  EXPECT_EQ(item(101, 1).subTroop(), 3);
}

TEST_F(Goods, PolishThatWaitsIsReadFromTheExtraValues) {
  GoodsItemVo equip = item(301, 1);
  // The key less 100 is the attribute, so 101 and 102 become 1 and 2. 100 and 106 would be 0 and 6
  // and are passed over. A p_star value joins the p_attr of the same key, and without one the
  // stars are 0.
  equip.setExtra({{101, 500, "p_attr"}, {100, 1, "p_attr"}, {102, 300, "p_attr"}, {101, 4, "p_star"}, {106, 1, "p_attr"}});
  EXPECT_THAT(equip.readyPolishVo, ElementsAre(FieldsAre(1, 500, 4), FieldsAre(2, 300, 0)));
  EXPECT_EQ(equip.extra().size(), 5u);
  equip.setExtra({});
  EXPECT_THAT(equip.readyPolishVo, IsEmpty());
}

TEST_F(Goods, TheBagKeepsInStepWithTheServer) {
  std::string heard;
  Object listener;
  for (const Msg<>& news : {GameEvent::BAG_UPDATE, GameEvent::BAG_ALL_UPDATE, GameEvent::BAG_REMOVE_UPDATE}) {
    // news is captured by value, because the loop variable is gone by the time a message arrives.
    App::gameBus.registerMsg(news, {&listener, [&heard, news] { heard += std::string(news.name) + " "; }});
  }

  // This item comes before the full bag and must not survive it: onBag replaces the contents, so
  // heroDic ends up with heroes 1 and 2 but not 9. Package type 7 is unknown and its item is
  // dropped.
  BagController::onAdd({.addList = {{1, {sent(9, 102)}}}});
  BagController::onBag({.packages = {{1, {sent(1, 100), sent(2, 101, 10)}},
                                     {2, {sent(3, 201)}},
                                     {3, {sent(4, 301), sent(6, 999)}},
                                     {4, {sent(5, 401)}},
                                     {7, {sent(8, 101)}}}});
  EXPECT_EQ(heard, "bag_update bag_update bag_all_update ");
  EXPECT_EQ(bagManager.heroDic.size(), 2u);
  EXPECT_EQ(bagManager.playerItemVo, bagManager.heroDic.get(1));
  const Ref<GoodsItemVo> hero = bagManager.heroDic.get(2), sword = bagManager.equipDic.get(4),
                         unknown = bagManager.equipDic.get(6);
  EXPECT_EQ(hero->name, "名2");
  EXPECT_EQ(hero->quality, 4) << "the table's";
  EXPECT_EQ(unknown->quality, 5) << "the message's, as the table has none";
  EXPECT_EQ(unknown->baseId, 999);
  EXPECT_TRUE(unknown->isEquip());

  U10100Items changed = sent(2, 102, 20, 800), sharpened = sent(4, 301, 2, 50);
  sharpened.polishAttr = {{1, 10, 2}};
  const int before = sword->fight();
  // Updates change records that exist and create none: 77 isn't in the bag and stays out. The
  // record itself is kept, so those who hold a reference see the new values.
  BagController::onUpdate({.upList = {{1, {changed, sent(77, 101)}}, {3, {sharpened}}, {9, {changed}}}});
  EXPECT_EQ(bagManager.heroDic.get(2), hero) << "the same record";
  EXPECT_EQ(hero->baseArmyType, 1) << "now another card";
  EXPECT_EQ(hero->name, "名2");
  // An update takes the message's quality, 5, although the row of 102 says 2.
  EXPECT_EQ(hero->quality, 5);
  EXPECT_EQ(hero->atk(), 800);
  EXPECT_NE(sword->fight(), before);
  EXPECT_EQ(sword->currentPolishVo.size(), 1u);
  EXPECT_EQ(bagManager.heroDic.size(), 2u);

  BagController::onAdd({.addList = {{1, {sent(2, 101)}}}});
  EXPECT_FALSE(bagManager.heroDic.get(2) == hero) << "replaced; who still holds the old one keeps it";
  heard.clear();
  // Id 55 and package type 8 match nothing and are ignored, so hero 1 stays in the bag.
  BagController::onDelete({.delList = {{1, {{2}, {55}}}, {2, {{3}}}, {8, {{1}}}}});
  EXPECT_EQ(heard, "bag_update bag_remove_update ");
  EXPECT_EQ(bagManager.heroDic.size(), 1u);
  EXPECT_THAT(bagManager.heroGhostDic, IsEmpty());

  EXPECT_EQ(GoodsUtils::getBagItemVoByBaseId(401)->id, 5);
  EXPECT_EQ(GoodsUtils::getBagItemVoById(4, true), sword);
  EXPECT_FALSE(GoodsUtils::getItemVoByBaseId(999));
  BagController::onBag({});
  EXPECT_FALSE(GoodsUtils::getBagItemVoByBaseId(401));
}

TEST_F(Goods, TheCardBookGrowsUntilLogOff) {
  // Lists of the same type are merged and the repeated 3 is kept once. The empty list in the next
  // message takes nothing away.
  CardBookController::onCardBook({.list = {{1, {{1}, {2}, {3}}}, {1, {{3}, {4}}}, {2, {{7}}}, {3, {{9}}}}});
  CardBookController::onCardBook({.list = {{1, {}}}});
  EXPECT_THAT(cardBook.allCardHadDic, ElementsAre(1, 2, 3, 4));
  EXPECT_THAT(cardBook.equipAllCardHadDic, ElementsAre(7));
  GameDataManager::disposeGameData();
  EXPECT_THAT(cardBook.allCardHadDic, IsEmpty());
}

TEST_F(Goods, EquipmentIsFreeBetterOrMadeOfChips) {
  U10100Items chips = sent(30, 401);
  chips.num = 9;
  BagController::onBag(
      {.packages = {{1, {sent(1, 101), sent(2, 102)}}, {3, {sent(10, 301, 1), sent(11, 302, 1)}}, {4, {chips}}}});
  const Ref<GoodsItemVo> best = bagManager.equipDic.get(10);
  const auto atk = &GoodsAttrVo::atk;
  EXPECT_FALSE(HeroEquipManager::getEquipByWhoDress(*best));
  // Better means strictly better: the free 301 has attack 11, which beats 10 but not 11.
  EXPECT_TRUE(HeroEquipManager::getIsBetterEquip(ItemType::WEAPON, atk, 10));
  EXPECT_FALSE(HeroEquipManager::getIsBetterEquip(ItemType::WEAPON, atk, 11));
  EXPECT_FALSE(HeroesManager::getIsExistMilitaryByBaseId(102));

  // With 301 worn by hero 2, only 302 is free, and its attack of 10 doesn't beat 10. The empty
  // place and the unknown card 50 are skipped, and the troop keeps the order of the army, not of
  // the ids.
  armyStore.u11500 = U11500{.army = {{.cardId = 2, .equip = {{.id = 10}}}, {.cardId = 0}, {.cardId = 1}, {.cardId = 50}}};
  EXPECT_EQ(HeroEquipManager::getEquipByWhoDress(*best), bagManager.heroDic.get(2));
  EXPECT_FALSE(HeroEquipManager::getIsBetterEquip(ItemType::WEAPON, atk, 10)) << "worn";
  EXPECT_TRUE(HeroEquipManager::getIsHadEquipByType(ItemType::WEAPON));
  EXPECT_FALSE(HeroEquipManager::getIsHadEquipByType(ItemType::ARMOR));
  EXPECT_THAT(HeroesManager::getInMilitaryTroop(), ElementsAre(bagManager.heroDic.get(2), bagManager.heroDic.get(1)));
  EXPECT_TRUE(HeroesManager::getIsExistMilitaryByBaseId(102));

  EXPECT_FALSE(HeroEquipManager::getIsHadEquipChipCombine(ItemType::WEAPON)) << "one short";
  bagManager.equipChipDic.get(30)->num = 10;
  EXPECT_TRUE(HeroEquipManager::getIsHadEquipChipCombine(ItemType::WEAPON));
  EXPECT_FALSE(HeroEquipManager::getIsHadEquipChipCombine(ItemType::ARMOR));
  // Chips are judged by what they make: 301 would have attack 11.
  EXPECT_TRUE(HeroEquipManager::getIsBetterEquipChip(ItemType::WEAPON, atk, 10));
  EXPECT_FALSE(HeroEquipManager::getIsBetterEquipChip(ItemType::WEAPON, atk, 11));
}

TEST(HeroesManager, NamesTheTroops) {
  // The space is put only into names of two characters; a longer name stays whole, and an unknown
  // type gives an empty one.
  EXPECT_EQ(HeroesManager::getArmyTypeName(1, true), "刀 兵");
  EXPECT_EQ(HeroesManager::getArmyTypeName(1), "刀兵");
  EXPECT_EQ(HeroesManager::getArmyTypeName(421, true), "虎豹骑");
  EXPECT_EQ(HeroesManager::getArmyTypeName(8), "");
}

TEST(PlayerNameData, MakesNamesOfTwoToFourCharacters) {
  // A fixed seed makes the 3000 draws the same in each run, so the bounds below can't fail by
  // chance.
  Random::seed(1);
  int shortGiven = 0;
  std::string men, women;
  for (int i = 0; i < 3000; ++i) {
    // Even turns use getRandomName2. Odd ones alternate between men, 1, 5, 9, and women, 3, 7, 11,
    // so that each sex can be searched for characters of its own.
    const std::string name = i % 2 ? PlayerNameData::getRandomName(i % 4 == 1) : PlayerNameData::getRandomName2();
    if (i % 2) (i % 4 == 1 ? men : women) += name;
    // Each of these characters takes three bytes in UTF-8.
    const size_t size = name.size() / 3;
    ASSERT_TRUE(size >= 2 && size <= 4);
    shortGiven += size == 2;
  }
  EXPECT_GT(shortGiven, 1000);
  EXPECT_LT(shortGiven, 2000);
  EXPECT_THAT(men, testing::ContainsRegex("刚|勇|毅|强"));
  EXPECT_THAT(women, testing::ContainsRegex("娟|淑|娥|姣"));
}
