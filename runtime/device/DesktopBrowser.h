#pragma once
#include "runtime/device/WebView.h"

// The player's own browser; a page it has opened is the player's to close.
class DesktopBrowser : public WebView {
 public:
  bool open(const std::string& url) override;
  void close() override {}
};
