#include "features/boss/worldBoss/WorldBossRule.h"

#include <algorithm>
#include <cmath>

#include "game/core/ScreenType.h"
#include "runtime/core/Random.h"

namespace {
struct Spot {
  int x, y;
};
constexpr struct {
  Spot start, target;
} paths[] = {{{-68, 165}, {69, 82}},   {{-45, 258}, {171, 134}}, {{-50, 350}, {259, 160}}, {{-59, 406}, {317, 217}},
             {{147, 445}, {490, 266}}, {{176, 489}, {538, 312}}, {{317, 484}, {625, 348}}, {{479, 484}, {732, 368}},
             {{665, 489}, {785, 440}}, {{38, 484}, {377, 254}}};
constexpr int own = std::size(paths) - 1;

const struct {
  int startFrame, endFrame;
  std::vector<Spot> places;
} troops[] = {
    {9,
     16,
     {{63, -57},
      {98, -18},
      {182, -50},
      {238, 28},
      {330, 19},
      {416, 48},
      {472, 112},
      {598, 127},
      {635, 150},
      {819, 210},
      {924, 205},
      {935, 262},
      {953, 307},
      {978, 341}}},
    {1,
     8,
     {{-5, -37},
      {144, -2},
      {256, 51},
      {452, 171},
      {524, 161},
      {574, 176},
      {693, 194},
      {682, 272},
      {823, 266},
      {847, 309},
      {898, 402}}},
    {17,
     24,
     {{51, 22},
      {176, 38},
      {190, 77},
      {290, 72},
      {379, 101},
      {423, 98},
      {416, 154},
      {625, 212},
      {770, 272},
      {885, 348},
      {940, 430}}},
    {31,
     38,
     {{-50, -5}, {9, 48}, {135, 112}, {332, 138}, {404, 212}, {577, 249}, {639, 312}, {775, 307}, {828, 385}, {852, 430}}},
    {39,
     46,
     {{87, 38},
      {114, 69},
      {193, 96},
      {229, 109},
      {368, 137},
      {355, 190},
      {462, 207},
      {516, 217},
      {639, 238},
      {707, 309},
      {787, 341},
      {873, 472}}},
    {25, 30, {{455, -29}, {585, 7}, {693, 51}, {751, 118}, {868, 146}}},
};

Point scaled(const Spot& spot) {
  const float scale = ScreenType::scale_1138_640();
  return {std::trunc(static_cast<float>(spot.x) * scale), std::trunc(static_cast<float>(spot.y) * scale)};
}

WorldBossPathVo path(int index) { return {scaled(paths[index].start), scaled(paths[index].target)}; }
}  // namespace

WorldBossPathVo WorldBossRule::getRandomPath() { return path(Random::below(own)); }
WorldBossPathVo WorldBossRule::getMainRolePath() { return path(own); }

std::vector<WorldBossElementVo> WorldBossRule::getElementList() {
  std::vector<WorldBossElementVo> all;
  for (const auto& [startFrame, endFrame, places] : troops)
    for (const Spot& place : places) all.push_back({scaled(place), startFrame, endFrame});
  std::ranges::stable_sort(all, {}, [](const auto& element) { return std::pair(element.place.y, element.place.x); });
  return all;
}
