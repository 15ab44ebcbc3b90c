#pragma once
#include "game/assets/AssetManagerNew.h"

// The campaign screens' own.
class MatchAssetManager : public AssetManagerNew {
 public:
  MatchAssetManager() : AssetManagerNew(3000) {}
};
