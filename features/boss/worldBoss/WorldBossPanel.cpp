#include "features/boss/worldBoss/WorldBossPanel.h"

#include "features/battle/BattleFacade.h"
#include "features/boss/worldBoss/WorldBoss.h"
#include "game/assets/Asset.h"
#include "game/core/ScreenType.h"
#include "game/sound/GameSoundManager.h"

namespace {
constexpr const char* figures = "world_boss";

Ref<Image> battlefield() {
  const float scale = ScreenType::scale_1138_640();
  auto map = UITools::createImage("worldBoss/map");
  map->setSize(1138 * scale, map->height() * scale);
  map->setOpaque(true);
  return map;
}
}  // namespace

// A low screen loses the enemy's rear rather than the players' start.
WorldBossPanel::WorldBossPanel() : map_(field_.add(battlefield())) {
  field_.setY(std::trunc((GameManager::viewRect.h - 640 * ScreenType::scale_1138_640()) * 0.7f));
  infoView_.onClose = [this] { closeThis(); };
  infoView_.ui.autoAttack.onChange = [this] { toggleAuto(); };
  hearWhileShown(WorldBossMsg::REVIVE_START, {&armyLayer_, &WorldBossArmyLayer::mainRoleReviving});
  hearWhileShown(WorldBossMsg::REVIVE_COMPLETE, {&armyLayer_, &WorldBossArmyLayer::mainRoleStartMove});
  hearWhileShown(WorldBossMsg::WORLD_BOSS_END_STOP, {this, &WorldBossPanel::endStop});
  assets_->loadAssets(Asset::url + "effect/" + figures + Asset::SUFFIX, {this, &WorldBossPanel::figuresCame});
  WorldBossFacade::dataManager.isEnterActive = true;
  App::socket.send(P12401());
}

void WorldBossPanel::figuresCame() {
  const auto pictures = assets_->getAtlas(figures);
  elementLayer_.setFigures(pictures);
  armyLayer_.setFigures(pictures);
}

void WorldBossPanel::open() {
  App::timer.doFrameLoop(1, {this, &WorldBossPanel::step});
  armyLayer_.update();
  infoView_.update();
  GameSoundManager::getInstance().playBgSound(SoundType::battle_fight);
}

void WorldBossPanel::close() {
  GameSoundManager::getInstance().playBgSound();
  BaseWindow::close();
}

void WorldBossPanel::endStop() {
  App::timer.clearTimer({this, &WorldBossPanel::step});
  infoView_.clear();
}

void WorldBossPanel::step(Seconds passed) {
  elementLayer_.step(passed);
  armyLayer_.step(passed);
}

void WorldBossPanel::touch(Touch& touch) {
  if (touch.phase == Touch::Began) infoView_.visibleTipImage(touch.target.get());
  BaseWindow::touch(touch);
}

// Whoever has reached the boss already fights as he was told before.
void WorldBossPanel::toggleAuto() {
  if (!armyLayer_.isUnderWay()) Message::show("正在请求战斗中，请稍后再尝试");
  if (!armyLayer_.isUnderWay() || !WorldBossFacade::autoAttack.send({}, &infoView_.ui.autoAttack)) infoView_.updateInfo();
}
