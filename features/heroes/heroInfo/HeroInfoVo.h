#pragma once
#include <string>
#include <vector>

#include "game/goods/GoodsItemVo.h"
#include "runtime/text/Html.h"

struct MilitaryHeroVo;

// A skill that the hero gains beside other heroes.
struct MilitarySkillVo {
  std::string heroName, skillName, skillContent;
  bool ishaveSkill = false;  // it's at work
};

// What the screens tell of a hero in words: of any card, or of one who stands in the army.
struct HeroInfoVo {
  struct Section {
    std::string title;
    Html content;
  };
  explicit HeroInfoVo(const GoodsItemVo& hero);
  explicit HeroInfoVo(const MilitaryHeroVo& place);

  int attackType = 0;             // the cells that he hits
  std::string troopDescribe;      // "弓兵移动距离4，克制骑兵"
  std::vector<Section> infoList;  // his skills and his bonds with heroes and with equipment, as far as he has any

  static std::vector<MilitarySkillVo> unionCardSkillList(const MilitaryHeroVo& place);
};
