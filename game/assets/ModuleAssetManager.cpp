#include "game/assets/ModuleAssetManager.h"

ModuleAssetManager& ModuleAssetManager::instance() {
  static auto& manager = *new ModuleAssetManager;
  return manager;
}

void ModuleAssetManager::loadAssets(const std::string& url, Loaded fun) {
  ++holders_[url];
  BaseAssetManager::loadAssets(url, std::move(fun));
}

void ModuleAssetManager::disposeOneTextureAtlas(const std::string& url) {
  const auto held = holders_.find(url);
  if (held == holders_.end() || --held->second) return;
  holders_.erase(held);
  BaseAssetManager::loadAssets(url, {this, &ModuleAssetManager::dropUnheld});  // when it is in, if it is still on its way
}

void ModuleAssetManager::dropUnheld(const std::string& url) {
  if (!holders_.contains(url)) drop(getName(url));
}
