#pragma once
#include <concepts>
#include <cstddef>
#include <cstdint>
#include <type_traits>
#include <utility>

// What can be shown, shared or called back. One from make() lives as long as a Ref holds it; a member, a static or a
// local lives as its scope says. Either can be watched by a WeakRef, so nobody ever calls a dead one.
class Object {
 public:
  Object() { ++live_; }
  Object(const Object&) : Object() {}
  Object& operator=(const Object&) { return *this; }
  virtual ~Object() {
    expire();
    --live_;
  }

  static size_t live() { return live_; }

 private:
  template <class T> friend class Ref;
  template <class T> friend class WeakRef;
  template <class T, class... A> friend auto make(A&&... args);

  struct Anchor {
    Object* object;
    uint32_t watchers;
  };

  void retain() { ++refs_; }
  void release() {
    if (--refs_ || !counted_) return;
    expire();  // first, so that a destructor's calls find nobody at home
    delete this;
  }
  Anchor* anchor() {
    if (!anchor_) anchor_ = new Anchor{this, 1};
    return anchor_;
  }
  void expire() {
    if (Anchor* anchor = std::exchange(anchor_, nullptr)) {
      anchor->object = nullptr;
      if (!--anchor->watchers) delete anchor;
    }
  }

  Anchor* anchor_ = nullptr;
  uint32_t refs_ = 0;
  bool counted_ = false;  // only what make() built may be deleted by its last Ref
  static inline size_t live_ = 0;
};

template <class T>
class Ref {
 public:
  Ref() = default;
  Ref(std::nullptr_t) {}
  explicit Ref(T* object) : object_(object) {
    if (Object* counted = object_) counted->retain();
  }
  Ref(const Ref& other) : Ref(other.object_) {}
  Ref(Ref&& other) noexcept : object_(std::exchange(other.object_, nullptr)) {}
  template <class U> requires std::convertible_to<U*, T*>
  Ref(const Ref<U>& other) : Ref(other.get()) {}
  template <class U> requires std::convertible_to<U*, T*>
  Ref(Ref<U>&& other) : object_(other.detach()) {}
  ~Ref() { reset(); }
  Ref& operator=(Ref other) noexcept {
    std::swap(object_, other.object_);
    return *this;
  }

  void reset() {
    if (Object* object = std::exchange(object_, nullptr)) object->release();
  }
  T* detach() { return std::exchange(object_, nullptr); }
  T* get() const { return object_; }
  T& operator*() const { return *object_; }
  T* operator->() const { return object_; }
  explicit operator bool() const { return object_; }
  template <class U> bool operator==(const Ref<U>& other) const { return object_ == other.get(); }
  bool operator==(const T* other) const { return object_ == other; }

 private:
  T* object_ = nullptr;
};

template <class T, class... A>
auto make(A&&... args) {
  T* object = new T(std::forward<A>(args)...);
  Ref<T> ref(object);
  static_cast<Object*>(object)->counted_ = true;
  return ref;
}

// May be gone: `if (Ref<T> card = chosen.lock())`.
template <class T>
class WeakRef {
 public:
  WeakRef() = default;
  WeakRef(T* object) : anchor_(object ? static_cast<Object*>(const_cast<std::remove_const_t<T>*>(object))->anchor() : nullptr) {
    watch();
  }
  WeakRef(T& object) : WeakRef(&object) {}
  template <class U> requires std::convertible_to<U*, T*>
  WeakRef(const Ref<U>& object) : WeakRef(object.get()) {}
  WeakRef(const WeakRef& other) : anchor_(other.anchor_) { watch(); }
  WeakRef(WeakRef&& other) noexcept : anchor_(std::exchange(other.anchor_, nullptr)) {}
  ~WeakRef() {
    if (anchor_ && !--anchor_->watchers) delete anchor_;
  }
  WeakRef& operator=(WeakRef other) noexcept {
    std::swap(anchor_, other.anchor_);
    return *this;
  }

  T* get() const { return anchor_ ? static_cast<T*>(anchor_->object) : nullptr; }
  Ref<T> lock() const { return Ref<T>(get()); }
  // A member can't be kept.
  Ref<T> keep() const { return Ref<T>(get() && static_cast<Object*>(get())->counted_ ? get() : nullptr); }
  explicit operator bool() const { return get(); }
  bool operator==(const WeakRef& other) const { return anchor_ == other.anchor_; }

 private:
  void watch() {
    if (anchor_) ++anchor_->watchers;
  }
  Object::Anchor* anchor_ = nullptr;
};
