/*
 * Writes a number as a row of digit pictures, built anew on every change, then moves the pivot so
 * that x marks the row's start, middle or end.
 */
#include "game/ui/NumberLabel.h"

NumberLabel::NumberLabel(std::string_view path, const Options& options) : path_(path), options_(options) { setNumber(0); }

void NumberLabel::setNumber(int64_t number) {
  number_ = std::max<int64_t>(0, number);
  std::string text = std::to_string(number_);
  // With digits = 3, 7 becomes 007; a longer number gets no zeros.
  text.insert(0, std::max(0, options_.digits - static_cast<int>(text.size())), '0');

  removeAll();
  float step = 0;
  for (const char digit : text) {
    Image& picture = add(UITools::createImage(path_ + digit));
    // The first picture sets the step for the whole row.
    if (step == 0) step = std::trunc(picture.width()) + options_.interval;
    picture.setX(step * static_cast<float>(count() - 1));
  }
  const float width = area().w;
  setPivot(options_.align == Align::Start ? 0 : options_.align == Align::Middle ? std::trunc(width / 2) : width, 0);
}

Ref<NumberLabel> UITools::createNumber(std::string_view path, const Box& box, const NumberLabel::Options& options) {
  auto label = make<NumberLabel>(path, options);
  label->moveTo(box.x, box.y);
  label->setScale(box.scale);
  return label;
}
