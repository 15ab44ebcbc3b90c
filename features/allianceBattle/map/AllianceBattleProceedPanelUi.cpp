/*
 * Places those controls whose position depends on the screen's width or on another picture's size,
 * and works out which part of the screen they leave free for the map.
 */
#include "features/allianceBattle/map/AllianceBattleProceedPanelUi.h"

AllianceBattleProceedPanelUi::AllianceBattleProceedPanelUi(Sprite& sprite) : at(sprite) {
  constexpr uint32_t colours[] = {0xDAAD09, 0x08B7F6, 0xFF3636};
  for (int i = 0; i < killers; ++i) {
    // The first three places have colours of their own; the short circuit keeps later ones from
    // reading past the table.
    const LabelStyle style = Style::body.in(i < 3 ? colours[i] : ColorUtils::WHITE);
    kills[i] = &at.add(UITools::createTxt("", {.x = 16, .y = 66 + 23 * static_cast<float>(i), .w = 176, .h = 24}, style));
    kills[i]->setShrink(true);
  }
  unread.moveTo(chat.x() - chat.pivotX() + 64, chat.y() - chat.pivotY() + 6);
  // The negative scale mirrors the sign left to right at the same size.
  unread.setScale(0.75f), unread.setScaleX(-0.75f);
  portraitBg.moveTo(w - portraitBg.width() - 6, 6);
  UITools::setTexture(
      portrait, "allianceBattleProceed/portrait_" + std::to_string(std::clamp(GameManager::playerVo->playerPortrait, 1, 4)));
  portrait.moveTo(portraitBg.x() + (portraitBg.width() - portrait.width()) / 2, portraitBg.y() + 8);
  side.moveTo(portraitBg.x() - 8, portraitBg.y() + portraitBg.height() - 44);
  state.moveTo(w - 120, portraitBg.y() + portraitBg.height() + 4);
  title.placeAt((w - title.width()) / 2, 4);
  for (DisplayObject* ground : std::initializer_list<DisplayObject*>{&infoBg, &timeBg, &portraitBg, &portrait, &side, &state})
    ground->setTouchable(false);  // what they cover of the map can be tapped
}

Rect AllianceBattleProceedPanelUi::clear(float left, float right) {
  constexpr float top = 142, button = corner + edge;
  const auto& [x, y, w, h] = GameManager::viewRect;
  // The lower strip is lost only if the piece reaches into one button's width at the left or four
  // at the right; between them the room goes down to the screen's edge.
  const bool isOverButtons = left < button || right > w - 4 * button;
  return {0, top, w, h - top - (isOverButtons ? button : 0)};
}
