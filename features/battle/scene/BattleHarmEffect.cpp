/*
 * Builds the pieces of one hit from its flags and its change of hp, stacks them downwards in the
 * order of the constructor, and takes the whole off after a second.
 */
#include "features/battle/scene/BattleHarmEffect.h"

#include "game/ui/UITools.h"
#include "runtime/motion/Tween.h"

namespace {
constexpr float pieceHeight = 40;
}

BattleHarmEffect::BattleHarmEffect(const U10521TargetList& hit, bool restrains) {
  if (hit.isCrit && hit.targetHp) addLabel(hit.targetHp > 0 ? "CritHeal" : "Crit");
  if (restrains && hit.targetHp < 0) addLabel("Restrain");
  if (hit.isSeckill) addLabel("Seckill");
  if (hit.isBlock) addLabel("Block");
  if (hit.isUndmg) addLabel("evasion");
  if (hit.isBlood) addLabel("blood");
  if (hit.isDmgback) addLabel("dmgback");
  if (hit.targetHp) addNumber(hit.targetHp);
  setTouchable(false);
  after(1, {this, &BattleHarmEffect::removeFromParent});
}

void BattleHarmEffect::addLabel(const char* picture) {
  const auto piece = make<Sprite>();
  piece->add(UITools::createImage(std::string("battle/harm/label_") + picture));
  addPiece(piece);
}

void BattleHarmEffect::addNumber(int change) {
  const auto piece = make<Sprite>();
  // to_string brings the minus itself, the plus is added: 120 takes the pictures g+, g1, g2, g0,
  // and -35 takes y-, y3, y5.
  const std::string number = change > 0 ? "+" + std::to_string(change) : std::to_string(change);
  float x = 0;
  for (const char sign : number) {
    const auto digit = UITools::createImage(std::string("battle/number/") + (change > 0 ? 'g' : 'y') + sign, {.x = x});
    piece->add(digit);
    x += digit->width() - 3;
  }
  addPiece(piece);
}

void BattleHarmEffect::addPiece(const Ref<Sprite>& piece) {
  piece->setPivot(piece->width() / 2, piece->height() / 2);
  // count() is taken before the piece is added, so the first stands at 0, the second at 40 and the
  // third at 80.
  piece->moveTo(0, pieceHeight * static_cast<float>(count()));
  piece->setScale(2.4f);
  add(piece);
  Tween::to(*piece, 0.45, {.scale = 1.15}).ease(Ease::outBack);
}
