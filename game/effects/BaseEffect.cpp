#include "game/effects/BaseEffect.h"

#include <filesystem>

BaseEffect::BaseEffect(std::string url, EffectTextures& assets, Play play) : url_(std::move(url)), assets_(&assets), onceLoaded_(std::move(play)) {
  if (!onceLoaded_.endFun) onceLoaded_.endFun = {this, &BaseEffect::dispose};
  assets_->load({url_}, {this, &BaseEffect::onLoaded});
}

void BaseEffect::onLoaded() {
  setSource(assets_->getTextures(std::filesystem::path(url_).stem()));
  play(onceLoaded_);
  setPivot(std::floor(area().w / 2), std::floor(area().h / 2));
}
