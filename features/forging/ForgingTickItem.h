#pragma once
#include "features/forging/Forging.h"
#include "features/forging/PieceHead.h"
#include "game/ui/ListRender.h"

struct ForgingTickItemUi {
  static constexpr float width = 448, height = 155;

  Sprite& at;
  Scale9Image& frame = at.add(UITools::createScale9Image("common/window/item_frame_1", {.w = width, .h = height}));
  PieceHead& equip =
      at.add(make<PieceHead>(Point{22, 8}, 138.f, GoodsHead::Options{.showLev = true, .openTips = true, .isShowGet = false}));
  GameText& typeText = at.add(UITools::createTxt("", {.x = 150, .y = 14, .w = 200, .h = 28}, Style::body));
  GameText& attrText = at.add(UITools::createTxt("", {.x = 150, .y = 44, .w = 200, .h = 106}, Style::note));
  Image& checkBox = at.add(UITools::createImage("common/window/gouNone", {.x = 370, .y = 20}));
};

// One of the player's pieces in a list where pieces are ticked. The tick belongs to the piece, and is kept with the list.
class ForgingTickItem : public ListRender {
 public:
  static constexpr Point size{ForgingTickItemUi::width, ForgingTickItemUi::height};
  ForgingTickItem() { showEffect = true; }
  static const GoodsItemVo& piece(const Value& entry) { return *entry.to<ForgingEquipVo>().equipVo; }

 protected:
  void show(const ForgingEquipVo& entry, bool selected);
  void clean() override { ui_.equip.clean(); }

 private:
  ForgingTickItemUi ui_{*this};
};
