/*
 * Takes both bosses through opening, storm and close on the server, then gives the result windows
 * long texts and large numbers. 4294967295 is the most that 32 bits hold, so it is as wide as such
 * a number gets.
 */
#include "game/window/names/Boss.h"
#include "features/boss/festivalBoss/FestivalBoss.h"
#include "features/boss/worldBoss/WorldBossResults.h"
#include "game/tables/TypeCodes.h"
#include "tests/support/World.h"

static const World::Part boss{[](World& world) {
  for (const char* line : {"open 2", "storm 300", "close"}) world.tell(std::string("worldboss ") + line);
  FestivalBossDataManager& festival = FestivalBossFacade::dataManager;
  // Cleared first: a result left from an earlier test would end the wait below at once.
  festival.over.reset();
  for (const char* line : {"open 3 5000000", "storm 300", "close"}) world.tell(std::string("festival ") + line);
  EXPECT_TRUE(turnUntil([&] { return festival.over.has_value(); }));
  // Closed here, so that it doesn't stand among the windows a test opens.
  WindowManager::disposeAllWindow();  // the end has opened its own

  const std::vector<RewardTuple> gains{{GoodsType::COIN, 4294967295}, {GoodsType::FEAT, 1250}, {GoodsType::PSTONE, 98}};
  const Html words =
      "在本次护国之战中您总共发起了<font color='#3feb23'>65535</font>场战斗，造成<font "
      "color='#3feb23'>4294967295</font>伤害";
  world.opens(WindowName::ACTIVITY_SETTLEMENT_PANEL,
              BossResultVo{.text = "主公，您在本次战役中对董卓联军造成&nbsp;4294967295&nbsp;伤害", .gains = gains});
  world.opens(WindowName::WORLD_BOSS_END_PANEL, BossResultVo{.title = ActivitySettlementTitle::BOSS_WIN_END,
                                                             .text = "恭喜主公与群雄齐心协力成功守护了大汉江山。" + words,
                                                             .gains = gains});
  // The defeat shows a single gain, where the victory shows three.
  world.opens(WindowName::WORLD_BOSS_END_PANEL,
              BossResultVo{.title = ActivitySettlementTitle::BOSS_LOSE_END,
                           .text = "很遗憾联盟军在护国之战中失败了，请主公厉兵秣马再图反攻。" + words,
                           .gains = {gains.front()}});
  // A last fight is made up here, with the same numbers.
  festival.lastFight.emplace();
  festival.lastFight->singleDmg = 4294967295, festival.lastFight->singleGain = gains;
}};
