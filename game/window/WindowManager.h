#pragma once
#include <functional>
#include <optional>

#include "game/window/BaseWindow.h"
#include "game/window/RegistWindow.h"

// Opens and closes windows by name. The first open loads the window's atlases behind the loading overlay; opening one closes
// the one on top, unless it may stay beneath.
namespace WindowManager {
using Maker = Ref<BaseWindow> (*)();

// A feature gives its window's class to the registered name; a name without a class can't be opened.
void regist(const WindowConfig& config, Maker make);
template <class Window>
void bind(std::string_view name) {
  if (const WindowConfig* config = RegistWindow::find(name)) regist(*config, [] { return Ref<BaseWindow>(make<Window>()); });
}
std::vector<std::string> boundNames();
bool canOpen(std::string_view name);  // a feature has bound it

// `target` is the window it is opened from, to which it goes back; one that already lies further back is returned to, and goes
// back from there. `backWindow` and `backData` say how `target` is reopened, when not as it now stands.
void openWindow(const std::string& name, const Value& data = {}, const std::string& target = {},
                std::optional<std::string> backWindow = {}, std::optional<Value> backData = {});
void visit(const std::string& name, const Value& data = {});  // from wherever the player is, and back there
void openBackWindow(std::string name, const std::optional<Value>& data = {});
void closeWindow(const std::string& name);
void closeTopWindow();
void closeAllWindows();

BaseWindow* getWindowView(std::string_view name);  // open or closed; null when there is none
template <class Window>
Window* view(std::string_view name) {
  return dynamic_cast<Window*>(getWindowView(name));
}
bool isOpen(std::string_view name);
std::string targetWindow();  // the one on top, or ""

void disposeOneWindow(const std::string& name);
void disposeWindow();     // leaving a battle, reconnecting
void disposeAllWindow();  // log-off

// A window that needs more than its atlases (a battle that may have been called off) says whether it may still open.
void setGuard(const std::string& name, std::function<bool()> mayOpen);
}  // namespace WindowManager
