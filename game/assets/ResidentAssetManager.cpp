#include "game/assets/ResidentAssetManager.h"

#include <nlohmann/json.hpp>
#include <stdexcept>

#include "game/assets/ParticleDataManager.h"
#include "runtime/core/Log.h"
#include "runtime/files/Zlib.h"

ResidentAssetManager& ResidentAssetManager::instance() {
  static auto& manager = *new ResidentAssetManager;
  return manager;
}

void ResidentAssetManager::addByteArray(const std::string& name, std::string bytes) {
  if (name != "particle") return AssetManagerNew::addByteArray(name, std::move(bytes));
  try {
    ParticleDataManager::setParticleData(nlohmann::ordered_json::parse(Zlib::inflate(bytes)));
  } catch (const std::exception& error) {
    Log::warn(std::string("the particle data: ") + error.what());
  }
}

void ResidentAssetManager::purge() { throw std::logic_error("不可以把所有加载的资源都销毁"); }
