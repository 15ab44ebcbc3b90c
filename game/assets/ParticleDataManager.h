#pragma once
#include <nlohmann/json_fwd.hpp>

// What the particle file says of every effect, by name. Set once, when the client starts.
namespace ParticleDataManager {
void setParticleData(nlohmann::ordered_json data);
const nlohmann::ordered_json& getParticleData(const std::string& effect);  // null for an unknown name
}  // namespace ParticleDataManager
