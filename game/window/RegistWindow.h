#pragma once
#include <span>
#include <string>
#include <string_view>
#include <vector>

// What the window manager knows of a window before there is one.
struct WindowConfig {
  enum class Release { AT_CLOSE, AFTER_BATTLE, AT_LOG_OFF };  // after a battle, or when the client reconnects

  std::string_view windowName;
  std::string_view assetsName = {};     // its atlases, joined by commas
  Release release = Release::AT_CLOSE;  // of it and of them
  bool notCloseTop = false;             // opens above the window that is on top without closing it
  bool showEffect = true;               // centred on the screen before it opens
  float bgAlpha = 0.9f;                 // of the dark behind it

  std::vector<std::string> assetsList() const;
};

namespace RegistWindow {
const WindowConfig* find(std::string_view name);
std::span<const WindowConfig> all();
}  // namespace RegistWindow
