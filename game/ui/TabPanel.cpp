#include "game/ui/TabPanel.h"

#include "game/ui/UITools.h"

void TabPanel::showNone(bool none, std::string_view words, std::string_view sign) {
  if (none && !none_) {
    none_ = UITools::createNone(words, sign);
    add(none_);
  }
  if (none_) none_->setVisible(none);
}

Ref<Sprite> UITools::createNone(std::string_view words, std::string_view sign) {
  auto none = make<Sprite>();
  none->add(createImage(sign, {.x = 358, .y = 180}));
  none->add(createTxt(words, {.x = 178, .y = 436, .w = 600, .h = 30}, Style::body.middle().in(ColorUtils::GREY)));
  return none;
}
