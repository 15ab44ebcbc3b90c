/*
 * Opens and closes the pop-ups for finds and fine items. The shared open starts the growing motion
 * and, when the men go alone, a timer that ends in finish; a click or tap leads to finish
 * otherwise. Only finish calls onClosed, so close alone puts a pop-up away quietly.
 */
#include "features/adventures/exploration/ExplorationPopUps.h"

#include "game/goods/GoodsUtils.h"
#include "game/tables/TypeCodes.h"

void ExplorationPopUp::open(bool alone) {
  alone_ = alone;
  show();
  pop_.stop();
  // A motion cut short would leave the middle at some size in between, so it starts from 1 again.
  middle().setScale(1);
  pop_ = Tween::sequence({Tween::to(middle(), 0.15, {.scale = 1.3f}), Tween::to(middle(), 0.15, {.scale = 1})});
  if (alone) App::timer.doOnce(patience_, {this, &ExplorationPopUp::finish});
}

void ExplorationPopUp::finish() {
  close();
  onClosed();
}

void ExplorationPopUp::close() {
  App::timer.clearTimer({this, &ExplorationPopUp::finish});
  pop_.stop();
  Cover::close();
}

ExplorationFindView::ExplorationFindView() : ExplorationPopUp(1000) {
  face_.moveTo(-half, -260);
  confirm_.onClick = [this] {
    if (!alone()) finish();
  };
}

// How long ago it was found, nobody has said yet.
void ExplorationFindView::open(const ExplorationInfo& row, bool alone) {
  const bool isStage = row.out_type == GoodsType::CUSTOMS;
  face_.show(&row);
  time_.setText(isStage ? DateUtil::clockString(row.out_cd) : "");
  UITools::setTexture(tip_, isStage ? "explore/icon_SpecialLevel" : "explore/icon_SpecialFunc");
  // The tip is centred by its width, which depends on the texture set just before.
  tip_.moveTo(-tip_.width() / 2, 122);
  ExplorationPopUp::open(alone);
}

ExplorationEquipView::ExplorationEquipView() : ExplorationPopUp(1500) {
  touched().add({this, [this](Touch& touch) {
                   // Taps count only after the growing motion has ended, and not at all when the
                   // timer is going to close it.
                   if (touch.phase == Touch::Ended && !touch.dragged && !alone() && ready()) finish();
                 }});
}

void ExplorationEquipView::open(const ExplorationInfo& row, bool alone) {
  head_.setItemVo(GoodsUtils::getItemVoByBaseId(row.out_id));
  talk_.setHtml(Html::markup(row.talk));
  ExplorationPopUp::open(alone);
}
