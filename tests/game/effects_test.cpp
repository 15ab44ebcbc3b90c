/*
 * Plays particle effects and frame clips under a held clock and measures when they end. The
 * Effects fixture registers a handful of made-up effects, lengthOf() plays one for ten seconds and
 * reports the time of its end, and OneParticle moves a single particle without a stage. Clips does
 * the same for frame clips, whose shown frames are written down as digits. The common thread is
 * the end handler, which has to come once and at the right time, since whatever waits for a play
 * depends on it.
 */
#include <gtest/gtest.h>
#include <nlohmann/json.hpp>

#include "game/assets/ParticleDataManager.h"
#include "game/core/App.h"
#include "game/effects/AnimationPlayer.h"
#include "game/effects/BaseEffect.h"
#include "game/effects/ParticleEffectNew.h"
#include "runtime/Loop.h"
#include "runtime/Screen.h"
#include "runtime/display/Shapes.h"
#include "runtime/display/Stage.h"

using Json = nlohmann::ordered_json;

namespace {
// Most settings are wrapped as an object with a value. Bare numbers and numbers in strings are
// used here too, because the reader has to take each form.
Json value(Json x) { return {{"value", std::move(x)}}; }
Json layer(double delay, double length, int depth = 1) {
  return {{"texture", value("spark")},   {"layerDelay", value(delay)},        {"timeLength", value(length)},
          {"layerDepth", value(depth)},  {"maxParticles", value("60")},       {"particleLifeSpan", value(2)},
          {"blendFuncSource", value(1)}, {"blendFuncDestination", value(771)}};
}
// For type 0 the number is a length in seconds, for type 1 a count of passes, with 0 for no end.
// The layers may be one object or an array of them.
Json effect(Json layers, int type, double length) {
  return {{"particleEmitterConfig", std::move(layers)},
          {"particleSetting", {{"particleType", value(type)}, {"particleNum", value(length)}}}};
}

struct Effects : testing::Test {
  void SetUp() override {
    Clock::hold();
    Loop::turn();
    Json refused = layer(0, 1);
    // The single setting that makes this effect one which can't be drawn; the rest equals a
    // working layer.
    refused["blendFuncSource"] = value(776);
    ParticleDataManager::setParticleData({
        {"skill_two_seconds", effect(layer(0, 0), 0, 2)},
        {"skill_two_passes", effect({layer(0.5, 1), layer(0, 0.2)}, 1, 2)},
        {"skill_endless", effect(layer(0, 0.3), 1, 0)},
        {"skill_emits_forever", effect(layer(0, 0), 1, 1)},
        {"skill_refused", effect(refused, 0, 2)},
        {"pex_loaded", effect(layer(0, 0), 0, 1)},
    });
  }

  // The frame on which a play ends, in seconds; 0 when it hasn't after ten.
  double lengthOf(ParticleEffectNew& effect, std::optional<ParticleMoveVo> move = {}) {
    int ends = 0;
    double length = 0;
    const Milliseconds start = Clock::now();
    // The time is taken inside the handler, so it is that of the frame on which the play ended.
    // The count shows whether it came twice.
    effect.createParticle({&effect, [&] { ++ends, length = Seconds(Clock::now() - start).count; }}, std::move(move));
    Loop::pass(10);
    EXPECT_LE(ends, 1);
    return length;
  }
};

// Gives access to begin and advance. A life of 0 means not begun, so a second call of after() goes
// on with the same particle. The time is cut into a hundred steps to keep the sums close to the
// exact curve.
struct OneParticle : ParticleSystemEnhance {
  using ParticleSystemEnhance::ParticleSystemEnhance;
  ParticleEnhance particle;
  ParticleEnhance& after(double seconds) {
    if (!particle.life) begin(particle);
    for (int i = 0; i < 100; ++i) advance(particle, static_cast<float>(seconds / 100));
    return particle;
  }
};
}  // namespace

TEST_F(Effects, EveryPlayEndsOnceWhenItsDataSay) {
  testing::internal::CaptureStderr();
  // A pass lasts until its latest layer is through: 0.5 + 1 = 1.5 seconds, twice makes 3. A layer
  // of length 0 emits without end, so its pass is not over either. What is refused or unknown ends
  // on the first frame, so that nobody waits for it.
  const std::pair<const char*, double> expected[] = {
      {"skill_two_seconds", 2},   {"skill_two_passes", 3},     {"skill_endless", 0},
      {"skill_emits_forever", 0}, {"skill_refused", 1 / 60.0}, {"skill_unknown", 1 / 60.0},
  };
  for (const auto& [name, seconds] : expected) {
    ParticleEffectNew effect(name);
    // Played twice, because an effect that has ended must be able to run again for the same
    // length.
    for (int play = 0; play < 2; ++play) EXPECT_NEAR(lengthOf(effect), seconds, 0.04) << name;
  }
  EXPECT_NE(testing::internal::GetCapturedStderr().find("unsupported blending function: 776"), std::string::npos);
}

