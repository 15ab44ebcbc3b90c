/*
 * Builds one icon from its table row and keeps its badge, caption, level number and glow up to
 * date. Icons with a parent are larger and carry their name as a picture. Caption and level number
 * are made on first use. A tap goes to MainIconClickManager, then out on the bus with the row's
 * guide id.
 */
#include "features/hud/MainIconItem.h"

#include "features/hud/MainIconClickManager.h"
#include "game/core/App.h"
#include "game/core/DateUtil.h"
#include "game/core/GameEvent.h"
#include "game/ui/GuideButtonManager.h"
#include "game/ui/UITools.h"

namespace {
constexpr Point size{86, 90}, childSize{104, 120};
constexpr int mostShown = 99;
constexpr float childGlow = 1.2f;
}  // namespace

// The picture handed to the base is the first child at this point; effect_ and message_ are
// declared after picture_ and so are added later.
MainIconItem::MainIconItem(const MainIconVo& icon)
    : Shown(UITools::createImage(icon.iconUrl(), {.x = icon.offset.x, .y = icon.offset.y}),
            {.showEffect = icon.iconId != MainIconId::MALLICON}),
      icon_(icon),
      picture_(static_cast<Image&>(child(0))) {
  const Rect box = area();
  setPivot(box.w / 2, box.h / 2);
  onClick = [this] { open(); };
  setName("mainIcon_" + std::to_string(icon.iconId));
  if (icon.parent) add(UITools::createImage(icon.nameUrl(), {.x = -18, .y = 110}));
  // For an icon of 86 by 90 the glow stands at (46, 43). For one in a window, 104 by 120, the
  // middle (55, 58) is scaled to (66, 69.6) and shifted to (56, 64.6).
  const Point middle{box.w / 2 + 3, box.h / 2 - 2}, glow = icon.parent ? middle * childGlow - Point{10, 5} : middle;
  effect_.moveTo(glow.x, glow.y);
  if (icon.parent) effect_.setScale(childGlow);
  message_.moveTo(62, 27);
  badge_->moveTo(picture_.x(), picture_.y() + (icon.parent ? 15 : 0));
  if (!icon.guideId.empty()) GuideButtonManager::savePoint(std::string(icon.guideId), *this);
}

Rect MainIconItem::area() const {
  const Point box = icon_.parent ? childSize : size;
  return {0, 0, box.x, box.y};
}

void MainIconItem::changeNum(Amount num) {
  num_ = num;
  if (num <= 0) return badge_->removeFromParent();
  // 99 is still written out; from 100 on the badge reads "N".
  badge_->setText(num > mostShown ? "N" : std::to_string(num));
  add(badge_);
}

void MainIconItem::setPicture(std::string_view texture) { picture_.setTexture(UITools::getTexture(texture)); }

void MainIconItem::setCaption(std::string_view text) {
  if (!caption_) {
    const Rect box = area();
    Image& plate = add(UITools::createImage("common/main/mainIcon/txtBg", {.y = box.h - 6}));
    plate.setX((box.w - plate.width()) / 2);
    caption_ = UITools::createTxt("", {.y = plate.y() - 6, .w = box.w, .h = 30}, Style::body.middle().level());
    add(caption_);
  }
  // Clears the ticking of an earlier countdown, which would otherwise overwrite these words within
  // a second.
  eachSecond({});
  caption_->setText(text);
}

void MainIconItem::countDown(ServerTime end) {
  end_ = end;
  setCaption(DateUtil::timeSpan4(end));
  // Has to follow setCaption(), which clears the ticking and also makes the caption that tick()
  // writes to.
  eachSecond({this, &MainIconItem::tick});
}

void MainIconItem::tick() { caption_->setText(DateUtil::timeSpan4(end_)); }

void MainIconItem::updateLevel(int vipLevel) {
  if (!level_) add(level_ = UITools::createNumber("common/number/v", {}, {.interval = -6}));
  level_->setNumber(vipLevel);
  level_->moveTo(vipLevel < 10 ? 74 : 68, (picture_.height() - level_->height()) / 2);
}

void MainIconItem::open() {
  MainIconClickManager::onClickHandler(icon_.iconId);
  App::gameBus.sendMsg(GameEvent::BUTTON_CLICK, std::string(icon_.guideId));
}
