/*
 * Shows one copy's portrait on its place and carries it around the wheel. The constructor sets the
 * starting angle from index and count, each rendering() moves it a little further, and flyToCenter
 * replaces the portrait with a light.
 */
#include "features/growth/upStar/UpStarGulpItem.h"

#include <numbers>

namespace {
constexpr float orbit = 154, speed = 0.01f;  // radians a step
constexpr float portrait = 80;
constexpr float pi = std::numbers::pi_v<float>;
}  // namespace

// The places stand evenly around the wheel, with a gap at its top.
UpStarGulpItem::UpStarGulpItem(Point wheel, int index, int count)
    : wheel_(wheel), angle_(-pi / 2 + pi * static_cast<float>(2 * index - 1) / static_cast<float>(count)) {
  button_.moveTo(0, 0);
  // Leaves an even rim of (92 - 80) / 2 = 6 around the portrait.
  ui_.head.moveTo((UpStarGulpItemUi::side - portrait) / 2, (UpStarGulpItemUi::side - portrait) / 2);
  ui_.head.setRoundMask(true);
  button_.onClick = [this] { onClick(); };
  // Puts the item on its orbit at once. Of five places, the first two start at -126 and -54
  // degrees, on either side of the top at -90.
  rendering();
}

void UpStarGulpItem::update(const Ref<GoodsItemVo>& hero) {
  hero_ = hero;
  for (DisplayObject* part : std::initializer_list<DisplayObject*>{&ui_.head, &ui_.levBg, &ui_.lev}) {
    part->setVisible(static_cast<bool>(hero));
  }
  if (!hero) return ui_.head.cleanHead();
  ui_.head.resImage("head_" + std::to_string(hero->cardSrcID), "head", {.w = portrait, .h = portrait});
  ui_.lev.setText(std::to_string(hero->lev()));
  ui_.lev.setColour(ColorUtils::getQualityColor(hero->quality));
}

void UpStarGulpItem::rendering() {
  moveTo(wheel_.x + orbit * std::cos(angle_), wheel_.y + orbit * std::sin(angle_));
  // A full turn takes about 628 steps, against the clock.
  angle_ -= speed;
}

void UpStarGulpItem::flyToCenter(Point centre) {
  button_.setVisible(false);
  // The light is a child of this item, so its target is the centre relative to the item's own
  // position.
  light_.createParticle({}, ParticleMoveVo{.targetList = {centre - Point{x(), y()}}, .speed = 5});
}
