#pragma once
#include "features/activity/pages/ActivityClaimItem.h"

// The seven activities that reward what the player does, and how they differ.
struct ActivityOpenRule {
  int tabId;
  const char* title;
  const char* label = "";  // before what he has recharged or spent
  uint32_t U12802::* value = nullptr;
};

// The server decides whether a claim is due, also where the row doesn't look like it.
struct ActivityOpenItem : ActivityClaimItem {  // data: ActivitySubItemVo
  explicit ActivityOpenItem(float room = 320);
  void update() override;
  void claim(BitmapButton& button) override;

 private:
  GameText& condition_ = add(UITools::createAutoTxt("", {.x = 14, .y = 12, .w = 182, .h = 80}, Style::body.level()));
  Ref<Sprite> place_ = make<Sprite>();
  Image& mail_ = place_->add(UITools::createImage("activitys/btn/mailGet"));
  Ref<BitmapButton> ask_;
};

// One payment counts for several claims, whose rest has a column. Where a box stands, chance decides what is in it.
struct ActivitySingleItem : ActivityOpenItem {
  ActivitySingleItem();
  void update() override;

 private:
  BitmapButton& giftBtn_ = add(UITools::createBitmapButton("activitys/box", {.x = 270, .y = 12}));
  GameText& left_ = add(UITools::createTxt("", {.x = 428, .w = 90, .h = size.y}, Style::name.middle().brush().level()));
};

struct ActivityAllianceItem : ListRender {  // data: ActivitySubItemVo
  static constexpr Point size{690, 104};
  ActivityAllianceItem();
  void update() override;

 private:
  Scale9Image& ground_ = add(UITools::createScale9Image("common/window/item_frame_1", {.w = size.x, .h = size.y}));
  GameText& condition_ = add(UITools::createAutoTxt("", {.x = 20, .y = 12, .w = 290, .h = 80}, Style::body.level()));
  BitmapButton& leaderGiftBtn_ = add(UITools::createBitmapButton("activitys/box", {.x = 380, .y = 12}));
  BitmapButton& memberGiftBtn_ = add(UITools::createBitmapButton("activitys/box", {.x = 564, .y = 18, .scale = 0.8f}));
};

class ActivityOpenView : public TabPanel {
 public:
  static const ActivityOpenRule* find(int tabId);  // null for any other tab
  explicit ActivityOpenView(const ActivityOpenRule& rule);
  void panelRefresh() override;

 private:
  const ActivityOpenRule& rule_;
  ActivityPageUi ui_;
  ScrollScreen& list_;
};
