/*
 * Keeps an ordered list of children and walks it for drawing, touch, bounds and search. The list
 * changes in insert() and take(), which keep the child's parent_ in step with it and call
 * change(). Drawing runs from the first child to the last and the hit test from the last to the
 * first, so what is seen on top is touched first. draw() leaves a trace per child, and the next
 * draw() uses it to keep or shift what hasn't changed.
 */
#include "runtime/display/Sprite.h"

// Others may still hold a child, so its pointer to this sprite has to be cleared.
Sprite::~Sprite() {
  for (auto& child : children_) child.object->parent_ = nullptr;
}

void Sprite::insert(Ref<DisplayObject> child, size_t index) {
  // The walk starts with this sprite itself. A loop of parents would keep every walk up the tree
  // from ending.
  for (const DisplayObject* up = this; up; up = up->parent()) {
    if (up != child.get()) continue;
    return Log::once("an object can't be added to itself or into what it holds");
  }
  const Ref<Sprite> self(this);
  if (child->parent_ == this) {
    // Turns only the stretch between the old and the new place: of A B C D, moving A to index 2
    // gives B C A D. The trace travels with its child.
    const auto from = children_.begin() + indexOf(*child);
    const auto to = children_.begin() + std::min(index, children_.size() - 1);
    from < to ? std::rotate(from, from + 1, to + 1) : std::rotate(to, from, from + 1);
    return change();
  }
  child->removeFromParent();
  child->parent_ = this;
  children_.insert(children_.begin() + std::min(index, children_.size()), Child{child});
  child->setOnStage(onStage());
  change();
}

void Sprite::remove(DisplayObject& child) {
  if (const size_t index = indexOf(child); index < children_.size()) take(index);
}

void Sprite::take(size_t index) {
  // Holds the child, as erasing the entry may drop the last other reference. The child is out of
  // the list and without a parent before it hears that it has left the stage.
  const Ref<DisplayObject> gone = children_[index].object;
  children_.erase(children_.begin() + index);
  gone->parent_ = nullptr;
  change();
  gone->setOnStage(false);
}

void Sprite::removeAll() {
  while (!children_.empty()) take(children_.size() - 1);
}

size_t Sprite::indexOf(const DisplayObject& child) const {
  return std::ranges::find(children_, &child, &Child::get) - children_.begin();
}

// Goes depth first: a match deep inside the first child wins over the second child itself.
DisplayObject* Sprite::find(std::string_view name) const {
  for (const auto& [child, trace] : children_) {
    if (child->name() == name) return child.get();
    const auto* group = dynamic_cast<const Sprite*>(child.get());
    if (DisplayObject* found = group ? group->find(name) : nullptr) return found;
  }
  return nullptr;
}

Rect Sprite::area() const {
  Rect all;
  for (const auto& [child, trace] : children_) {
    if (child->visible()) all = all.unite(child->bounds());
  }
  return clip() ? all.intersect(*clip()) : all;
}

DisplayObject* Sprite::hit(Point own) {
  for (size_t i = children_.size(); i-- > 0;) {
    DisplayObject& child = *children_[i].object;
    if (!child.visible() || !child.touchable()) continue;
    // The clip of a child is in the child's own coordinates, so the point is converted before it
    // is tested.
    const Point inside = child.matrix().inverse() * own;
    if (child.clip() && !child.clip()->contains(inside)) continue;
    if (DisplayObject* found = child.hit(inside)) return touchGroup_ ? this : found;
  }
  return nullptr;
}

void Sprite::draw(Painter& painter, const Pen& pen) const {
  if (pen.masked()) {  // what is seen of them changes with their place
    for (const Child& child : children_) child.object->paint(painter, pen);
    return;
  }
  const bool sameLook = painter.stillLooks(sight_, pen);
  const bool samePlace = pen.at.tx == sight_.pen.at.tx && pen.at.ty == sight_.pen.at.ty;
  for (const auto& [child, trace] : children_) {
    // A child that looks the same is not painted again: it stays untouched if neither it nor this
    // sprite has moved, and otherwise its trace is shifted to the new origin.
    const bool kept = sameLook && child->asDrawn_ && painter.keep(trace);
    if (kept && samePlace && !child->moved_) continue;
    if (kept) painter.move(trace, pen.at * Point{child->x_, child->y_});
    else child->paintAnew(painter, pen, trace);
    child->moved_ = false;
  }
  sight_ = painter.sight(pen);
}

void Sprite::setOnStage(bool onStage) {
  DisplayObject::setOnStage(onStage);
  const auto children = children_;  // a child may leave when it hears of it
  for (const auto& [child, trace] : children) {
    // Skips a child that has left meanwhile, as take() has told it already.
    if (child->parent_ == this) child->setOnStage(onStage);
  }
}
