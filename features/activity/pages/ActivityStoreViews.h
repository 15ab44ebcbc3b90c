#pragma once
#include "features/activity/pages/ActivityPage.h"
#include "game/card/HeadImage.h"
#include "game/list/RewardRow.h"
#include "game/shop/OfferItem.h"

// An offer of either shop; data: ActivitySubStoreItemVo.
class ActivityStoreItem : public OfferItem {
 protected:
  using OfferItem::OfferItem;
  void showGood(const std::string& note);
  void buy(BitmapButton& button) override;

 private:
  P12812 order() const;
};

// A bundle, above its price what it was before, and how many are left for all and for the player.
struct ActivityShopLimitNumItem : ActivityStoreItem {
  static constexpr Point size{690, 138};
  ActivityShopLimitNumItem();
  void update() override;

 private:
  RewardRow& others_ = add(UITools::createRewards({.x = 304, .y = 22, .w = 146}, {.side = 72, .gap = 2, .middle = false}));
  GameText& before_ = add(UITools::createTxt("", {.x = 146, .y = 52, .w = 150, .h = 26}, Style::note));
  Quad& struck_ = add(make<Quad>(1.f, 1.5f, ColorUtils::WHITE));
  GameText& left_ = add(UITools::createTxt("", {.x = 452, .y = 42, .w = 108, .h = 26}, Style::note.middle()));
  GameText& roleLeft_ = add(UITools::createTxt("", {.x = 452, .y = 70, .w = 108, .h = 26}, Style::note.middle()));
};

struct ActivityShopLimitTimerItem : ActivityStoreItem {
  static constexpr Point size{452, 138};
  ActivityShopLimitTimerItem();
  void update() override;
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
