/*
 * Shows the time left of the city's truce and opens the store on a tap; step has to be called with
 * the time passed, and rewrites the text about once a second.
 */
#include "features/city/CityAvoidWarIcon.h"

#include "features/city/City.h"
#include "game/core/DateUtil.h"
#include "game/ui/UITools.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Store.h"

namespace {
constexpr int truceTab = 3;  // of the store
}

CityAvoidWarIcon::CityAvoidWarIcon() {
  add(UITools::createImage("common/main/icon_MianZhan"));
  setPivot(width() / 2, height() / 2);
  time_ = UITools::createTxt("00:00:00", {.x = 52, .y = 28, .w = 98, .h = 24}, Style::note.middle());
  time_->setShrink(true);
  add(time_);
  onTap = [] { WindowManager::openWindow(WindowName::STORE_VIEW, truceTab); };
}

void CityAvoidWarIcon::step(Seconds passed) {
  const auto left = CityFacade::dataManager.truceLeft();
  if (!left) return;
  waited_ += passed.count;
  // waited_ starts at 1, so the first step with a truce writes the time at once.
  if (waited_ < 1) return;
  waited_ = 0;
  time_->setText(DateUtil::secondToNewStr(*left));
}
