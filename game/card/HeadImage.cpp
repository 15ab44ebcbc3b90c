/*
 * Loads pictures by url and shows the one asked for last. load() notes the url and its manager,
 * onLoaded() compares them with what has come, and arrived() lets a derived class fit the size
 * before onLoad tells the owner.
 */
#include "game/card/HeadImage.h"

#include "game/assets/Asset.h"

void LoadedImage::load(const std::string& url, BaseAssetManager& assets) {
  // Noted before the request, so that an answer coming at once would already match.
  url_ = url;
  assets_ = assets;
  assets.loadAssets(url, {this, &LoadedImage::onLoaded});
}

void LoadedImage::onLoaded(const std::string& url) {
  const Ref<BaseAssetManager> assets = assets_.lock();
  if (url != url_ || !assets) return;  // another one is wanted by now
  Ref<Texture> texture = assets->getTexture(Asset::getName(url));
  if (texture && cut_) texture = texture->part(*cut_);
  setTexture(texture);
  readjustSize();
  arrived();
  if (texture) onLoad();
}

void LoadedImage::clean() {
  // Without this a load still under way would put its picture back later.
  forget();
  setTexture({});
  readjustSize();
}

void HeadImage::resImage(std::string_view key, const std::string& folder, const Options& options) {
  if (key.empty()) return forget();
  options_ = options;
  setCut(options.rect);
  const Ref<BaseAssetManager> assets = assets_.lock();
  // Cuts off a folder prefix: "head:head_10001" becomes "head_10001". Without a colon, npos + 1
  // wraps to 0 and the key stays whole.
  const std::string name(key.substr(key.find(':') + 1));
  load(Asset::url + folder + "/" + name + Asset::SUFFIX, assets ? *assets : HeadAssetManager::instance());
}

void HeadImage::arrived() {
  constexpr float cutScale = 2.05f;
  if (options_.rect) setScale(cutScale);
  if (options_.w != 0) setWidth(options_.w);
  if (options_.h != 0) setHeight(options_.h);
  // A copy, because the callback may call resImage(), which overwrites options_ while it runs.
  const Callback<> fun = options_.fun;
  fun();
}

void BigCardImage::resImage(const std::string& name) {
  load(Asset::url + "card/" + name + Asset::SUFFIX, HeadAssetManager::instance());
}
