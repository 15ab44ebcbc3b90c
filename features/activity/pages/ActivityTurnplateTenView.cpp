#include "features/activity/pages/ActivityTurnplateTenView.h"

#include "game/core/GameManager.h"
#include "game/ui/LayerManager.h"

ActivityTurnplateTenView::ActivityTurnplateTenView() {
  veil_.setAlpha(0.8f);
  sheet_.setPivot(ground_.width() / 2, ground_.height() / 2);
  confirm_.leadsBack = true;
  confirm_.onClick = [this] { onConfirm(); };
}

void ActivityTurnplateTenView::open(const std::vector<RewardTuple>& prizes) {
  const Rect& view = GameManager::viewRect;
  veil_.setSize(view.w, view.h);
  sheet_.moveTo(view.w / 2, view.h / 2);
  prizes_.setDataSource(prizes);
  LayerManager::windowLayer->add(Ref<ActivityTurnplateTenView>(this));
  sheet_.setScale(1);
  sheet_.setTouchable(false);
  Tween::sequence({Tween::to(sheet_, 0.15, {.scale = 1.3f}), Tween::to(sheet_, 0.15, {.scale = 1})})
      .onComplete({this, [this] { sheet_.setTouchable(true); }});
}
