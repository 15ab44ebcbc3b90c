/*
 * Finds the row for a function name and a VIP level and reads its text value as a count or as a
 * factor.
 */
#include "game/tables/Vip.h"

#include <algorithm>
#include <charconv>

#include "game/tables/Texts.h"

decltype(vipInfo) vipInfo{"vip_info", TableFile::OnFirstUse};
decltype(vipData) vipData{"vip_data", TableFile::OnFirstUse};

int VipConfigManager::count(std::string_view funType, int level) { return toNumber(row(funType, level).val); }

double VipConfigManager::factor(std::string_view funType, int level) {
  const std::string& text = row(funType, level).val;
  double factor = 1;
  // from_chars leaves factor at 1 when the text is empty or does not start with a number.
  std::from_chars(text.data(), text.data() + text.size(), factor);
  return factor;
}

int VipConfigManager::vipMaxLevel() {
  int highest = 0;
  for (const VipConfig& row : rows()) highest = std::max(highest, row.level);
  return highest;
}
