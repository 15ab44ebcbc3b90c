#pragma once
#include "features/adventures/tales/Tales.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

// A chapter: how far the player has come, or what opens it.
class HeroStoryItem : public ListRender {
 public:
  static constexpr Point size{274, 440};
  HeroStoryItem();

 protected:
  void update() override;

 private:
  Image& card_ = add(make<Image>());
  Image& title_ = add(make<Image>());
  Sprite& open_ = add(make<Sprite>());
  Image& label_ = open_.add(UITools::createImage("heroStory/label_collected", {.x = 42, .y = 372}));
  GameText& completed_ =
      open_.add(UITools::createTxt("", {.x = 146, .y = 372, .w = 90, .h = 40}, Style::name.in(ColorUtils::YELLOW).level()));
  Sprite& closed_ = add(make<Sprite>());
  Quad& shade_ = closed_.add(make<Quad>(size.x - 12, size.y - 12, ColorUtils::BLACK));
  Image& notOpen_ = closed_.add(UITools::createImage("heroStory/label_closed", {.x = 57, .y = 116}));
  GameText& tips_ = closed_.add(UITools::createTxt("", {.x = 12, .y = 378, .w = 250, .h = 44}, Style::note.middle()));
};

struct HeroStoryPanelUi {
  Sprite& at;
  Scale9Image& bar = at.add(UITools::createScale9Image("common/window/input_bg", {.x = 20, .y = 62, .w = 916, .h = 38}));
  GameText& about =
      at.add(UITools::createAutoTxt("<font color='#ffc900'>说明： </font>挑战名将副本可获得对应历史名将，满足条件后解锁新章节",
                                    {.x = 36, .y = 68, .w = 880, .h = 28}, Style::body));
  ScrollScreen& chapters = at.add(
      UITools::createList<HeroStoryItem>({.x = 20, .y = 110, .w = 916, .h = 440},
                                         {.layout = ScrollType::HORIZONTAL, .gap = 20, .centred = true, .stillIfFits = true}));
  Scale9Image& foot = at.add(UITools::createScale9Image("common/window/input_bg", {.x = 20, .y = 562, .w = 916, .h = 56}));
  GameText& label =
      at.add(UITools::createTxt("剩余挑战次数：", {.x = 330, .y = 574, .w = 170, .h = 34}, Style::name.in(ColorUtils::YELLOW)));
  GameText& count = at.add(UITools::createTxt("", {.x = 500, .y = 574, .w = 80, .h = 34}, Style::name.middle()));
  BitmapButton& add = at.add(UITools::createBitmapButton("heroStory/btn_add", {.x = 590, .y = 567}));
};

class HeroStoryPanel : public BaseWindow {
 public:
  HeroStoryPanel();

 protected:
  void open() override;

 private:
  void update();
  HeroStoryPanelUi ui_{content()};
};
