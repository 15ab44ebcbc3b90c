#pragma once
#include "game/effects/ParticleVo.h"
#include "runtime/motion/ParticleEmitter.h"

struct ParticleEnhance : Particle {
  int colorPhase = 0;  // the phase whose colours it has now
  std::array<float, 4> colourChange{};
  Point birthplace, velocity;
  float radialAcceleration = 0, tangentialAcceleration = 0;
  float emitRadius = 0, emitRadiusChange = 0, emitAngle = 0, emitAngleChange = 0;
  float rotationChange = 0, scaleChange = 0;  // all changes are per second
};

// The emitter of one layer: particles fly under gravity or circle the emitter, and pass through four colours.
class ParticleSystemEnhance : public ParticleEmitter<ParticleEnhance> {
 public:
  // Throws std::invalid_argument for a blend factor that there is not.
  ParticleSystemEnhance(const ParticleVo& config, Ref<Texture> texture);

 protected:
  void begin(ParticleEnhance& particle) override;
  void advance(ParticleEnhance& particle, float seconds) override;

 private:
  void circle(ParticleEnhance& particle, float seconds) const;
  void fly(ParticleEnhance& particle, float seconds) const;
  void applyPhase(ParticleEnhance& particle) const;

  const ParticleVo config_;
  const float textureWidth_;
};
