/*
 * Turns the JSON of an effect into plain numbers, points, colours and text, once, when the objects
 * are built. ParticlePlayVo makes one ParticleVo for each layer, and both read their fields
 * through Layer, which rests on member() and number(). A missing field doesn't stop the reading:
 * it comes out as zero or empty text.
 */
#include "game/effects/ParticleVo.h"

#include <nlohmann/json.hpp>
#include <numbers>

using Json = nlohmann::ordered_json;

namespace {
// Returns a shared null value for a missing key. As find() on anything but an object also gives
// end(), lookups can be chained through absent parents.
const Json& member(const Json& object, const char* key) {
  static const Json nothing;
  const auto found = object.find(key);
  return found != object.end() ? *found : nothing;
}

// Numbers also come as text, and most of them wrapped as {"value": …}.
double number(const Json& data) {
  // Unwraps by calling itself: {"value": "1.5"} goes from object to text to 1.5. Text that doesn't
  // start with a number gives 0, as do null, arrays and booleans.
  if (data.is_number()) return data.get<double>();
  if (data.is_string()) return std::strtod(data.get_ref<const std::string&>().c_str(), nullptr);
  return data.is_object() ? number(member(data, "value")) : 0;
}

// Holds a reference, so it must not outlive the JSON it reads.
struct Layer {
  const Json& data;
  float real(const char* key) const { return static_cast<float>(number(member(data, key))); }
  // Clamped first, because casting a double beyond the range of int is undefined.
  int whole(const char* key) const { return static_cast<int>(std::clamp(number(member(data, key)), -1e9, 1e9)); }
  float angle(const char* key) const { return real(key) * std::numbers::pi_v<float> / 180; }
  Point point(const char* key) const {
    const Layer at{member(data, key)};
    return {at.real("x"), at.real("y")};
  }
  ParticleVo::Colour colour(const char* key) const {
    const Layer parts{member(data, key)};
    return {parts.real("red"), parts.real("green"), parts.real("blue"), parts.real("alpha")};
  }
  // Reads the wrapped form alone: text placed directly under the key gives an empty string.
  std::string text(const char* key) const {
    const Json& value = member(member(data, key), "value");
    return value.is_string() ? value.get<std::string>() : std::string();
  }
};
}  // namespace

ParticleVo::ParticleVo(const Json& layer) {
  const Layer data{layer};
  textureName = data.text("texture");
  emitterX = data.whole("emitterX");
  emitterY = data.whole("emitterY");
  layerDepth = data.whole("layerDepth");
  layerDelay = data.real("layerDelay");
  timeLength = data.real("timeLength");

  emitterType = data.whole("emitterType");
  maxNumParticles = data.whole("maxParticles");
  // The floor keeps the lifespan above zero even when the field is missing.
  lifespan = std::max(0.01f, data.real("particleLifeSpan"));
  lifespanVariance = data.real("particleLifespanVariance");
  positionVariance = data.point("sourcePositionVariance");
  emitAngle = data.angle("angle");
  emitAngleVariance = data.angle("angleVariance");
  speed = data.real("speed");
  speedVariance = data.real("speedVariance");
  gravity = data.point("gravity");
  radialAcceleration = data.real("radialAcceleration");
  radialAccelerationVariance = data.real("radialAccelVariance");
  tangentialAcceleration = data.real("tangentialAcceleration");
  tangentialAccelerationVariance = data.real("tangentialAccelVariance");
  maxRadius = data.real("maxRadius");
  maxRadiusVariance = data.real("maxRadiusVariance");
  minRadius = data.real("minRadius");
  rotatePerSecond = data.angle("rotatePerSecond");
  rotatePerSecondVariance = data.angle("rotatePerSecondVariance");
  startSize = data.real("startParticleSize");
  startSizeVariance = data.real("startParticleSizeVariance");
  endSize = data.real("finishParticleSize");
  // Keys are matched by case, and this one is read with a capital F, unlike finishParticleSize.
  endSizeVariance = data.real("FinishParticleSizeVariance");
  startRotation = data.angle("rotationStart");
  startRotationVariance = data.angle("rotationStartVariance");
  endRotation = data.angle("rotationEnd");
  endRotationVariance = data.angle("rotationEndVariance");
  colours = {data.colour("startColor"), data.colour("processColor1"), data.colour("processColor2"), data.colour("finishColor")};
  blendSource = static_cast<unsigned>(data.whole("blendFuncSource"));
  blendTarget = static_cast<unsigned>(data.whole("blendFuncDestination"));
}

ParticlePlayVo::ParticlePlayVo(const Json& effect) {
  const Json& layers = member(effect, "particleEmitterConfig");
  // A single layer may stand as a bare object instead of a list; if the key is missing, neither
  // branch runs and the list stays empty.
  if (layers.is_object()) particleList.emplace_back(layers);
  if (layers.is_array()) {
    for (const Json& layer : layers) particleList.emplace_back(layer);
  }
  const Layer setting{member(effect, "particleSetting")};
  particleType = setting.whole("particleType");
  particleNum = setting.real("particleNum");
}
