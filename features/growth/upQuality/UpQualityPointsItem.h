#pragma once
#include <array>

#include "game/ui/UITools.h"

// One of the lord's stars with its number.
class UpQualityPointItem : public Sprite {
 public:
  void show(int id);       // one that the table lacks: a dark star without a number
  bool isCurrent() const;  // it was lit last
  const char* kind() const override { return "UpQualityPointItem"; }

 private:
  Image& star_ = add(make<Image>());
  Sprite& text_ = add(make<Sprite>());
  Image& group_ = text_.add(make<Image>());
  Image& number_ = text_.add(make<Image>());
  int id_ = 0;
};

// Three stars in a row: the one lit last, the next one and the one behind it.
class UpQualityPointsItem : public Sprite {
 public:
  UpQualityPointsItem();
  void updateDisplayDirectWidthId(int id, size_t slot = 1);  // this star in this slot, at once
  void updateDisplayWidthId(int id, Callback<> onComplete);  // from the middle slot on to the next star, if there is one
  Point getCurrentItemPosition() const;
  void clear();  // it stays as it is
  const char* kind() const override { return "UpQualityPointsItem"; }

 private:
  void slide(int id, const Callback<>& onComplete);
  std::array<UpQualityPointItem*, 3> items_;  // from left to right
};
