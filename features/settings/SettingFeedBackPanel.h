#pragma once
#include "game/ui/UITools.h"
#include "game/window/BaseWindow.h"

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
  Scale9Image& field_ =
      content().add(UITools::createScale9Image("common/window/input_bg", {.x = 196, .y = 70, .w = 374, .h = 220}));
  TextInput& text_ = content().add(UITools::createTxtArea("", {.x = 208, .y = 78, .w = 350, .h = 204}, Style::body));
  BitmapButton& send_ = content().add(UITools::createBitmapButton("feedBack/btn_send", {.x = 420, .y = 340}));
};
