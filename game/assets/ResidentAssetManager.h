#pragma once
#include "game/assets/AssetManagerNew.h"

// What the client keeps for the whole run: the data tables until they are decoded, the sounds, the main scene, the effects.
class ResidentAssetManager : public AssetManagerNew {
 public:
  static ResidentAssetManager& instance();
  void addByteArray(const std::string& name, std::string bytes) override;  // "particle" goes to the particle effects
  void purge() override;                                                   // throws std::logic_error

 private:
  ResidentAssetManager() = default;
};
