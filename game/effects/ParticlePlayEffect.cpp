/*
 * Builds the layers of an effect once, then runs them pass after pass until the set number of
 * passes or seconds is reached or a moving emitter arrives. Emitters are stepped by the frame loop
 * on their own, apart from the player, so stop() ends emission while particles already born go on.
 */
#include "game/effects/ParticlePlayEffect.h"

#include "runtime/Loop.h"

void ParticlePlayEffect::init(const ParticlePlayVo& playVo, const Textures& getTexture) {
  // Set before a layer can throw: the player is then built without layers, and its play can still
  // end.
  if (std::exchange(isBuilt_, true)) return;
  isCount_ = playVo.isCount();
  length_ = playVo.particleNum;
  std::vector<const ParticleVo*> back;
  for (const ParticleVo& layer : playVo.particleList) back.push_back(&layer);
  // The greatest depth is added first and so lies at the back; equal depths keep the order of the
  // data.
  std::ranges::stable_sort(back, std::greater(), &ParticleVo::layerDepth);
  std::vector<Ref<ParticleLayerPlayManager>> layers;  // all or none: a layer may be refused
  for (const ParticleVo* layer : back) layers.push_back(make<ParticleLayerPlayManager>(*layer, getTexture(layer->textureName)));
  layers_ = std::move(layers);
  for (const auto& layer : layers_) {
    add(layer->exhaust());
    Loop::frames().add({layer->exhaust().get(), &ParticleSystemEnhance::step});
  }
}

void ParticlePlayEffect::replay(std::optional<ParticleMoveVo> move) {
  if (!isBuilt_) return;
  stop();
  move_ = std::move(move);
  if (move_ && parent()) {
    // Targets come in the units the parent is placed in: with the parent at (100, 50), (300, 200)
    // becomes (200, 150).
    for (Point& target : move_->targetList) target = target - Point{parent()->x(), parent()->y()};
  }
  Loop::frames().add({this, &ParticlePlayEffect::step});
  nextPlay();
}

void ParticlePlayEffect::nextPlay() {
  for (const auto& layer : layers_) layer->begin(move_);
}

void ParticlePlayEffect::stop() {
  Loop::frames().remove({this, &ParticlePlayEffect::step});
  clock_ = 0;
  passes_ = 0;
  for (const auto& layer : layers_) layer->stop();
}

void ParticlePlayEffect::step(Seconds passed) {
  clock_ += passed.count;
  bool passOver = true, arrived = false;
  for (const auto& layer : layers_) {
    layer->onEnterFrame(passed, move_);
    passOver &= layer->isComplete();
    arrived |= layer->moveComplete();
  }
  // isOver() also counts passes, so it has to be asked before `arrived` and just once a frame.
  if (isOver(passOver) || arrived) return onEnd();
  // A play timed in seconds isn't begun again; its layers rest until the time is up.
  if (passOver && (isCount_ || length_ <= 0)) nextPlay();
}

// An effect without layers has nothing to show: its play is over with its first frame.
bool ParticlePlayEffect::isOver(bool passOver) {
  if (layers_.empty()) return true;
  if (length_ <= 0) return false;
  // The count goes up only when a pass is over: with a length of 2 the first end gives 1 and
  // starts another pass, the second ends the play.
  return isCount_ ? passOver && ++passes_ >= length_ : hasReached(clock_, length_);
}

void ParticlePlayEffect::addToStage() {
  if (!isBuilt_) return;  // its pictures are still to come, and with them its first play
  Loop::frames().add({this, &ParticlePlayEffect::step});
  for (const auto& layer : layers_) Loop::frames().add({layer->exhaust().get(), &ParticleSystemEnhance::step});
}

void ParticlePlayEffect::removeToStage() {
  Loop::frames().remove({this, &ParticlePlayEffect::step});
  for (const auto& layer : layers_) Loop::frames().remove({layer->exhaust().get(), &ParticleSystemEnhance::step});
}
