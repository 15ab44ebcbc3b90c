/*
 * Tests the small heads and large cards that show goods: which picture ends up on them, what text
 * they carry, which frame they get and who receives a tap. Pictures are requested first and arrive
 * with a turn of the loop, so the tests look before and after Loop::turn to see what a late,
 * missing or overtaken picture does. The fixture writes a few picture files and fills the goods
 * table; the asset manager is a single shared instance and is purged afterwards.
 */
#include <gmock/gmock.h>

#include "game/assets/ModuleAssetManager.h"
#include "game/card/CardCommon.h"
#include "game/card/GoodsHead.h"
#include "game/tables/TypeCodes.h"
#include "game/tips/TipsManager.h"
#include "tests/support/Client.h"
#include "tests/support/TestFiles.h"

namespace {
constexpr int32_t knight = 11, weapon = 21, soul = 12, chip = 22, treasureChip = 23, faceless = 13;

// The soul shares the hero's cardSrcID and the chip that of the weapon, while the faceless hero
// has none. There is deliberately no file for the weapon's picture.
struct Heads : Client {
  Heads() {
    goodsData.fill({{.baseId = knight, .name = "赵云", .goodsType = 1, .quality = 5, .cardSrcID = 1},
                    {.baseId = soul, .name = "赵云将魂", .goodsType = 2, .quality = 5, .cardSrcID = 1},
                    {.baseId = faceless, .name = "无名", .goodsType = 1, .quality = 1},
                    {.baseId = weapon, .name = "龙胆枪", .goodsType = 3, .quality = 5, .cardSrcID = 2},
                    {.baseId = chip, .name = "龙胆枪碎片", .goodsType = 9, .quality = 5, .cardSrcID = 2},
                    {.baseId = treasureChip, .name = "玉玺碎片", .goodsType = 10, .quality = 5, .cardSrcID = 3}});
    for (const char* file : {"head/head_1", "head/head_2", "card/1", "card/2"})
      files.picture(std::string("assets/") + file + ".atf", 64, 64);
  }
  // Table and pictures outlive the fixture, and the next test must find neither.
  ~Heads() override {
    HeadAssetManager::instance().purge();
    goodsData.fill({});
  }

  static Ref<GoodsItemVo> item(int32_t baseId, int32_t extLev = 0) {
    auto item = make<GoodsItemVo>(goodsData.row(baseId));
    item->extLev = extLev;
    return item;
  }
  // What the manager holds under that name now; this asks for nothing to be loaded.
  static auto picture(const char* name) { return HeadAssetManager::instance().getTexture(name); }
  // All that can be read on it.
  static std::string words(const Sprite& at) {
    std::string text;
    for (size_t i = 0; i < at.count(); ++i) {
      const DisplayObject& child = at.child(i);
      if (!child.visible()) continue;
      const auto* group = dynamic_cast<const Sprite*>(&child);
      // A group counts by what its children say, in their order and separated by spaces. Hidden
      // children are skipped with all that is in them.
      const std::string own = group ? words(*group) : child.shownText();
      if (!own.empty()) text += (text.empty() ? "" : " ") + own;
    }
    return text;
  }

  TestFiles files;
};
}  // namespace

TEST_F(Heads, APictureIsThatOfTheLastRequestOrNone) {
  int loaded = 0;
  const auto head = make<HeadImage>();
  const Callback<> count{head.get(), [&] { ++loaded; }};
  head->resImage("head_1", "head", {.fun = count});
  // Asked for before head_1 has come, so the later request must win. The folder may also stand in
  // front of the name, as here.
  head->resImage("head:head_2", "head", {.fun = count});
  make<HeadImage>()->resImage("head_1");  // gone before its picture comes
  Loop::turn();
  EXPECT_EQ(head->texture(), picture("head_2"));
  EXPECT_TRUE(head->texture());
  head->resImage("1", "card", {.fun = count});
  // An empty name withdraws the request for the card but leaves the present picture alone.
  head->resImage("");
  Loop::turn();
  EXPECT_EQ(head->texture(), picture("head_2")) << "the one on its way is no longer wanted";
  head->resImage("head_404", "head", {.fun = count});
  Loop::turn();
  EXPECT_FALSE(head->texture()) << "nobody's face rather than another's";
  // Four requests carry count, but only two call it.
  EXPECT_EQ(loaded, 2);
  head->resImage("head_1", "head", {.rect = Rect{10, 10, 35, 35}});
  // head_1 has been loaded by now, so the size is right without a turn of the loop: 35 * 2.05 =
  // 71.75.
  EXPECT_FLOAT_EQ(head->width(), 35 * 2.05f) << "at once, since it is there";
  head->resImage("head_404");
  // The picture is still on its way when head and store are cleared; its arrival must not bring it
  // back.
  head->cleanHead();
  HeadAssetManager::instance().purge();
  Loop::turn();
  EXPECT_FALSE(head->texture());
}

