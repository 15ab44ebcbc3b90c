/*
 * Runs one layer through a pass: it waits out the delay, emits for the set time and, if asked,
 * moves the emitter along a way. One clock serves both the delay and the emission and starts again
 * from 0 between them. The player calls begin() for each pass and onEnterFrame() for each frame.
 */
#include "game/effects/ParticleLayerPlayManager.h"

#include "runtime/motion/Curve.h"

ParticleLayerPlayManager::ParticleLayerPlayManager(const ParticleVo& vo, Ref<Texture> texture)
    : exhaust_(make<ParticleSystemEnhance>(vo, std::move(texture))),
      home_(exhaust_->source()),
      layerDepth_(vo.layerDepth),
      layerDelay_(vo.layerDelay),
      timeLength_(vo.timeLength) {}

void ParticleLayerPlayManager::begin(const Move& move) {
  layerDelay_ == 0 ? startEmitting(move) : stopEmitting();
  // Last, because stopEmitting() marks the layer as complete, which must not carry over into the
  // new pass.
  reset();
}

void ParticleLayerPlayManager::stop() {
  stopEmitting();
  reset();
}

void ParticleLayerPlayManager::reset() {
  clock_ = 0;
  started_ = timeLengthComplete_ = moveComplete_ = false;
}

void ParticleLayerPlayManager::onEnterFrame(Seconds passed, const Move& move) {
  clock_ += passed.count;
  if (isComplete()) return;
  if (!started_ && hasReached(clock_, layerDelay_)) startEmitting(move);
  // With a delay of 0.5 and a length of 2 it emits from 0.5 to 2.5 s. During the delay nothing
  // emits, so this call changes nothing.
  if (timeLength_ > 0 && hasReached(clock_, timeLength_)) stopEmitting();
}

// One that still emits from the pass before goes on without a gap.
void ParticleLayerPlayManager::startEmitting(const Move& move) {
  if (exhaust_->emitting()) return;
  exhaust_->start();
  clock_ = 0;
  started_ = true;
  if (move) follow(*move);
}

void ParticleLayerPlayManager::stopEmitting() {
  if (!exhaust_->emitting()) return;
  move_.stop();
  exhaust_->stop();
  clock_ = 0;
  timeLengthComplete_ = true;
}

void ParticleLayerPlayManager::follow(const ParticleMoveVo& move) {
  // An earlier move may have left the emitter elsewhere.
  exhaust_->setSource(home_);
  const bool moves = move.moveLayers.empty() || std::ranges::count(move.moveLayers, layerDepth_);
  if (!moves || move.targetList.empty()) return;
  std::vector<Point> way{home_};
  // A curve takes in all targets, a straight way only the last, cut to whole units.
  if (move.isCurve) way.insert(way.end(), move.targetList.begin(), move.targetList.end());
  else way.push_back({std::trunc(move.targetList.back().x), std::trunc(move.targetList.back().y)});
  ParticleSystemEnhance* emitter = exhaust_.get();
  move_ = Tween::number(0, 1, move.seconds(),
                        {emitter, [emitter, way = Curve(way)](double share) { emitter->setSource(way.at(share)); }})
              .ease(move.easeFun)
              .onComplete({this, &ParticleLayerPlayManager::arrive});
}
