#pragma once
#include "game/card/GoodsHead.h"

// A piece of equipment with its name and refinement in full, which may be wider than the picture.
class PieceHead : public Sprite {
 public:
  PieceHead(Point at, float nameWidth, const GoodsHead::Options& options = {.showLev = true, .openTips = true});
  void show(const Ref<GoodsItemVo>& piece);
  void clean() { head_.cleanHead(); }
  static void showName(GameText& name, Image& plate, float shortest, const GoodsItemVo& piece);  // shortest: of the plate
  const char* kind() const override { return "PieceHead"; }

 private:
  GoodsHead& head_;
  Image& nameBg_ = add(UITools::createImage("common/window/nameBg", {.x = -5, .y = 109}));
  GameText& name_;
};
