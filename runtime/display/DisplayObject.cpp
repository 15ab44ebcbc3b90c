/*
 * Gives every display object its transforms, sizing, touch listeners and painting. paint() joins
 * the parent's pen with the object's own matrix and alpha, then calls draw(), by way of
 * paintSpecial() if there is a clip, round mask or filter. paintAnew() wraps paint() and notes
 * whether the result can serve again. Rare properties live in extras_, made by the first setter
 * that needs it, so getters must cope with null.
 */
#include "runtime/display/DisplayObject.h"

#include "runtime/display/Sprite.h"
#include "runtime/display/Stage.h"

namespace {
// The box of the largest circle in the middle of `area`.
Rect circleIn(const Rect& area) {
  const float size = std::min(area.w, area.h);
  // An area of 100 by 60 at the origin gives a box of 60 by 60 at (20, 0).
  return {area.x + (area.w - size) / 2, area.y + (area.h - size) / 2, size, size};
}
}  // namespace

Point Touch::in(const DisplayObject& space) const { return space.fromStage(at); }
Point Touch::beforeIn(const DisplayObject& space) const { return space.fromStage(before); }

// Also true if the finger lifted from something inside the object; false if it lifted from
// nothing.
bool Touch::endsOn(const DisplayObject& object) const {
  const DisplayObject* up = liftedFrom.get();
  while (up && up != &object) up = up->parent();
  return up;
}

const std::string& DisplayObject::name() const {
  static const std::string none;
  return extras_ ? extras_->name : none;
}

void DisplayObject::setName(std::string name) { extras().name = std::move(name); }

void DisplayObject::setWidth(float width) {
  const float own = area().w;
  // Keeps a mirrored object mirrored: an own width of 50 at scale -2, set to 200, gives scale -4.
  // An empty area has no scale that fits and stays as it is.
  if (own > 0) setScaleX(scaleX_ < 0 ? -width / own : width / own);
}

void DisplayObject::setHeight(float height) {
  const float own = area().h;
  if (own > 0) setScaleY(scaleY_ < 0 ? -height / own : height / own);
}

Affine DisplayObject::matrix() const {
  // The shift puts the pivot on (x, y): with x 100, pivot 10 and scale 2 it is 80, and 80 + 10 * 2
  // is 100.
  if (rotation_ == 0) return {scaleX_, 0, 0, scaleY_, x_ - pivotX_ * scaleX_, y_ - pivotY_ * scaleY_};
  const float c = std::cos(rotation_), s = std::sin(rotation_);
  const Affine turned{c * scaleX_, s * scaleX_, -s * scaleY_, c * scaleY_, 0, 0};
  const Point pivot = turned * Point{pivotX_, pivotY_};
  return {turned.a, turned.b, turned.c, turned.d, x_ - pivot.x, y_ - pivot.y};
}

Affine DisplayObject::toStage() const {
  Affine at = matrix();
  for (const DisplayObject* up = parent_; up; up = up->parent_) at = up->matrix() * at;
  return at;
}

Rect DisplayObject::boundsIn(const DisplayObject& space) const { return (space.toStage().inverse() * toStage()).bounds(area()); }

Stage* DisplayObject::stage() const {
  if (!onStage_) return nullptr;
  const DisplayObject* top = this;
  while (top->parent_) top = top->parent_;
  // The cast relies on onStage_ being true only beneath a Stage.
  return const_cast<Stage*>(static_cast<const Stage*>(top));
}

void DisplayObject::removeFromParent() {
  if (parent_) parent_->remove(*this);
}

void DisplayObject::setClip(std::optional<Rect> clip) { extras().clip = clip, change(); }
std::optional<Rect> DisplayObject::clip() const { return extras_ ? extras_->clip : std::nullopt; }
void DisplayObject::setRoundMask(bool round) { extras().round = round, change(); }
void DisplayObject::setFilter(Filter filter) { extras().filter = filter, change(); }

const Filter& DisplayObject::filter() const {
  static const Filter none;
  return extras_ ? extras_->filter : none;
}

Listeners<Touch&>& DisplayObject::touched() { return extras().touched; }

void DisplayObject::touch(Touch& touch) {
  if (extras_) extras_->touched(touch);
}

DisplayObject* DisplayObject::hit(Point own) { return area().contains(own) ? this : nullptr; }

void DisplayObject::setOnStage(bool onStage) {
  if (onStage_ == onStage) return;
  // Set before the hooks run, so they already see the new state.
  onStage_ = onStage;
  onStage ? addedToStage() : removedFromStage();
}

void DisplayObject::paint(Painter& painter, const Pen& parent) const {
  if (!visible_ || alpha_ <= 0) return;
  const Pen pen{parent.at * matrix(), parent.alpha * alpha_, parent.grey, parent.clip, parent.round};
  if (special()) return paintSpecial(painter, pen);
  draw(painter, pen);
}

void DisplayObject::paintAnew(Painter& painter, const Pen& parent, Painter::Trace& trace) const {
  const uint32_t before = painter.quads();
  paint(painter, parent);
  // Compares the number of quads drawn before this object with that of its last painting; a
  // difference means its turn has shifted.
  const bool sameTurn = std::exchange(trace.first, before) == before;  // if not, it may well be another one in the next frame too
  asDrawn_ = sameTurn && steady_ != Steady::No && !special();
  if (asDrawn_) trace = painter.since(before, parent.at * Point{x_, y_}, steady_ == Steady::OnPixels);
}

// Needs extras_, which special() has checked. The pen points at clip and round, so both must live
// until the drawing is over.
void DisplayObject::paintSpecial(Painter& painter, Pen pen) const {
  Rect clip;
  Rect round;
  if (extras_->clip) {
    clip = pen.at.bounds(*extras_->clip);
    // A clip can only narrow the one inherited from the parents.
    if (pen.clip) clip = clip.intersect(*pen.clip);
    if (clip.empty()) return;
    pen.clip = &clip;
  }
  if (extras_->round) {
    round = pen.at.bounds(circleIn(area()));
    pen.round = &round;
  }
  const Filter& filter = extras_->filter;
  if (filter.kind == Filter::Kind::Grey) pen.grey = 255;
  // Grey alone is a matter of the pen and needs no layer.
  if (!filter || filter.kind == Filter::Kind::Grey) return draw(painter, pen);
  if (!painter.beginLayer(pen.at.bounds(area()), filter)) return;
  Pen inner = pen;
  // The layer is drawn at full strength and takes its alpha in endLayer(); otherwise 0.5 would
  // count twice and give 0.25.
  inner.alpha = 1;
  draw(painter, inner);
  painter.endLayer(pen);
}
