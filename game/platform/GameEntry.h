#pragma once
#include <optional>
#include <pugixml.hpp>
#include <string>

#include "runtime/core/Callback.h"
#include "runtime/gpu/Texture.h"

// What the loading view is told while the game loads behind it.
struct EntryLoadingViewEvent {
  enum Type { UPDATE, HIDE_LOADING_VIEW, CHANGE_BG } detailType = UPDATE;
  std::optional<std::string> tip = {}, barTip = {};
  double loaded = 0, total = 0;  // without a total the bar stays
  Callback<> tryAgain = {};      // something has failed: a tap calls this
  Ref<Texture> picture = {};     // the new background
};

// What the launcher and the game share: each reads what the device has said about where to update from, and the platform tells
// the launcher when to go on.
struct GameEntry {
  static inline const std::string version = "1.3.1";    // of the application
  static inline pugi::xml_document HOST_XML, SETTINGS;  // host.xml, and settings.xml beside it
  static inline std::string resVerUrl, resPlat;         // base address of updates, and the folder under it
  static inline Callback<> entryInit;                   // the application itself is up to date
  static inline Callback<> entryStart;                  // the publisher's SDK is ready
  static inline Callback<const EntryLoadingViewEvent&> loadingViewChange;
};
