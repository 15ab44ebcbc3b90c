/*
 * Pops up a panel that compares a hero's heads, stars and attributes before and after. open fills
 * it and starts the pop; close stops the pop and empties the heads. The pivot in the middle makes
 * the panel grow evenly to its sides.
 */
#include "features/growth/succeed/UpStarSucceedView.h"

UpStarSucceedView::UpStarSucceedView() {
  setPivot(UpStarSucceedViewUi::width / 2, UpStarSucceedViewUi::height / 2);
  ui_.bg.setTouchable(false);
  ui_.attributes.moveTo(UpStarSucceedViewUi::middle, 228);
}

void UpStarSucceedView::open(const Ref<GoodsItemVo>& before, const Ref<GoodsItemVo>& after, Callback<> callback) {
  pop_.stop();
  // A pop that was cut short leaves a scale between 1 and 1.3, so the next one has to start from
  // 1.
  setScale(1);
  pop_ = Tween::sequence({Tween::to(*this, 0.2, {.scale = 1.3f}), Tween::to(*this, 0.2, {.scale = 1})});
  pop_.onComplete(std::move(callback));
  isPlayComplete_ = true;
  // With either hero null the pop still runs with its callback, but there are no gains to show.
  if (!before || !after) return ui_.attributes.removeAll();
  ui_.preHead.setItemVo(before);
  ui_.nextHead.setItemVo(after);
  ui_.preLev.setNumber(before->starLev);
  ui_.nextLev.setNumber(after->starLev);
  ui_.attributes.show(before->attr(), after->attr());
}

void UpStarSucceedView::close() {
  isPlayComplete_ = false;
  pop_.stop();
  ui_.preHead.cleanHead();
  ui_.nextHead.cleanHead();
}
