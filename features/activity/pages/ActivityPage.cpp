/*
 * Fills the head that activity pages share and draws the headings over their lists. The title
 * falls back to the page's usual picture, and the description gets whatever height the time
 * leaves.
 */
#include "features/activity/pages/ActivityPage.h"

void ActivityPageUi::setTitle(const std::string& titleRes) {
  UITools::setTexture(title, ActivityTabRule::picture(titleRes, usual_));
  // Comes after setTexture, as it needs the new picture's size; floor keeps to whole pixels. A
  // title 201 wide goes to 264.
  title.moveTo(std::floor((width - title.width()) / 2), titleBg.y() + std::floor((titleBg.height() - title.height()) / 2));
}

void ActivityPageUi::setTexts(const Html& time, const Html& desc) {
  constexpr float line = 24, end = 156;  // where the page's own things begin
  activityTime.setHtml(time);
  // A time of one line puts the description at 84 with 72 in height; one 50 high puts it at 110
  // with 46, and the text shrinks to fit.
  const float below = activityTime.y() + std::max(line, activityTime.textHeight());
  activityDesc.setY(below);
  activityDesc.setSize(activityDesc.width(), end - below);
  activityDesc.setShrink(true);
  activityDesc.setHtml(desc);
}

void ActivityPageUi::show(const ActivitySubVo& sub, const Html& more) {
  setTitle(sub.data.titleRes);
  setTexts(sub.timeDesc(), sub.contDesc() + more);
}

void ActivityPage::addHeadings(Sprite& at, float y, std::initializer_list<std::pair<float, const char*>> columns) {
  at.add(UITools::createImage("activitys/headBg", {.x = 20, .y = y}));
  for (const auto& [x, picture] : columns) at.add(UITools::createImage(picture, {.x = x, .y = y + 4}));
}
