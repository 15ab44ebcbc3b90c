#pragma once
#include "game/protocol/BattleStart.h"
#include "game/ui/ScrollView.h"
#include "game/window/BaseWindow.h"

struct MatchWipeOutPanelUi {
  Sprite& at;
  Scale9Image& ground = at.add(UITools::createScale9Image("matchWipeOut/window_bg", {.y = 10, .w = 574, .h = 438}));
  Image& title = at.add(UITools::createImage("matchWipeOut/window_title", {.x = 137}));
  Scale9Image& panel = at.add(UITools::createScale9Image("common/window/input_bg", {.x = 20, .y = 70, .w = 535, .h = 365}));
  ScrollView& scrollScreen = at.add(UITools::createScroll({.x = 20, .y = 72, .w = 535, .h = 360}, {.stillIfFits = true}));
  BitmapButton& closeBtn = at.add(UITools::createBitmapButton("common/window/btn_Close", {.x = 504, .y = 2}));
};

// The report of a sweep. It writes itself, line by line, and can be closed once it has ended.
class MatchWipeOutPanel : public BaseWindow, public WayBack {
 public:
  MatchWipeOutPanel();
  bool stepBack() override { return true; }  // it writes on

 protected:
  void open() override;  // data: the U10509
  void clear() override;
  void onCloseHandler() override;

 private:
  struct Line {
    Ref<Sprite> view;
    float height;
    Seconds time;  // until it stands
  };
  using Write = std::function<Line()>;

  static Line title(size_t fight);
  static Line resources(int coin, int troops);
  static Line rewards(const std::vector<RewardTuple>& drops);
  static Line separator();
  static Line complete();
  void nextOne();

  MatchWipeOutPanelUi ui_{content()};
  std::vector<Write> playList_;
  Tween step_;  // to the next line
  size_t played_ = 0;
  float contentH_ = 0;
};
