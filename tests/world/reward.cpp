/*
 * Opens the reward view with coins, gold and an item, a line of text and a callback.
 */
#include "features/reward/GetReward.h"
#include "game/tables/TypeCodes.h"
#include "game/window/names/Common.h"
#include "tests/support/World.h"

static const World::Part reward{[](World& world) {
  world.opens(WindowName::GETREWARD_VIEW, GetReward{{{GoodsType::COIN, world.amount(1250000u)},
                                                     {GoodsType::GOLD, world.amount(50u)},
                                                     {GoodsType::ITEM, 41120, 5, 30}},
                                                    "关卡达到15星可领奖",
                                                    [] { WindowManager::closeWindow(WindowName::GETREWARD_VIEW); }});
}};
