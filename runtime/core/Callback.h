#pragma once
#include <array>
#include <cstddef>
#include <cstring>
#include <memory>
#include <tuple>
#include <type_traits>
#include <utility>

#include "runtime/core/Ref.h"

namespace detail {
// clang-format off
template <class F> struct Signature : Signature<decltype(&F::operator())> {};
template <class R, class... P> struct Signature<R (*)(P...)> { using Params = std::tuple<P...>; };
template <class T, class R, class... P> struct Signature<R (T::*)(P...)> { using Params = std::tuple<P...>; };
template <class T, class R, class... P> struct Signature<R (T::*)(P...) const> { using Params = std::tuple<P...>; };
// clang-format on

// A parameter takes what is given as it is, or asks a Value to be read as its type.
template <class Param, class Arg>
decltype(auto) pass(Arg&& arg) {
  if constexpr (std::is_convertible_v<Arg, Param>) {
    return std::forward<Arg>(arg);
  } else {
    return arg.template to<std::remove_cvref_t<Param>>();
  }
}

// Calls `f` with as many of the arguments as it has parameters.
template <class F, class... Args>
void callWith(F&& f, Args&&... args) {
  using Params = typename Signature<std::remove_cvref_t<F>>::Params;
  auto given = std::forward_as_tuple(std::forward<Args>(args)...);
  [&]<size_t... I>(std::index_sequence<I...>) {
    f(pass<std::tuple_element_t<I, Params>>(std::get<I>(std::move(given)))...);
  }(std::make_index_sequence<std::tuple_size_v<Params>>{});
}
}  // namespace detail

// An object and what it does: {this, &Panel::refresh}, or {this, [..] {..}} for a step that belongs to this object.
// It holds the object weakly: once that is gone, calling it does nothing. Two of the same method are equal; a closure equals only
// its own copies.
template <class... Args>
class Callback {
 public:
  Callback() = default;
  Callback(std::nullptr_t) {}

  template <class T, class M> requires std::is_member_function_pointer_v<M>
  Callback(T* object, M method)
      : owner_(object), call_([](const Callback& self, Args... args) {
          M method;
          std::memcpy(&method, self.method_.data(), sizeof method);
          T* target = static_cast<T*>(self.owner_.get());
          detail::callWith(Bound<T, M>{target, method}, std::forward<Args>(args)...);
        }) {
    static_assert(sizeof method <= sizeof method_);
    std::memcpy(method_.data(), &method, sizeof method);
  }

  template <class T, class F> requires std::is_class_v<F>
  Callback(T* owner, F closure) : Callback(std::move(closure), 0) {
    owner_ = WeakRef<Object>(owner);
  }

  // Plain functions and lambdas without captures need no owner.
  template <class F> requires(std::is_function_v<std::remove_pointer_t<F>> || (std::is_class_v<F> && std::is_empty_v<F>))
  Callback(F function) : free_(true) {
    if constexpr (std::is_class_v<F>) {
      call_ = [](const Callback&, Args... args) { detail::callWith(F{}, std::forward<Args>(args)...); };
    } else {
      std::memcpy(method_.data(), &function, sizeof function);
      call_ = [](const Callback& self, Args... args) {
        F function;
        std::memcpy(&function, self.method_.data(), sizeof function);
        detail::callWith(function, std::forward<Args>(args)...);
      };
    }
  }

  // The object stays alive until its call returns, whatever the call closes or disposes.
  void operator()(Args... args) const {
    if (!call_) return;
    const Ref<Object> owner = owner_.keep();
    const std::shared_ptr<void> closure = closure_;
    if (owner_ || free_) call_(*this, std::forward<Args>(args)...);
  }

  bool alive() const { return call_ && (free_ || owner_); }
  bool belongsTo(const Object& object) const { return owner_.get() == &object; }
  explicit operator bool() const { return alive(); }
  bool operator==(const Callback& other) const {
    return call_ == other.call_ && owner_ == other.owner_ && method_ == other.method_ && closure_ == other.closure_;
  }

 private:
  template <class T, class M>
  struct Bound;
  template <class T, class C, class R, class... P>
  struct Bound<T, R (C::*)(P...)> {
    T* object;
    R (C::*method)(P...);
    R operator()(P... p) const { return (object->*method)(std::forward<P>(p)...); }
  };
  template <class T, class C, class R, class... P>
  struct Bound<T, R (C::*)(P...) const> {
    T* object;
    R (C::*method)(P...) const;
    R operator()(P... p) const { return (object->*method)(std::forward<P>(p)...); }
  };

  template <class F>
  Callback(F closure, int)
      : closure_(std::make_shared<F>(std::move(closure))), call_([](const Callback& self, Args... args) {
          detail::callWith(*static_cast<F*>(self.closure_.get()), std::forward<Args>(args)...);
        }) {}

  WeakRef<Object> owner_;
  std::array<std::byte, 2 * sizeof(void*)> method_{};
  std::shared_ptr<void> closure_;
  void (*call_)(const Callback&, Args...) = nullptr;
  bool free_ = false;
};

// One that can be told again to replace it or take it away: a method or a plain function, never a closure.
template <class... Args>
class MethodCallback : public Callback<Args...> {
 public:
  template <class T, class M> requires std::is_member_function_pointer_v<M>
  MethodCallback(T* object, M method) : Callback<Args...>(object, method) {}
  template <class F> requires std::is_function_v<std::remove_pointer_t<F>>
  MethodCallback(F function) : Callback<Args...>(function) {}
};
