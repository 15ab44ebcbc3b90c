#pragma once
#include "features/growth/HeroPreview.h"
#include "features/growth/upStar/UpStar.h"
#include "features/growth/upStar/UpStarStage.h"
#include "game/window/BaseWindow.h"

struct UpStarViewUi {
  Sprite& at;
  Scale9Image& bigBg = at.add(UITools::createScale9Image("upStar/bigBg", {.x = 10, .y = 60, .w = 936, .h = 566}));
  GameText& hadGod = at.add(UITools::createTxt("", {.x = 328, .y = 528, .w = 300, .h = 30}, Style::body.middle()));
  GameText& starLev = at.add(UITools::createTxt("", {.x = 640, .y = 584, .w = 290, .h = 30}, Style::body.end()));
  BitmapButton& upStar = at.add(UITools::createBitmapButton("upStar/upStarBtn", {.x = 399, .y = 562}));
  UpStarStage& stage = at.add(make<UpStarStage>());
};

// A hero gains a star for copies of himself and god souls. Opened with him, or with nothing for the one it last showed.
class UpStarPanel : public BaseWindow {
 public:
  UpStarPanel();
  const char* kind() const override { return "UpStarPanel"; }

 protected:
  void open() override;
  void clear() override;

 private:
  void panelUpdate(bool refill);  // the places are filled anew, or stay as they are
  void showLoading();
  void endLoading();
  void update();
  void showStones();
  void updateGulpItemHead();
  void bagUpdate();
  void showPreview();
  void upStar();
  void upStarSucceed(const Ref<GoodsItemVo>& before);
  void changeHero(int place);

  UpStarViewUi ui_{content()};
  Ref<GoodsItemVo> hero_;
  HeroStage shown_;
  HeroPreview preview_;
  Tween unnoticed_, loading_;  // the preview is on its way; after a while the player is told
};
