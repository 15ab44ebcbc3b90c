#pragma once
#include "features/boss/worldBoss/WorldBossArmyLayer.h"
#include "features/boss/worldBoss/WorldBossElementLayer.h"
#include "features/boss/worldBoss/WorldBossInfoView.h"
#include "game/assets/BaseAssetManager.h"
#include "game/window/BaseWindow.h"

// The map of the world boss, over the whole screen.
class WorldBossPanel : public BaseWindow {
 public:
  WorldBossPanel();
  void touch(Touch& touch) override;
  void endStop();  // nothing moves any more, until it opens again
  const char* kind() const override { return "WorldBossPanel"; }

 protected:
  void open() override;
  void close() override;
  void clear() override { endStop(); }

 private:
  void figuresCame();
  void step(Seconds passed);
  void toggleAuto();

  Ref<BaseAssetManager> assets_ = make<BaseAssetManager>();
  Sprite& field_ = content().add(make<Sprite>());
  Image& map_;
  WorldBossElementLayer& elementLayer_ = field_.add(make<WorldBossElementLayer>());
  WorldBossArmyLayer& armyLayer_ = field_.add(make<WorldBossArmyLayer>());
  WorldBossInfoView& infoView_ = content().add(make<WorldBossInfoView>());
};
