#include "game/ui/TabPanel.h"

#include "game/ui/UITools.h"

void TabPanel::showNone(bool none, std::string_view words) {
  if (none && !none_) {
    none_ = make<Sprite>();
    none_->add(UITools::createImage("common/window/tattoo_bg", {.x = 358, .y = 180}));
    none_->add(UITools::createTxt(words, {.x = 178, .y = 436, .w = 600, .h = 30}, Style::body.middle().in(ColorUtils::GREY)));
    add(none_);
  }
  if (none_) none_->setVisible(none);
}
