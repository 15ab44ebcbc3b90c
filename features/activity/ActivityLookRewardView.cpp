/*
 * Shows a set of rewards in a box over the window, sized to their number, until a tap on the
 * backdrop or the close button removes it. The view is reusable: open() sets text, list, height
 * and scale anew.
 */
#include "features/activity/ActivityLookRewardView.h"

void ActivityLookRewardItem::update() {
  head_.setReward(data<RewardTuple>());
  light_.moveTo(size.x / 2, 53);
  light_.show(true);
}

void ActivityLookRewardItem::removedFromStage() {
  light_.show(false);
  ListRender::removedFromStage();
}

ActivityLookRewardView::ActivityLookRewardView() {
  backdrop_.setAlpha(0.5f);
  backdrop_.moveTo(-beyond, -beyond);
  backdrop_.touched().add({this, [this](const Touch& touch) {
                             // The end of a drag doesn't count as a tap.
                             if (touch.phase == Touch::Ended && !touch.dragged) removeFromParent();
                           }});
  titleBg_.moveTo((boxWidth - titleBg_.width()) / 2, 10);
  title_.moveTo((boxWidth - title_.width()) / 2, 12);
  close_.placeAt(boxWidth - close_.width() + 14, -16);
  close_.leadsBack = true;
  close_.onClick = [this] { removeFromParent(); };
}

// Rows of four; more than two of them scroll.
void ActivityLookRewardView::open(const std::vector<RewardTuple>& rewards, const std::string& msg) {
  msg_.setText(msg);
  // With the list at y 100, one row gives 100 + 128 + 16 = 244, and five rewards or more give 372.
  // The list itself gets 128 or 256 of that.
  const float rows = rewards.size() > 4 ? 2 : 1, high = rewards_.y() + rows * (ActivityLookRewardItem::size.y + 4) + 16;
  rewards_.setHeight(high - rewards_.y() - 16);
  rewards_.setDataSource(rewards);
  frame_.setHeight(high);
  // The pivot in the middle makes the box swell evenly. Its scale is reset below, as an earlier
  // opening may have been cut short.
  box_.setPivot(boxWidth / 2, high / 2);
  box_.moveTo(width / 2, height / 2);
  box_.setScale(1);
  Tween::sequence({Tween::to(box_, 0.15, {.scale = 1.3f}), Tween::to(box_, 0.15, {.scale = 1})});
}
