#pragma once
#include "launcher/ModuleUpdate.h"
#include "runtime/Screen.h"

// The way from the first frame to the running game. The device's toolkit leads it, then the publisher's SDK, then what the
// update host says; the game drives the loading view from then on.
class Launcher : public Object {
 public:
  explicit Launcher(Screen& screen);
  void start();

 private:
  void entryInit();
  void entryStart();
  void startModule(const std::string& module);
  void onLoadingViewChange(const EntryLoadingViewEvent& event);
  void onEvent(const SDL_Event& event);

  Screen& screen_;
  Ref<LoadingView> view_ = make<LoadingView>();
  Ref<ModuleUpdate> update_;
};
