#pragma once
#include <optional>

#include "game/effects/ParticleSystemEnhance.h"
#include "runtime/motion/Tween.h"

// Frames add up to a moment short of what they should: that moment is not worth a further frame.
inline bool hasReached(double clock, double time) { return clock >= time - 1e-4; }

// Times one layer within a pass: its delay, how long it emits, and the way its emitter takes.
class ParticleLayerPlayManager : public Object {
 public:
  using Move = std::optional<ParticleMoveVo>;  // in the effect's own units

  ParticleLayerPlayManager(const ParticleVo& vo, Ref<Texture> texture);
  const Ref<ParticleSystemEnhance>& exhaust() const { return exhaust_; }

  void begin(const Move& move);  // a pass
  void onEnterFrame(Seconds passed, const Move& move);
  void stop();
  bool isComplete() const { return timeLengthComplete_ && (started_ || layerDelay_ <= 0); }
  bool moveComplete() const { return moveComplete_; }

 private:
  void startEmitting(const Move& move);
  void stopEmitting();
  void reset();
  void follow(const ParticleMoveVo& move);
  void arrive() { moveComplete_ = true; }

  const Ref<ParticleSystemEnhance> exhaust_;
  const Point home_;
  const int layerDepth_;
  const double layerDelay_, timeLength_;
  Tween move_;
  double clock_ = 0;  // since the pass or the emission began
  bool started_ = false, timeLengthComplete_ = false, moveComplete_ = false;
};
