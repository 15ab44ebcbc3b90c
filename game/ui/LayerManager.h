#pragma once
#include "runtime/display/Shapes.h"
#include "runtime/display/Sprite.h"

// The layers that every screen is placed in, bottom to top, under a lock that can swallow all touches and the back key.
struct LayerManager {
  static void build(Sprite& parent);
  static void lockScreen(bool locked);

  static inline Ref<Sprite> cityLayer, mainUILayer, windowLayer, uiLayer, storyLayer, guideLayer, loginLayer, messageLayer,
      loadingLayer;
  static inline float scaleX = 1, scaleY = 1;  // device pixels in a logical unit
};
