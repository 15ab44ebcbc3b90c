/*
 * Puts a picture and a line of grey, centred words into one new sprite for the caller to place.
 */
#include "game/ui/TabPanel.h"

#include "game/ui/UITools.h"

Ref<Sprite> UITools::createNone(std::string_view words) {
  auto none = make<Sprite>();
  none->add(createImage("common/window/tattoo_bg", {.x = 358, .y = 180}));
  none->add(createTxt(words, {.x = 178, .y = 436, .w = 600, .h = 30}, Style::body.middle().in(ColorUtils::GREY)));
  return none;
}
