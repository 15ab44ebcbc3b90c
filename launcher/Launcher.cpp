/*
 * Leads from the loading view to the running game through callbacks. start() hooks them up and
 * wakes the toolkit; entryInit starts the SDK, entryStart the update, and the update hands its
 * module to startModule. The loading view lives until the game asks to hide it, which also ends
 * the launcher's own handling of the back key.
 */
#include "launcher/Launcher.h"

#include "game/platform/AneFace.h"
#include "game/platform/BackKey.h"
#include "game/platform/SdkFacade.h"
#include "launcher/ModuleStore.h"

namespace {
// One that can't be loaded is removed, and the one that came with the application takes its place.
ModuleStore::Start load(const std::string& module) {
  try {
    // An empty name means that no stored module was chosen, and the shipped one is loaded.
    if (!module.empty()) return ModuleStore::load(module);
  } catch (const std::exception& error) {
    AneFace::logcat(std::string("the stored main module doesn't load: ") + error.what());
    ModuleStore::forget();
  }
  return ModuleStore::loadShipped();
}
}  // namespace

Launcher::Launcher(Screen& screen) : screen_(screen) { screen.stage().add(view_); }

void Launcher::start() {
  // Set before init(), so that whatever the toolkit reports finds its listener.
  GameEntry::entryInit = {this, &Launcher::entryInit};
  GameEntry::entryStart = {this, &Launcher::entryStart};
  GameEntry::loadingViewChange = {this, &Launcher::onLoadingViewChange};
  Faults::heard = [](const std::string& text) { AneFace::logcat("#####entry uee:" + text); };
  screen_.events().add({this, &Launcher::onEvent});
  AneFace::init();
  AneFace::splash();
}

void Launcher::entryInit() {
  SdkFacade::sdkCalls->startInit();
  AneFace::pubStatisticsInit();
}

void Launcher::entryStart() {
  update_ = make<ModuleUpdate>(*view_);
  // The update shows its progress and questions in the view, so it waits until the pictures are
  // there.
  view_->whenReady({this, [this] { update_->start({this, &Launcher::startModule}); }});
}

void Launcher::startModule(const std::string& module) {
  update_.reset();
  try {
    // load() returns the module's start function, called at once: a failure in either ends in the
    // same message.
    load(module)();
  } catch (const std::exception& error) {
    AneFace::logcat(std::string("the main module doesn't start: ") + error.what());
    view_->change({.tip = "游戏文件已损坏，请重新安装游戏"});
  }
}

void Launcher::onLoadingViewChange(const EntryLoadingViewEvent& event) {
  // Once hidden, the view is gone for good and later events are ignored.
  if (!view_) return;
  view_->change(event);
  if (event.detailType != EntryLoadingViewEvent::HIDE_LOADING_VIEW) return;
  // Lets go of the launcher's share only; the stage keeps the view until it has faded out. Not
  // before now is the module reported as passed, since the game has come far enough to hide the
  // view.
  view_.reset();
  ModuleStore::passed();
  screen_.events().remove({this, &Launcher::onEvent});
}

void Launcher::onEvent(const SDL_Event& event) {
  if (!isBackKey(event)) return;
  Loop::quit();  // first: nobody is asked any more
  SdkFacade::sdkCalls->exit();
}
