// What stands over a unit and how it poses, with the art.
#include <gmock/gmock.h>

#include "features/battle/scene/Army.h"
#include "features/battle/scene/BattleHarmEffect.h"
#include "game/protocol/BattleStart.h"
#include "tests/support/Description.h"
#include "tests/support/Owner.h"
#include "tests/support/Skirmish.h"
#include "tests/support/Within.h"

namespace {
struct BattleSigns : Owner {
  static void SetUpTestSuite() {
    Owner::SetUpTestSuite();
    ModuleAssetManager::instance().loadAssets(Asset::url + "ui/battle.atf");
    Loop::pass(0.1);
  }
  // Takes the first and the last character off each line of describe() and joins the rest with
  // blanks. A line may not be empty, since substr() from 1 would throw.
  static std::string seen(const DisplayObject& what) {
    std::string all;
    for (const std::string& line : describe(what)) all += (all.empty() ? "" : " ") + line.substr(1, line.size() - 2);
    return all;
  }
};
}  // namespace

TEST_F(BattleSigns, ABlowSaysAllThatItWas) {
  const std::string labels = "battle/harm/label_", digits = "battle/number/";
  // A loss is written with the y pictures and a gain with the g ones, digit by digit: -250 gives
  // y-, y2, y5, y0. No change gives no digits. The labels follow a fixed order from above, and an
  // evaded blow or a healing one doesn't say that it restrains.
  const struct {
    U10521TargetList hit;
    bool restrains;
    std::vector<std::string> signs;  // from above
  } cases[] = {
      {{.targetHp = -250}, false, {"y-", "y2", "y5", "y0"}},
      {{.isCrit = 1, .targetHp = 30}, true, {"CritHeal", "g+", "g3", "g0"}},
      {{.isUndmg = 1}, true, {"evasion"}},
      {{.isBlock = 1, .isSeckill = 1, .targetHp = -9}, false, {"Seckill", "Block", "y-", "y9"}},
      {{.isCrit = 1, .isDmgback = 1, .isBlood = 1, .targetHp = -1}, true, {"Crit", "Restrain", "blood", "dmgback", "y-", "y1"}}};
  for (const auto& [hit, restrains, signs] : cases) {
    std::string expected;
    // Names of more than two characters are labels: "Crit" becomes battle/harm/label_Crit, while
    // "y9" becomes battle/number/y9.
    for (const std::string& sign : signs) expected += (expected.empty() ? "" : " ") + (sign.size() > 2 ? labels : digits) + sign;
    const Ref<BattleHarmEffect> harm = make<BattleHarmEffect>(hit, restrains);
    LayerManager::windowLayer->add(harm);
    for (int i = 0; i < 10; ++i) Loop::pass(0.05);
    EXPECT_EQ(seen(*harm), expected);
    // Half a second has passed, in which it must still be there; another 0.6 bring it to 1.1, past
    // the second it lives.
    for (int i = 0; i < 12; ++i) Loop::pass(0.05);
    EXPECT_FALSE(harm->parent()) << "it goes after a second";
  }
}

TEST_F(BattleSigns, AUnitKeepsTheBuffsThatTheServerTellsOf) {
  const auto record = make<ArmyVo>(U10510AtkUnits{.id = 1, .group = 1, .baseId = 10001, .hpMax = 100, .hp = 100});
  const Ref<Army> army = make<Army>(record);
  const auto icons = [&] {
    std::string icons;
    for (const char* icon :
         {"attack_boost", "attack_decline", "crit_boost", "defense_boost", "defense_decline", "parry_boost", "dodge"})
      icons += seen(*army->signs()).find(std::string("buff_") + icon) == std::string::npos ? "" : std::string(icon) + " ";
    return icons;
  };
  for (const int buff : {1, 1, 7, 8, 4711}) army->playBuffEffect(buff);
  EXPECT_EQ(icons(), "attack_boost dodge ") << "the others have no icon";
  // The record's buffs replace those played before: 1 goes, 7 stays and 5 is new. An update
  // without buffs, such as the next one, takes them all away.
  record->concat(U10521Units{.id = 1, .hpMax = 100, .hp = 50, .cBuffs = {{7}, {5}}});
  army->showRecord();
  EXPECT_EQ(icons(), "defense_decline dodge ");
  record->concat(U10521Units{.id = 1, .hpMax = 100, .hp = 50});
  army->showRecord();
  EXPECT_EQ(icons(), "");
  // Something else must still float here, or the emptiness after setDead() would prove nothing.
  EXPECT_NE(seen(*army->signs()), "");
  army->setDead(true);
  EXPECT_EQ(seen(*army->signs()), "") << "nothing floats over the fallen";
  army->dispose();
}

TEST_F(BattleSigns, AsManyStandAsAreLeftAndTheHealedComeBack) {
  const auto record = make<ArmyVo>(U10510AtkUnits{.id = 1, .group = 1, .baseId = 10001, .hpMax = 100, .hp = 100});
  const Ref<Army> army = make<Army>(record);
  const auto standing = [&] {
    return std::ranges::count_if(within<BmpMovieClip>(*army), [](const BmpMovieClip* figure) { return figure->alpha() > 0; });
  };
  // Four figures share the strength, and their number is rounded up: 76 of 100 is 3.04 quarters
  // and shows 4, 75 shows 3, and a single point keeps one standing. The last two values go up
  // again.
  for (const auto& [hp, figures] : {std::pair(100, 4), {76, 4}, {75, 3}, {50, 2}, {1, 1}, {51, 3}, {100, 4}}) {
    record->concat(U10521Units{.id = 1, .hpMax = 100, .hp = hp});
    army->showRecord();
    for (int i = 0; i < 10; ++i) Loop::pass(0.05);
    EXPECT_EQ(standing(), figures) << hp;
  }
  army->dispose();
}

TEST_F(BattleSigns, WhoHasHadHisTurnIsGrey) {
  Skirmish skirmish;
  ASSERT_TRUE(Skirmish::begin());
  const auto plates = [] {
    std::string plates;
    for (const int unit : {1, 2, 11, 12}) {
      const Ref<FieldUnit> army = BattleFacade::armyData.getOneArmy(unit);
      const std::string plate = seen(*dynamic_cast<Army&>(*army).signs());
      for (const char* tag : {"blue", "red", "gray"})
        if (plate.find(std::string("tag_") + tag) != plate.npos) plates += std::string(tag) + " ";
    }
    return plates;
  };
  EXPECT_EQ(plates(), "blue blue red red ");
  Skirmish::say(U10526{.idx = {{2}}});
  EXPECT_EQ(plates(), "gray blue red red ");
  Skirmish::say(U10527{.idx = {{11}}});
  EXPECT_EQ(plates(), "gray blue red gray ");
  // U10526 names those of the first side who still have their turn, U10527 those of the second.
  // Each leaves the other side as it is: unit 1 is blue again here, while 12 stays grey.
  Skirmish::say(U10526{.idx = {{1}, {2}}});
  EXPECT_EQ(plates(), "blue blue red gray ");
}
