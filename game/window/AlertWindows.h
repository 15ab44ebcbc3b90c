#pragma once
#include "game/window/Alert.h"
#include "game/window/BaseWindow.h"

// What an alert is opened with.
struct AlertData {
  Html msg;
  Alert::Answer ok;
  Alert::More more;
  int resType = 0;
  Amount price = 0;
  Html refillMsg;
  Amount refillPrice = 0;
  Alert::Answer refill;
};

// The frame that all four share. Each opening builds the content anew: nothing of an earlier question stays.
class AlertBase : public BaseWindow {
 public:
  AlertBase();

 protected:
  void open() final;
  virtual void build(const AlertData& data) = 0;
  void clear() override { body_->removeAll(); }
  void onCloseHandler() override;

  Sprite& body() { return *body_; }
  void addMessage(const Html& html, float top, float height);
  void addNotTips(Alert::NotTips type);
  BitmapButton& addButton(const std::string& label, const Rect& box, const Alert::Answer& answer);
  void answer(const Alert::Answer& answer);

 private:
  void look();  // is it still the question that was asked?
  Ref<Sprite> body_ = make<Sprite>();
};

class AlertMsg1 : public AlertBase {  // confirm or cancel
  void build(const AlertData& data) override;
};
class AlertMsg2 : public AlertBase {  // a notice
  void build(const AlertData& data) override;
};
