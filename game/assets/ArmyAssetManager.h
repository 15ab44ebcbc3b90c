#pragma once
#include "game/assets/AssetManagerNew.h"

// The units and grounds of battles; trimmed when a battle is left.
class ArmyAssetManager : public AssetManagerNew {
 public:
  static ArmyAssetManager& instance() {
    static auto& manager = *new ArmyAssetManager;
    return manager;
  }

 private:
  ArmyAssetManager() = default;
};
