#pragma once
#include "game/assets/AssetManagerNew.h"

// Portraits, cards, equipment, screen effects and battle maps; purged when a battle is left.
class HeadAssetManager : public AssetManagerNew {
 public:
  static HeadAssetManager& instance() {
    static auto& manager = *new HeadAssetManager;
    return manager;
  }

 private:
  HeadAssetManager() = default;
};
