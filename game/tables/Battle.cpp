#include "game/tables/Battle.h"

decltype(unitData) unitData{"unit_data"};
decltype(atkData) atkData{"atk_data"};
decltype(skillData) skillData{"skill_data"};
decltype(buffData) buffData{"buff_data"};
decltype(unitBuild) unitBuild{"unit_build"};
decltype(unionHero) unionHero{"union_hero"};
decltype(unionEqm) unionEqm{"union_eqm"};

std::vector<int32_t> AtkRow::skillListAll() const {
  std::vector<int32_t> all = skills.list();
  all.push_back(furySkill);
  return all;
}
