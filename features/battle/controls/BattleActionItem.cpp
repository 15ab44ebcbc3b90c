#include "features/battle/controls/BattleActionItem.h"

#include "features/battle/BattleFacade.h"
#include "game/assets/Asset.h"
#include "game/assets/HeadAssetManager.h"
#include "game/effects/AnimationPlayer.h"
#include "game/goods/GoodsUtils.h"

namespace {
Ref<BaseEffect> playOn(Sprite& layer, const char* name, int repeat, float scaleX, float scaleY) {
  constexpr Milliseconds frame = 40;
  auto holder = make<Sprite>();
  holder->moveTo(BattleActionItemUi::width / 2, BattleActionItemUi::height / 2);
  holder->setScaleX(scaleX), holder->setScaleY(scaleY);
  layer.add(holder);
  auto effect = make<BaseEffect>(Asset::url + "effect/" + name + Asset::SUFFIX, HeadAssetManager::instance(),
                                 BmpMovieClip::Play{.delay = frame, .repeat = repeat});
  AnimationPlayer::add(holder->add(effect));
  return effect;
}
}  // namespace

BattleActionItem::BattleActionItem(const Ref<ArmyVo>& unit) : unit_(unit) {
  setPivot(BattleActionItemUi::width / 2, BattleActionItemUi::height / 2);
  ui_.head.setItemVo(GoodsUtils::getOneGoodsItemVo(*unit));
  ui_.name.setText(unit->name);
  ui_.name.setColour(ColorUtils::getQualityColor(unit->petConfig().quality));
  ui_.name.setEdge(onPictures);
  ui_.alliance.setVisible(unit->boostType == BoostType::BOOST_CLAN);
  for (Image* hidden : {&ui_.atkImage, &ui_.flame, &ui_.deathBg, &ui_.death}) hidden->setVisible(false);
  furyChange();
}

void BattleActionItem::setShownAt(float scale) {
  constexpr float smallest = 13;
  ui_.name.setScale(1 / scale);
  ui_.name.setWidth(92 * scale), ui_.name.setHeight(48 * scale);  // two lines of the smallest
  ui_.name.setFontSize(std::max(smallest, BattleActionItemUi::nameLook.size * scale));
}

bool BattleActionItem::canToSkill() const {
  const SkillRow* skill = skillData.find(unit_->atkConfig().furySkill);
  return skill && !isTurn_ && !queued_ && !unit_->isDead && BattleFacade::dataManager.furyTotal() >= skill->fury;
}

void BattleActionItem::furyChange() {
  const bool can = canToSkill();
  if (ui_.flame.visible() == can) return;
  ui_.flame.setVisible(can);
  ui_.flame.setAlpha(1);
  pulse_.stop();
  if (can) pulse_ = Tween::to(ui_.flame, 0.32, {.alpha = 0.6}).ease(Ease::linear).repeat().yoyo();
}

void BattleActionItem::touch(Touch& touch) {
  SpriteButton::touch(touch);
  if (touch.phase == Touch::Began && canToSkill()) Tween::to(*this, 0.2, {.scale = 0.7f});
  if (touch.phase == Touch::Ended) Tween::to(*this, 0.2, {.scale = isTurn_ ? 1.1f : 1.f});
}

void BattleActionItem::clicked(const ButtonEvent& event) {
  SpriteButton::clicked(event);
  if (canToSkill()) App::socket.send(P10519{.unitId = static_cast<uint32_t>(unit_->id)});
}

void BattleActionItem::setToSkill() {
  queued_ = true;
  furyChange();
  if (!charging_) charging_ = playOn(ui_.effects, "xuqi", 0, 1.23f, 1.2f);
}

void BattleActionItem::setIsSellArmy(bool isTurn) {
  isTurn_ = isTurn;
  ui_.atkImage.setVisible(isTurn);
  Tween::to(*this, 0.3, {.scale = isTurn ? 1.1f : 1.f}).ease(Ease::outBack);
  if (isTurn && std::exchange(queued_, false)) burst();
  furyChange();
}

void BattleActionItem::burst() {
  burst_ = playOn(ui_.effects, "baoqi", 1, 1.5f, 1.5f);
  App::timer.doOnce(500, {this, &BattleActionItem::effectsEnd});
}

void BattleActionItem::effectsEnd() {
  for (Ref<BaseEffect>* effect : {&charging_, &burst_}) {
    if (*effect) (*effect)->dispose();
    effect->reset();
  }
  ui_.effects.removeAll();
}

void BattleActionItem::armyDeath() {
  unit_->isDead = true;
  furyChange();
  effectsEnd();
  ui_.atkImage.setVisible(false);
  ui_.deathBg.setVisible(true), ui_.death.setVisible(true);
  ui_.death.setScale(2.5f);
  ui_.death.moveTo(-50, ui_.death.y());
  Tween::to(ui_.death, 0.3, {.x = 0, .scale = 1}).ease(Ease::outBack);
  Tween::to(*this, 0.3, {.alpha = 0}).delay(1).onComplete({this, &BattleActionItem::removeFromParent});
}

void BattleActionItem::removedFromStage() {
  pulse_.stop();
  App::timer.clearTimer({this, &BattleActionItem::effectsEnd});
}
