#pragma once
#include <SDL.h>
#include <memory>
#include <string>

#include "runtime/display/Stage.h"
#include "runtime/gpu/Painter.h"

// The window with its GL context, and the stage shown in it. SDL's offscreen driver gives the same without a display.
class Screen : public Object {
 public:
  Screen(const std::string& title, int width, int height);
  ~Screen() override;
  static Screen* current();

  Stage& stage() { return *stage_; }
  const Painter& painter() const { return *painter_; }
  Point pixels() const { return pixels_; }   // the window's size in device pixels
  void setIcon(const std::string& picture);  // a file
  void resize(int width, int height);
  void fitStage(Point size);  // it fills the window as that is now; in one of another shape it is shown whole, between bars
  Point toWindow(Point stage) const;           // in parts of its width and height
  SDL_Rect toWindow(const Rect& stage) const;  // in the system's units, for what it shows over the window

  void takeEvents();
  Listeners<const SDL_Event&>& events() { return events_; }  // as they come: keys, text, the IME
  Listeners<>& restored() { return restored_; }              // the context was lost, and all textures are back

  void draw();                                           // only if something changed
  void setWatched(bool watched) { watched_ = watched; }  // false: nobody sees the window, and draw() does nothing
  Pixels capture();
  bool save(const std::string& png);
  Ref<Texture> picture(const DisplayObject& object);  // as it looks now, sharp on this window; who asks for it keeps it
  void loseContext();                                 // as a phone does that was away for long

 private:
  void makeContext();
  void onEvent(const SDL_Event& event);
  void measure();
  Point toStage(Point window) const;  // from parts of its width and height
  Point toStage(int mouseX, int mouseY) const;

  SDL_Window* window_ = nullptr;
  SDL_GLContext context_ = nullptr;
  Ref<Stage> stage_;
  std::unique_ptr<Painter> painter_;
  bool watched_ = true;
  Point pixels_, shape_;
  Rect shown_;  // where in the window, in pixels
  Listeners<const SDL_Event&> events_;
  Listeners<> restored_;
};
