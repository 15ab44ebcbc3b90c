#pragma once
#include "runtime/device/Credentials.h"
#include "runtime/device/Statistics.h"
#include "runtime/device/Toolkit.h"
#include "runtime/device/Voice.h"
#include "runtime/device/WebView.h"

// What a device offers beside screen, sound and network. The launcher puts it here; what is missing does nothing.
struct Extensions {
  static inline Ref<Toolkit> toolkit = make<Toolkit>();
  static inline Ref<Statistics> statistics = make<Statistics>();
  static inline Ref<Voice> voice = make<Voice>();
  static inline Ref<WebView> webView = make<WebView>();  // lies over the game
  static inline Ref<WebView> browser = make<WebView>();  // the player's own
  static inline Ref<Credentials> credentials = make<Credentials>();
};
