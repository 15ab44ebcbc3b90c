#include "game/tables/Adventures.h"
#include "sample/tables/Curves.h"
#include "sample/tables/Fill.h"

namespace {
constexpr int firstPortrait = 18001, levels = 30;
enum Quality { blue = 3, purple, orange };
constexpr struct {
  const char* name;
  int quality, unlockLev;
} beauties[] = {{"糜贞", blue, 0},    {"步练师", blue, 3},  {"张春华", blue, 5},  {"蔡文姬", purple, 8},
                {"大乔", purple, 10}, {"小乔", purple, 12}, {"甄宓", orange, 15}, {"貂蝉", orange, 20}};
}  // namespace

// Each gives most of what she stands for: troops, attack and defence in turn, the later ones luck in battle too.
void tables::fillBeauties() {
  std::vector<BronzeStageBeautyInfoConfig> infos;
  std::vector<BronzeStageBeautyUpdateConfig> rows;
  int id = 0;
  for (const auto& [name, quality, unlockLev] : beauties) {
    ++id;
    infos.push_back({id, name, quality, levels, 0, unlockLev, firstPortrait + id - 1});
    for (int level = 1; level <= levels; ++level) {
      const auto worth = [&](double share) { return static_cast<int>(share * (quality - 1) * (level + 1)); };
      const int need = Curves::Curve{60, 30, 4}.whole(level) * (quality - 2);
      rows.push_back({.beautyID = id,
                      .lev = level,
                      .upExperience = need,
                      .normalExperience = 10 + 2 * level,
                      .normalCost = 5 + level,
                      .seniorExperience = 40 + 8 * level,
                      .seniorCost = 10 + 2 * (level / 5),
                      .troop = worth(id % 3 == 1 ? 14 : 6),
                      .attack = worth(id % 3 == 2 ? 5 : 2),
                      .defense = worth(id % 3 == 0 ? 5 : 2),
                      .crit = quality > blue ? worth(0.5) : 0,
                      .block = quality > purple ? worth(0.5) : 0});
    }
  }
  beautyData.fill(std::move(infos));
  beautyUplev.fill(std::move(rows));
}
