/*
 * Joins an effect's data, its pictures and a player. Pictures and the first play may come in
 * either order: both onLoaded() and createParticle() call start(), which acts only when it has the
 * two. Skills load nothing here and take resident pictures when they start.
 */
#include "game/effects/ParticleEffectNew.h"

#include <stdexcept>

#include "game/assets/Asset.h"
#include "game/assets/ParticleDataManager.h"
#include "game/assets/ResidentAssetManager.h"

ParticleEffectNew::ParticleEffectNew(std::string particleName, bool isAutoManager)
    : particleName_(std::move(particleName)),
      isAutoManager_(isAutoManager),
      isSkill_(particleName_.find("skill_") != std::string::npos),
      isLoaded_(isSkill_) {
  if (isSkill_) return;
  readData();
  std::vector<std::string> urls;
  for (const ParticleVo& layer : playVo_.particleList)
    urls.push_back(Asset::url + "particle/img/" + layer.textureName + Asset::SUFFIX);
  textures_ = make<BaseAssetManager>();
  textures_->loadAssetList(urls, {this, &ParticleEffectNew::onLoaded});
}

void ParticleEffectNew::readData() {
  playVo_ = ParticlePlayVo(ParticleDataManager::getParticleData(particleName_));
  if (playVo_.particleList.empty()) Log::once("no particle data for " + particleName_);
}

void ParticleEffectNew::createParticle(Callback<> complete, std::optional<ParticleMoveVo> move) {
  complete_ = std::move(complete);
  move_ = std::move(move);
  // If the pictures are still to come this does nothing yet; start() later plays with the move
  // kept above.
  if (player_) return player_->replay(move_);
  player_ = make<ParticlePlayEffect>();
  player_->onEnd = [this] { onPlayEnd(); };
  add(player_);
  start();
}

void ParticleEffectNew::onLoaded() {
  isLoaded_ = true;
  start();
}

void ParticleEffectNew::start() {
  if (!isLoaded_ || !player_) return;
  if (isSkill_) readData(), textures_ = Ref<BaseAssetManager>(&ResidentAssetManager::instance());
  try {
    player_->init(playVo_, [this](const std::string& name) { return textures_->getTexture(name); });
  } catch (const std::invalid_argument& error) {
    // The player counts as built even after a refused layer, so the replay below still runs and
    // reports its end.
    Log::warn(particleName_ + ": " + error.what());  // it plays without layers, and so ends at once
  }
  player_->replay(move_);
}

void ParticleEffectNew::onPlayEnd() {
  // Taken out before the call: it can't be told twice, and a new one set by the callback isn't
  // lost.
  const Callback<> complete = std::exchange(complete_, {});
  stop();  // first, for whoever hears of the end may play it again
  complete();
}

void ParticleEffectNew::stop() {
  if (player_) player_->stop();
}

void ParticleEffectNew::clear() {
  if (player_) player_->removeFromParent();
  player_.reset();
  // A play cut off here doesn't report its end.
  complete_ = {};
  move_.reset();
}

void ParticleEffectNew::dispose() {
  clear();
  // Without layers start() asks for no picture, so a later play gets by without textures.
  playVo_ = {};
  textures_.reset();
  isLoaded_ = true;  // nothing will come any more: whoever plays it still gets its end
  removeFromParent();
}

void ParticleEffectNew::addedToStage() {
  if (isAutoManager_ && player_) player_->addToStage();
}

void ParticleEffectNew::removedFromStage() {
  if (isAutoManager_ && player_) player_->removeToStage();
}
