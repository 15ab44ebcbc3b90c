#pragma once
#include "features/battle/embattle/EmbattleLanes.h"
#include "features/battle/embattle/EmbattleSidePanel.h"
#include "game/core/App.h"

namespace TaskMsg {
inline constexpr Msg<> GUID_RESTRAIN{"task_guidguid_restrain"};  // show the player where to put his troops
inline constexpr Msg<> GUID_RESTRAIN_COMPLETE{"task_guidguid_restrain_complete"};  // they stand well
}  // namespace TaskMsg

// Arrows between the armies wherever the foremost troops of one beat those of the other. A finger shows the player a better place
// while the guide wants it.
class EmbattleArmyRestrain : public Sprite {
 public:
  bool needGuid = false;
  void startDetection(const EmbattleSidePanel& attackers, const EmbattleSidePanel& defenders);
  const char* kind() const override { return "EmbattleArmyRestrain"; }

 private:
  void addArrow(const EmbattleLanes::Restraint& restraint, float left, float right);
  void pointTo(const EmbattleBasePanel& grid, const EmbattleLanes::Advice& advice);
};
