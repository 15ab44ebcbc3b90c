#pragma once
#include <limits>
#include <memory>
#include <optional>
#include <string>

#include "runtime/core/Listeners.h"
#include "runtime/core/Time.h"
#include "runtime/core/Value.h"
#include "runtime/display/Touch.h"
#include "runtime/gpu/Painter.h"

class Sprite;
class Stage;

// A thing on the screen. Its place is that of its pivot in its parent; it turns and scales about the pivot.
class DisplayObject : public Object {
 public:
  float x() const { return x_; }
  float y() const { return y_; }
  float scaleX() const { return scaleX_; }
  float scaleY() const { return scaleY_; }
  float rotation() const { return rotation_; }  // radians, clockwise
  float pivotX() const { return pivotX_; }
  float pivotY() const { return pivotY_; }
  float alpha() const { return alpha_; }
  bool visible() const { return visible_; }
  bool touchable() const { return touchable_; }

  void setX(float x) { moveTo(x, y_); }
  void setY(float y) { moveTo(x_, y); }
  void moveTo(float x, float y) {
    if (x == x_ && y == y_) return;
    x_ = x, y_ = y, moved_ = true;
    if (onStage_) changed_ = true;
  }
  void placeAt(float x, float y) { moveTo(x + pivotX_ * scaleX_, y + pivotY_ * scaleY_); }  // its corner, whatever its pivot
  void setScaleX(float scale) { set(scaleX_, scale); }
  void setScaleY(float scale) { set(scaleY_, scale); }
  void setScale(float scale) { set(scaleX_, scale), set(scaleY_, scale); }
  void setRotation(float radians) { set(rotation_, radians); }
  void setPivot(float x, float y) { set(pivotX_, x), set(pivotY_, y); }
  void setAlpha(float alpha) { set(alpha_, alpha); }
  void setVisible(bool visible) { set(visible_, visible); }
  void setTouchable(bool touchable) { touchable_ = touchable; }  // false: touches pass through it and all it holds

  const std::string& name() const;
  void setName(std::string name);

  // The size in the parent's units, as scale and content make it. Setting it scales, but for objects that lay themselves out.
  virtual float width() const { return bounds().w; }
  virtual float height() const { return bounds().h; }
  virtual void setWidth(float width);
  virtual void setHeight(float height);
  void setSize(float width, float height) { setWidth(width), setHeight(height); }

  // What it covers in its own units, children included; an object may answer a fixed box instead.
  virtual Rect area() const = 0;
  Rect bounds() const { return matrix().bounds(area()); }  // in the parent's units
  Rect boundsIn(const DisplayObject& space) const;

  Affine matrix() const;   // own units to the parent's
  Affine toStage() const;  // own units to the stage's
  Point toStage(Point p) const { return toStage() * p; }
  Point fromStage(Point p) const { return toStage().inverse() * p; }

  Sprite* parent() const { return parent_; }
  Stage* stage() const;
  bool onStage() const { return onStage_; }
  void removeFromParent();

  void setClip(std::optional<Rect> clip);  // in own units; touches outside are not for it either
  std::optional<Rect> clip() const;
  void setRoundMask(bool round);  // the largest circle in the middle of its area
  void setFilter(Filter filter);
  const Filter& filter() const;

  // Touches come from the touched object up to the stage; `touch.stop()` ends the road.
  virtual void touch(Touch& touch);
  Listeners<Touch&>& touched();
  void setTouchGroup(bool group) { touchGroup_ = group; }  // takes its children's touches as its own
  virtual DisplayObject* hit(Point own);                   // who takes a touch at this point, or null
  // Since when it stands for what it does: a tap aimed before that was meant for something else.
  virtual Milliseconds meantSince() const { return std::numeric_limits<double>::lowest(); }

  void paint(Painter& painter, const Pen& parent) const;

  // What the pilot reads: the class, and the text that a player sees.
  virtual const char* kind() const { return "DisplayObject"; }
  virtual std::string shownText() const { return {}; }

  static bool takeChange() { return std::exchange(changed_, false); }  // has anything on the stage changed since the last call
  static void markChanged() { changed_ = true; }

 protected:
  virtual void draw(Painter& painter, const Pen& pen) const = 0;
  virtual void addedToStage() {}
  virtual void removedFromStage() {}
  virtual void setOnStage(bool onStage);
  void change() const {
    asDrawn_ = false;
    if (onStage_) changed_ = true;
  }

 private:
  friend class Sprite;
  template <class T>
  void set(T& field, T value) {
    if (field == value) return;
    field = value;
    change();
  }

  // What few objects have.
  struct Extras {
    std::string name;
    std::optional<Rect> clip;
    bool round = false;
    Filter filter;
    Listeners<Touch&> touched;
  };
  Extras& extras() { return extras_ ? *extras_ : *(extras_ = std::make_unique<Extras>()); }
  void paintAnew(Painter& painter, const Pen& parent, Painter::Trace& trace) const;
  void paintSpecial(Painter& painter, Pen pen) const;
  bool special() const { return extras_ && (extras_->clip || extras_->round || extras_->filter); }

  // First what a frame asks of every object: it lies in one cache line.
  bool onStage_ = false;
  mutable bool asDrawn_ = false, moved_ = false;  // since its parent drew it last
  float x_ = 0, y_ = 0;

  Sprite* parent_ = nullptr;
  std::unique_ptr<Extras> extras_;
  float scaleX_ = 1, scaleY_ = 1, rotation_ = 0, pivotX_ = 0, pivotY_ = 0, alpha_ = 1;
  bool visible_ = true, touchable_ = true, touchGroup_ = false;
  static inline bool changed_ = true;

 protected:
  // Whether it draws the same until change(), wherever it is, or as long as it moves by whole pixels.
  enum class Steady : uint8_t { No, Yes, OnPixels };
  mutable Steady steady_ = Steady::No;
};
