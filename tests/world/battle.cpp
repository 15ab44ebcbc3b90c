/*
 * Puts the traces of a battle straight into the client's data, without fighting one. The header
 * goes to the data manager and the line-up, the result to the settlement, and the records to the
 * statistics; only the raids are handed over as a window's opening data. Amounts pass through the
 * world, so they grow when it is enlarged.
 */
#include "game/window/names/Battle.h"
#include "features/battle/BattleFacade.h"
#include "features/battle/reports/BattleStatsPanel.h"
#include "features/battle/settlement/Settlement.h"
#include "tests/support/World.h"

namespace {
U10510 header(const World& world) {
  U10510 header{.type = 2, .honorWin = 12, .honorLose = -8, .coin = world.amount(3500u), .sceneId = 1};
  header.attacker.push_back({world.name("刘备"), "蜀汉", world.amount(51200u)});
  header.defender.push_back({world.name("淳于琼"), "", world.amount(48000u)});
  for (uint32_t i = 0; i < 6; ++i) {
    // The six units of a side take the odd places 1, 3, 5, 7, 9 and 11.
    const int place = static_cast<int>(2 * i + 1);
    // clang-format off
    header.atkUnits.push_back({.id = i, .group = 1, .type = 1, .baseId = 10001 + i, .name = world.name("夏侯渊"), .lev = 100,
                               .extLev = 3, .subTroop = 1, .hpMax = 9000, .hp = 9000, .show = 1, .posIdx = place});
    header.defUnits.push_back({.id = 100 + i, .group = 2, .type = 1, .baseId = 10021 + i, .name = world.name("诸葛亮"), .lev = 8,
                               .subTroop = 2, .hpMax = 9000, .hp = 9000, .show = 1, .posIdx = place});
    // clang-format on
  }
  return header;
}

U10530 result(const World& world) {
  U10530 result{.ret = 1, .start = 2, .cup = 12};
  // These are signed, so when enlarged they all become 2147483647, the losses too.
  result.food = world.amount(-250), result.coin = world.amount(3500), result.useTroops = world.amount(-1234);
  result.dropList = {{2, world.amount(5000u)}, {10, 10001, 1, 1}, {10, 20001, 2}};
  // The ids are those of the header, 0 to 5 and 100 to 105, so that each result finds its unit.
  // The first of either side has done nothing; the last attacker has 617280, or 4000000000 when
  // enlarged, while the defenders' numbers stay as they are.
  for (uint32_t i = 0; i < 6; ++i)
    result.atkUnits.push_back({i, 0, 3, world.amount(123456 * i)}), result.defUnits.push_back({100 + i, 0, 0, 98765 * i});
  return result;
}
}  // namespace

static const World::Part battle{[](World& world) {
  world.leaves(WindowName::BATTLE_SCENE_VIEW);  // a road fights in it
  BattleFacade::dataManager.u10510 = header(world);
  BattleFacade::embattle.setData(header(world));
  SettlementFacade::dataManager.setData(result(world));
  // clang-format off
  battleStats.record = {.atkCnt = 120, .defCnt = 45, .atkStar1Cnt = 12, .atkStar2Cnt = 30, .atkStar3Cnt = 61, .defStar1Cnt = 9,
                        .defStar2Cnt = 3, .winningMax = 17, .killHeroCnt = 412,
                        .allRobCoin = world.amount(12345678u), .maxRobCoin = world.amount(98765u)};
  // clang-format on
  U10546 raids{.type = 2, .newCnt = 2, .list = {{.robCoin = world.amount(3000), .robHonor = 5}, {.robHonor = -3}}};
  // One attacker for each raid. The second raid took no coin and has a negative honour, so both
  // kinds of line are seen.
  for (U10546List& raid : raids.list) raid.attacker.push_back({.lev = 60, .name = world.name("夏侯惇")});
  world.opens(WindowName::BATTLE_SNEAK_PANEL, raids);
}};
