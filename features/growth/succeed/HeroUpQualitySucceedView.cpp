/*
 * Shows the two heads, the gains and the skills of the hero as he is now, a line for each with
 * name and description. The effect behind the card doesn't depend on the hero.
 */
#include "features/growth/succeed/HeroUpQualitySucceedView.h"

#include "game/effects/ParticleType.h"
#include "game/goods/GoodsUtils.h"

void HeroUpQualitySucceedView::compare(const Ref<GoodsItemVo>& before, const Ref<GoodsItemVo>& after) {
  ui_.lastCard.setItemVo(before);
  ui_.nextCard.setItemVo(after);
  ui_.attributes.show(before->attr(), after->attr());
  std::string skills;
  for (const SkillRow* skill : GoodsUtils::getHeroSkillList(*after)) skills += skill->name + "：" + skill->skill_desc + "\n";
  ui_.nextSkillText.setText(skills);
}

const char* HeroUpQualitySucceedView::light(const GoodsItemVo&) const { return ParticleType::LOTTERY_CARD_CHENG_20005; }
