#include "game/assets/BaseAssetManager.h"

#include "game/assets/Asset.h"
#include "runtime/core/Faults.h"

namespace {
constexpr const char* atlasFolders[] = {"/army/",  "/map/",  "/buff/", "/effect/",          "/res/",
                                        "/equip/", "/head/", "/ui/",   "/openingAnimation/"};

bool isAtlas(const std::string& url) {
  const auto liesIn = [&](const char* folder) { return url.find(folder) != url.npos; };
  return url.ends_with(Asset::SUFFIX) && std::ranges::any_of(atlasFolders, liesIn);
}
}  // namespace

void BaseAssetManager::loadAssets(const std::string& url, Loaded fun) {
  if (hasAsset(url)) return fun(url);
  const bool isNew = !loading(url);
  if (isNew) {
    if (isAtlas(url)) addEnqueue(url.substr(0, url.rfind('.')) + ".xml");
    addEnqueue(url);
  }
  waiting_[url].push_back(std::move(fun));
  const auto onload = [this, url](double progress) {
    if (progress == 1) onLoaded(url);
  };
  if (isNew) loadQueue({this, onload});
}

void BaseAssetManager::onLoaded(const std::string& url) {
  loaded_.insert(url);
  const auto waiting = waiting_.extract(url);
  for (const Loaded& fun : waiting.mapped()) Faults::guarded([&] { fun(url); });
}

void BaseAssetManager::loadAssetList(const std::vector<std::string>& urls, Callback<> fun) {
  if (urls.empty()) return fun();
  const auto missing = std::make_shared<size_t>(urls.size());
  const auto oneLess = [missing, fun] {
    if (!--*missing) fun();
  };
  for (const std::string& url : urls) loadAssets(url, {this, oneLess});
}

void BaseAssetManager::drop(const std::string& name) {
  removeTexture(name);
  std::erase_if(loaded_, [&](const std::string& url) { return getName(url) == name; });
}

void BaseAssetManager::purge() {
  AssetManagerVersion::purge();
  loaded_.clear();
}
