#include "game/assets/AssetManagerNew.h"

void AssetManagerNew::loadAssets(const std::string& url, Loaded fun) {
  uses_[getName(url)] = ++time_;
  BaseAssetManager::loadAssets(url, std::move(fun));
}

void AssetManagerNew::used(const std::string& name) {
  if (const auto use = uses_.find(name); use != uses_.end()) use->second = ++time_;
}

bool AssetManagerNew::disposeOneTexture(const std::string& name) {
  if (name.empty()) return false;
  drop(name);
  uses_.erase(name);
  return true;
}

void AssetManagerNew::disposeMaxLimit() {
  while (uses_.size() > maxAssets_) {
    disposeOneTexture(std::ranges::max_element(uses_, {}, [](const auto& use) { return use.second; })->first);
  }
}

void AssetManagerNew::purge() {
  uses_.clear();
  BaseAssetManager::purge();
}
