#pragma once
#include "game/ui/WayBack.h"
#include "runtime/display/Sprite.h"

// A place on the main screen that explains itself when it is touched, until something else is.
class TipsMain : public Sprite, public WayBack {
 public:
  using Maker = Ref<DisplayObject> (*)();
  enum class Side { Right, Left };  // of the finger
  TipsMain(const Rect& place, Maker content, Side side) : place_(place), maker_(content), side_(side) {}
  void refresh();  // if it shows

  Rect area() const override { return place_; }
  DisplayObject* hit(Point own) override { return covers(own) ? this : nullptr; }
  void touch(Touch& touch) override;
  bool stepBack() override { return tip_ && (hide(), true); }
  const char* kind() const override { return "TipsMain"; }

 protected:
  void removedFromStage() override { hide(); }

 private:
  void show(Point at);
  void hide();
  void hideElsewhere(const Touch& touch);
  bool covers(Point own) const { return place_.contains(own) || (tip_ && tip_->bounds().contains(own)); }

  Rect place_;
  Maker maker_;
  Side side_;
  Point at_;
  Ref<Sprite> tip_;
  WeakRef<Stage> heard_;
};
