/*
 * Shows a value as a share of its maximum by stretching a fill or sliding it through a clipped
 * room. set() stores the numbers, writes the label and starts a tween, which hands lengths to
 * fillTo(), where the fill is changed. What moves is the length and not the value, so a new set()
 * goes on from where the fill is just then.
 */
#include "game/ui/ProgressBar.h"

namespace {
constexpr float shortest = 3;  // of a stretched fill: below it there is nothing to see
}

ProgressBar::ProgressBar(const Ref<DisplayObject>& background, const Ref<DisplayObject>& fill, const Options& options)
    : options_(options), fill_(fill), full_(options.slides ? fill->width() : background->width() - options.left - options.right) {
  add(background);
  Sprite& room = add(make<Sprite>());
  room.moveTo(options.left, options.top);
  // A sliding fill is pushed out of this room, and the clip hides what has not been reached.
  if (options.slides) room.setClip(Rect{0, 0, full_, fill->height()});
  room.add(fill);
  if (options.foreground) add(options.foreground);
  if (options.label) {
    label_ = UITools::createTxt("", {.x = options.left, .y = options.top + fill->height() / 2 - 15, .w = full_, .h = 30},
                                {.align = Align::Middle,
                                 .color = options.labelColor,
                                 .size = options.labelSize,
                                 .font = "test_fzhl",
                                 .down = Align::Middle});
    label_->setEdge(onPictures);
    add(label_);
  }
  fillTo(0);
}

// In whole pixels. A sliding fill shows the one that is only partly reached: the last hit point can be seen.
float ProgressBar::target() const {
  // Without a maximum the bar is empty, and nothing is divided by 0.
  if (max_ <= 0) return 0;
  // With full_ at 200, 1 of 1000 is 0.2 pixels: 1 for a sliding fill, 0 for a stretched one. A
  // value above the maximum fills the bar, while the label still tells it.
  const double pixels = static_cast<double>(full_) * static_cast<double>(std::min(value_, max_)) / static_cast<double>(max_);
  return static_cast<float>(options_.slides ? std::ceil(pixels) : std::floor(pixels));
}

void ProgressBar::set(int64_t value, int64_t max) {
  value_ = std::max(int64_t{0}, value);
  max_ = max;
  setLabel(std::to_string(value_) + "/" + std::to_string(max_));
  // Before the early return, or an old motion would go on to its old goal.
  motion_.stop();
  const float way = std::abs(target() - length_);
  if (options_.speed <= 0 || way <= 0) return fillTo(target());
  // 60 pixels at a speed of 120 take half a second.
  motion_ = Tween::number(length_, target(), way / options_.speed, {this, &ProgressBar::fillTo}).ease(Ease::linear);
}

void ProgressBar::jumpTo(int64_t value) {
  set(value, max_);
  motion_.stop();
  fillTo(target());
}

void ProgressBar::setLabel(std::string_view text) {
  if (label_) label_->setText(text);
}

void ProgressBar::fillTo(double length) {
  length_ = static_cast<float>(length);
  if (!options_.slides) fill_->setWidth(length_);
  fill_->setVisible(options_.slides || length_ >= shortest);
  const float hidden = full_ - length_;
  // With full_ at 200 and a length of 50, hidden is 150: from the right the fill starts at 150, a
  // sliding one from the left at -150.
  fill_->setX(options_.fromRight ? hidden : options_.slides ? -hidden : 0);
}

Ref<ProgressBar> UITools::createBar(const Ref<DisplayObject>& background, const Ref<DisplayObject>& fill, const Box& box,
                                    const ProgressBar::Options& options) {
  auto bar = make<ProgressBar>(background, fill, options);
  bar->moveTo(box.x, box.y);
  return bar;
}

Ref<ProgressBar> UITools::createBar(const Box& box, ProgressBar::Options options) {
  options.left = options.right = 5;
  options.top = 6;
  return createBar(createScale9Image("common/window/bar_bg", {.w = box.w}), createScale9Image("common/window/bar"), box, options);
}
