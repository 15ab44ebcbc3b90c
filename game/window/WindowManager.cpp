/*
 * Keeps the stack of open windows, the windows already made and the way back from them. openWindow
 * notes where its target came from, then shows a window that exists, or loads its atlases and has
 * build make it. Both ways end in show, which puts the name on the stack and moves the dark
 * beneath it. Closing takes the name off and, as its release setting says, disposes the window
 * with its atlases. A name must be registered before it can open, and a guard can be set only
 * after that.
 */
#include "game/window/WindowManager.h"

#include <algorithm>
#include <map>
#include <set>

#include "game/assets/ModuleAssetManager.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/platform/AneFace.h"
#include "game/ui/LayerManager.h"
#include "game/ui/Message.h"
#include "game/ui/UITools.h"
#include "game/window/LoadingWindow.h"
#include "game/window/names/Battle.h"
#include "game/window/names/Common.h"
#include "game/window/names/Match.h"

namespace {
constexpr const char* neverDisposed = WindowName::CREATION_ROLE_VIEW;

struct Registration {
  WindowConfig config;
  WindowManager::Maker make;
  std::function<bool()> mayOpen;
};
struct Opening {
  Value data;
  std::string back;
};
struct BackRecord {
  std::string window;
  Value data;
};

struct State : Object {
  std::map<std::string, Registration, std::less<>> registered;
  std::map<std::string, Ref<BaseWindow>, std::less<>> created;
  std::map<std::string, Opening, std::less<>> loading;  // those that open when their atlases have come
  std::set<std::string, std::less<>> holding;           // those whose atlases are kept, or on their way
  std::map<std::string, BackRecord, std::less<>> back;
  std::vector<std::string> open;  // bottom first
  Ref<Scale9Image> dark;
};
State& state() {
  // Never deleted, so that handlers can still reach it while the program ends.
  static auto* state = new State;
  return *state;
}

BaseWindow* created(std::string_view name) { return WindowManager::getWindowView(name); }

// Directly beneath the window on top; gone with the last one.
void placeDark() {
  State& s = state();
  const Ref<BaseWindow> top(s.open.empty() ? nullptr : created(s.open.back()));
  if (!top) {
    if (s.dark) s.dark->removeFromParent();
    App::gameBus.sendMsg(GameEvent::CLOSE_ALL_WINDOW);
    App::gameBus.sendMsg(CityMsg::ENTER_CITY);
    return;
  }
  if (!s.dark) s.dark = UITools::createScale9Image("common/window/blackBg2");
  s.dark->setSize(GameManager::viewRect.w, GameManager::viewRect.h);
  s.dark->setAlpha(s.registered.at(s.open.back()).config.bgAlpha);
  // Taken off first, because the window on top may be another one than last time, with another
  // place or parent.
  s.dark->removeFromParent();
  if (top->parent()) top->parent()->addBelow(s.dark, *top);
}

void show(const std::string& name, const Opening& opening) {
  State& s = state();
  Message::showLog("准备打开面板：" + name);
  if (std::ranges::find(s.open, name) != s.open.end()) return Message::showLog(name + "面板已经打开，返回");
  // Held by a Ref, since the window may close and be disposed while it opens, and is still asked
  // isOpen afterwards.
  const Ref<BaseWindow> window(created(name));
  Message::logEverywhere("打开面板：" + name);
  // On the stack before it opens: closeWindow acts only on names it finds there, and the window
  // may close itself in between.
  s.open.push_back(name);
  const bool showEffect = s.registered.at(name).config.showEffect;
  Faults::guarded([&] { window->initWindowData(name, opening.data, showEffect, opening.back); });
  if (!window->isOpen()) return;  // it closed itself while opening
  placeDark();
  App::gameBus.sendMsg(CityMsg::EXIT_CITY);
}

// Where it goes back to when it opens from `target`: one that already lies further back is returned to.
std::string backOf(const std::string& name, const std::string& target) {
  // Follows the records from target backwards. If A opened B and B opened C, then opening B from C
  // finds B behind C and returns A, so B leads back to A and not to C. The count of steps is
  // limited to the number of records, because these may form a ring.
  const State& s = state();
  std::string at = target;
  for (size_t left = s.back.size(); left; --left) {
    const auto record = s.back.find(at);
    if (record == s.back.end()) break;
    if (at == name) return record->second.window;
    at = record->second.window;
  }
  return target;
}

void makeRoom(const std::string& name) {
  if (!state().registered.at(name).config.notCloseTop) WindowManager::closeTopWindow();
}

void build(const std::string& name) {
  State& s = state();
  // Taking the entry out also lets the name be opened anew, as openWindow turns away one that is
  // still loading.
  const auto wanted = s.loading.extract(name);
  if (wanted.empty()) return;  // called off meanwhile
  if (s.loading.empty()) LoadingWindow::close();
  const Registration& registration = s.registered.at(name);
  // Asked only now, after the loading, so it judges by the state at the moment of opening. On a
  // refusal the window on top stays, and the atlases remain held.
  if (registration.mayOpen && !registration.mayOpen()) return;
  makeRoom(name);
  if (!created(name)) {
    s.created[name] = registration.make();
    Message::showLog("创建面板：" + name);
  }
  show(name, wanted.mapped());
}

void loadAndBuild(const std::string& name, const Opening& opening) {
  State& s = state();
  s.loading[name] = opening;
  const auto atlases = s.registered.at(name).config.assetsList();
  // A name already in holding has its atlases and is built at once, without a second load.
  if (atlases.empty() || !s.holding.insert(name).second) return build(name);
  LoadingWindow::open(LoadingWindow::loadingText, 0.9f);
  ModuleAssetManager::instance().loadAssetList(atlases, {&s, [name] { build(name); }});
}

void releaseAtlases(const std::string& name) {
  State& s = state();
  // Whoever erases the name lets the atlases go, so one hold is never given back twice.
  if (!s.holding.erase(name)) return;
  for (const std::string& atlas : s.registered.at(name).config.assetsList())
    ModuleAssetManager::instance().disposeOneTextureAtlas(atlas);
}
}  // namespace

