#include "game/tables/Battle.h"

std::vector<int32_t> AtkRow::skillListAll() const {
  std::vector<int32_t> all = skills.list();
  all.push_back(furySkill);
  return all;
}
