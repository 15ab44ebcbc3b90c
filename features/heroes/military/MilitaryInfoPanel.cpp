/*
 * Fills the column of text about the chosen hero and the star and troop buttons under it. update()
 * reads the chosen place anew and hides the panel if there is none. It settles which buttons are
 * visible before it sizes the column, because the column gives up room only when there is a button
 * to show.
 */
#include "features/heroes/military/MilitaryInfoPanel.h"

#include "features/heroes/ButtonRow.h"
#include "features/heroes/HeroGrowth.h"
#include "features/heroes/military/Military.h"
#include "game/goods/BagManager.h"

namespace {
constexpr float buttonRow = 74;
}  // namespace

MilitaryInfoPanel::MilitaryInfoPanel() {
  ui_.troop.setGuideId("gw44");
  ui_.troop.onClick = [] { HeroGrowth::openFromRoster(HeroGrowth::TROOP); };
  ui_.upStar.onClick = [] { HeroGrowth::openFromRoster(HeroGrowth::STAR); };
}

void MilitaryInfoPanel::update() {
  const MilitaryHeroVo* place = MilitaryFacade::dataManager.targetTroopsVo();
  setVisible(place);
  if (!place) return;
  const Ref<GoodsItemVo> hero = place->goodsVo();
  ui_.upStar.setVisible(hero != bagManager.playerItemVo && HeroGrowth::isThere(HeroGrowth::STAR));
  ui_.troop.setVisible(HeroGrowth::isThere(HeroGrowth::TROOP));
  // With at least one button the column is 560 - 74 = 486 high, without any it takes the full 560.
  const float column = MilitaryInfoPanelUi::height - (ui_.upStar.visible() || ui_.troop.visible() ? buttonRow : 0);
  standInRow({0, column, MilitaryInfoPanelUi::width, buttonRow}, 8, {&ui_.upStar, &ui_.troop});
  ui_.column.setHeight(column);
  const U11500Army& army = place->army();
  // Caps the value before the sign changes: 3000000000 becomes 2147483647 instead of a negative
  // number.
  const auto number = [](uint32_t value) { return static_cast<int32_t>(std::min<uint32_t>(value, INT32_MAX)); };
  ui_.column.update(HeroInfoVo(*place), hero->subTroop(),
                    {number(army.hpMax), number(army.atk), number(army.def), number(army.critpoint), number(army.blockpoint)});
}
