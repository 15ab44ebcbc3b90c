/*
 * Simulates and draws the particles of one layer. Each frame step() ages the living, removes those
 * whose time was up and then emits new ones, which begin() sets up and advance() brings to their
 * proper age. Particles either circle the emitter or fly under forces, and size, rotation and
 * colour change evenly alongside. The list never grows beyond the capacity fixed at construction.
 */
#include "game/effects/ParticleSystemEnhance.h"

#include <GLES3/gl3.h>

#include <stdexcept>

#include "runtime/core/Random.h"

namespace {
constexpr int most = 8192;  // whatever the data ask for
constexpr int colourPhases = 3;
constexpr float leastSize = 0.1f;

// The data name GL's own numbers: zero, one, and the eight from source colour to one minus target colour.
unsigned blendFactor(unsigned number) {
  if (number <= 1 || (number >= 768 && number <= 775)) return number;
  throw std::invalid_argument("unsupported blending function: " + std::to_string(number));
}

float spread(float value, float variance) { return value + variance * static_cast<float>(Random::between(-1, 1)); }
}  // namespace

// Pictures hold their colours already multiplied by their alpha. For a mix that asks GL to do so, only the particle's own alpha
// is left to multiply; and what mixes like everything else then joins its batch. So does light, which covers nothing.
ParticleSystemEnhance::ParticleSystemEnhance(const ParticleVo& config, Ref<Texture> texture)
    : config_(config),
      texture_(texture),
      rate_(static_cast<float>(config.maxNumParticles) / config.lifespan),
      capacity_(std::clamp(config.maxNumParticles, 0, most)),
      blend_{blendFactor(config.blendSource), blendFactor(config.blendTarget)},
      source_{static_cast<float>(config.emitterX), static_cast<float>(config.emitterY)} {
  multiplies_ = blend_.source == GL_SRC_ALPHA;
  adds_ = multiplies_ && blend_.target == GL_ONE;
  // Both flags are read from the data's own factors, so they must be set before these are
  // replaced.
  if (multiplies_) blend_.source = GL_ONE;
  if (adds_) blend_ = Blend::normal;
  live_.reserve(capacity_);
}

void ParticleSystemEnhance::step(Seconds passed) {
  const size_t before = live_.size();
  const float time = static_cast<float>(passed.count);
  for (size_t i = 0; i < live_.size();) {
    if (live_[i].time < live_[i].life) {
      advance(live_[i++], time);
    } else {
      // The last one fills the gap and is looked at next, as `i` stays. This is quick but doesn't
      // keep the drawing order.
      live_[i] = live_.back();
      live_.pop_back();
    }
  }
  // After the loop, or the newborn would be advanced twice in their first frame.
  if (emitting_ && rate_ > 0) emitFor(passed.count);
  // `before` makes sure that the frame in which the last particle goes is drawn anew.
  if (before || !live_.empty()) change();
}

// Each is as old as it would be had it been born between the frames, so that a stream has no gaps.
void ParticleSystemEnhance::emitFor(double time) {
  // The time in which a full set is born: 100 particles at 50 a second take 2 s.
  const double filling = static_cast<double>(capacity_) / rate_;  // enough after a long stall
  due_ = std::min(due_ + time, filling);
  // At 50 a second, 0.05 s yields ages of 0.05, 0.03 and 0.01; the -0.01 left over delays the next
  // birth.
  for (; due_ > 0; due_ -= 1 / rate_) {
    // While the list is full, births that fall due are skipped, not saved up.
    if (live_.size() >= capacity_) continue;
    ParticleEnhance& particle = live_.emplace_back();
    begin(particle);
    // Also removes a particle whose life is 0 or less, which begin() leaves unfinished.
    if (particle.life > due_) advance(particle, static_cast<float>(due_));
    else live_.pop_back();
  }
}

void ParticleSystemEnhance::draw(Painter& painter, const Pen& pen) const {
  if (!texture_ || live_.empty()) return;
  painter.blend(blend_);
  for (const ParticleEnhance& particle : live_) drawParticle(painter, pen, particle);
  painter.blend(Blend::normal);
}

