// What a frame costs with many tweens and with many particles.
#include <nlohmann/json.hpp>

#include "bench/Allocations.h"
#include "bench/Measure.h"
#include "game/effects/ParticleSystemEnhance.h"
#include "runtime/Loop.h"
#include "runtime/Screen.h"
#include "runtime/display/Shapes.h"
#include "runtime/motion/Tween.h"

namespace {
// The mean over a second of frames, in the quietest of ten seconds.
double frameMs() {
  // A second holds 60 frames: 12 ms of work for it come out as 0.2 ms a frame.
  return Measure::best([] { Loop::pass(1); }, 1) / 60;
}

// Each setting goes to ParticleVo wrapped as an object with the one key "value", which the small
// lambda builds.
Ref<ParticleSystemEnhance> emitter(const Ref<Texture>& texture) {
  const auto value = [](double x) { return nlohmann::ordered_json{{"value", x}}; };
  return make<ParticleSystemEnhance>(ParticleVo({{"maxParticles", value(200)},
                                                 {"particleLifeSpan", value(1)},
                                                 {"angleVariance", value(180)},
                                                 {"speed", value(100)},
                                                 {"startParticleSize", value(20)},
                                                 {"rotationEnd", value(360)},
                                                 {"blendFuncSource", value(770)},
                                                 {"blendFuncDestination", value(1)}}),
                                     texture);
}
}  // namespace

int main() {
  setenv("SDL_VIDEODRIVER", "offscreen", 1);
  setenv("GALLIUM_NOOP", "1", 1);  // the driver discards the drawing: the client's own work is measured
  Clock::hold();
  bool fine = true;

  // These quads are on no stage and there is no Screen yet, so the figures for tweens contain no
  // drawing.
  std::vector<Ref<Quad>> quads;
  for (int i = 0; i < 500; ++i) {
    quads.push_back(make<Quad>(2, 2));
    Tween::to(*quads.back(), 1, {.x = 100, .y = 50, .scale = 2, .alpha = 0.5}).repeat().yoyo();
  }
  // Runs the tweens in before the counter is cleared, so that what their first frames allocate
  // does not count. The check after the timing then reads what ten times 60 frames have added.
  Loop::pass(0.1);
  allocations = 0;
  fine &= Measure::atMost("motion: ms a frame with 500 tweens", frameMs(), 0.2);
  fine &= Measure::atMost("motion: allocations in 600 frames of them", allocations, 0);
  quads.clear();

  Screen screen("bench", 960, 640);
  Pixels white(32, 32);
  const Ref<Texture> texture = make<Texture>(make<TexturePage>(white));
  for (int i = 0; i < 20; ++i) {
    ParticleSystemEnhance& thrown = screen.stage().add(emitter(texture));
    thrown.setSource({i * 48.f, 320});
    thrown.start();
    Loop::frames().add({&thrown, &ParticleSystemEnhance::step});
  }
  // Twice the life span of a particle, so that the effects have filled up before the time is
  // taken.
  Loop::pass(2);
  fine &= Measure::atMost("motion: ms a frame with 20 effects of 200 particles", frameMs(), 1);
  // Nothing but the effects is on the stage, so each quad is a particle: 3990 quads mean 10
  // missing, and the check fails. Without it, a half-empty screen would pass as a fast one.
  fine &= Measure::atMost("motion: particles missing of 4000", 4000 - screen.painter().stats().quads, 0);
  return fine ? 0 : 1;
}
