#pragma once
#include "game/card/HeadImage.h"
#include "game/goods/GoodsItemVo.h"
#include "game/ui/UITools.h"

// A piece of a treasure: its part of the picture, and a button to take it from somebody as long as it is missing.
class SnatchChipItem : public Sprite {
 public:
  SnatchChipItem();
  void update(const Ref<GoodsItemVo>& chip, const Rect& cutRect);
  bool have() const { return have_; }
  const char* kind() const override { return "SnatchChipItem"; }

 private:
  struct Ui {
    static constexpr float side = 89;
    Sprite& at;
    Image& frame = at.add(UITools::createImage("common/card/reward_bg", {.w = side, .h = side}));
    HeadImage& headImage = at.add(make<HeadImage>());
    Image& numBg = at.add(UITools::createImage("snatch/noNum_bg", {.x = side - 24, .y = -6}));
    GameText& num = at.add(UITools::createTxt("", {.x = side - 24, .y = -6, .w = 30, .h = 30}, Style::body.middle().level()));
  };
  void showTip();
  void snatch();

  Ref<Sprite> content_ = make<Sprite>();
  Ui ui_{*content_};
  BitmapButton& image_ = add(UITools::createBitmapButton(content_));
  BitmapButton& snatchBtn_ = add(UITools::createBitmapButton("snatch/btn_snatch", {.x = (Ui::side - 84) / 2, .y = Ui::side + 3}));
  Ref<GoodsItemVo> equipVo_;
  bool have_ = false;
};
