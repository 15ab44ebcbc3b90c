#pragma once
#include <map>

#include "features/hud/MainIconItem.h"

// The icons of one area of the main screen: a line of them in the order of their ids.
class MainIconView : public Sprite {
 public:
  MainIconView(Point first, Point step) : first_(first), step_(step) {}
  void addIcon(const Ref<MainIconItem>& icon);
  void makeRoom(int iconId, Seconds time);  // those behind it slide one place on
  void removeIcon(int iconId);
  Point getIconPoint(int iconId) const;  // where it stands, or would
  const char* kind() const override { return "MainIconView"; }

 private:
  Point place(ptrdiff_t index) const { return first_ + step_ * static_cast<float>(index); }
  void arrange();

  Point first_, step_;
  std::map<int, Ref<MainIconItem>> items_;
};
