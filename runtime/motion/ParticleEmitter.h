#pragma once
#include <vector>

#include "runtime/core/Time.h"
#include "runtime/display/DisplayObject.h"

// A small picture on its way. Each kind of emitter adds what it needs to move its own.
struct Particle {
  float x = 0, y = 0, scale = 1, rotation = 0;
  std::array<float, 4> colour{1, 1, 1, 1};  // red, green, blue, alpha: not premultiplied
  float time = 0, life = 0;                 // seconds since its birth, and in all
};

// What every emitter has: a picture to throw, how often and how many, from where, and how they mix with what lies below.
class Emitter : public DisplayObject {
 public:
  void start() { emitting_ = true; }
  void stop() { emitting_ = false; }  // what flies lives out its life
  bool emitting() const { return emitting_; }
  virtual void step(Seconds passed) = 0;  // to be put on Loop::frames() for as long as the emitter is to move

  Point source() const { return source_; }
  void setSource(Point source) { source_ = source; }

  Rect area() const override { return {}; }  // particles neither push a layout nor take a touch
  const char* kind() const override { return "Emitter"; }

 protected:
  struct Setup {
    Ref<Texture> texture;
    float rate = 0;    // births a second
    int capacity = 0;  // most that fly at once
    Blend blend = Blend::normal;
  };
  explicit Emitter(Setup setup);
  void drawParticle(Painter& painter, const Pen& parent, const Particle& particle) const;

  Setup setup_;
  double due_ = 0;  // seconds since the next birth was due

 private:
  Point source_;
  bool emitting_ = false, multiplies_ = false, adds_ = false;
};

template <std::derived_from<Particle> P>
class ParticleEmitter : public Emitter {
 public:
  void step(Seconds passed) final {
    const size_t before = live_.size();
    const float time = static_cast<float>(passed.count);
    for (size_t i = 0; i < live_.size();) {
      if (live_[i].time < live_[i].life) {
        advance(live_[i++], time);
      } else {
        live_[i] = live_.back();
        live_.pop_back();
      }
    }
    if (emitting() && setup_.rate > 0) emitFor(passed.count);
    if (before || !live_.empty()) change();
  }
  const std::vector<P>& particles() const { return live_; }

 protected:
  explicit ParticleEmitter(Setup setup) : Emitter(std::move(setup)) { live_.reserve(setup_.capacity); }
  virtual void begin(P& particle) = 0;
  virtual void advance(P& particle, float seconds) = 0;

  void draw(Painter& painter, const Pen& pen) const final {
    if (!setup_.texture || live_.empty()) return;
    painter.blend(setup_.blend);
    for (const P& particle : live_) drawParticle(painter, pen, particle);
    painter.blend(Blend::normal);
  }

 private:
  // Each is as old as it would be had it been born between the frames, so that a stream has no gaps.
  void emitFor(double time) {
    const double filling = setup_.capacity / setup_.rate;  // enough after a long stall
    due_ = std::min(due_ + time, filling);
    for (; due_ > 0; due_ -= 1 / setup_.rate) {
      if (live_.size() >= static_cast<size_t>(setup_.capacity)) continue;
      P& particle = live_.emplace_back();
      begin(particle);
      if (particle.life > due_) advance(particle, static_cast<float>(due_));
      else live_.pop_back();
    }
  }

  std::vector<P> live_;
};
