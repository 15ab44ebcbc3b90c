/*
 * Declares the rows and windows of the alliance's shop, with most of their layout in the field
 * initialisers. These run in the order of declaration, after the base class, and add each part to
 * the window as they go. The constructors then set titles, positions and listeners.
 */
#pragma once
#include "features/alliance/shop/AllianceShop.h"
#include "game/shop/OfferItem.h"
#include "game/shop/Purse.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

class AllianceShopScrollItem : public OfferItem {  // data: AllianceExchangeVo
 public:
  // Static, so that the constructor can hand it to the base class before the object's own fields
  // exist.
  static constexpr Point size{452, 138};
  AllianceShopScrollItem();
  void update() override;
  void buy(BitmapButton& button) override { AllianceShopFacade::buy(data<AllianceExchangeVo>(), &button); }

 private:
  Sprite& cover_ = add(make<Sprite>());  // of what the shop doesn't sell yet
  // Set in the constructor. The text is a child of cover_ and so is shown and hidden with it.
  GameText* opens_;
};

class AllianceShopPanel : public BaseWindow {
 public:
  AllianceShopPanel();
  const char* kind() const override { return "AllianceShopPanel"; }

 protected:
  void open() override;

 private:
  void update();

  GameText& rule_ =
      content().add(UITools::createAutoTxt("说明：贡献可通过联盟支援<font color='#33ff33'>（1000:1）</font>和银库捐献获得",
                                           {.x = 28, .y = 72, .w = 900}, Style::body, Grow::Down));
  // The width of 914 has room for two cells of 452 with a gap of 5, which take 909.
  ScrollScreen& goods_ = content().add(UITools::createList<AllianceShopScrollItem>({.x = 22, .y = 106, .w = 914, .h = 450},
                                                                                   {.layout = ScrollType::ROWS, .gap = {5, 7}}));
  Scale9Image& strip_ =
      content().add(UITools::createScale9Image("common/window/resources_bg", {.x = 20, .y = 566, .w = 916, .h = 52}));
  // Filled by the constructor's initialiser list, yet still after strip_, as the order of
  // declaration decides.
  Purse& purse_;
};

// Says how contribution is earned, and leads there. Its data are the words above that.
class AllianceShopNoticePanel : public BaseWindow {
 public:
  AllianceShopNoticePanel();

 protected:
  void open() override;

 private:
  GameText& words_ = content().add(UITools::createAutoTxt("", {.x = 24, .y = 74, .w = 272}, Style::body.middle(), Grow::Down));
  BitmapButton& support_ =
      content().add(UITools::createBitmapButton("allianceShopNotice/btn_donateSoldier", {.x = 70, .y = 156}));
  BitmapButton& treasury_ = content().add(UITools::createBitmapButton("allianceShopNotice/btn_treasury", {.x = 70, .y = 226}));
};
