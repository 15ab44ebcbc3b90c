#pragma once
#include <set>

#include "game/assets/AssetManagerVersion.h"

// Loads each file once, however many ask for it:
//   assets.loadAssets(Asset::url + "effect/xuqi.atf", {this, &Effect::onLoaded});
// A missing file ends its load like any other; looking it up then gives nothing.
class BaseAssetManager : public AssetManagerVersion {
 public:
  using Loaded = Callback<const std::string&>;  // with the url

  virtual void loadAssets(const std::string& url, Loaded fun = {});               // at once when it is there
  void loadAssetList(const std::vector<std::string>& urls, Callback<> fun = {});  // once all are there
  bool loading(const std::string& url) const { return waiting_.contains(url); }
  bool hasAsset(const std::string& url) const { return loaded_.contains(url); }
  void purge() override;

 protected:
  void drop(const std::string& name);  // a texture or atlas; the next request loads it again

 private:
  void onLoaded(const std::string& url);

  std::map<std::string, std::vector<Loaded>> waiting_;
  std::set<std::string> loaded_;
};
