/*
 * Runs a line of text leftwards through a clipped window, one unit a loop step. reset() builds the
 * content anew and joins the loop; step() moves the text and leaves the loop after the last pass,
 * as does removal from the stage.
 */
#include "game/ui/SystemMessageItem.h"

#include "game/core/GameManager.h"
#include "game/ui/TextUtils.h"
#include "game/ui/UITools.h"
#include "runtime/Loop.h"

namespace {
constexpr Rect window{0, 0, 515, 60};
constexpr int passes = 3;
}  // namespace

SystemMessageItem::SystemMessageItem() {
  moveTo(GameManager::viewRect.w / 2 - 265, 120);
  setClip(window);
  setTouchable(false);
}

void SystemMessageItem::reset(std::string_view text) {
  removeAll();
  add(UITools::createScale9Image("common/bg_messageShow", {.w = window.w, .h = 36}));  // it may run over other words
  passes_ = 0;
  text_ = UITools::createAutoTxt(TextUtils::changeSystemStr(text), {.x = window.w, .h = 40},
                                 Style::name.in(ColorUtils::YELLOW).sized(26), Grow::Across);
  add(text_);
  Loop::steps().add({this, &SystemMessageItem::step});
}

void SystemMessageItem::step() {
  text_->setX(text_->x() - 1);
  // A pass ends when the whole width is past the left edge: text 200 wide turns back at x = -200.
  if (text_->x() > -text_->width()) return;
  text_->setX(window.w);
  if (++passes_ < passes) return;
  Loop::steps().remove({this, &SystemMessageItem::step});
  removeAll();
}

void SystemMessageItem::removedFromStage() { Loop::steps().remove({this, &SystemMessageItem::step}); }
