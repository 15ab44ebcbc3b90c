/*
 * Lays out the shop page: a card for one good and the panel with the cards, the purse and the
 * restock controls. The card leaves its look to OfferItem and supplies what to show and what a
 * purchase does.
 */
#pragma once
#include "features/strive/Strive.h"
#include "game/shop/OfferItem.h"
#include "game/shop/Purse.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/Countdown.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/TabPanel.h"

class StriveExchangeItem : public OfferItem {  // data: StriveExchangeVo
 public:
  // Two cards side by side take 904 of the list's 910, which leaves 6 for the gap; a wider card
  // would no longer fit twice.
  static constexpr Point size{452, 144};
  StriveExchangeItem() : OfferItem(size, {.button = "strive/btn_buy", .sold = "已售罄", .worth = true}) {}
  void update() override;

 private:
  // Takes the good from the row's data at the press, so it is the one that the card shows then.
  void buy(BitmapButton& button) override { StriveFacade::exchange(data<StriveExchangeVo>(), button); }
};

class StriveShopPanel : public TabPanel {
 public:
  StriveShopPanel();
  void panelRefresh() override;

 protected:
  void addedToStage() override;

 private:
  ScrollScreen& list_ = add(UITools::createList<StriveExchangeItem>({.x = 24, .y = 116, .w = 910, .h = 442},
                                                                    {.layout = ScrollType::ROWS, .gap = {4, 6}}));
  Purse& purse_ = add(make<Purse>(std::vector{GoodsType::COIN, GoodsType::FOOD, GoodsType::FEAT}, 186.f));
  // The label ends at 604 + 92 = 696, just where the countdown begins; that one ends at 790, short
  // of the button at 796.
  GameText& freshLabel_ = add(UITools::createTxt("下次刷新：", {.x = 604, .y = 582, .w = 92, .h = 28}, Style::body));
  Countdown& freshTime_ =
      add(UITools::createCountdown("{0}", {.x = 696, .y = 582, .w = 94, .h = 28}, Style::body.in(ColorUtils::GREEN)));
  BitmapButton& freshBtn_ = add(UITools::createBitmapButton("strive/btn_fresh", {.x = 796, .y = 566}));
};
