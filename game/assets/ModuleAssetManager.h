#pragma once
#include "game/assets/BaseAssetManager.h"

// The atlases of the windows, and those that all of them share. Each loadAssets() of an atlas holds it until it has been given
// back by a disposeOneTextureAtlas(): what another window still needs stays.
class ModuleAssetManager : public BaseAssetManager {
 public:
  static ModuleAssetManager& instance();
  void loadAssets(const std::string& url, Loaded fun = {}) override;
  void disposeOneTextureAtlas(const std::string& url);

 private:
  ModuleAssetManager() = default;
  void dropUnheld(const std::string& url);
  std::map<std::string, int> holders_;
};
