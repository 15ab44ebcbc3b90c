/*
 * Lays out the stall's window: the goods in rows below a strip that holds the countdown, the
 * refresh tokens and the refresh button. The items leave their look to OfferItem and pass
 * purchases to the facade, while the panel listens for the results.
 */
#pragma once
#include "features/store/MysteryShop.h"
#include "game/shop/OfferItem.h"
#include "game/ui/Countdown.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

// The slot and the sold flag are left out: a good that has just been bought keeps its identity,
// while another price or number makes it a different one.
inline auto identityOf(const U10601Items& is) { return std::tuple(is.type, is.baseId, is.lev, is.num, is.priceType, is.price); }

struct MysteryShopItem : OfferItem {  // data: U10601Items
  static constexpr Point size{452, 138};
  MysteryShopItem() : OfferItem(size, {.button = "mysteryShop/btn_buy", .worth = true}) {}
  void update() override;
  void buy(BitmapButton& button) override { MysteryShopFacade::buy(data<U10601Items>(), button); }
};

// The order of the members matters: the initializers use `at`, so it stands first, and the strip
// is added before the texts and the button that lie on it.
struct MysteryShopPanelUi {
  Sprite& at;
  ScrollScreen& goods = at.add(
      UITools::createList<MysteryShopItem>({.x = 18, .y = 66, .w = 920, .h = 434}, {.layout = ScrollType::ROWS, .gap = 8}));
  Scale9Image& strip = at.add(UITools::createScale9Image("common/window/resources_bg", {.x = 12, .y = 508, .w = 932, .h = 112}));
  Countdown& next = at.add(UITools::createCountdown("下次自动刷新: {0}", {.x = 30, .y = 520, .w = 420, .h = 30}, Style::body));
  GameText& tokens = at.add(UITools::createTxt("", {.x = 450, .y = 520, .w = 480, .h = 30}, Style::body.end()));
  BitmapButton& refresh = at.add(UITools::createBitmapButton("mysteryShop/btn_fresh", {.x = 790, .y = 560}));
};

class MysteryShopPanel : public BaseWindow {
 public:
  MysteryShopPanel();
  const char* kind() const override { return "MysteryShopPanel"; }

 protected:
  void open() override;
  std::string wayBack() const override;

 private:
  void onShopUpdate();
  void onFoodUpdate();
  void buySuccess(int slot);
  void refresh();

  MysteryShopPanelUi ui_{content()};
};
