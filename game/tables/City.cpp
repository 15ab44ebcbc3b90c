#include "game/tables/City.h"

#include <cmath>

#include "game/tables/Vip.h"

decltype(buildData) buildData{"build_data"};
decltype(buildOut) buildOut{"build_out"};
decltype(buildHero) buildHero{"build_hero"};
decltype(buildDonate) buildDonate{"build_donate"};
decltype(buildInfo) buildInfo{"build_info"};
decltype(hallInfo) hallInfo{"hall_info"};
decltype(buildPos) buildPos{"build_pos"};
decltype(cityElement) cityElement{"city_element"};
decltype(buildMove) buildMove{"build_move"};

namespace {
int32_t grown(int32_t volume) {
  return static_cast<int32_t>(std::floor(volume * vipData.factor(VipFunctionType::STORAGE_VOLUME) + 0.5));
}
}  // namespace

int32_t BuildOutRow::volume() const { return grown(tableVolume); }
int32_t BuildOutRow::foodVolume() const { return grown(tableFoodVolume); }

Point BuildMoveRow::pointOf(std::string_view text) {
  const auto groups = braceGroups(text);
  if (groups.empty() || groups[0].size() < 2) return {};
  return {static_cast<float>(toNumber(groups[0][0])), static_cast<float>(toNumber(groups[0][1]))};
}
