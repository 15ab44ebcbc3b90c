#pragma once
#include <functional>

#include "runtime/core/Callback.h"

// What a widget does for the one who owns it: a bare lambda, which may leave out the parameters it doesn't need.
template <class... Args>
class Action {
 public:
  Action() = default;
  template <class F> requires(!std::same_as<std::remove_cvref_t<F>, Action>)
  Action(F function) {
    *this = std::move(function);
  }
  template <class F>
  Action& operator=(F function) {
    call_ = [function = std::move(function)](Args... args) mutable { detail::callWith(function, std::forward<Args>(args)...); };
    return *this;
  }
  Action& operator=(std::nullptr_t) {
    call_ = nullptr;
    return *this;
  }
  explicit operator bool() const { return static_cast<bool>(call_); }
  void operator()(Args... args) const {
    if (const auto call = call_) call(std::forward<Args>(args)...);  // a copy: it may be replaced meanwhile
  }

 private:
  std::function<void(Args...)> call_;
};
