#pragma once
#include <span>
#include <string>
#include <string_view>
#include <vector>

// What the window manager knows of a window before there is one.
struct WindowConfig {
  std::string_view windowName;
  std::string_view assetsName = {};  // its atlases, joined by commas
  bool isDispose = false;            // released when a battle is left or the client reconnects
  bool closeDispose = false;         // released at every close
  bool showEffect = true;            // centred on the screen before it opens
  float bgAlpha = 0.9f;              // of the dark behind it

  std::vector<std::string> assetsList() const;
};

namespace RegistWindow {
const WindowConfig* find(std::string_view name);
std::span<const WindowConfig> all();
bool staysAboveOthers(std::string_view name);
}  // namespace RegistWindow
