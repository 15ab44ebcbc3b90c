#pragma once
#include <string>

// The page that an order leads to. It lies over a window of its own and goes with it.
namespace GameWebView {
void init();
bool createWebBrowser(const std::string& url);  // false when the page can't be opened
}  // namespace GameWebView
