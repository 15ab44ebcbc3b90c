#pragma once
#include "game/assets/BaseAssetManager.h"

// Remembers in which order its files were last used, so that it can be kept from growing.
class AssetManagerNew : public BaseAssetManager {
 public:
  explicit AssetManagerNew(size_t maxAssets = 12) : maxAssets_(maxAssets) {}

  void loadAssets(const std::string& url, Loaded fun = {}) override;
  bool disposeOneTexture(const std::string& name);  // false for an empty name
  void disposeMaxLimit();                           // those used last go first, until the limit is met
  void purge() override;

 protected:
  void used(const std::string& name) override;

 private:
  std::map<std::string, int> uses_;  // each file's latest
  int time_ = 0;
  const size_t maxAssets_;
};
