#pragma once
#include "features/activity/pages/ActivityPage.h"

// Gift codes. What the player has typed stays until he changes it.
class ActivitySpecialGiftView : public TabPanel {
 public:
  ActivitySpecialGiftView();
  void panelRefresh() override {}

 private:
  ActivityPageUi ui_{*this, "activitys/panelTitle/title_specialGift"};
  Image& casket_ = add(UITools::createImage("activitys/casket", {.x = 466, .y = 74}));
  GameText& call_ = add(UITools::createTxt("输入对应邀请码， 神秘礼包领到手软！", {.x = 36, .y = 84, .w = 440, .h = 34},
                                           Style::name.in(ColorUtils::GOLD)));
  GameText& about_ = add(UITools::createAutoTxt(
      "<font "
      "color='#fec901'>白银、粮草、钻石、神秘武将</font>，各种道具任你选。没有不敢送，只有不敢想，还有意想不到的幸运大礼哦！",
      {.x = 36, .y = 140, .w = 420, .h = 120}, Style::body));
  Image& line_ = add(UITools::createImage("common/window/line_1", {.x = 20, .y = 306}));
  Image& inputKey_ = add(UITools::createImage("activitys/inputKey", {.x = 265, .y = 322}));
  Scale9Image& inputBg_ = add(UITools::createScale9Image("common/window/input_bg", {.x = 45, .y = 364, .w = 640, .h = 62}));
  TextInput& textInput_ =
      add(UITools::createTxtInput("", {.x = 55, .y = 367, .w = 620, .h = 56}, Style::title.sized(35).middle()));
  BitmapButton& getBtn_ = add(UITools::createBitmapButton("activitys/btn/promptlyGet", {.x = 265, .y = 444}));
  GameText& note_ = add(
      UITools::createTxt("(一种激活码只能使用一次)", {.x = 165, .y = 516, .w = 400, .h = 26}, Style::note.middle().in(0xE9DBBC)));
};
