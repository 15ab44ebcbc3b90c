#pragma once
#include <optional>

#include "game/card/GoodsHead.h"
#include "game/protocol/Army.h"
#include "game/ui/ListRender.h"
#include "game/ui/TapTooMany.h"

struct ChangeEquipItemUi {
  static constexpr float width = 229, height = 440;

  Sprite& at;
  Scale9Image& frame = at.add(UITools::createScale9Image("common/window/item_frame_3", {.w = width, .h = height}));
  Sprite& none = at.add(make<Sprite>());
  Image& tattoo = none.add(UITools::createImage("common/window/tattoo_bg", {.x = 0, .y = 90, .w = 229, .h = 229}));
  Image& noneImage = none.add(UITools::createImage("changeEquip/none", {.x = 35, .y = 180}));

  Sprite& equipContent = at.add(make<Sprite>());
  Sprite& lace = equipContent.add(UITools::createLaceFrame1(UITools::Lace::Narrow, {.x = 8, .y = 10, .w = 213, .h = 170}));
  GoodsHead& equip =
      equipContent.add(UITools::createHead({.x = 59, .y = 24}, {.showName = true, .showLev = true, .openTips = true}));
  GameText& typeText = equipContent.add(UITools::createTxt("", {.x = 20, .y = 192, .w = 190, .h = 28}, Style::body));
  GameText& attrText =
      equipContent.add(UITools::createTxt("", {.x = 20, .y = 222, .w = 190, .h = 140}, Style::body));  // the last line is empty
  GameText& whoDressText = equipContent.add(
      UITools::createTxt("", {.x = 10, .y = 338, .w = 209, .h = 26}, Style::note.middle().in(ColorUtils::GREEN)));
  BitmapButton& dressBtn = equipContent.add(UITools::createBitmapButton("changeEquip/dressBtn", {.x = 40, .y = 370}));
  BitmapButton& forgeBtn = equipContent.add(UITools::createBitmapButton("changeEquip/forgeBtn", {.x = 40, .y = 370}));
};

// A piece of equipment that the hero may wear, with who does now.
class ChangeEquipItem : public ListRender {
 public:
  static constexpr Point size{ChangeEquipItemUi::width, ChangeEquipItemUi::height};
  ChangeEquipItem();

 protected:
  void update() override;
  void clean() override { ui_.equip.cleanHead(); }

 private:
  std::optional<P11503> order() const;  // none: the hero fights no longer
  void dress();
  void forge();
  int32_t shown_ = 0;
  TapTooMany tapTooMany_;
  ChangeEquipItemUi ui_{*this};
};
