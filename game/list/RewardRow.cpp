/*
 * Lays rewards side by side and scales the whole list to the room it has. For each new set show()
 * first calls fit() with the count, then fills the list.
 */
#include "game/list/RewardRow.h"

namespace {
constexpr float readable = 66;  // the side of a head whose count can still be read

float heightOf(bool named) { return named ? RewardItem::size.y : RewardItem::size.x; }

// Each pair of flags gets a function of its own, since a maker takes no arguments through which it
// could learn them.
template <bool named, bool isShowGet>
Ref<ListRender> item() {
  return make<RewardItem>(named, isShowGet);
}

ScrollScreen::Maker makerOf(const RewardRow::Options& options) {
  if (options.isShowGet) return options.named ? &item<true, true> : &item<false, true>;
  return options.named ? &item<true, false> : &item<false, false>;
}
}  // namespace

RewardRow::RewardRow(float width, const Options& options)
    : width_(width),
      most_(options.side / RewardItem::side),
      height_(heightOf(options.named) * most_),
      options_(options),
      list_(add(make<ScrollScreen>(
          makerOf(options), Point{RewardItem::size.x, heightOf(options.named)}, Point{width, heightOf(options.named)},
          ScrollOptions{
              .layout = ScrollType::HORIZONTAL, .gap = options.gap / most_, .centred = options.middle, .stillIfFits = true}))) {
  // Mirrored by the negative scale, the arrow reaches leftwards from the right end and so stays
  // within the row.
  next_.setX(width);
  next_.setScaleX(-1);
  list_.setArrows(previous_, next_);
  fit(0);
}

// With a dark glow, as some rewards are as golden.
Sprite& RewardRow::addArrow() {
  Sprite& arrow = add(make<Sprite>());
  arrow.add(UITools::createImage("common/window/arrow",
                                 {.x = 1, .y = std::floor(std::min(options_.side, readable) / 2) - 15, .scale = 0.5f}));
  arrow.setFilter(Filter::glow(0x000000, 4));
  arrow.setTouchable(false);
  return arrow;
}

void RewardRow::fit(size_t count) {
  // No gap follows the last reward: with the default options five take 5 * 110 - 10 = 540.
  const float gap = options_.gap / most_, all = static_cast<float>(count) * (RewardItem::size.x + gap) - gap;
  // In a width of 470 those five are scaled by 470 / 540, about 0.87. Below 66 / 99 heads could
  // not be read, so the scale stops there and the list scrolls. The inner min keeps the lower
  // bound from passing the upper one when side is under 66, and the max replaces the negative
  // length of an empty row.
  const float scale = std::clamp(width_ / std::max(1.f, all), std::min(most_, readable / RewardItem::side), most_);
  list_.setScale(scale);
  // The list's width is scaled too, so at 2/3 it must be 705 to fill 470.
  list_.setWidth(width_ / scale);
  list_.setY(std::floor((height_ - heightOf(options_.named) * scale) / 2));
  previous_.setY(list_.y()), next_.setY(list_.y());
}

Ref<RewardRow> UITools::createRewards(const Box& box, const RewardRow::Options& options) {
  auto row = make<RewardRow>(box.w, options);
  row->moveTo(box.x, box.y);
  return row;
}