TEST_F(Heads, SayWhatTheyShow) {
  const auto named = UITools::createHead({}, {.showName = true, .showLev = true});
  // The level is shown for equipment only. A soul or an equipment chip drops its suffix and goes
  // by the name of what it makes, unless the soul is refined; a treasure chip keeps its full name.
  const std::pair<Ref<GoodsItemVo>, const char*> items[] = {
      {item(knight), "赵云"},           {item(knight, 3), "赵云+3"},   {item(soul), "赵云"},
      {item(soul, 2), "赵云将魂+2"},    {item(weapon), "lv.1 龙胆枪"}, {item(chip), "龙胆枪"},
      {item(treasureChip), "玉玺碎片"}, {item(faceless), ""},
  };
  for (const auto& [shown, text] : items) {
    named->setItemVo(shown);
    EXPECT_EQ(words(*named), text);
    EXPECT_EQ(named->itemVo(), shown);
  }
  named->setItemVo(item(weapon));
  Loop::turn();
  EXPECT_TRUE(HeadAssetManager::instance().hasAsset("assets/equip/equip_2.atf")) << "its picture was asked for";
  named->setItemVo(nullptr);
  // Neither null nor an item without any data changes the head. An item with just a type, as
  // below, does clear it.
  named->setItemVo(make<GoodsItemVo>());
  EXPECT_EQ(words(*named), "lv.1 龙胆枪") << "nobody takes its place";
  named->setItemVo(make<GoodsItemVo>(BaseGoodsItem{.goodsType = ItemType::WEAPON}));
  EXPECT_EQ(words(*named), "") << "an empty slot";

  const auto head = make<GoodsHead>();
  // The last two numbers of a reward are level and count. A count of 1 isn't written out for
  // goods, a level of 0 isn't either, and the soul shows 20 but not its level. Goods without a row
  // leave only the count.
  const std::tuple<RewardTuple, const char*, bool> rewards[] = {
      {{10, knight, 5, 1}, "lv.5 赵云", true}, {{GoodsType::COIN, 0}, "0 白银", false}, {{10, soul, 5, 20}, "20 赵云", true},
      {{10, 404, 5, 2}, "2", false},           {{10, weapon, 0, 1}, "龙胆枪", true},    {{10, faceless, 0, 1}, "无名", false},
  };
  for (const auto& [reward, text, hasTip] : rewards) {
    head->setReward(reward);
    EXPECT_EQ(words(*head), text);
    EXPECT_EQ(static_cast<bool>(head->itemVo()), hasTip) << text;
  }
}

TEST_F(Heads, HaveRicherFramesForRefinedItems) {
  // Refinement sets the step, up to a limit: at +11 a hero has no frame any more, while equipment
  // still has step 3, and at +16 both are back at 0. A negative refinement gives 0 as well.
  const struct {
    int quality, extLev, hero, equip;
  } cases[] = {{3, 5, 0, 0},  {5, 0, 0, 0},  {5, 3, 1, 1},  {4, 4, 2, 2},
               {1, 10, 3, 3}, {4, 11, 0, 3}, {4, 16, 0, 0}, {4, -1, 0, 0}};
  for (const auto& c : cases) {
    for (const int32_t kind : {knight, weapon}) {
      const auto refined = item(kind, c.extLev);
      // The row says 5 for both; the case's own quality replaces it on this item alone.
      refined->quality = c.quality;
      EXPECT_EQ(GoodsHead::borderStep(*refined), kind == knight ? c.hero : c.equip) << c.quality << " +" << c.extLev;
    }
  }
}

TEST_F(Heads, AreButtonsOnlyWhenTheyMayBe) {
  TipsManager::init();
  files.picture("assets/ui/heads.atf", 110, 110);
  // The background gives the head a size of 110 by 110, so that the taps at 50,50 hit it.
  files.write("assets/ui/heads.xml", "<atlas><picture name='common/card/reward_bg' w='110' h='110'/></atlas>");
  ModuleAssetManager::instance().loadAssets("assets/ui/heads.atf");
  Loop::turn();
  SpriteButton& row = screen->stage().add(make<SpriteButton>());
  // The head lies inside another button, which shows who gets the tap: the head while it can be
  // touched, otherwise the row behind it.
  GoodsHead& head = row.add(make<GoodsHead>(GoodsHead::Options{.showName = true, .openTips = true}));
  std::string heard;
  row.onClick = [&] { heard += "row "; };
  head.onClick = [&] { heard += "head "; };
  head.setItemVo(item(knight));
  tap({50, 50});
  EXPECT_EQ(heard, "head ");
  EXPECT_TRUE(TipsManager::isOpen());
  // Closed in between, so that the second check speaks of the second tap alone.
  TipsManager::closeTips();
  head.setCanTouch(false);
  tap({50, 50});
  EXPECT_EQ(heard, "head row ");
  EXPECT_FALSE(TipsManager::isOpen());
  // Stage and atlas are shared with other tests and have to be left as they were.
  row.removeFromParent();
  ModuleAssetManager::instance().disposeOneTextureAtlas("assets/ui/heads.atf");
}

TEST_F(Heads, ACardShowsItsBackUntilItsOwnPictureHasCome) {
  const auto card = make<CardCommon>();
  const auto hero = [&](int32_t picture) {
    const auto hero = item(knight);
    // The name carries the number of the picture, so the text tells whose card is shown.
    hero->name = "张" + std::to_string(picture), hero->cardSrcID = picture;
    return hero;
  };
  card->setItemVo(hero(1));
  card->setItemVo(hero(2));
  // Even the name stays hidden until the picture is there, and that of the first hero must never
  // appear.
  EXPECT_EQ(words(*card), "");
  Loop::turn();
  // Names are written downwards, one character to a line.
  EXPECT_THAT(words(*card), testing::HasSubstr("张\n2"));
  card->setItemVo(hero(404));
  Loop::turn();
  // There is no picture 404, so the card turns its back again instead of keeping the hero before.
  EXPECT_EQ(words(*card), "");
}