TEST_F(Effects, AMovementEndsThePlayWhereItLeads) {
  ParticleEffectNew effect("skill_emits_forever");
  effect.moveTo(100, 50);
  lengthOf(effect);  // still emits when it is sent on its way
  EXPECT_NEAR(lengthOf(effect, ParticleMoveVo{.targetList = {{0, 0}, {300.7f, 90}}, .speed = 10}), 0.6, 0.04);
  auto& player = dynamic_cast<Sprite&>(effect.child(0));
  // The target is given in the coordinates around the effect, which stands at (100, 50): 300.7 -
  // 100 and 90 - 50 give (200, 40), with the fraction dropped.
  EXPECT_EQ(dynamic_cast<ParticleSystemEnhance&>(player.child(0)).source(), (Point{200, 40}));
  // A path of one point for layer 7 doesn't cut the play short; it emits for ever, so no end
  // comes.
  EXPECT_EQ(lengthOf(effect, ParticleMoveVo{.targetList = {{0, 0}}, .moveLayers = {7}}), 0);
}

// The play is one second long. At 1.1 seconds the first two would have ended, but the third
// request at 0.5 began anew and took over the handler, so only that one is told.
TEST_F(Effects, WaitForTheirPicturesAndTakeTheLatestHandler) {
  ParticleEffectNew effect("pex_loaded");
  std::string log;
  effect.createParticle({&effect, [&] { log += "first "; }});
  effect.createParticle({&effect, [&] { log += "second "; }});
  Loop::pass(0.5);
  effect.createParticle({&effect, [&] { log += "third "; }});
  Loop::pass(0.6);
  EXPECT_EQ(log, "");
  Loop::pass(2);
  EXPECT_EQ(log, "third ");
}

TEST_F(Effects, AHandlerMayReplayClearOrDisposeThem) {
  Ref<ParticleEffectNew> effect = make<ParticleEffectNew>("skill_two_seconds");
  std::string log;
  // Three plays of two seconds, each started or ended from within the handler of the one before.
  // The last drops the test's own reference while the effect is still calling, so the reset has to
  // be the last thing done there.
  effect->createParticle({effect.get(), [&] {
                            log += "replay ";
                            effect->createParticle({effect.get(), [&] {
                                                      log += "clear ";
                                                      effect->clear();
                                                      effect->createParticle({effect.get(), [&] {
                                                                                log += "gone ", effect->dispose(), effect.reset();
                                                                              }});
                                                    }});
                          }});
  Loop::pass(10);
  EXPECT_EQ(log, "replay clear gone ");
  EXPECT_FALSE(effect);
}

TEST_F(Effects, FreezeOffTheStageWhenTheyFollowIt) {
  Stage stage;
  ParticleEffectNew& effect = stage.add(make<ParticleEffectNew>("skill_two_seconds", true));
  // Keeps the effect alive while it is off the stage.
  const Ref<ParticleEffectNew> pooled(&effect);
  bool ended = false;
  effect.createParticle({&effect, [&] { ended = true; }});
  Loop::pass(1);
  effect.removeFromParent();
  Loop::pass(5);
  EXPECT_FALSE(ended);
  // One second was played before it left, and the five off the stage don't count. 0.9 more makes
  // 1.9 of 2, and the next 0.2 ends it.
  stage.add(pooled);
  Loop::pass(0.9);
  EXPECT_FALSE(ended);
  Loop::pass(0.2);
  EXPECT_TRUE(ended);
}

TEST_F(Effects, OnAStageBeforeTheirPicturesTheyHaveNotEnded) {
  Stage stage;
  const auto effect = make<ParticleEffectNew>("pex_loaded", true);
  bool ended = false;
  effect->createParticle({effect.get(), [&] { ended = true; }});
  stage.add(effect);
  // One frame with the effect on the stage and no picture yet: having nothing to draw must not be
  // taken for having finished.
  Loop::frames()(1 / 60.0);  // before anything has loaded
  Loop::pass(0.9);
  EXPECT_FALSE(ended);
  Loop::pass(0.5);
  EXPECT_TRUE(ended);
}

