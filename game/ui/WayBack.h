#pragma once

class DisplayObject;

// What the back key can leave: a window by its buttons, a menu, whatever lies over the rest until the player is done with it.
class WayBack {
 public:
  virtual ~WayBack() = default;
  virtual bool stepBack() = 0;  // false: not now

  static bool take(DisplayObject& root);  // the topmost that a finger could reach; false: there is none
};
