#include "features/battle/embattle/EmbattleArmyRestrain.h"

#include "runtime/motion/Tween.h"

namespace {
EmbattleLanes::Side placed(const EmbattleSidePanel& panel) {
  EmbattleLanes::Side side;
  for (const auto& hero : panel.grid.heroList()) {
    if (hero->posIndex && !(hero->embattleHeroVo().isDie && hero->embattleHeroVo().belong == ATTACK_SIDE))
      side.push_back({hero->posIndex, hero->embattleHeroVo().armyVo.get()});
  }
  return side;
}

// Three times there; then it is gone.
void pass(const Ref<DisplayObject>& sign, Point from, Point to) {
  sign->moveTo(from.x, from.y);
  sign->setAlpha(0);
  Tween::sequence(
      {Tween::to(*sign, 1, {.alpha = 1}), Tween::to(*sign, 1, {.x = to.x, .y = to.y}), Tween::to(*sign, 1, {.alpha = 0})})
      .repeat(2)
      .onComplete({sign.get(), &DisplayObject::removeFromParent});
}
}  // namespace

void EmbattleArmyRestrain::startDetection(const EmbattleSidePanel& attackers, const EmbattleSidePanel& defenders) {
  removeAll();
  const EmbattleLanes::Side own = placed(attackers), enemies = placed(defenders);
  constexpr float foremost = EmbattleSidePanel::gridAt.x + EmbattleBasePanel::titleXSize / 2;
  const float left = attackers.x() + foremost + 2 * EmbattleBasePanel::titleXSize, right = defenders.x() + foremost;
  for (const EmbattleLanes::Restraint& restraint : EmbattleLanes::restraints(own, enemies)) addArrow(restraint, left, right);
  if (!needGuide) return;
  if (const auto advice = EmbattleLanes::advice(own, enemies)) return pointTo(attackers.grid, *advice);
  needGuide = false;
  App::gameBus.sendMsg(TaskMsg::GUIDE_RESTRAIN_COMPLETE);
}

void EmbattleArmyRestrain::addArrow(const EmbattleLanes::Restraint& restraint, float left, float right) {
  const auto arrow = make<Sprite>();
  const Image& picture = arrow->add(UITools::createImage(folder_ + (restraint.ours ? "/icon_restrain" : "/icon_restrained")));
  const float y = EmbattleSidePanel::gridAt.y + EmbattleBasePanel::titleYSize * (static_cast<float>(restraint.row) + 0.5f) -
                  picture.height() / 2 + (restraint.ours ? -14.f : 14.f);
  add(arrow);
  const Point west{left - picture.width() / 2, y}, east{right - picture.width() / 2, y};
  restraint.ours ? pass(arrow, west, east) : pass(arrow, east, west);
}

void EmbattleArmyRestrain::pointTo(const EmbattleBasePanel& grid, const EmbattleLanes::Advice& advice) {
  const auto finger = UITools::createImage("embattle/guide_Finger"), note = UITools::createImage("embattle/guide_Note");
  add(note), add(finger);
  const auto at = [&](int posIndex) {
    return grid.cell(posIndex) +
           Point{grid.x() + grid.parent()->x() + EmbattleBasePanel::titleXSize / 2 - finger->width() / 2, grid.y() + 60};
  };
  const Point from = at(advice.from), to = at(advice.to);
  const float left = to.x - note->width() - 8;  // also of a finger that comes from the back, where there is no room for it
  pass(finger, from, to);
  pass(note, {left, from.y + 10}, {left, to.y + 10});
}
