#include "sample/Particles.h"

#include <zlib.h>
#include <array>
#include <fstream>
#include <nlohmann/json.hpp>

namespace {
using Json = nlohmann::ordered_json;

Json layerJson(const Layer& l, int depth) {
  Json out;
  const auto value = [&](const char* key, const auto& v) { out[key]["value"] = v; };
  const auto span = [&](const char* key, const char* variance, const Span& s) { value(key, s.value), value(variance, s.spread); };
  const auto& [count, life, length, delay] = l.born;
  value("texture", l.texture), value("layerDepth", depth), value("emitterType", 0);
  value("emitterX", l.area.x), value("emitterY", l.area.y), value("layerDelay", delay), value("timeLength", length);
  value("maxParticles", length > 0 && count > 1 ? static_cast<int>(count * std::max(1.0, life / length)) : count);
  value("particleLifeSpan", life), value("particleLifespanVariance", 0);
  out["sourcePositionVariance"] = {{"x", l.area.wide}, {"y", l.area.high}};
  out["gravity"] = {{"x", 0}, {"y", l.way.pull}};
  span("angle", "angleVariance", l.way.angle), span("speed", "speedVariance", l.way.speed);
  for (const char* key : {"radialAcceleration", "tangentialAcceleration", "maxRadius", "rotatePerSecond"}) value(key, 0);
  for (const char* key : {"radialAccelVariance", "tangentialAccelVariance", "maxRadiusVariance", "rotatePerSecondVariance"})
    value(key, 0);
  out["minRadius"] = 0;
  span("startParticleSize", "startParticleSizeVariance", l.size), span("finishParticleSize", "FinishParticleSizeVariance", l.end);
  span("rotationStart", "rotationStartVariance", {l.turn.from, l.spin ? 180.0 : 0.0}),
      span("rotationEnd", "rotationEndVariance", {l.turn.until, l.spin});
  constexpr const char* steps[] = {"startColor", "processColor1", "processColor2", "finishColor"};
  for (size_t i = 0; i < l.tint.size(); ++i) {
    const Colour& c = l.tint[i];
    out[steps[i]] = {{"red", c.r}, {"green", c.g}, {"blue", c.b}, {"alpha", c.a}};
  }
  value("blendFuncSource", 770), value("blendFuncDestination", l.shining ? 1 : 771);
  return out;
}

// The kinds of effects; the table below gives each its colour and size.

// Success: a flash, a ring and flying sparks. On bright ground only what covers is seen, so the ring and half of the sparks do.
Effect burst(const Colour& c, double s) {
  const Colour white = 0xFFFFFF, pale = mix(c, white, 0.6), deep = mix(c, 0xE05A10, 0.65), gone = c.alpha(0);
  const auto sparks = [&](const Colour& first, const Colour& last, bool shining) -> Layer {
    return {.texture = "spark",
            .born = {35, 0.8, 0.18},
            .area = {60 * s, 30 * s},
            .way = {{0, 180}, {170 * s, 90 * s}, 190 * s},
            .size = {13 * s, 6 * s},
            .end = {4, 2},
            .tint = {first, first, last, last.alpha(0)},
            .shining = shining};
  };
  return {{sparks(white, c, true),
           sparks(mix(deep, white, 0.25), deep, false),
           {"star", {16, 0.7, 0.25}, {60 * s, 60 * s}, {}, {34 * s, 14 * s}, {4, 2}, {pale.alpha(0), pale, pale, gone}, 60},
           {"ring",
            {2, 0.6, 0.1},
            {},
            {},
            {40 * s, 0},
            {280 * s, 20},
            {deep.alpha(0.7), deep.alpha(0.55), deep.alpha(0.25), deep.alpha(0)},
            0,
            false},
           {"glow", {2, 0.7, 0.1}, {}, {}, {230 * s, 20}, {110 * s, 10}, {c.alpha(0.25), c.alpha(0.2), c.alpha(0.1), gone}}},
          1.1};
}

Effect shimmer(const Colour& c, double s) {  // something precious: a slow glow with rising lights
  const Colour pale = mix(c, Colour(0xFFFFFF), 0.55), gone = c.alpha(0);
  const Span up{270, 12};
  return {{{"star",
            {12, 1.4},
            {85 * s, 105 * s},
            {up, {16, 8}},
            {22 * s, 10 * s},
            {6, 3},
            {pale.alpha(0), pale, pale.alpha(0.8), gone},
            40},
           {"spark", {26, 1.8}, {95 * s, 100 * s}, {up, {38 * s, 18}}, {8 * s, 4}, {2, 1}, {gone, pale, c, gone}},
           {"glow", {4, 2}, {}, {}, {300 * s, 30}, {340 * s, 30}, {gone, c.alpha(0.34), c.alpha(0.34), gone}}}};
}

Effect twinkling(const Colour& c, double s) {  // over a picture, which stays clear
  Effect lights = shimmer(c, s);
  lights.layers.pop_back();
  return lights;
}

// Around a card that has been drawn; its middle stays free. The rarer, the more there is to see.
Effect rarity(int level) {
  const Colour c = mix(quality(level), 0xFFFFFF, 0.15), pale = mix(c, Colour(0xFFFFFF), 0.6), gone = c.alpha(0);
  const double strong = 0.3 + 0.1 * level;
  std::vector<Layer> all{{.texture = "cardHalo",
                          .born = {3, 1.8},
                          .size = {298},
                          .end = {306},
                          .tint = {gone, c.alpha(strong), c.alpha(strong), gone}}};
  const auto rising = [&](const char* texture, int count, double life, double size) {
    for (const double side : {-1.0, 1.0})
      all.push_back({.texture = texture,
                     .born = {count, life},
                     .area = {12, 170, side * 138, 20},
                     .way = {{270, 14}, {60, 30}},
                     .size = {size, size / 2},
                     .end = {3, 2},
                     .tint = {gone, pale, c, gone},
                     .spin = 40});
  };
  if (level >= 3) rising("spark", 12 * (level - 2), 1.3, 12);
  if (level >= 4)
    all.push_back({.texture = "cardRays",
                   .born = {3, 3},
                   .size = {640},
                   .end = {700},
                   .tint = {gone, c.alpha(0.5), c.alpha(0.5), gone},
                   .turn = {0, 60}});
  if (level >= 5) {
    rising("star", 7, 1.8, 34);
    all.push_back({.texture = "ring",
                   .born = {1, 1.7},
                   .size = {620},
                   .end = {980},
                   .tint = {c.alpha(0.7), c.alpha(0.5), c.alpha(0.2), gone}});
  }
  return {all};
}

Effect fountain(const Colour& c, double s) {  // from the lower edge upwards
  const Colour pale = mix(c, Colour(0xFFFFFF), 0.5), gone = c.alpha(0);
  return {{{"spark", {60, 1.5}, {110 * s, 6}, {{270, 12}, {150 * s, 60}}, {10 * s, 5}, {2, 1}, {pale, c, c, gone}},
           {"ray",
            {12, 1},
            {100 * s, 4, 0, -45 * s},  // their middle
            {{270, 0}, {60 * s, 30}},
            {16 * s, 6},
            {20 * s, 6},
            {gone, pale.alpha(0.6), c.alpha(0.4), gone}}}};
}

Effect comet(const Colour& c, double s) {  // follows the movement that its owner gives it
  const Colour white = 0xFFFFFF, pale = mix(c, white, 0.6), gone = c.alpha(0);
  return {{{"glow", {60, 0.45}, {3, 3}, {{0, 180}, {12, 8}}, {38 * s, 8}, {6, 2}, {pale, c, c.alpha(0.6), gone}},
           {"spark", {40, 0.7}, {5, 5}, {{0, 180}, {30, 20}, 60}, {9 * s, 4}, {1, 1}, {white, pale, c, gone}}}};
}

Effect once(Effect effect, double seconds) {
  effect.seconds = seconds;
  for (Layer& layer : effect.layers) {
    layer.born.length = seconds * 0.7;
    layer.born.count = static_cast<int>(layer.born.count * std::max(1.0, layer.born.length / layer.born.life));
  }
  return effect;
}

Effect nightMist() {  // from the lower right corner of the login page
  const Colour mist = 0x9FB0B6, fire = glow::fire;
  return {{{"smoke",
            {26, 11},
            {640, 34, -560, -30},
            {{180, 12}, {26, 12}},
            {300, 90},
            {420, 80},
            {mist.alpha(0), mist.alpha(0.2), mist.alpha(0.17), mist.alpha(0)},
            30,
            false},
           {"spark",
            {46, 6},
            {600, 60, -560, -60},
            {{280, 30}, {46, 24}, -6},
            {6, 3},
            {2, 1},
            {fire.alpha(0), Colour(0xFFC070, 0.9), fire.alpha(0.7), fire.alpha(0)}}}};
}

Effect petals() {
  const Colour pink = 0xFFC4CC;
  return {{{"petal",
            {34, 7},
            {420, 30},
            {{120, 30}, {46, 20}, 8},
            {16, 6},
            {14, 5},
            {pink.alpha(0), pink, pink.alpha(0.9), pink.alpha(0)},
            400,
            false}}};
}

Effect barTip() {
  const Colour gold = silk::gold, fire = glow::fire;
  return {
      {{"glow", {10, 0.5}, {0, 4}, {{0, 180}, {8, 4}}, {26, 6}, {10, 4}, {gold, gold.alpha(0.8), fire.alpha(0.5), fire.alpha(0)}},
       {"spark", {16, 0.6}, {0, 6}, {{180, 40}, {40, 20}}, {6, 2}, {1, 1}, {0xFFFFFF, gold, fire, fire.alpha(0)}}}};
}

NamedEffects effects() {
  const Colour gold = 0xFFC24A, fire = glow::fire, silver = 0xBFE0FF, blue = 0x5AB4FF, purple = 0xD07CFF, orange = 0xFFA23C;
  return {
      {"pex_20001", burst(gold, 0.9)},
      {"pex_20002", burst(silver, 0.7)},
      {"pex_20003", burst(gold, 0.7)},
      {"pex_20004", burst(gold, 0.6)},
      {"pex_20005_cheng", rarity(5)},
      {"pex_20005_lan", rarity(3)},
      {"pex_20005_lv", rarity(2)},
      {"pex_20005_zi", rarity(4)},
      {"pex_20005_xingguang", once(twinkling(gold, 1.3), 2)},
      {"pex_20006", burst(gold, 1.1)},
      {"pex_20007", shimmer(gold, 1.2)},
      {"pex_20009", burst(purple, 1)},
      {"pex_20010", once(fountain(gold, 0.8), 1.4)},
      {"pex_20011", burst(purple, 1.1)},
      {"pex_20013", shimmer(gold, 0.4)},
      {"pex_20014", nightMist()},
      {"pex_20016", shimmer(fire, 0.4)},
      {"pex_20017", burst(gold, 0.6)},
      {"pex_20018", burst(gold, 0.4)},
      {"pex_20019", comet(gold, 1)},
      {"pex_20020", burst(gold, 0.5)},
      {"pex_20021", burst(gold, 0.9)},
      {"pex_20032", shimmer(fire, 0.6)},
      {"pex_20033", burst(gold, 0.7)},
      {"pex_20034", burst(gold, 1.4)},
      {"pex_20035", burst(gold, 1.8)},
      {"pex_20036", burst(silver, 1.8)},
      {"pex_20037", petals()},
      {"pex_20039", burst(gold, 1.6)},
      {"pex_20040", once(shimmer(gold, 2.6), 3)},
      {"pex_20044", shimmer(orange, 1.1)},
      {"pex_20048", burst(gold, 1.5)},
      {"pex_20050", petals()},
      {"pex_20051", burst(gold, 0.8)},
      {"pex_20052", burst(fire, 0.8)},
      {"pex_20053", fountain(gold, 2)},
      {"pex_20054", shimmer(gold, 0.5)},
      {"pex_20055", shimmer(blue, 1.5)},
      {"pex_20056", shimmer(purple, 1.5)},
      {"pex_20057", shimmer(orange, 1.5)},
      {"pex_20058", barTip()},
      {"pex_20059", burst(gold, 0.5)},
      {"pex_20060", burst(orange, 1.7)},
      {"pex_20061", petals()},
      {"pex_20062", burst(gold, 1.2)},
      {"pex_20064", burst(blue, 0.8)},
      {"pex_20065", burst(purple, 0.8)},
      {"pex_20066", comet(gold, 0.7)},
      {"pex_20067", once(shimmer(gold, 0.6), 1.2)},
      {"pex_20068", comet(gold, 0.8)},
      {"pex_20069", shimmer(gold, 0.9)},
      {"pex_20070", shimmer(gold, 0.9)},
      {"pex_20071", shimmer(blue, 0.9)},
      {"pex_20072", burst(gold, 0.8)},
      {"pex_20073", burst(blue, 1.4)},
      {"pex_20074", burst(gold, 1)},
      {"pex_20075", comet(blue, 1.4)},
      {"pex_20077", burst(gold, 1)},
      {"pex_20078", shimmer(fire, 0.8)},
      {"pex_20079", once(petals(), 4)},
      {"pex_wu", once(nightMist(), 3)},
  };
}
}  // namespace

void writeParticles(const std::filesystem::path& file) {
  Json all;
  NamedEffects named = effects();
  std::ranges::move(skillEffects(), std::back_inserter(named));
  for (const auto& [name, effect] : named) {
    Json& out = all[name];
    for (size_t i = 0; i < effect.layers.size(); ++i)
      out["particleEmitterConfig"].push_back(layerJson(effect.layers[i], static_cast<int>(i)));
    out["particleSetting"] = {{"particleType", {{"value", 0}}}, {"particleNum", {{"value", effect.seconds}}}};
  }
  const std::string text = all.dump();
  uLongf size = compressBound(text.size());
  std::string packed(size, '\0');
  compress(reinterpret_cast<Bytef*>(packed.data()), &size, reinterpret_cast<const Bytef*>(text.data()), text.size());
  std::filesystem::create_directories(file.parent_path());
  std::ofstream(file, std::ios::binary).write(packed.data(), static_cast<std::streamsize>(size));
}
