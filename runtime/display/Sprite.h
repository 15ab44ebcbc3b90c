#pragma once
#include <vector>

#include "runtime/display/DisplayObject.h"

// A container: it owns its children and draws them in order, the last on top.
class Sprite : public DisplayObject {
 public:
  ~Sprite() override;

  // Adding what is here already brings it to the top.
  template <class T>
  T& add(const Ref<T>& child) {
    return addAt(child, children_.size());
  }
  template <class T>
  T& addAt(const Ref<T>& child, size_t index) {
    insert(child, index);
    return *child;
  }
  template <class T>
  T& addBelow(const Ref<T>& child, const DisplayObject& sibling) {
    return addAt(child, indexOf(sibling));
  }

  void remove(DisplayObject& child);
  void removeAll();
  size_t count() const { return children_.size(); }
  DisplayObject& child(size_t index) const { return *children_[index].object; }
  size_t indexOf(const DisplayObject& child) const;  // count() when it is not here
  DisplayObject* find(std::string_view name) const;  // the first of that name, at any depth

  Rect area() const override;
  DisplayObject* hit(Point own) override;
  const char* kind() const override { return "Sprite"; }

 protected:
  void draw(Painter& painter, const Pen& pen) const override;
  void setOnStage(bool onStage) override;

 private:
  void insert(Ref<DisplayObject> child, size_t index);
  void take(size_t index);

  struct Child {
    Ref<DisplayObject> object;
    mutable Painter::Trace trace;  // of what it drew last
    const DisplayObject* get() const { return object.get(); }
  };
  std::vector<Child> children_;
  mutable Painter::Sight sight_;  // when they were drawn last
};