// The life of 2 seconds falls into three equal parts, red to green, green to blue and blue to
// white. The steps add up to 1/3, 1, 5/3 and 2 seconds: the middle of each part, then the end.
TEST_F(Effects, ParticlesPassThroughFourColoursAndSizes) {
  Json data = layer(0, 0);
  const auto colour = [](double r, double g, double b) { return Json{{"red", r}, {"green", g}, {"blue", b}, {"alpha", 1}}; };
  data["startColor"] = colour(1, 0, 0), data["processColor1"] = colour(0, 1, 0);
  data["processColor2"] = colour(0, 0, 1), data["finishColor"] = colour(1, 1, 1);
  data["speed"] = value(100), data["angle"] = value(90), data["gravity"] = {{"x", 10}, {"y", "0"}};
  data["finishParticleSize"] = value(20);
  OneParticle emitter(ParticleVo(data), {});
  const std::tuple<double, float, float, float> expected[] = {
      {0.3333, 0.5f, 0.5f, 0}, {0.6667, 0, 0.5f, 0.5f}, {0.6667, 0.5f, 0.5f, 1}, {0.3333, 1, 1, 1}};
  for (const auto& [seconds, red, green, blue] : expected) {
    const auto& c = emitter.after(seconds).colour;
    EXPECT_NEAR(c[0], red, 0.03);
    EXPECT_NEAR(c[1], green, 0.03);
    EXPECT_NEAR(c[2], blue, 0.03);
  }
  const ParticleEnhance& p = emitter.particle;
  EXPECT_GE(p.time, p.life - 1e-3);
  // Half of 10 times 2 squared is 20 across, and 100 a second for 2 seconds at 90 degrees is 200
  // along y.
  EXPECT_NEAR(p.x, 20, 0.5);
  EXPECT_NEAR(p.y, 200, 0.5);
  EXPECT_NEAR(p.scale, 20, 0.1);  // drawn size, of a picture 1 wide
}

TEST_F(Effects, ParticlesComeAtTheirRateAndMixAsTold) {
  // Has to be set before the screen is made, since SDL reads it when its video starts.
  setenv("SDL_VIDEODRIVER", "offscreen", 1);
  Screen screen("test", 100, 50);
  screen.stage().setSize({100, 50});
  const auto at = [&](int x, int y) {
    const Pixels shot = screen.capture();
    const uint8_t* p = &shot.data[(y * shot.width + x) * 4];
    return p[0] << 16 | p[1] << 8 | p[2];
  };
  Pixels white(4, 4);
  std::ranges::fill(white.data, 255);

  // Red dots that stand still, four a second for a second each, but never more than two.
  Json data = layer(0, 0);
  data["emitterX"] = value(50), data["emitterY"] = value(25);
  // Two particles over a span of 0.5 seconds make the rate of four a second. The variance adds
  // another 0.5 to the life, so four would fly at once if the limit of two didn't hold.
  data["maxParticles"] = value(2), data["particleLifeSpan"] = data["particleLifespanVariance"] = value(0.5);
  data["startParticleSize"] = data["finishParticleSize"] = value(4), data["blendFuncDestination"] = value(1);
  data["startColor"] = data["processColor1"] = {{"red", 1}, {"alpha", 1}};
  screen.stage().add(make<Quad>(100, 50, 0x0000FF));
  auto& dots = screen.stage().add(make<ParticleSystemEnhance>(ParticleVo(data), make<Texture>(make<TexturePage>(white))));
  Quad& faded = screen.stage().add(make<Quad>(10, 10, 0xFFFFFF));
  faded.setAlpha(0.5f);
  const auto flying = [&](double seconds) {
    // The small remainder keeps rounding from adding a step: 0.2 seconds are four steps of 0.05.
    for (double left = seconds; left > 1e-9; left -= 0.05) dots.step(0.05);
    return dots.particles().size();
  };
  dots.start();
  EXPECT_EQ(flying(0.2), 1u);
  // Red is added to the blue behind it. The dot is 4 wide around 50, so 53 is already outside and
  // stays blue.
  EXPECT_EQ(at(50, 25), 0xFF00FF);
  EXPECT_EQ(at(53, 25), 0x0000FF);
  EXPECT_EQ(at(5, 5), 0x8080FF) << "what is drawn after them mixes as ever";
  EXPECT_EQ(dots.width(), 0);
  EXPECT_EQ(flying(0.1), 2u);
  EXPECT_EQ(flying(10), 2u);
  dots.stop();
  // Stopping ends the supply alone. With a life of one second the last dot is gone after the next
  // full second.
  EXPECT_GT(flying(0.1), 0u) << "what flies lives out its life";
  EXPECT_EQ(flying(1), 0u);
  screen.stage().removeAll();
}

