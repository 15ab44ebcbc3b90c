#pragma once
#include <vector>

#include "game/effects/ParticleVo.h"
#include "runtime/core/Time.h"
#include "runtime/display/DisplayObject.h"

// A small picture on its way.
struct ParticleEnhance {
  float x = 0, y = 0, scale = 1, rotation = 0;
  std::array<float, 4> colour{1, 1, 1, 1};  // red, green, blue, alpha: not premultiplied
  float time = 0, life = 0;                 // seconds since its birth, and in all
  int colorPhase = 0;                       // the phase whose colours it has now
  std::array<float, 4> colourChange{};
  Point birthplace, velocity;
  float radialAcceleration = 0, tangentialAcceleration = 0;
  float emitRadius = 0, emitRadiusChange = 0, emitAngle = 0, emitAngleChange = 0;
  float rotationChange = 0, scaleChange = 0;  // all changes are per second
};

// The emitter of one layer: particles fly under gravity or circle the emitter, and pass through four colours.
class ParticleSystemEnhance : public DisplayObject {
 public:
  // Throws std::invalid_argument for a blend factor that there is not.
  ParticleSystemEnhance(const ParticleVo& config, Ref<Texture> texture);

  void start() { emitting_ = true; }
  void stop() { emitting_ = false; }  // what flies lives out its life
  bool emitting() const { return emitting_; }
  void step(Seconds passed);  // to be put on Loop::frames() for as long as the emitter is to move

  Point source() const { return source_; }
  void setSource(Point source) { source_ = source; }
  const std::vector<ParticleEnhance>& particles() const { return live_; }

  Rect area() const override { return {}; }  // particles neither push a layout nor take a touch
  const char* kind() const override { return "Emitter"; }

 protected:
  void begin(ParticleEnhance& particle);
  void advance(ParticleEnhance& particle, float seconds);
  void draw(Painter& painter, const Pen& pen) const override;

 private:
  void emitFor(double time);
  void drawParticle(Painter& painter, const Pen& parent, const ParticleEnhance& particle) const;
  void circle(ParticleEnhance& particle, float seconds) const;
  void fly(ParticleEnhance& particle, float seconds) const;
  void applyPhase(ParticleEnhance& particle) const;

  const ParticleVo config_;
  const Ref<Texture> texture_;
  const float rate_;  // births a second
  const size_t capacity_;
  Blend blend_;
  bool multiplies_ = false, adds_ = false;

  std::vector<ParticleEnhance> live_;
  Point source_;
  bool emitting_ = false;
  double due_ = 0;  // seconds since the next birth was due
};
