/*
 * Fills the panel of the advance window with the hero's heads and names before and after, his
 * gains and the skills that HeroAdvanceFacade lists for him. The base class calls compare from
 * open, while the panel is about to be hidden for the intro, and then asks light for the effect
 * behind the card.
 */
#include "features/growth/succeed/HeroAdvanceSucceedView.h"

#include "features/growth/heroAdvance/HeroAdvance.h"
#include "game/effects/ParticleType.h"
#include "game/tables/TypeCodes.h"

namespace {
void writeName(GameText& text, const GoodsItemVo& hero) {
  text.setText(hero.name + "+" + std::to_string(hero.extLev));
  text.setColour(ColorUtils::getQualityColor(hero.quality));
}
}  // namespace

HeroAdvanceSucceedView::HeroAdvanceSucceedView() : GrowthSucceedView("heroAdvanceSucceed/label_Success") {
  content().add(UITools::createTxt(HeroAdvanceFacade::hint, {.y = mh() - 70, .w = mw(), .h = 26},
                                   Style::note.middle().in(ColorUtils::GREY)));
}

void HeroAdvanceSucceedView::compare(const Ref<GoodsItemVo>& before, const Ref<GoodsItemVo>& after) {
  ui_.preHead.setItemVo(before);
  ui_.nextHead.setItemVo(after);
  writeName(ui_.preName, *before);
  writeName(ui_.nextName, *after);
  ui_.attributes.show(before->attr(), after->attr());
  ui_.attributes.moveTo(HeroAdvanceSucceedRightPanelUi::middle, 172);

  std::string skills;
  for (const std::string& skill : HeroAdvanceFacade::dataManager.getSkillList(*after)) skills += skill + "\n";
  ui_.skillText.setText(skills);
  ui_.skillText.setVisible(!skills.empty());
  ui_.skillNameText.setVisible(!skills.empty());
  // Placed after show, since the height of the gains depends on what they hold: gains at 172 that
  // are 100 high put the heading at 280 and the skills at 318.
  ui_.skillNameText.setY(ui_.attributes.y() + ui_.attributes.height() + 8);
  ui_.skillText.setY(ui_.skillNameText.y() + 38);
}

// An orange hero gets one effect, a hero of another quality the other.
const char* HeroAdvanceSucceedView::light(const GoodsItemVo& hero) const {
  return hero.quality == QualityType::ORANGE_QUALITY ? ParticleType::LOTTERY_CARD_CHENG_20005
                                                     : ParticleType::LOTTERY_CARD_ZI_20005;
}
