#include "game/ui/Layers.h"

#include <functional>

#include "game/ui/BitmapButton.h"
#include "game/ui/ButtonAround.h"
#include "runtime/text/TextInput.h"

namespace {
// As wide and high as a fingertip, at least.
Rect roomOf(const Rect& box) {
  const Point more{std::max(0.f, Layers::fingertip - box.w) / 2, std::max(0.f, Layers::fingertip - box.h) / 2};
  return {box.x - more.x, box.y - more.y, box.w + 2 * more.x, box.h + 2 * more.y};
}

class NearButton {
 public:
  using Pressed = std::function<SpriteButton*(Point)>;
  NearButton(Point finger, Pressed pressed) : finger_(finger), pressed_(std::move(pressed)) {}

  void lookIn(DisplayObject& object) {
    if (!object.visible() || !object.touchable()) return;
    if (auto* button = dynamic_cast<BitmapButton*>(&object)) return weigh(*button);
    const auto* group = dynamic_cast<const Sprite*>(&object);
    for (size_t i = 0; group && i < group->count(); ++i) lookIn(group->child(i));
  }
  // A large one keeps what is nearer to it than to the small one beside it.
  BitmapButton* found() const { return isInRoom_ ? nearest_ : nullptr; }

 private:
  void weigh(BitmapButton& button) {
    constexpr float edge = 1;
    const Rect box = Layers::pictureOf(button);
    if (box.w <= 2 * edge || box.h <= 2 * edge) return;
    const Point spot{std::clamp(finger_.x, box.x + edge, box.right() - edge),
                     std::clamp(finger_.y, box.y + edge, box.bottom() - edge)};
    const float away = std::hypot(spot.x - finger_.x, spot.y - finger_.y);
    const bool isInRoom = roomOf(box).contains(finger_);
    if ((!isInRoom && away >= distance_) || pressed_(spot) != &button) return;
    isInRoom_ |= isInRoom;
    if (away < distance_) distance_ = away, nearest_ = &button;
  }

  const Point finger_;
  const Pressed pressed_;  // by a finger at a point; another thing may lie over a button
  BitmapButton* nearest_ = nullptr;
  float distance_ = Layers::fingertip;
  bool isInRoom_ = false;
};
}  // namespace

Rect Layers::pictureOf(const DisplayObject& button) {
  if (!button.visible() || !button.touchable()) return {};
  const auto* group = dynamic_cast<const Sprite*>(&button);
  if (!group) return button.toStage().bounds(button.area());
  Rect all;
  for (size_t i = 0; i < group->count(); ++i) all = all.unite(pictureOf(group->child(i)));
  return all;
}

DisplayObject* Layers::hit(Point own) {
  DisplayObject* touched = Sprite::hit(own);
  SpriteButton* pressed = buttonAround(touched);
  if (dynamic_cast<const BitmapButton*>(pressed) || dynamic_cast<const TextInput*>(touched)) return touched;
  NearButton near(toStage(own), [this](Point at) { return buttonAround(Sprite::hit(fromStage(at))); });
  if (pressed) {  // a row, say: one of its own
    near.lookIn(*pressed);
  } else {
    const DisplayObject* layer = touched;
    while (layer && layer->parent() != this) layer = layer->parent();
    for (size_t i = layer ? indexOf(*layer) : 0; i < count(); ++i) near.lookIn(child(i));  // what lies lower isn't meant
  }
  return near.found() ? near.found() : touched;
}
