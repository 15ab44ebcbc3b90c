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
  template <class... Data>
  void openHandler(const Data&... data) {
    hasShow_ = true;
    if (!view_) view_ = make<View>();
    view_->open(data...);
  }
  void closeHandler(bool dispose = false) {
    hasShow_ = false;
    const Ref<View> view = view_;
    if (view) view->close();
    if (!dispose_ && !dispose) return;
    if constexpr (requires { view->dispose(); }) {
      if (view) view->dispose();
    }
    view_.reset();
  }

  // What the view hears while it is shown: one of its methods, or what is done with it.
  //   viewHears(CityMsg::HARVESTED, &CityPanel::harvested);
  template <class... Data, class Answer>
  void viewHears(const Msg<Data...>& message, Answer answer) {
    App::gameBus.registerMsg(message, {this, [this, answer](const Data&... data) {
                                         const Ref<View> view = hasShow_ ? view_ : nullptr;
                                         if (view) tell(*view, answer, data...);
                                       }});
  }

 private:
  template <class Answer, class... Data>
  static void tell(View& view, Answer answer, const Data&... data) {
    if constexpr (std::is_member_function_pointer_v<Answer>) {
      Callback<const Data&...>(&view, answer)(data...);
    } else {
      detail::callWith(answer, view, data...);
    }
  }

  Ref<View> view_;
  bool dispose_, hasShow_ = false;
};
