#pragma once
#include "game/assets/VersionData.h"
#include "runtime/files/AssetStore.h"

// Takes the files that a resource update has replaced from where it stored them.
class AssetManagerVersion : public AssetStore {
 public:
  void addEnqueue(const std::string& url) override { AssetStore::addEnqueue(VersionData::instance().convertUrl(url)); }
};
