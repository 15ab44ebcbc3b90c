#pragma once
#include "features/adventures/tales/Tales.h"
#include "game/card/GoodsHead.h"
#include "game/ui/ScrollScreen.h"

// A hero whom the achievement takes; dark while cards of him are missing.
class HeroStoryChapterHeroItem : public Sprite {
 public:
  static constexpr float width = 85;
  HeroStoryChapterHeroItem();
  void show(const HeroStoryNeedHeroVo& hero, bool isActivate);

 private:
  GoodsHead& head_ = add(UITools::createHead({.w = 82}, {.showName = false, .openTips = true, .isShowGet = false}));
  Quad& mask_ = add(make<Quad>(74.f, 74.f, ColorUtils::BLACK));
};

class HeroStoryChapterActiveItem : public ListRender {
 public:
  static constexpr Point size{514, 143};
  HeroStoryChapterActiveItem();

 protected:
  void update() override;

 private:
  void activate();

  Scale9Image& ground_ = add(UITools::createScale9Image("common/window/item_frame_1", {.w = size.x, .h = size.y}));
  GameText& name_ = add(UITools::createAutoTxt("", {.x = 14, .y = 8, .w = 20, .h = 30},
                                               Style::name.sized(22).in(ColorUtils::YELLOW), Grow::Across));
  GameText& heroes_ = add(UITools::createAutoTxt("", {.y = 12, .w = 270, .h = 26}, Style::note));
  GameText& bonus_ =
      add(UITools::createTxt("", {.x = 340, .y = 11, .w = 162, .h = 28}, Style::body.sized(18).end().in(ColorUtils::BLUE)));
  BitmapButton& activate_ = add(UITools::createBitmapButton("heroStoryChapter/btn_activate", {.x = 378, .y = 68}));
  Image& activated_ = add(UITools::createImage("heroStoryChapter/activated", {.x = 378, .y = 58}));
  Sprite& row_ = add(make<Sprite>());
  std::vector<Ref<HeroStoryChapterHeroItem>> heads_;
};
