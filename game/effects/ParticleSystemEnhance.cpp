#include "game/effects/ParticleSystemEnhance.h"

#include <stdexcept>

#include "runtime/core/Random.h"

namespace {
constexpr int colourPhases = 3;
constexpr float leastSize = 0.1f;

// The data name GL's own numbers: zero, one, and the eight from source colour to one minus target colour.
unsigned blendFactor(unsigned number) {
  if (number <= 1 || (number >= 768 && number <= 775)) return number;
  throw std::invalid_argument("unsupported blending function: " + std::to_string(number));
}

float spread(float value, float variance) { return value + variance * static_cast<float>(Random::between(-1, 1)); }
}  // namespace

ParticleSystemEnhance::ParticleSystemEnhance(const ParticleVo& config, Ref<Texture> texture)
    : ParticleEmitter({.texture = texture,
                       .rate = static_cast<float>(config.maxNumParticles) / config.lifespan,
                       .capacity = config.maxNumParticles,
                       .blend = {blendFactor(config.blendSource), blendFactor(config.blendTarget)}}),
      config_(config),
      textureWidth_(texture ? texture->width() : 1) {
  setSource({static_cast<float>(config.emitterX), static_cast<float>(config.emitterY)});
}

void ParticleSystemEnhance::begin(ParticleEnhance& p) {
  const ParticleVo& c = config_;
  p.life = c.lifespan + c.lifespanVariance;
  if (p.life <= 0) return;
  p.birthplace = source();
  p.x = spread(source().x, c.positionVariance.x);
  p.y = spread(source().y, c.positionVariance.y);

  const float direction = spread(c.emitAngle, c.emitAngleVariance), speed = spread(c.speed, c.speedVariance);
  p.velocity = {speed * std::cos(direction), speed * std::sin(direction)};
  p.radialAcceleration = spread(c.radialAcceleration, c.radialAccelerationVariance);
  p.tangentialAcceleration = spread(c.tangentialAcceleration, c.tangentialAccelerationVariance);

  p.emitRadius = spread(c.maxRadius, c.maxRadiusVariance);
  p.emitRadiusChange = -c.maxRadius / p.life;
  p.emitAngle = spread(c.emitAngle, c.emitAngleVariance);
  p.emitAngleChange = spread(c.rotatePerSecond, c.rotatePerSecondVariance);

  const float startSize = std::max(leastSize, spread(c.startSize, c.startSizeVariance));
  const float endSize = std::max(leastSize, spread(c.endSize, c.endSizeVariance));
  p.scale = startSize / textureWidth_;
  p.scaleChange = (endSize - startSize) / p.life / textureWidth_;
  p.rotation = spread(c.startRotation, c.startRotationVariance);
  p.rotationChange = (spread(c.endRotation, c.endRotationVariance) - p.rotation) / p.life;
  applyPhase(p);
}

void ParticleSystemEnhance::advance(ParticleEnhance& p, float seconds) {
  seconds = std::min(seconds, p.life - p.time);
  p.time += seconds;
  config_.emitterType == ParticleVo::EMITTER_TYPE_RADIAL ? circle(p, seconds) : fly(p, seconds);
  p.scale += p.scaleChange * seconds;
  p.rotation += p.rotationChange * seconds;
  applyPhase(p);
  for (size_t i = 0; i < p.colour.size(); ++i) p.colour[i] += p.colourChange[i] * colourPhases * seconds;
}

void ParticleSystemEnhance::circle(ParticleEnhance& p, float seconds) const {
  p.emitAngle += p.emitAngleChange * seconds;
  p.emitRadius += p.emitRadiusChange * seconds;
  p.x = source().x - std::cos(p.emitAngle) * p.emitRadius;
  p.y = source().y - std::sin(p.emitAngle) * p.emitRadius;
  if (p.emitRadius < config_.minRadius) p.time = p.life;
}

void ParticleSystemEnhance::fly(ParticleEnhance& p, float seconds) const {
  const Point offset = Point{p.x, p.y} - p.birthplace;
  const Point outward = offset * (1 / std::max(0.01f, std::hypot(offset.x, offset.y)));
  const Point across{-outward.y, outward.x};
  p.velocity = p.velocity + (config_.gravity + outward * p.radialAcceleration + across * p.tangentialAcceleration) * seconds;
  p.x += p.velocity.x * seconds;
  p.y += p.velocity.y * seconds;
}

// Each third of a life leads from one colour to the next; entering it sets the first of the two.
void ParticleSystemEnhance::applyPhase(ParticleEnhance& p) const {
  const int phase = static_cast<int>(p.time / (p.life / colourPhases)) + 1;
  if (phase == p.colorPhase) return;
  p.colorPhase = phase;
  const int from = std::min(phase - 1, colourPhases), to = std::min(phase, colourPhases);
  p.colour = config_.colours[from];
  for (size_t i = 0; i < p.colour.size(); ++i) p.colourChange[i] = (config_.colours[to][i] - p.colour[i]) / config_.lifespan;
}
