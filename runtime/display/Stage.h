#pragma once
#include <array>

#include "runtime/display/Sprite.h"

// The root of all that is shown: `size` logical units on however many pixels the window has.
class Stage : public Sprite {
 public:
  Stage() { setOnStage(true); }
  Point size() const { return size_; }
  void setSize(Point size) { size_ = size, markChanged(); }

  // A finger at a point of the stage. Who is touched when it goes down hears of it until it is lifted. If that has gone by then,
  // what held it still hears where the finger goes, but not of a tap; whatever lies there now hears nothing.
  void finger(int id, Touch::Phase phase, Point at, Milliseconds time = Clock::now());
  void wheel(Point at, Point way);                   // how far it moves what lies there
  Listeners<Touch&>& touches() { return touches_; }  // hears of every one, before whom it touches

  Rect area() const override { return {0, 0, size_.x, size_.y}; }
  const char* kind() const override { return "Stage"; }

 private:
  struct Finger {
    int id = 0;
    bool down = false;
    Point at;
    std::vector<WeakRef<DisplayObject>> touched;  // what it went down on, and what held that, up to the stage
    Affine fromStage;                             // to the first of them, as it stood then
  };
  Finger& fingerOf(int id);
  DisplayObject* under(Point at);
  void putDown(Finger& finger, Point at);
  void report(Touch touch);

  Point size_{960, 640};
  std::vector<Finger> fingers_;
  Listeners<Touch&> touches_;
};
