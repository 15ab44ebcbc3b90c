#pragma once
#include "features/store/MysteryShop.h"
#include "game/card/GoodsHead.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

struct MysteryShopItem : ListRender {  // data: U10601Items
  static constexpr Point size{452, 138};
  MysteryShopItem();
  void update() override;
  void clean() override { head_.cleanHead(); }
  void stamp();  // the player sees it pressed on

 private:
  static constexpr LabelStyle attributes = Style::note.sized(15).in(ColorUtils::GREEN);
  void showAttributes(std::string text);
  Scale9Image& frame_ = add(UITools::createScale9Image("common/window/item_frame_1", {.w = size.x, .h = size.y}));
  GoodsHead& head_ = add(UITools::createHead({.x = 16, .y = 14}, {.showName = false, .openTips = true}));
  GameText& name_ = add(UITools::createTxt("", {.x = 146, .y = 16, .w = 150, .h = 32}, Style::name));
  GameText& type_ = add(UITools::createTxt("", {.x = 146, .y = 50, .w = 150, .h = 26}, Style::note));
  GameText& attr_ = add(UITools::createTxt("", {.x = 296, .y = 10, .w = 72, .h = 68}, attributes));
  GameText& moreAttr_ = add(UITools::createTxt("", {.x = 370, .y = 10, .w = 72, .h = 68}, attributes));
  Image& priceIcon_ = add(make<Image>());
  GameText& price_ = add(UITools::createTxt("", {.x = 190, .y = 86, .w = 110, .h = 34}, Style::name.brush()));
  BitmapButton& buy_ = add(UITools::createBitmapButton("mysteryShop/btn_buy", {.x = 318, .y = 78}));
  Image& bought_ = add(UITools::createImage("mysteryShop/bought"));
};

struct MysteryShopPanelUi {
  Sprite& at;
  ScrollScreen& goods = at.add(
      UITools::createList<MysteryShopItem>({.x = 18, .y = 66, .w = 920, .h = 434}, {.layout = ScrollType::ROWS, .gap = 8}));
  Scale9Image& strip = at.add(UITools::createScale9Image("common/window/resources_bg", {.x = 12, .y = 508, .w = 932, .h = 112}));
  GameText& next = at.add(UITools::createTxt("", {.x = 30, .y = 520, .w = 420, .h = 30}, Style::body));
  GameText& tokens = at.add(UITools::createTxt("", {.x = 450, .y = 520, .w = 480, .h = 30}, Style::body.end()));
  BitmapButton& back = at.add(UITools::createBitmapButton("common/window/btn_Back", {.x = 26, .y = 560}));
  BitmapButton& refresh = at.add(UITools::createBitmapButton("mysteryShop/btn_fresh", {.x = 790, .y = 560}));
};

class MysteryShopPanel : public BaseWindow {
 public:
  MysteryShopPanel();
  const char* kind() const override { return "MysteryShopPanel"; }

 protected:
  void open() override;
  void clear() override;

 private:
  void onShopUpdate();
  void onFoodUpdate();
  void buySuccess(int slot);
  void tick();
  void refresh();

  MysteryShopPanelUi ui_{content()};
  std::vector<GameText*> purse_;
};