void WindowManager::regist(const WindowConfig& config, Maker make) {
  // Registering a name again replaces its entry and drops the guard set before.
  state().registered[std::string(config.windowName)] = {config, make, {}};
}

void WindowManager::setGuard(const std::string& name, std::function<bool()> mayOpen) {
  state().registered.at(name).mayOpen = std::move(mayOpen);
}

std::vector<std::string> WindowManager::boundNames() {
  std::vector<std::string> names;
  for (const auto& [name, registration] : state().registered) names.push_back(name);
  return names;
}

bool WindowManager::canOpen(std::string_view name) { return state().registered.contains(name); }

void WindowManager::openWindow(const std::string& name, const Value& data, const std::string& target,
                               std::optional<std::string> backWindow, std::optional<Value> backData) {
  State& s = state();
  const BaseWindow* from = created(target);
  BackRecord& back = s.back[target] = {};
  if (from) back = {from->backWindow(), from->openData()};
  if (backWindow) back.window = *backWindow;
  if (backData) back.data = *backData;
  const auto registered = s.registered.find(name);
  if (registered == s.registered.end() || s.loading.contains(name)) return;
  // Worked out after the record of target is written, because backOf starts from it, and before
  // anything is closed.
  const Opening opening{data, backOf(name, target)};
  if (created(name)) makeRoom(name);  // which may dispose it, when it is itself on top
  created(name) ? show(name, opening) : loadAndBuild(name, opening);
}

void WindowManager::visit(const std::string& name, const Value& data) { openWindow(name, data, targetWindow()); }

// What lies further back keeps its record: who has come by it twice would else go round in a circle.
void WindowManager::openBackWindow(std::string name, const std::optional<Value>& data) {
  if (name.empty()) return;
  State& s = state();
  if (data) s.back[name].data = *data;
  // A copy, because openWindow takes its data and target by reference while it rewrites the
  // records.
  const BackRecord record = s.back[name];
  const auto further = s.back.find(record.window);
  if (further == s.back.end()) return openWindow(name, record.data, record.window);
  // The two last arguments are copied as they are passed; openWindow empties that very record
  // before it fills it again.
  openWindow(name, record.data, record.window, further->second.window, further->second.data);
}

void WindowManager::closeWindow(const std::string& name) {
  State& s = state();
  const Ref<BaseWindow> window(created(name));
  if (!window) return;
  // The name leaves the stack before windowClose runs, so a second close from in there finds
  // nothing more to do.
  if (std::erase(s.open, name)) {
    window->windowClose();
    const bool goes = s.registered.at(name).config.release == WindowConfig::Release::AT_CLOSE;
    // While closing, the window may have been opened again or replaced by a new one; then it must
    // stay.
    if (goes && created(name) == window.get() && !window->isOpen()) disposeOneWindow(name);
    placeDark();
  }
  App::gameBus.sendMsg(GameEvent::CLOSE_ONE_WINDOW);
}

void WindowManager::closeTopWindow() {
  const std::string top = targetWindow();
  // The battle scene stays open beneath whatever opens over it.
  if (top != WindowName::BATTLE_SCENE_VIEW) closeWindow(top);
}

void WindowManager::closeAllWindows() {
  closeWindow(WindowName::START_ANIMATION_PANEL);
  closeWindow(WindowName::CREATION_ROLE_VIEW);
  // A copy, since closing may dispose windows and so erase them from the map in the middle of the
  // loop.
  const auto all = state().created;
  for (const auto& [name, window] : all) {
    if (name != neverDisposed) closeWindow(name);
  }
}

BaseWindow* WindowManager::getWindowView(std::string_view name) {
  const auto found = state().created.find(name);
  return found == state().created.end() ? nullptr : found->second.get();
}

bool WindowManager::isOpen(std::string_view name) {
  const BaseWindow* window = created(name);
  return window && window->isOpen();
}

std::string WindowManager::targetWindow() { return state().open.empty() ? "" : state().open.back(); }

void WindowManager::disposeOneWindow(const std::string& name) {
  State& s = state();
  const auto gone = s.created.extract(name);
  // Out of the map first: while dispose runs, getWindowView no longer finds it.
  if (gone.empty()) return;
  gone.mapped()->dispose();
  releaseAtlases(name);
  AneFace::logcat("----------销毁面板：" + name);
}

void WindowManager::disposeWindow() {
  State& s = state();
  closeAllWindows();
  for (const std::string& name : std::vector(s.open)) closeWindow(name);  // what a closing one has opened
  const auto all = s.created;
  for (const auto& [name, window] : all) {
    // Those with AT_LOG_OFF stay made, though closed, and go in disposeAllWindow.
    if (name != neverDisposed && s.registered.at(name).config.release != WindowConfig::Release::AT_LOG_OFF)
      disposeOneWindow(name);
  }
  if (LayerManager::windowLayer) LayerManager::windowLayer->removeAll();
}

void WindowManager::disposeAllWindow() {
  State& s = state();
  disposeWindow();
  const auto all = s.created;
  for (const auto& [name, window] : all) {
    if (name != neverDisposed) disposeOneWindow(name);
  }
  s.loading.clear();  // else they would open with the former player's data
  LoadingWindow::close();
  // Atlases may be held without a window, when it was still loading or its guard refused it. Those
  // of a window that is kept stay.
  for (const std::string& name : std::set(s.holding)) {
    if (!created(name)) releaseAtlases(name);
  }
}
