#pragma once
#include "runtime/files/AssetStore.h"

// Where the client's pictures, sounds and tables lie: Asset::url + "ui/common" + Asset::SUFFIX.
struct Asset {
  static inline std::string url = "assets/";
  static constexpr const char* SUFFIX = ".atf";
  static std::string getName(const std::string& file) { return AssetStore::getName(file); }  // under which it is looked up
};
