#pragma once
#include "features/forging/Forging.h"
#include "features/forging/PieceHead.h"
#include "game/ui/ScrollScreen.h"

struct ForgingBaseItemUi {
  static constexpr float width = 229, height = 440;

  Sprite& at;
  std::string atlas;  // the window's own, with its pictures for an empty place and for the button
  Scale9Image& frame = at.add(UITools::createScale9Image("common/window/item_frame_3", {.w = width, .h = height}));
  Sprite& none = at.add(make<Sprite>());
  Image& tattoo = none.add(UITools::createImage("common/window/tattoo_bg", {.y = 90, .w = width, .h = width}));
  Image& noneImage = none.add(UITools::createImage(atlas + "/none", {.x = 35, .y = 180}));

  Sprite& piece = at.add(make<Sprite>());
  Sprite& lace = piece.add(UITools::createLaceFrame1(UITools::Lace::Narrow, {.x = 8, .y = 10, .w = 213, .h = 170}));
  PieceHead& equip = piece.add(make<PieceHead>(Point{59, 24}, 200.f));
  GameText& typeText = piece.add(UITools::createTxt("", {.x = 20, .y = 192, .w = 190, .h = 28}, Style::body));
  GameText& attrText =
      piece.add(UITools::createTxt("", {.x = 20, .y = 222, .w = 190, .h = 140}, Style::body));  // the last line is empty
  GameText& whoDressText =
      piece.add(UITools::createTxt("", {.x = 10, .y = 338, .w = 209, .h = 26}, Style::note.middle().in(ColorUtils::GREEN)));
};

// One of the player's pieces on a tall card, with a button for what the list is there for; or an empty place.
class ForgingBaseItem : public ListRender {
 public:
  static constexpr Point size{ForgingBaseItemUi::width, ForgingBaseItemUi::height};

 protected:
  ForgingBaseItem(const std::string& atlas, const std::string& button);
  virtual void chosen(const ForgingEquipVo& entry) = 0;
  void update() override;
  BitmapButton& button() { return button_; }

 private:
  void clean() override { ui_.equip.clean(); }

  ForgingBaseItemUi ui_;
  BitmapButton& button_;
};

// A row of such cards.
template <class Item>
Ref<ScrollScreen> createCardRow() {
  const Box window{.x = 14, .y = 114, .w = 928, .h = Item::size.y};
  return UITools::createList<Item>(window, {.layout = ScrollType::HORIZONTAL, .gap = 4, .none = "您当前没有可选的装备"});
}
