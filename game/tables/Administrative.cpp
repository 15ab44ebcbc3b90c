/*
 * Finds the official rank for an amount of prestige and makes its bracketed title and the names of
 * its badge pictures. All three helpers go through getCareerByMedal, which always returns a row.
 */
#include "game/tables/Administrative.h"

#include <algorithm>

decltype(administrative) administrative{"salary_data"};

const AdministrativeConfig& AdministrativeConfigManager::getCareerByMedal(int64_t medal) {
  static const AdministrativeConfig none;
  const auto distance = [medal](const AdministrativeConfig& row) {
    // Zero within the band, otherwise the gap to its nearer end: for a band of 100 to 199, 150
    // gives 0, 40 gives 60 and 250 gives 51.
    return std::max<int64_t>({row.medalDown - medal, medal - row.medalUp, 0});
  };
  const auto nearest = std::ranges::min_element(rows(), {}, distance);
  // An empty table yields the blank row, whose title is empty.
  return nearest == rows().end() ? none : *nearest;
}

namespace {
// Numbers outside 1 to 5 fall back to 1, so the blank row's 0 gives "icon_Medal1".
std::string numbered(const char* name, int number) { return name + std::to_string(number >= 1 && number <= 5 ? number : 1); }
}  // namespace

std::string AdministrativeUtil::careerOf(int64_t medal) {
  const std::string& name = administrative.getCareerByMedal(medal).careerName;
  return name.empty() ? "" : "【" + name + "】";
}
std::string AdministrativeUtil::guanzhiType(int64_t medal) {
  return numbered("icon_Medal", administrative.getCareerByMedal(medal).show_token);
}
std::string AdministrativeUtil::guanzhiNum(int64_t medal) {
  return numbered("icon_MedalLev", administrative.getCareerByMedal(medal).show_num);
}
