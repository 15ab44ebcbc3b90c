/*
 * Builds a chooser in one of two forms, with a label or a number field between the arrows; whether
 * label_ or input_ exists tells the other methods which. An arrow goes through stepBy() to
 * setIndex() and then onChange, while setIndex() called from outside tells nobody.
 */
#include "game/ui/ChooseButton.h"

namespace {
constexpr Rect field{50, 0, 287, 52};
constexpr float rightArrow = 342;

Ref<BitmapButton> arrow(bool right) {
  auto face = make<Sprite>();
  Image& picture = face->add(UITools::createImage("alliance/poIcon"));
  // Mirroring throws the picture to the left of its origin, so it is moved right by its width: one
  // 40 wide runs from 40 back to 0 and fills the same space as the left arrow.
  if (right) picture.setX(picture.width()), picture.setScaleX(-1);
  return UITools::createBitmapButton(Ref<DisplayObject>(face), {.x = right ? rightArrow : 0, .y = -5});
}
}  // namespace

ChooseButton::ChooseButton(std::vector<std::string> labels) : labels_(std::move(labels)) {
  build();
  label_ = UITools::createTxt("", {.x = field.x, .y = field.y, .w = field.w, .h = field.h}, Style::body.middle().level());
  add(label_);
  setIndex(0);
}

ChooseButton::ChooseButton(int step) : step_(step) {
  build();
  input_ = UITools::createTxtInput("0", {.x = field.x, .y = field.y, .w = field.w, .h = field.h}, Style::name.middle());
  input_->setRestrict("0-9");
  // Nine digits reach 999999999 at most, which an int holds, so index() can convert whatever is
  // typed. A wiped field reads as 0 there; isEmpty() tells the two apart.
  input_->setMaxChars(9);
  add(input_);
}

void ChooseButton::build() {
  add(UITools::createScale9Image("common/window/input_bg", {.x = field.x, .y = field.y, .w = field.w, .h = field.h}));
  for (const bool right : {false, true}) add(arrow(right)).onClick = [this, right] { stepBy(right ? 1 : -1); };
}

int ChooseButton::index() const { return input_ ? std::atoi(input_->text().c_str()) : index_; }

bool ChooseButton::isEmpty() const { return input_ && input_->text().empty(); }

void ChooseButton::setIndex(int index) {
  index_ = index;
  if (input_) input_->setText(std::to_string(index));
  else label_->setText(index >= 0 && index < static_cast<int>(labels_.size()) ? labels_[index] : "");
}

void ChooseButton::stepBy(int direction) {
  // With 200 set, 350 typed and a step of 100, the right arrow gives 300. Below zero it stops: 50
  // goes to 0, and from 0 the left arrow changes nothing and calls nobody.
  const int next = std::max(0, index_ + direction * step_);  // whatever has been typed since
  if (next == index_ || (label_ && next >= static_cast<int>(labels_.size()))) return;
  setIndex(next);
  onChange(next);
}

Ref<ChooseButton> UITools::createChooser(std::vector<std::string> labels, const Box& box) {
  auto chooser = make<ChooseButton>(std::move(labels));
  chooser->moveTo(box.x, box.y);
  return chooser;
}

Ref<ChooseButton> UITools::createNumberChooser(const Box& box, int step) {
  auto chooser = make<ChooseButton>(step);
  chooser->moveTo(box.x, box.y);
  return chooser;
}