void ParticleSystemEnhance::drawParticle(Painter& painter, const Pen& parent, const ParticleEnhance& particle) const {
  Pen pen = parent;
  const float c = std::cos(particle.rotation) * particle.scale, s = std::sin(particle.rotation) * particle.scale;
  pen.at = parent.at * Affine{c, s, -s, c, particle.x, particle.y};
  std::array<float, 4> colour = particle.colour;
  if (multiplies_) {
    // Red 0.8 with alpha 0.5 under a pen of 0.5 gives alpha 0.25 and red 0.2. The pen then goes to
    // 1, or its alpha would count twice.
    colour[3] = std::clamp(colour[3], 0.f, 1.f) * pen.alpha;
    for (int i = 0; i < 3; ++i) colour[i] = std::clamp(colour[i], 0.f, 1.f) * colour[3];
    pen.alpha = 1;
    // Only after the colours have been multiplied by it.
    if (adds_) colour[3] = 0;
  }
  Rect area = texture_->trimmed();
  // Centres the whole picture on the particle, not just its trimmed part: in one of 100 by 80, a
  // part starting at (10, 5) is drawn from (-40, -35).
  area.x -= texture_->width() / 2, area.y -= texture_->height() / 2;
  painter.particle(pen, texture_->page(), area, texture_->uv(), colour);
}

void ParticleSystemEnhance::begin(ParticleEnhance& p) {
  const ParticleVo& c = config_;
  p.life = c.lifespan + c.lifespanVariance;
  // Everything below divides by the life.
  if (p.life <= 0) return;
  p.birthplace = source_;
  p.x = spread(source_.x, c.positionVariance.x);
  p.y = spread(source_.y, c.positionVariance.y);

  const float direction = spread(c.emitAngle, c.emitAngleVariance), speed = spread(c.speed, c.speedVariance);
  p.velocity = {speed * std::cos(direction), speed * std::sin(direction)};
  p.radialAcceleration = spread(c.radialAcceleration, c.radialAccelerationVariance);
  p.tangentialAcceleration = spread(c.tangentialAcceleration, c.tangentialAccelerationVariance);

  p.emitRadius = spread(c.maxRadius, c.maxRadiusVariance);
  // Shrinks the configured radius to 0 within one life, whatever the particle's own radius came
  // out as.
  p.emitRadiusChange = -c.maxRadius / p.life;
  p.emitAngle = spread(c.emitAngle, c.emitAngleVariance);
  p.emitAngleChange = spread(c.rotatePerSecond, c.rotatePerSecondVariance);

  const float pictureWidth = texture_ ? texture_->width() : 1;
  const float startSize = std::max(leastSize, spread(c.startSize, c.startSizeVariance));
  const float endSize = std::max(leastSize, spread(c.endSize, c.endSizeVariance));
  // Sizes are given as widths: 32 for a picture 64 wide is a scale of 0.5.
  p.scale = startSize / pictureWidth;
  p.scaleChange = (endSize - startSize) / p.life / pictureWidth;
  p.rotation = spread(c.startRotation, c.startRotationVariance);
  p.rotationChange = (spread(c.endRotation, c.endRotationVariance) - p.rotation) / p.life;
  applyPhase(p);
}

void ParticleSystemEnhance::advance(ParticleEnhance& p, float seconds) {
  // Cut so that the age ends exactly at the life; step() removes the particle a frame later, once
  // its last state has been drawn.
  seconds = std::min(seconds, p.life - p.time);
  p.time += seconds;
  config_.emitterType == ParticleVo::EMITTER_TYPE_RADIAL ? circle(p, seconds) : fly(p, seconds);
  p.scale += p.scaleChange * seconds;
  p.rotation += p.rotationChange * seconds;
  applyPhase(p);
  // Rates are stored as if a change took a whole lifespan, but it has only a third of it, hence
  // the factor.
  for (size_t i = 0; i < p.colour.size(); ++i) p.colour[i] += p.colourChange[i] * colourPhases * seconds;
}

void ParticleSystemEnhance::circle(ParticleEnhance& p, float seconds) const {
  p.emitAngle += p.emitAngleChange * seconds;
  p.emitRadius += p.emitRadiusChange * seconds;
  // Measured from where the emitter is now, so circling particles travel with it; flying ones
  // refer to their birthplace.
  p.x = source_.x - std::cos(p.emitAngle) * p.emitRadius;
  p.y = source_.y - std::sin(p.emitAngle) * p.emitRadius;
  // Too close to the centre counts as the end of its life.
  if (p.emitRadius < config_.minRadius) p.time = p.life;
}

void ParticleSystemEnhance::fly(ParticleEnhance& p, float seconds) const {
  const Point offset = Point{p.x, p.y} - p.birthplace;
  // The lower bound avoids dividing by zero for a particle still at its birthplace.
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
  // With a life of 3, an age of 1.2 is phase 2, from colour 1 to colour 2. At the full age the
  // phase is 4: both indexes stop at 3, and the last colour holds.
  const int from = std::min(phase - 1, colourPhases), to = std::min(phase, colourPhases);
  p.colour = config_.colours[from];
  for (size_t i = 0; i < p.colour.size(); ++i) p.colourChange[i] = (config_.colours[to][i] - p.colour[i]) / config_.lifespan;
}
