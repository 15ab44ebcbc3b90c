#pragma once
#include "game/window/BaseWindow.h"
#include "runtime/text/TextInput.h"

// The player writes to those who run the game.
class SettingFeedBackPanel : public BaseWindow {
 public:
  SettingFeedBackPanel();

 protected:
  void open() override;
  void onCloseHandler() override;

 private:
  void choose(int type);
  void send();
  void sent(bool delivered);

  int type_ = 1;
  Image* ball_ = nullptr;
  TextInput& text_;
  BitmapButton& send_;
};
