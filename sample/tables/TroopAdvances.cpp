#include "game/tables/Growth.h"
#include "sample/tables/Curves.h"
#include "sample/tables/Fill.h"

// A family rises once, then along one of two branches: one hits harder, the other holds longer.
void tables::fillTroopAdvances() {
  struct Step {
    int from, to;
    const char* content;
  };
  constexpr Step steps[] = {{0, 10, "久经操练，攻守俱进。"},
                            {10, 110, "舍盾求锋，以攻代守。"},
                            {10, 120, "重甲厚盾，不动如山。"},
                            {110, 111, "旌旗所指，敌阵立溃。"},
                            {120, 121, "主帅亲卫，誓不后退。"}};
  std::vector<TroopAdvanceRow> rows;
  for (int family = 1; family <= Curves::families; ++family) {
    for (const auto& [from, to, content] : steps) {
      const int tier = Curves::tier(to);
      constexpr int levels[] = {0, 10, 30, 60};
      rows.push_back({Curves::troopId(family, from), Curves::troopId(family, to), levels[tier], 3000 * tier, 1500 * tier,
                      Curves::troopTokens(tier), content});
    }
  }
  troopAdvance.fill(std::move(rows));
}
