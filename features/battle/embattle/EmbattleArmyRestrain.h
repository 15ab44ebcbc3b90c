#pragma once
#include "features/battle/embattle/EmbattleLanes.h"
#include "features/battle/embattle/EmbattleSidePanel.h"
#include "game/core/App.h"
#include "game/core/GameEvent.h"

// Arrows between the armies wherever the foremost troops of one beat those of the other. A finger shows the player a better place
// while the guide wants it.
class EmbattleArmyRestrain : public Sprite {
 public:
  explicit EmbattleArmyRestrain(std::string folder = "embattle") : folder_(std::move(folder)) {}
  bool needGuide = false;
  void startDetection(const EmbattleSidePanel& attackers, const EmbattleSidePanel& defenders);
  const char* kind() const override { return "EmbattleArmyRestrain"; }

 private:
  void addArrow(const EmbattleLanes::Restraint& restraint, float left, float right);
  const std::string folder_;  // of the window's pictures
  void pointTo(const EmbattleBasePanel& grid, const EmbattleLanes::Advice& advice);
};
