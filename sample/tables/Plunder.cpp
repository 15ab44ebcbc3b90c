#include "game/tables/Plunder.h"
#include "sample/tables/Fill.h"

void tables::fillPlunder() {
  constexpr int highest = 150;
  std::vector<PvpConfig> costs;
  for (int level = 1; level <= highest; ++level) costs.push_back({level, 100 + 20 * level});
  pvpData.fill(std::move(costs));
}
