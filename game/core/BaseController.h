#pragma once
#include "game/core/App.h"

// Joins bus messages to a feature's screens. The feature's facade calls registerEvent() once, at start-up.
class BaseController : public Object {
 public:
  virtual void registerEvent() {}
};

// One that owns its view: made on the first open, kept when it closes, dropped when `dispose` is set or the closer asks for it.
template <class View>
class ViewController : public BaseController {
 public:
  explicit ViewController(bool dispose = false) : dispose_(dispose) {}
  bool hasShow() const { return hasShow_; }
  View* view() const { return view_.get(); }

 protected:
  // `data` reaches the view's open() as its parameters; a list is spread over them.
  void openHandler(const Value& data) {
    hasShow_ = true;
    if (!view_) view_ = make<View>();
    Callback<const Value&>(view_.get(), &View::open)(data.list().size() == 1 ? data.at(0) : data);
  }
  void closeHandler(const Value& data) {
    hasShow_ = false;
    const Ref<View> view = view_;
    if (view) view->close();
    if (!dispose_ && !data) return;
    if constexpr (requires { view->dispose(); }) {
      if (view) view->dispose();
    }
    view_.reset();
  }

 private:
  Ref<View> view_;
  bool dispose_, hasShow_ = false;
};
