/*
 * Builds one icon of the main screen as a button and lets others change what lies on it. The
 * constructor lays out the picture, a name for icons with a parent, and a badge that it keeps
 * aside. Clips, caption and level are made when first asked for and then kept in their members, so
 * a null member means "not there yet". A countdown is a caption with an end time beside it; a
 * timer rewrites it only while the icon is on the stage.
 */
#include "game/mainUI/MainIconItem.h"

#include "game/assets/Asset.h"
#include "game/assets/ResidentAssetManager.h"
#include "game/core/App.h"
#include "game/core/DateUtil.h"
#include "game/core/GameEvent.h"
#include "game/effects/AnimationPlayer.h"
#include "game/mainUI/MainIconClickManager.h"
#include "game/ui/GuideButtonManager.h"
#include "game/ui/UITools.h"

namespace {
constexpr Point size{86, 90}, childSize{104, 120};
constexpr int mostShown = 99;

Ref<Image> face(const MainIconVo& icon) {
  const Point box = icon.parent ? childSize : size;
  Ref<Image> picture = UITools::createImage(icon.iconUrl());
  const float rest = box.y - picture->height();  // what is too tall rises above the others
  // A picture that fits is centred, a taller one stands on the bottom edge: in a box 90 high, 70
  // gives y = 10 and 110 gives y = -20.
  picture->moveTo(std::round((box.x - picture->width()) / 2), std::round(std::min(rest, rest / 2)));
  return picture;
}
}  // namespace

// The picture is made from the parameter because the base is built before icon_ is; the body may
// then call area(), which reads icon_.
MainIconItem::MainIconItem(const MainIconVo& icon)
    : BitmapButton(face(icon), {.showEffect = icon.iconId != MainIconId::MALLICON}), icon_(icon) {
  const Rect box = area(), picture = child(0).bounds();
  setPivot(box.w / 2, box.h / 2);
  onClick = [this] { open(); };
  setName("mainIcon_" + std::to_string(icon.iconId));
  if (icon.parent) {
    Image& name = add(UITools::createImage(icon.nameUrl()));
    name.moveTo((box.w - name.width()) / 2, box.h - 8);
  }
  badge_ = make<Sprite>();
  badge_->add(UITools::createImage("common/main/icon_Mark"));
  // Under a picture that rises above the box the badge still starts at 0.
  badge_->moveTo(picture.x, std::max(0.f, picture.y));
  number_ = UITools::createTxt("", {.x = 2, .y = 2, .w = 24, .h = 24},
                               {.align = Align::Middle, .color = ColorUtils::WHITE, .size = 18});
  number_->setVerticalAlign(Align::Middle);
  badge_->add(number_);
  if (!icon.guideId.empty()) GuideButtonManager::savePoint(std::string(icon.guideId), *this);
}

Rect MainIconItem::area() const {
  const Point box = icon_.parent ? childSize : size;
  return {0, 0, box.x, box.y};
}

// Zero or less takes the badge away; 99 is still written out, 100 becomes "N", while num_ keeps
// the real number.
void MainIconItem::changeNum(int num) {
  num_ = num;
  if (num <= 0) return badge_->removeFromParent();
  number_->setText(num > mostShown ? "N" : std::to_string(num));
  add(badge_);
}

// The member passed as clip is the switch: showing twice keeps the running clip, and hiding twice
// does nothing.
void MainIconItem::showClip(Ref<BaseEffect>& clip, bool show, std::string_view name, const BmpMovieClip::Play& play, Point at) {
  if (!show) {
    if (clip) clip->removeFromParent(), clip.reset();
    return;
  }
  if (clip) return;
  clip = make<BaseEffect>(Asset::url + "effect/" + std::string(name) + Asset::SUFFIX, ResidentAssetManager::instance(), play);
  clip->setTouchable(false);
  clip->moveTo(at.x, at.y);
  AnimationPlayer::add(add(clip));
}

void MainIconItem::setEffect(bool show) {
  const Rect box = area();
  showClip(effect_, show, "effect_icon", {.delay = 25}, {box.w / 2, box.h / 2 - 3});
  if (effect_ && icon_.parent) effect_->setScale(1.2f);
}

void MainIconItem::setMessageImage(bool show) { showClip(message_, show, "iconMessage", {.delay = 200}, {20, 20}); }

void MainIconItem::setCaption(std::string_view text) {
  if (!caption_) {
    const Rect box = area();
    Image& plate = add(UITools::createImage("common/main/mainIcon/txtBg", {.y = box.h - 6}));
    plate.setX((box.w - plate.width()) / 2);
    caption_ = UITools::createTxt("", {.y = plate.y(), .w = box.w, .h = plate.height()},
                                  {.align = Align::Middle, .color = ColorUtils::WHITE, .size = 18});
    caption_->setVerticalAlign(Align::Middle);
    add(caption_);
  }
  // Plain text ends a countdown, else the next tick would overwrite it.
  end_.reset();
  caption_->setText(text);
}

void MainIconItem::countDown(ServerTime end) {
  // This must come first: it makes caption_, which tick needs once end_ is set, and it clears
  // end_.
  setCaption({});
  end_ = end;
  tick();
}

void MainIconItem::tick() {
  if (end_) caption_->setText(DateUtil::timeSpan4(*end_));
}

void MainIconItem::updateLevel(int vipLevel) {
  if (!level_) level_ = UITools::createNumber("common/number/v", {.x = 60, .y = 31}, {.interval = -5}), add(level_);
  level_->setNumber(vipLevel);
}

void MainIconItem::open() {
  MainIconClickManager::onClickHandler(icon_.iconId);
  App::gameBus.sendMsg(GameEvent::BUTTOM_CLICK, ButtomClick{std::string(icon_.guideId)});
}

void MainIconItem::addedToStage() {
  // The timer rests off the stage, so a countdown is brought up to date before the first interval
  // has passed.
  tick();
  App::timer.doLoop(1000, {this, &MainIconItem::tick});
}

void MainIconItem::removedFromStage() {
  App::timer.clearTimer({this, &MainIconItem::tick});
  BitmapButton::removedFromStage();
}
