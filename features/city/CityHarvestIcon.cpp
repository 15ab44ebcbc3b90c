/*
 * Draws a sign that can be tapped as two images, background and symbol, and lets it pulse. Both
 * update methods end in show, which lays the images out anew for the size of their textures;
 * breathe then changes only body_, by the time passed.
 */
#include "features/city/CityHarvestIcon.h"

#include "features/city/CityHarvest.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/UITools.h"

namespace {
constexpr float margin = 20;  // around it, where a tap still counts
constexpr double pace = 1.8;  // radians a second
constexpr float fade = 0.3f, swell = 0.1f;

void put(Image& image, std::string_view texture) {
  image.setTexture(UITools::getTexture(texture));
  image.readjustSize();
}
}  // namespace

CityHarvestIcon::CityHarvestIcon() {
  add(body_);
  body_->add(background_), body_->add(sign_);
}

void CityHarvestIcon::show(std::string_view background, std::string_view sign) {
  put(*background_, background), put(*sign_, sign);
  const Point middle{background_->width() / 2, background_->height() / 2};
  sign_->moveTo(std::trunc(middle.x - sign_->width() / 2), std::trunc(middle.y - sign_->height() / 2));
  // Pivot and position are the same point, so the body stays where it was and swells about its
  // middle.
  body_->setPivot(middle.x, middle.y), body_->moveTo(middle.x, middle.y);
  setPivot(middle.x, middle.y);
}

void CityHarvestIcon::updateResource(const CityBuildVo& building) {
  const CityStore store = storeOf(building);
  show(store.held + building.store() >= store.max ? "common/citybuild/bg_Red" : "common/citybuild/bg_Green",
       GoodsType::getGoodsIconUrl(store.goodsType));
}

void CityHarvestIcon::updateHarvest() { show("common/citybuild/support_icon", ""); }

void CityHarvestIcon::breathe(Seconds passed) {
  angle_ = std::fmod(angle_ + pace * passed.count, 2 * std::numbers::pi);
  const float wave = static_cast<float>(std::sin(angle_));
  // Alpha stops at 1, so only the lower half of the wave dims the sign, down to 0.7, while the
  // scale runs from 0.9 to 1.1.
  body_->setAlpha(std::min(1.f, 1 + wave * fade));
  body_->setScale(1 + wave * swell);
}

DisplayObject* CityHarvestIcon::hit(Point own) { return area().grown(margin).contains(own) ? this : nullptr; }
