#include "runtime/device/DesktopBrowser.h"

#include <SDL.h>

#include "runtime/core/Log.h"
#include "runtime/net/Http.h"

// SDL hands the address to xdg-open as one argument, never to a shell.
bool DesktopBrowser::open(const std::string& url) {
  if (Http::isWebAddress(url) && !SDL_OpenURL(url.c_str())) return true;
  Log::warn("a page can't be opened: it is no web address, or there is no browser");
  return false;
}