TEST_F(Effects, RadialParticlesCircleTheirEmitterAndEndAtTheLeastRadius) {
  Json data = layer(0, 0);
  data["emitterType"] = value(1), data["maxRadius"] = value(100), data["rotatePerSecond"] = value(90);
  data["particleLifespanVariance"] = value(2);
  // The least radius may come bare or wrapped, with the same result.
  for (const Json& least : {Json(20), value(20)}) {
    data["minRadius"] = least;
    OneParticle emitter(ParticleVo(data), {});
    // The radius shrinks from 100 by 25 a second, the whole of it over a life of 4. After one
    // second it is 75, a quarter turn from the start. It passes the least radius of 20 at 3.2
    // seconds, so at 3.1 the particle still lives and at 3.3 its time is set to its life.
    const ParticleEnhance& p = emitter.after(1);
    EXPECT_EQ(p.life, 4);
    EXPECT_NEAR(p.x, 0, 0.5);
    EXPECT_NEAR(p.y, -75, 0.5);
    EXPECT_LT(emitter.after(2.1).time, p.life);
    EXPECT_EQ(emitter.after(0.2).time, p.life);
  }
}

namespace {
struct Clips : testing::Test {
  // Which frame each step of 50 ms shows, from 1.
  std::string steps(int count, double ms = 50) {
    // Begins with the frame shown before the first step, so the result is one longer than count. A
    // digit stands for a frame, which holds up to nine of them.
    std::string seen = std::to_string(clip.frame() + 1);
    while (count--) clip.step(ms), seen += std::to_string(clip.frame() + 1);
    return seen;
  }
  BmpMovieClip::EndFun end() {
    return {&clip, [this] { ++ends; }};
  }
  BmpMovieClip clip;
  int ends = 0;
};
}  // namespace

TEST_F(Clips, PlayTheirRangeAsOftenAsAsked) {
  clip.setSource(std::vector<Ref<Texture>>(8));
  clip.play({.delay = 100, .repeat = 1, .endFun = end()});
  // A frame of 100 ms fills two steps. The last one also gets its full time: the end comes at 800
  // ms, the sixteenth step, and the clip stays on 8.
  EXPECT_EQ(steps(18), "1122334455667788888");
  EXPECT_EQ(ends, 1);
  clip.gotoAndPlay(1);
  EXPECT_EQ(steps(16), "11223344556677888");
  EXPECT_EQ(ends, 2);
  clip.play({.startFrame = 2, .endFrame = 4, .delay = 50, .endFun = end(), .delayed = 100});
  // After frame 4 the clip returns to 2 and rests there 100 ms beyond the usual 50, which gives
  // the three 2s in a row. Without a repeat it goes on for ever and tells no end.
  EXPECT_EQ(steps(10), "23422234222");
  EXPECT_EQ(steps(4, 90), "23423");  // one frame a step, and what is left over counts
  EXPECT_EQ(ends, 2);
  clip.gotoAndStop(6);
  EXPECT_EQ(steps(3), "6666");
}

TEST_F(Clips, DoNotRaceAfterASleep) {
  clip.setSource(std::vector<Ref<Texture>>(8));
  clip.play({.delay = 100});
  // Three hours in one step. Afterwards a frame must again last six or seven steps of 16 ms,
  // without making up for the time slept.
  clip.step(3 * 3600e3);
  steps(10, 16);
  EXPECT_EQ(steps(12, 16), "8881111112222") << "it goes on at its own pace";
}

// A screen that waits for the end must not wait for ever because of a missing or shorter atlas.
TEST_F(Clips, EndAlsoWithoutTheFramesOfTheirRange) {
  clip.play({.delay = 50, .repeat = 2, .endFun = end()});
  steps(2);
  EXPECT_EQ(ends, 1);
  clip.setSource(std::vector<Ref<Texture>>(3));
  // The range begins behind the last of three frames, so the end is told by play itself, before a
  // step is made.
  clip.play({.startFrame = 5, .delay = 50, .repeat = 1, .endFun = end()});
  EXPECT_EQ(ends, 2);
}

TEST_F(Effects, AnEffectWithoutItsAtlasIsPlayedAndGoes) {
  Sprite layer;
  BaseAssetManager assets;
  AnimationPlayer::add(
      layer.add(make<BaseEffect>("assets/effect/xuqi.atf", assets, BmpMovieClip::Play{.delay = 100, .repeat = 2})));
  // While the application is not active no time counts, so the effect is still there after a
  // second. Then its two rounds of 100 ms pass without a picture and it is taken off the layer.
  App::isActivate = false;
  Loop::pass(1);
  EXPECT_EQ(layer.count(), 1u);
  App::isActivate = true;
  Loop::pass(0.2);
  EXPECT_EQ(layer.count(), 0u);

  int ends = 0;
  const BmpMovieClip::Play once{.delay = 100, .repeat = 1, .endFun = {&layer, [&] { ++ends; }}};
  const auto kept = make<BaseEffect>("assets/effect/xuqi.atf", assets, once);
  AnimationPlayer::add(*kept);
  kept->dispose();
  Loop::pass(1);
  EXPECT_EQ(ends, 0) << "it went before its atlas came";
}
