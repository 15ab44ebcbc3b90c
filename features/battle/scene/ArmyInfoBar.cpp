#include "features/battle/scene/ArmyInfoBar.h"

ArmyInfoBar::ArmyInfoBar(const ArmyVo& unit) : ui_{*this, unit.belongType == ATTACK_SIDE} {
  ui_.name.setText(unit.name);
  ui_.name.setColour(ColorUtils::getQualityColor(unit.petConfig().quality));
  ui_.name.setEdge(onPictures);
  ui_.hpBg.setAlpha(0.7f);
  setSellTag(false);
  setTouchable(false);
}

void ArmyInfoBar::showHp(const ArmyVo& unit) {
  const double share = unit.maxHp > 0 ? std::clamp(static_cast<double>(unit.curHp()) / unit.maxHp, 0.0, 1.0) : 0;
  ui_.hp.setVisible(share > 0);
  if (share > 0) ui_.hp.setWidth(std::max(1.f, static_cast<float>(ArmyInfoBarUi::hpMaxWidth * share)));
}

void ArmyInfoBar::setToOrder(int number) {
  hasTurns_ = number > 0;
  ui_.number.setText(hasTurns_ ? std::to_string(number) : "");
  setSellTag(false);
}

void ArmyInfoBar::setSellTag(bool grey) {
  ui_.tag.setVisible(hasTurns_ && !grey);
  ui_.greyTag.setVisible(hasTurns_ && grey);
}
