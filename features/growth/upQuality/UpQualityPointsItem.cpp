/*
 * Shows three neighbouring stars and moves them one place to the left when the row advances.
 * items_ stays in order from left to right, so an index is also a slot; slide() rotates the array
 * to keep this. Whether a star is lit is settled when show() runs, whether it is the current one
 * at each asking, both from the shared upQualityLevel.
 */
#include "features/growth/upQuality/UpQualityPointsItem.h"

#include "features/growth/upQuality/UpQuality.h"
#include "runtime/motion/Tween.h"

namespace {
constexpr Seconds slideTime = 0.5;
constexpr int groupSize = 9, firstGroup = 111;

constexpr struct Slot {
  float scale, x, y;
} slots[] = {{0.8f, 0, 0}, {1, 95, 30}, {0.8f, 175, 10}};

void put(UpQualityPointItem& item, const Slot& slot) {
  item.setScale(slot.scale);
  item.setAlpha(1);
  item.moveTo(slot.x, slot.y);
}

std::string glyph(int number) { return "heroUpQuality/point_font/" + std::to_string(number); }
}  // namespace

bool UpQualityPointItem::isCurrent() const { return id_ == UpQualityFacade::dataManager.upQualityLevel; }

void UpQualityPointItem::show(int id) {
  const StarDataRow* row = starData.find(id);
  const bool lit = row && id <= UpQualityFacade::dataManager.upQualityLevel;
  // star1 is unlit, star0 a lit quality step, star2 another lit star. An id outside the table
  // counts as unlit and gets no text.
  UITools::setTexture(star_, std::string("heroUpQuality/star/star") + (!lit ? "1" : row->isQualityStep() ? "0" : "2"));
  // Centred on the origin, so that a slot gives the star's middle and scaling does not shift it.
  star_.moveTo(-star_.width() / 2, -star_.height() / 2);
  text_.setVisible(row);
  id_ = id;
  if (!row) return;
  // Id 14 gives group 1 and number 5, hence glyphs 112 and 5, while id 9 still belongs to group 0.
  // A quality step shows glyph 110 alone.
  const int group = (id - 1) / groupSize;
  UITools::setTexture(group_, glyph(row->isQualityStep() ? firstGroup - 1 : firstGroup + group));
  UITools::setTexture(number_, glyph(id - groupSize * group));
  number_.setVisible(!row->isQualityStep());
  number_.setX(group_.width());
  text_.moveTo(-(group_.width() + (number_.visible() ? number_.width() : 0)) / 2, star_.height() / 2 + 10);
}

UpQualityPointsItem::UpQualityPointsItem() {
  for (auto& item : items_) item = &add(make<UpQualityPointItem>());
}

void UpQualityPointsItem::updateDisplayDirectWidthId(int id, size_t slot) {
  // Tweens still running would drag the stars away from the slots set below.
  clear();
  for (size_t i = 0; i < items_.size(); ++i) {
    put(*items_[i], slots[i]);
    // With id 20 and slot 1 the stars are 19, 20 and 21.
    items_[i]->show(id + static_cast<int>(i) - static_cast<int>(slot));
  }
}

void UpQualityPointsItem::updateDisplayWidthId(int id, Callback<> onComplete) {
  updateDisplayDirectWidthId(id);
  // Without a next star the row stays put and the caller is told at once.
  starData.find(id + 1) ? slide(id, onComplete) : onComplete();
}

// Who leaves on the left comes again on the right.
void UpQualityPointsItem::slide(int id, const Callback<>& onComplete) {
  const auto to = [](UpQualityPointItem& item, const Slot& slot) {
    return Tween::to(item, slideTime, {.x = slot.x, .y = slot.y, .scale = slot.scale});
  };
  const auto comeAgain = [this, id, onComplete] {
    std::ranges::rotate(items_, items_.begin() + 1);
    put(*items_[2], slots[2]);
    items_[2]->setAlpha(0);
    items_[2]->show(id + 2);
    Tween::to(*items_[2], slideTime, {.alpha = 1});
    // Called as the newcomer starts to fade in, not when it is fully there.
    onComplete();
  };
  Tween::to(*items_[0], slideTime, {.alpha = 0});
  to(*items_[1], slots[0]);
  to(*items_[2], slots[1]).ease(Ease::outCircular).onComplete({this, comeAgain});
}

Point UpQualityPointsItem::getCurrentItemPosition() const {
  const auto current = std::ranges::find_if(items_, &UpQualityPointItem::isCurrent);
  return current == items_.end() ? Point() : Point{(*current)->x(), (*current)->y()};
}

void UpQualityPointsItem::clear() {
  for (const UpQualityPointItem* item : items_) Tween::stopAll(*item);
}
