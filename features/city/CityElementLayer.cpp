/*
 * Sets up one moving clip for each row of cityElement, beside the truce icon. Their time comes
 * from step alone, which hands it on to both.
 */
#include "features/city/CityElementLayer.h"

#include "game/tables/City.h"
#include "game/ui/UITools.h"
#include "runtime/core/Random.h"

CityElementLayer::CityElementLayer() {
  truce_->moveTo(250, 575);
  add(truce_);
  for (const CityElementRow& row : cityElement.rows()) {
    const auto clip = make<BmpMovieClip>();
    clip->setSource(UITools::getTextures("common/cityElement/" + row.resId));
    clip->play({.delay = row.delay});
    clip->gotoAndPlay(1 + Random::below(clip->totalFrame()));  // equal ones don't move alike
    // With the pivot in the middle, x and y of the row name the centre of the clip.
    clip->setPivot(std::trunc(clip->width() / 2), std::trunc(clip->height() / 2));
    clip->moveTo(static_cast<float>(row.x), static_cast<float>(row.y));
    clip->setTouchable(false);
    elements_.push_back(clip);
    add(clip);
  }
}

void CityElementLayer::step(Milliseconds passed) {
  for (const auto& clip : elements_) clip->step(passed);
  truce_->step(Seconds(passed));
}
