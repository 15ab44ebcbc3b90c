/*
 * Opens the match info view on a rival built by hand from very large numbers, long names and an
 * army of eight.
 */
#include "features/plunder/Plunder.h"
#include "game/window/names/Contests.h"
#include "tests/support/World.h"

static const World::Part plunder{[](World& world) {
  world.tell("plundered 3");
  PvpMatchInfoVo rival;
  rival.is.player = {4294967295, "dev", 14};
  rival.is.name = "欧阳逐鹿大将军", rival.is.clanName = "天下第一大联盟", rival.is.lev = 150, rival.is.portrait = 2;
  // 4294967295 is the largest unsigned 32-bit value.
  rival.is.honor = rival.is.fight = rival.is.robCoin = 4294967295, rival.is.honorWin = 127;
  rival.is.defCnt = 12, rival.is.defWinCnt = 8;
  for (uint32_t i = 0; i < 8; ++i) {
    // Ids run from 10010 to 10017 while idx runs from 1 to 8.
    const uint32_t hero = 10010 + i;
    rival.is.army.push_back(
        {.idx = i + 1, .baseId = hero, .name = goodsData.row(static_cast<int>(hero)).name, .lev = 99, .quality = 5});
  }
  world.opens(WindowName::PVPMATCH_INFO_VIEW, rival);
}};
