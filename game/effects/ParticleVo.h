#pragma once
#include <array>
#include <nlohmann/json_fwd.hpp>
#include <string>
#include <vector>

#include "runtime/core/Geometry.h"
#include "runtime/motion/Ease.h"

// When a play ends: after so many seconds, or after so many passes over all its layers.
enum ParticleLaunchType { PARTICLE_TIME_LENGTH = 0, PARTICLE_COUNT = 1 };

// One layer of an effect as the particle data describe it. Times are seconds, places and sizes pixels, angles radians.
struct ParticleVo {
  using Colour = std::array<float, 4>;  // red, green, blue, alpha
  enum EmitterType { EMITTER_TYPE_GRAVITY = 0, EMITTER_TYPE_RADIAL = 1 };

  explicit ParticleVo(const nlohmann::ordered_json& layer);

  std::string textureName;
  int emitterX, emitterY, layerDepth;  // the largest depth is drawn first
  double layerDelay, timeLength;       // from the start of a pass to the first particle, and from there to the last

  int emitterType, maxNumParticles;
  float lifespan, lifespanVariance;  // the variance is added in full
  Point positionVariance;
  float emitAngle, emitAngleVariance;
  float speed, speedVariance;
  Point gravity;
  float radialAcceleration, radialAccelerationVariance, tangentialAcceleration, tangentialAccelerationVariance;
  float maxRadius, maxRadiusVariance, minRadius;
  float rotatePerSecond, rotatePerSecondVariance;
  float startSize, startSizeVariance, endSize, endSizeVariance;
  float startRotation, startRotationVariance, endRotation, endRotationVariance;
  std::array<Colour, 4> colours;  // passed one after the other, a third of the life from each to the next
  unsigned blendSource, blendTarget;
};

// An effect: its layers, and when a play ends.
struct ParticlePlayVo {
  ParticlePlayVo() = default;
  explicit ParticlePlayVo(const nlohmann::ordered_json& effect);

  std::vector<ParticleVo> particleList;
  int particleType = PARTICLE_TIME_LENGTH;
  double particleNum = 0;  // seconds or passes; 0: until it is stopped
  bool isCount() const { return particleType == PARTICLE_COUNT; }
};

// Moves the emitters of an effect while it plays; the play ends when the first arrives.
struct ParticleMoveVo {
  std::vector<Point> targetList;  // in the units of the effect's parent
  double speed = 20;              // the larger the slower, however long the way
  bool isCurve = false;           // through all the points, not straight to the last
  Easing easeFun = Ease::outQuad;
  std::vector<int> moveLayers = {};  // their depths; none: all layers
  double seconds() const { return speed * 60 / 1000; }
};
