#include "game/tables/Alliance.h"

#include "sample/tables/Fill.h"

namespace {
using namespace AllianceBuildType;

struct Building {
  int id;
  const char *name, *desc;
  int opens;    // with this level of the council hall
  double cost;  // against the others
};
constexpr Building buildings[] = {
    {DISCUSS, "议事厅", "盟主与副盟主议事之所。议事厅的等级决定其他联盟建筑的等级上限，等级越高，俸禄越多。", 0, 1},
    {STORAGE, "银库", "存放盟友捐献的物资，每日发放俸禄。等级越高，容量越大。", 1, 0.8},
    {SHOP, "奇珍阁", "以联盟贡献换取珍奇货物。等级越高，货物越多。", 2, 0.7},
    {ARSENAL, "军备所", "研究联盟科技，全体盟友的部队都会受益。", 3, 0.9},
    {BARRACK, "兵营", "为联盟战争储备兵力。等级越高，可容纳兵力越多。", 4, 0.8},
    {FORGING, "锻造所", "以百炼钢铸造联盟神兵，威震四方。", 5, 1.1},
};
constexpr int highest = 20;
}  // namespace

void tables::fillAlliance() {
  std::vector<DiscussBuildConfigs> rows;
  for (const Building& building : buildings) {
    for (int lev = 1; lev <= highest; ++lev) {
      DiscussBuildConfigs row{.baseId = building.id, .name = building.name, .type = building.id, .lev = lev, .maxLev = highest};
      row.upTime = 3600 * (1 + lev);
      row.upAssets = static_cast<int32_t>(building.cost * (400 + 600 * lev * lev));
      row.relyBuild = DISCUSS, row.relyLev = building.id == DISCUSS ? lev : lev + 1;
      row.resId = 10 * building.id + (lev < 7 ? 1 : lev < 14 ? 2 : 3);
      row.desc = building.desc, row.openLev = building.opens;
      rows.push_back(std::move(row));
    }
  }
  leagueBuild.fill(std::move(rows));
}
