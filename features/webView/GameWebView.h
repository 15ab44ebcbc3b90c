#pragma once
#include <string>

// The page that an order leads to. It lies over a window of its own and goes with it.
namespace GameWebView {
void init();
void creatWebBrowser(const std::string& url);
}  // namespace GameWebView
