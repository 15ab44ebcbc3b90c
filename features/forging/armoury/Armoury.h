#pragma once
#include "game/assets/AssetManagerNew.h"

// The forge's window: what the player owns in equipment, what can be made of chips, and what can be melted down or begin anew.
struct ArmouryFacade {
  static void init();
  static AssetManagerNew& assetsManager();  // the codex's pictures, held only while it is looked at
};
