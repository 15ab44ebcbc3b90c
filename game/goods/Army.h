#pragma once
#include "game/core/GameDataManager.h"
#include "game/protocol/Army.h"

// Who serves the player, as the server last said: the heroes that stand in the army with what they wear, and the deputies.
class ArmyStore : public DataManager<ArmyStore> {
 public:
  std::optional<U11500> u11500;
  std::optional<U12300> u12300;

  const U11500Army* find(int32_t cardId) const;  // the place of an owned hero card
  bool inVice(int32_t cardId) const;
};
inline ArmyStore armyStore;
