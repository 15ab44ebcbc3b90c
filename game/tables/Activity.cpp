/*
 * Holds the table of sign-in rewards and lists those of a month by days.
 */
#include "game/tables/Activity.h"

#include <algorithm>

decltype(signData) signData{"sign_data"};

std::vector<ActivitySignConfig> ActivityConfigManager::getMonthSignList(int month) {
  std::vector<ActivitySignConfig> list;
  // Of several rows with the same month and days, just the one that find() returns is taken.
  for (const ActivitySignConfig* row : where(&ActivitySignConfig::month, month))
    if (row == find(row->month, row->days)) list.push_back(*row);
  std::ranges::sort(list, {}, &ActivitySignConfig::days);
  return list;
}
