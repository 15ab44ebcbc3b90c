#pragma once
#include "features/hud/TipsMain.h"
#include "game/ui/ProgressBar.h"

// Silver, food and diamonds. An icon beats when there is more of it.
class MainResourceView : public Sprite {
 public:
  MainResourceView();
  void refresh();
  const char* kind() const override { return "MainResourceView"; }

 private:
  struct Store {
    ProgressBar& bar;
    GameText& label;
    Image& icon;
    int64_t last = 0;
    Tween pulse = {};
    void show(int64_t held, int64_t max);
  };
  Store addStore(int goodsType, float y);
  GameText& addDiamonds(float y);

  Store coin_, food_;
  GameText& gold_;
  TipsMain& tips_;
};
