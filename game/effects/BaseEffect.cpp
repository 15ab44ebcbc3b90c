/*
 * Loads an atlas on a later turn of the loop, then plays it with the settings kept since
 * construction.
 */
#include "game/effects/BaseEffect.h"

#include "runtime/Loop.h"

BaseEffect::BaseEffect(std::string url, BaseAssetManager& assets, Play play)
    : url_(std::move(url)), assets_(&assets), onceLoaded_(std::move(play)) {
  if (!onceLoaded_.endFun) onceLoaded_.endFun = {this, &BaseEffect::dispose};
  Loop::later({this, &BaseEffect::load});  // by then it has its place
}

void BaseEffect::load() {
  if (assets_) assets_->loadAssets(url_, {this, &BaseEffect::onLoaded});
}

void BaseEffect::onLoaded() {
  // It may have been disposed while the files were loading.
  if (!assets_) return;
  setSource(assets_->getAtlas(AssetStore::getName(url_)));
  play(onceLoaded_);
  // After play(), since the first frame shown resets the pivot.
  setPivot(std::floor(area().w / 2), std::floor(area().h / 2));
}

void BaseEffect::dispose() {
  assets_.reset();
  BmpMovieClip::dispose();
}
