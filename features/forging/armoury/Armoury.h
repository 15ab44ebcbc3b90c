#pragma once
#include "game/assets/AssetManagerNew.h"

class BitmapButton;
struct P10117;

// The forge's window: what the player owns in equipment, what can be made of chips, and what can be melted down or begin anew.
struct ArmouryFacade {
  static void init();
  static void smelt(const P10117& pieces, BitmapButton* button);
  static void reborn(int32_t piece, BitmapButton& button);
  static void combine(int recipe, BitmapButton& button);
  static AssetManagerNew& assetsManager();  // the codex's pictures, held only while it is looked at
};
