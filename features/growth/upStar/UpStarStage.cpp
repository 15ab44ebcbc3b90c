#include "features/growth/upStar/UpStarStage.h"

#include "runtime/Loop.h"

namespace {
constexpr Seconds rest = 2;
constexpr Point wheel = UpStarStageUi::wheel, heart{wheel.x, wheel.y + 10};
}  // namespace

UpStarStage::UpStarStage() {
  ui_.mirrored.setScaleX(-1);
  ui_.gossip.moveTo(wheel.x, wheel.y);
  for (DisplayObject* behind : std::initializer_list<DisplayObject*>{&ui_.ground, &ui_.mirrored, &ui_.gossip})
    behind->setTouchable(false);  // their unseen corners reach over the window's buttons
  ui_.clickQuad.setPivot(200, 200);
  ui_.clickQuad.moveTo(wheel.x, wheel.y);
  ui_.clickQuad.setAlpha(0);
  ui_.clickQuad.touched().add({this, [this](Touch& touch) {
                                 if (touch.phase == Touch::Ended && !touch.dragged && turning_ && !playing_) playAnimation();
                               }});
  ui_.backQuad.setPivot(1200, 600);
  ui_.backQuad.moveTo(wheel.x, wheel.y);
  ui_.backQuad.touched().add({this, [this](Touch& touch) {
                                if (touch.phase == Touch::Ended && !touch.dragged) stepBack();
                              }});
  ui_.burst.moveTo(wheel.x, wheel.y);
  ui_.streak.moveTo(wheel.x, wheel.y);
  ui_.succeed.moveTo(684, 330);
  ui_.title.setPivot(ui_.title.width() / 2, ui_.title.height() / 2);
  ui_.title.moveTo(wheel.x, 54);
  clear();
}

bool UpStarStage::stepBack() {
  if (!playing_ || !ui_.succeed.isPlayComplete()) return false;
  onLeave();
  return true;
}

void UpStarStage::setItems(int count) {
  items_.clear();
  ui_.items.removeAll();
  for (int i = 0; i < count; ++i) {
    items_.push_back(make<UpStarGulpItem>(wheel, i, count));
    items_.back()->onClick = [this, i] { onItem(i); };
    ui_.items.add(items_.back());
  }
}

void UpStarStage::playAnimation() {
  turn(false);
  ui_.gossip.playEffect();
  step_ = after(rest, {this, [this] { turn(true); }});
}

void UpStarStage::turn(bool turning) {
  turning_ = turning;
  if (turning) Loop::steps().add({this, &UpStarStage::rendering});
  else Loop::steps().remove({this, &UpStarStage::rendering});
}

void UpStarStage::rendering() {
  ui_.gossip.rendering();
  for (const auto& item : items_) item->rendering();
}

void UpStarStage::upStarSucceed(const Ref<GoodsItemVo>& before, const Ref<GoodsItemVo>& after) {
  before_ = before, after_ = after;
  playing_ = true;
  step_.stop();
  turn(true);
  ui_.gossip.setPace(UpStarGossipView::Pace::STILL);
  ui_.gossip.correctRotation({this, [this] {
                                turn(false);
                                ui_.gossip.openGossip({this, &UpStarStage::takeIn});
                              }});
}

void UpStarStage::takeIn() {
  addBelow(Ref<GoodsHead>(&ui_.material), ui_.gossip);
  ui_.target.moveCenter(heart, 0.2f, 0.5);
  step_ = after(0.5, {this, &UpStarStage::takeItems});
}

void UpStarStage::takeItems() {
  for (const auto& item : items_) item->flyToCenter(heart);
  step_ = after(0.2, {this, &UpStarStage::closeWheel});
}

void UpStarStage::closeWheel() {
  addBelow(Ref<UpStarCardItem>(&ui_.target), ui_.gossip);
  ui_.gossip.closeGossip({this, &UpStarStage::accelerate});
}

void UpStarStage::accelerate() {
  setItems(0);
  ui_.gossip.stopEffect();
  ui_.gossip.setPace(UpStarGossipView::Pace::FASTER);
  turn(true);
  ui_.burst.createParticle({this, &UpStarStage::sendOut});
}

void UpStarStage::sendOut() {
  ui_.gossip.setPace(UpStarGossipView::Pace::SLOWER);
  const auto arrived = [this] {
    ui_.streak.clear();
    ui_.upStar.openLock({this, &UpStarStage::reveal});
  };
  ui_.streak.createParticle({this, arrived}, ParticleMoveVo{.targetList = {{UpStarStageUi::right.x, wheel.y}}, .speed = 3});
}

void UpStarStage::reveal() {
  ui_.backQuad.setVisible(true);
  ui_.backQuad.setAlpha(0);
  Tween::to(ui_.backQuad, 1, {.alpha = 0.9f});
  ui_.upStar.moveCenter({300, UpStarStageUi::right.y + 20}, 1.3f, 0.8, {this, &UpStarStage::celebrate});
}

void UpStarStage::celebrate() {
  turn(false);
  ui_.title.setVisible(true);
  Tween::sequence({Tween::to(ui_.title, 0.2, {.scale = 1.3f}), Tween::to(ui_.title, 0.2, {.scale = 1})})
      .onComplete({this, [this] {
                     ui_.tips.setVisible(true);
                     ui_.succeed.setVisible(true);
                     ui_.succeed.open(before_, after_, {&ui_.upStar, &UpStarCardItem::showLightParticle});
                   }});
}

void UpStarStage::clear() {
  playing_ = false;
  step_.stop();
  turn(false);
  ui_.gossip.clear();
  ui_.target.clear(), ui_.upStar.clear();
  ui_.burst.clear(), ui_.streak.clear();
  for (DisplayObject* part : std::initializer_list<DisplayObject*>{&ui_.backQuad, &ui_.title}) Tween::stopAll(*part);
  ui_.title.setScale(1);
  ui_.succeed.close();
  for (DisplayObject* part : std::initializer_list<DisplayObject*>{&ui_.backQuad, &ui_.title, &ui_.tips, &ui_.succeed})
    part->setVisible(false);
  addBelow(Ref<GoodsHead>(&ui_.material), ui_.backQuad);
  addBelow(Ref<UpStarCardItem>(&ui_.target), ui_.upStar);
}
