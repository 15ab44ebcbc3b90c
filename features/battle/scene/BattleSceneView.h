/*
 * Holds the field and the controls as children, the opening while it plays, and the time of the
 * last shake.
 */
#pragma once
#include "features/battle/controls/BattleUiLayer.h"
#include "features/battle/scene/BattleElementLayer.h"
#include "features/battle/scene/BattleMoveLayer.h"
#include "features/battle/scene/BattleThroughEffect.h"
#include "game/effects/ParticleEffectNew.h"

// The stage of every battle: the field with its units, and the controls over it.
class BattleSceneView : public BaseWindow {
 public:
  static void regist();
  BattleSceneView();
  const char* kind() const override { return "BattleSceneView"; }

 protected:
  void open() override;
  void clear() override;

 private:
  void playOpening();
  void openingPlayed();
  void step(Seconds passed);
  void shake();
  void battleInfoSwitch();
  void clearArmy();

  BattleMoveLayer& field_ = add(make<BattleMoveLayer>());
  BattleUiLayer& uiLayer_ = add(make<BattleUiLayer>());
  // playOpening sets either startParticle_ or intro_, not both in one run.
  Ref<ParticleEffectNew> startParticle_;
  Ref<BattleThroughEffect> intro_;
  // Empty until the first shake, which therefore passes without a wait.
  std::optional<Milliseconds> shaken_;
};
