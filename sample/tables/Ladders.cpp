#include "game/tables/Ladders.h"
#include "game/core/StringTool.h"
#include "game/tables/TypeCodes.h"
#include "sample/tables/Fill.h"
#include "sample/tables/World.h"

using StringTool::changeTxt;

namespace {
struct Pass {
  const char *name, *general, *desc;
};
// 关羽's way home: five passes and their generals come again, higher each time.
constexpr Pass passes[] = {
    {"东岭关", "曹仁", "曹仁把守山口，查验往来文书。"},   {"洛阳", "夏侯惇", "夏侯惇设下鹿角，精兵伏于关内。"},
    {"汜水关", "徐晃", "徐晃暗伏刀斧手，以酒宴相待。"},   {"荥阳", "张郃", "张郃欲夜半纵火，围住馆驿。"},
    {"黄河渡口", "典韦", "典韦横刀立马，截断渡船去路。"},
};
constexpr Pass storeys[] = {
    {"听风层", "黄忠", "铜铃百响，箭自暗处来。"},     {"照影层", "貂蝉", "镜中人影，难辨真假。"},
    {"炼心层", "张辽", "烈火环伺，唯有直进。"},       {"问剑层", "赵云", "壁上剑痕，皆是前人所留。"},
    {"观星层", "诸葛亮", "星斗列阵，步步皆有生死。"},
};
constexpr int count = 60;  // whole rounds of five

// {0} and {1}: more with each gate, {0} at once and {1} slowly.
std::vector<GateRow> climb(const Pass (&names)[5], const char* reward, const char* ofBosses, int scene) {
  std::vector<GateRow> rows;
  for (int id = 1; id <= count; ++id) {
    const Pass& pass = names[(id - 1) % 5];
    GateRow row{.id = id, .sceneId = scene, .resId = "head_" + std::to_string(World::heroId(pass.general)), .title = pass.name};
    row.desc = pass.desc, row.isBoss = id % 5 == 0;
    row.rewardStr = changeTxt(reward, 600 + 40 * id, 2 + id / 6);
    if (row.isBoss) row.rewardStr += changeTxt(ofBosses, 2 + id / 10);
    rows.push_back(std::move(row));
  }
  return rows;
}
}  // namespace

void tables::fillLadders() {
  towerData.fill(climb(passes, "{2,{0},0,0}", "{1,{0},0,0}{12,{0},0,0}", 1));
  tower2Data.fill(climb(storeys, "{15,{1},0,0}", "{16,{0},0,0}{8,1,0,0}", 1));
}
