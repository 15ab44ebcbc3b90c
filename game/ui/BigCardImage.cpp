/*
 * Loads a card's picture and shows the wanted part of it once it is there.
 */
#include "game/ui/BigCardImage.h"

#include "game/assets/Asset.h"
#include "game/assets/HeadAssetManager.h"

void BigCardImage::resImage(int id, const std::string& prefix) {
  assetsId_ = prefix + std::to_string(id);
  HeadAssetManager::instance().loadAssets(Asset::url + "card/" + assetsId_ + Asset::SUFFIX, {this, &BigCardImage::onLoaded});
}

void BigCardImage::onLoaded() {
  const Ref<Texture> card = HeadAssetManager::instance().getTexture(assetsId_);
  // An earlier load ends here too; while the picture wanted last is missing, the old one stays.
  if (!card) return;
  setTexture(card->part(part_));
  emit(LOAD_COMPLETE);
}
