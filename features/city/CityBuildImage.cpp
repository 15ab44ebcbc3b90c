#include "features/city/CityBuildImage.h"

#include "runtime/motion/Tween.h"

void CityBuildImage::setTexture(Ref<Texture> texture) {
  picture_->setTexture(std::move(texture));
  picture_->readjustSize();
  const float width = picture_->area().w, height = picture_->area().h;  // the whole one's, also while it rises
  picture_->setPivot(width / 2, height), picture_->moveTo(width / 2, height);
  setPivot(width / 2, height / 2);
}

void CityBuildImage::rise(float from) {
  picture_->setScaleY(from);
  Tween::to(*picture_, 0.9, {.scaleY = 1}).ease(Ease::outBack);
}

// Its corners are empty: a tap there is meant for the building behind.
DisplayObject* CityBuildImage::hit(Point own) {
  const Point middle{pivotX(), pivotY()}, off = own - middle;
  const bool corner = std::abs(off.x) / middle.x + std::abs(off.y) / middle.y > 1.5f;
  return corner || !Rect{0, 0, 2 * middle.x, 2 * middle.y}.contains(own) ? nullptr : this;
}
