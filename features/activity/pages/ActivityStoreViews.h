#pragma once
#include "features/activity/pages/ActivityPage.h"
#include "game/card/HeadImage.h"
#include "game/list/RewardRow.h"
#include "game/shop/OfferItem.h"
#include "game/tables/TypeCodes.h"

// A bundle, above its price what it was before, and how many are left for all and for the player.
struct ActivityShopLimitNumItem : OfferItem {  // data: ActivitySubStoreItemVo
  static constexpr Point size{690, 138};
  ActivityShopLimitNumItem();
  void update() override;

 private:
  void buy(BitmapButton& button) override;
  RewardRow& others_ = add(UITools::createRewards({.x = 304, .y = 22, .w = 146}, {.side = 72, .gap = 2, .middle = false}));
  GameText& before_ = add(UITools::createTxt("", {.x = 146, .y = 52, .w = 150, .h = 26}, Style::note));
  Quad& struck_ = add(make<Quad>(1.f, 1.5f, ColorUtils::WHITE));
  GameText& left_ = add(UITools::createTxt("", {.x = 452, .y = 42, .w = 108, .h = 26}, Style::note.middle()));
  GameText& roleLeft_ = add(UITools::createTxt("", {.x = 452, .y = 70, .w = 108, .h = 26}, Style::note.middle()));
};

// Three stand side by side.
struct ActivityShopLimitTimerItem : ListRender {  // data: ActivitySubStoreItemVo
  static constexpr Point size{146, 200};
  ActivityShopLimitTimerItem();
  void update() override;
  void clean() override { head_.cleanHead(); }

 private:
  Scale9Image& frame_ = add(UITools::createScale9Image("common/window/item_frame_1", {.w = size.x, .h = size.y}));
  GoodsHead& head_ = add(UITools::createHead({.x = 23, .y = 12, .scale = 0.9f}, {.showName = false, .openTips = true}));
  Image& priceBg_ = add(UITools::createImage("common/window/nameBg", {.x = 13, .y = 116}));
  Image& diamond_ = add(UITools::createImage(GoodsType::getGoodsIconUrl(GoodsType::GOLD), {.x = 32, .y = 116}));
  GameText& price_ = add(UITools::createTxt("", {.x = 62, .y = 116, .w = 74, .h = 28}, Style::body.level()));
  BitmapButton& buy_ = add(UITools::createBitmapButton("activitys/btn/buy2", {.x = 15, .y = 148}));
};

class ActivityStoreView : public TabPanel {
 public:
  void panelRefresh() override;

 protected:
  ActivityStoreView(int tabId, std::string_view title) : tabId_(tabId), ui_(*this, title) {}
  ScrollScreen* list_ = nullptr;

 private:
  int tabId_;
  ActivityPageUi ui_;
};

struct ActivityShopLimitNumView : ActivityStoreView {
  ActivityShopLimitNumView();
};

// A hero stands beside the goods.
struct ActivityShopLimitTimerView : ActivityStoreView {
  ActivityShopLimitTimerView();
};
