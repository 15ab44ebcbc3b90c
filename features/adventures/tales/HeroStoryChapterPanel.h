#pragma once
#include "features/adventures/tales/HeroStoryChapterActiveItem.h"
#include "game/card/HeadImage.h"
#include "game/window/BaseWindow.h"
#include "game/window/names/Adventures.h"

// The general whom one meets in the chapter's dungeon.
struct HeroStoryChapterInfoViewUi {
  static constexpr Rect picture{62, 40, 384, 430};
  Sprite& at;
  Image& hall = at.add(UITools::createImage("heroStoryChapter/hall", {.x = 14, .y = 62}));
  BigCardImage& card = at.add(make<BigCardImage>(picture));
  Image& nameBg = at.add(UITools::createImage("heroStoryChapter/nameBg", {.x = 24, .y = 72}));
  GameText& name = at.add(UITools::createAutoTxt("", {.x = 33, .y = 88, .w = 28, .h = 30}, Style::name, Grow::Down));
  GameText& diff = at.add(UITools::createAutoTxt("", {.x = 35, .y = 200, .w = 24, .h = 30}, Style::body, Grow::Down));
  BitmapButton& change = at.add(UITools::createBitmapButton("heroStoryChapter/btn_change", {.x = 262, .y = 74}));
  GameText& tokens = at.add(UITools::createTxt("", {.x = 222, .y = 126, .w = 172, .h = 26}, Style::note.end()));
  Image& foot = at.add(UITools::createImage("heroStoryChapter/foot", {.x = 16, .y = 502}));
  GameText& drop = at.add(UITools::createTxt("", {.x = 26, .y = 516, .w = 364, .h = 28}, Style::body.middle()));
  GameText& label =
      at.add(UITools::createTxt("剩余挑战次数：", {.x = 28, .y = 572, .w = 142, .h = 30}, Style::body.in(ColorUtils::YELLOW)));
  GameText& count = at.add(UITools::createTxt("", {.x = 168, .y = 572, .w = 66, .h = 30}, Style::body));
  BitmapButton& fight = at.add(UITools::createBitmapButton("heroStoryChapter/btn_fight", {.x = 240, .y = 556}));
};

// What can be had for hero cards.
struct HeroStoryChapterActiveViewUi {
  Sprite& at;
  Image& ribbon = at.add(UITools::createImage("heroStoryChapter/achievements", {.x = 418, .y = 62}));
  GameText& count = at.add(UITools::createTxt("", {.x = 572, .y = 69, .w = 80, .h = 34}, Style::name.in(ColorUtils::YELLOW)));
  GameText& note = at.add(UITools::createTxt("（激活奇谭成就需要消耗对应武将卡牌）", {.x = 644, .y = 73, .w = 300, .h = 26},
                                             Style::note.in(ColorUtils::GREEN)));
  ScrollScreen& tales =
      at.add(UITools::createList<HeroStoryChapterActiveItem>({.x = 420, .y = 108, .w = 520, .h = 450}, {.gap = 5}));
  Image& fightLabel = at.add(UITools::createImage("heroStoryChapter/label_fight", {.x = 424, .y = 572}));
  GameText& fight = at.add(UITools::createTxt("", {.x = 580, .y = 581, .w = 160, .h = 34}, Style::name.in(ColorUtils::YELLOW)));
  BitmapButton& heroHome = at.add(UITools::createBitmapButton("heroStoryChapter/btn_heroHome", {.x = 786, .y = 567}));
};

class HeroStoryChapterPanel : public BaseWindow {
 public:
  HeroStoryChapterPanel();

 protected:
  void open() override { update(); }
  void clear() override { info_.card.clean(); }
  std::string wayBack() const override { return WindowName::HERO_STORY_PANEL; }

 private:
  void update();
  void updateInfo();
  void updateTales();
  void change();
  void fight();

  HeroStoryChapterInfoViewUi info_{content()};
  HeroStoryChapterActiveViewUi tales_{content()};
};
