/*
 * Shows one speech and closes it after a delay, a tap or the back key. The view must be on the
 * stage before open is called, since wait starts no timer otherwise. Leaving the app stops the
 * timer, and coming back starts the whole delay again.
 */
#include "features/story/DialogueView.h"

#include "game/core/GameEvent.h"
#include "game/goods/BagManager.h"

namespace {
constexpr Milliseconds glance = 300;  // nobody has read anything sooner

std::string portraitOf(const std::string& assets) {
  const Ref<GoodsItemVo>& lord = bagManager.playerItemVo;
  return assets == "role" && lord ? std::to_string(lord->cardSrcID) : assets;
}
}  // namespace

DialogueView::DialogueView() {
  bar_.setY(GameManager::viewRect.h - ui_.bg.y() - DialogueViewUi::barHeight + 5);
  App::gameBus.registerMsg(GameEvent::DEACTIVATE, {this, [this] { App::timer.clearTimer({this, &DialogueView::close}); }});
  App::gameBus.registerMsg(GameEvent::ACTIVATE, {this, &DialogueView::wait});  // nobody reads in the background
}

void DialogueView::open(const Dialogue& dialogue) {
  callBack_ = dialogue.callBack;
  const bool left = dialogue.dir == DialogueDir::LEFT;
  const float edge = DialogueViewUi::portraitWidth, width = ui_.width;
  ui_.nameTxt.setText(dialogue.name);
  // The name plate mirrors with the speaker: it ends at x = 562 on the left and starts 562 from
  // the right edge on the right.
  ui_.nameBg.setX(left ? edge + 50 - ui_.nameBg.width() : width - edge - 50);
  ui_.nameTxt.setX(ui_.nameBg.x() + 10);

  ui_.image.clean();
  ui_.image.resImage(portraitOf(dialogue.assets));
  ui_.image.moveTo(left ? -50 : width - edge + 50, ui_.bg.y() + DialogueViewUi::barHeight - DialogueViewUi::portraitHeight + 10);

  ui_.contentImage.setHtml(Html::markup(dialogue.content));
  const float room = DialogueViewUi::barHeight - ui_.contentImage.textHeight();
  // On the left the text starts at x = 412; on the right it ends 412 from the edge, clear of most
  // of the portrait.
  ui_.contentImage.moveTo(left ? edge - 100 : width - edge + 100 - DialogueViewUi::textWidth, ui_.bg.y() + std::floor(room / 2));
  tapTooMany_.changed(glance);
  delay_ = dialogue.delay;
  wait();
}

void DialogueView::wait() {
  if (onStage()) App::timer.doOnce(delay_, {this, &DialogueView::close});
}

void DialogueView::touch(Touch& touch) {
  if (touch.phase == Touch::Ended && !touch.dragged) stepBack();
  touch.stop();
}

bool DialogueView::stepBack() {
  if (!tapTooMany_) close();
  return true;
}

void DialogueView::close() {
  App::timer.clearTimer({this, &DialogueView::close});
  removeFromParent();
  // The field is emptied before the call, so a callback that opens another speech can store a new
  // one without losing it.
  std::exchange(callBack_, {})();
}

void DialogueView::dispose() {
  App::timer.clearTimer({this, &DialogueView::close});
  // Dropped without a call, unlike in close.
  callBack_ = {};
  BaseSprite::dispose();
}
