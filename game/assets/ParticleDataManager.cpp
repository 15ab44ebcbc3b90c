#include "game/assets/ParticleDataManager.h"

#include <nlohmann/json.hpp>

using Json = nlohmann::ordered_json;

namespace {
Json& data() {
  static Json data;
  return data;
}
}  // namespace

void ParticleDataManager::setParticleData(Json effects) { data() = std::move(effects); }

const Json& ParticleDataManager::getParticleData(const std::string& effect) {
  static const Json nothing;
  const auto found = data().find(effect);
  return found != data().end() ? *found : nothing;
}
