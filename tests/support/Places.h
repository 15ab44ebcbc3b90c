#pragma once
#include "tests/support/Description.h"

// Where all that a player sees stands, from back to front: a line for each picture and its size, with all places where it is, and
// for each list how far it is scrolled. What moves is left out.
class Places {
 public:
  static std::string whole(float length);
  void look(const Sprite& shown);  // again after a while: what is elsewhere then moves
  std::vector<std::string> lines() const;

 private:
  struct Thing {
    std::string what, at;
    auto operator<=>(const Thing&) const = default;
  };
  void visit(const DisplayObject& object);
  void put(const std::string& what, const Rect& box, bool isSized = true);

  PictureNames names_;
  std::vector<Thing> things_;
  bool hasLooked_ = false;
};
