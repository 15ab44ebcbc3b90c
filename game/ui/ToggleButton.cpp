/*
 * Keeps two-faced buttons and their pool in step. A tap goes through clicked() to setSelected(),
 * which changes the face, tells onChange and then the pool. The pool answers with showSelected(),
 * which tells nobody, so the news doesn't run in a circle.
 */
#include "game/ui/ToggleButton.h"

ToggleButton::ToggleButton(const Faces& faces, float w, float h)
    : BitmapButton(UITools::createScale9Image(faces.off, {.w = w, .h = h})), off_(faces.off), on_(faces.on) {
  setName(off_);
}

void ToggleButton::showSelected(bool selected) {
  selected_ = selected;
  setTexture(selected ? on_ : off_);
  setName(selected ? on_ : off_);
}

void ToggleButton::setSelected(bool selected) {
  showSelected(selected);
  onChange(selected);
  tellPool_(this);
}

void ToggleButton::clicked(const ButtonEvent& event) {
  // In a pool, a tap on the button that is on sets it off for a moment: its onChange hears false,
  // then the pool shows it on again.
  setSelected(!selected_);
  if (!id.empty()) sendButtonClick();
  BitmapButton::clicked(event);
}

TogglePool::TogglePool(std::initializer_list<std::reference_wrapper<ToggleButton>> buttons) {
  for (ToggleButton& button : buttons) {
    // The list is still empty only for the first button, so that one starts on, in line with
    // index_ 0.
    button.showSelected(buttons_.empty());
    button.tellPool_ = {this, &TogglePool::changed};
    buttons_.emplace_back(button);
  }
}

void TogglePool::setIndex(int index) {
  // An index out of range throws; a button that is gone changes nothing.
  if (const Ref<ToggleButton> button = buttons_.at(index).lock()) button->setSelected(true);
}

void TogglePool::showIndex(int index) {
  index_ = index;
  for (size_t i = 0; i < buttons_.size(); ++i) {
    if (ToggleButton* button = buttons_[i].get()) button->showSelected(static_cast<int>(i) == index);
  }
}

void TogglePool::changed(ToggleButton* button) {
  showIndex(static_cast<int>(std::ranges::find(buttons_, button, &WeakRef<ToggleButton>::get) - buttons_.begin()));
  onChange(index_);
}

Ref<ToggleButton> UITools::createToggle(const ToggleButton::Faces& faces, const Box& box) {
  auto toggle = make<ToggleButton>(faces, box.w, box.h);
  toggle->placeAt(box.x, box.y);
  return toggle;
}

Ref<ToggleButton> UITools::createTextToggle(std::string_view label, const Box& box) {
  auto toggle = createToggle({"common/window/btn_noneChoose", "common/window/btn_choose"}, box);
  toggle->setLabel(label, 20);
  return toggle;
}

Ref<ToggleButton> UITools::createCheckBox(const Box& box) {
  // Each side has its own default: a width of 40 alone gives 40 by 63.
  const Box size{.x = box.x, .y = box.y, .w = box.w != 0 ? box.w : 63, .h = box.h != 0 ? box.h : 63};
  return createToggle({"common/window/gouNone", "common/window/gouHas"}, size);
}
