/*
 * Keeps the signs over one building: the level plate stands from the start, while the badge, the
 * message clip and the icon come and go with showMarks. fit must run before showMarks, since the
 * clip and the icon take their place from half_ when they are made and aren't moved later. step
 * drives whichever of those two exists.
 */
#include "features/city/CityBuildItemUi.h"

#include "features/city/CityHarvest.h"
#include "game/assets/Asset.h"
#include "game/assets/ResidentAssetManager.h"
#include "game/ui/UITools.h"

CityBuildItemUi::CityBuildItemUi() {
  plate_->add(UITools::createImage("common/citybuild/levBg"));
  level_ = UITools::createNumber("common/number/small_", {.x = std::trunc(plate_->width() / 2), .y = 7},
                                 {.align = Align::Middle, .interval = -2});
  plate_->add(level_);
  plate_->setTouchable(false);
  add(plate_);
}

void CityBuildItemUi::fit(Point half) {
  half_ = half;
  plate_->moveTo(-70, std::trunc(half.y) - level_->height() - 10);
  badge_->moveTo(-half.x, -20);
}

void CityBuildItemUi::showMarks(const CityBuildVo& building, const CityMarks& marks) {
  badge_->setText(std::to_string(marks.tipNum));
  marks.tipNum > 0 ? void(add(badge_)) : badge_->removeFromParent();
  // Runs on a change only, so a clip that is playing isn't started anew, and showMessage(false)
  // always finds a clip to remove.
  if (marks.message != static_cast<bool>(message_)) showMessage(marks.message);
  showIcon(building, marks.support);
}

void CityBuildItemUi::showMessage(bool show) {
  if (!show) return message_->removeFromParent(), message_.reset();
  message_ = make<BaseEffect>(Asset::url + "effect/iconMessage" + Asset::SUFFIX, ResidentAssetManager::instance(),
                              BmpMovieClip::Play{.delay = 200});
  message_->moveTo(-0.6f * half_.x, -30);
  message_->setTouchable(false);
  add(message_);
}

void CityBuildItemUi::showIcon(const CityBuildVo& building, bool support) {
  // A thousandth of the volume is enough: with a volume of 5000 the icon comes from 5 in stock.
  const bool ripe = building.isHarvest() && building.store() * 1000 >= building.volume;  // worth the way
  if (!ripe && !support) {
    if (icon_) icon_->removeFromParent();
    return icon_.reset();
  }
  if (!icon_) {
    icon_ = make<CityHarvestIcon>();
    icon_->setName("harvest_" + std::to_string(building.id));
    icon_->moveTo(0, -1.4f * half_.y);
    icon_->onTap = [this] { onTapIcon(); };
    add(icon_);
  }
  ripe ? icon_->updateResource(building) : icon_->updateHarvest();
  // Set on each call, so the grey goes again once the harvest request no longer waits.
  icon_->setFilter(isHarvested(building.id) ? FilterTools::grayFilter() : Filter());
}

void CityBuildItemUi::step(Milliseconds passed) {
  if (icon_) icon_->breathe(Seconds(passed));
  if (message_) message_->step(passed);
}
