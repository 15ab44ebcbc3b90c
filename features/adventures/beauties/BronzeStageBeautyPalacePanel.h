/*
 * Lays out the palace page: a sideways list of beauty cards, and a cover that lists the conquerors
 * of one beauty. Parts are created and added in the order of declaration, so a later one lies over
 * an earlier one where they overlap. The page holds the cover by Ref and doesn't add it as a
 * child, because the cover shows itself on the window layer. That is why closed() has to take it
 * down when the page is left.
 */
#pragma once
#include "features/adventures/Cover.h"
#include "features/adventures/beauties/BronzeStageView.h"
#include "game/card/HeadImage.h"
#include "game/ui/ScrollScreen.h"

class BronzeStageConquerorItem : public ListRender {
 public:
  // As wide as the list in the preview, and 300 + 190 = 490 for the last column keeps the row
  // within it.
  static constexpr Point size{500, 30};

 protected:
  void update() override;

 private:
  GameText& lev_ = add(UITools::createTxt("", {.x = 10, .w = 80, .h = 30}, Style::body));
  GameText& name_ = add(UITools::createTxt("", {.x = 96, .w = 200, .h = 30}, Style::body));
  GameText& time_ = add(UITools::createTxt("", {.x = 300, .w = 190, .h = 30}, Style::body.end()));
};

// All who have conquered one beauty.
class BronzeStageConquerorPreviewPanel : public Cover {
 public:
  BronzeStageConquerorPreviewPanel();
  void open(int beautyID);
  // Refills the list for the beauty last opened; it neither shows nor hides the cover.
  void update();

 private:
  // Still 0 when the page refreshes the preview before its first open().
  int beautyID_ = 0;
  // Positions here count from the middle of the screen: 540 wide from -270 reaches 270, and 380
  // high from -190 reaches 190, which centres the frame.
  Sprite& frame_ = middle().add(UITools::createLaceFrame1(UITools::Lace::Wide, {.x = -270, .y = -190, .w = 540, .h = 380}));
  Image& titleBg_ = middle().add(UITools::createImage("common/window/bg_WindowSecondSmallTitle", {.x = -125, .y = -212}));
  Image& title_ = middle().add(UITools::createImage("bronzeStage/title/conqueror", {.x = -80, .y = -211}));
  ScrollScreen& list_ =
      middle().add(UITools::createList<BronzeStageConquerorItem>({.x = -250, .y = -156, .w = 500, .h = 310}, {.gap = 6}));
  Image& line_ = middle().add(UITools::createImage("common/window/line_2", {.x = -175, .y = 164}));
  BitmapButton& close_ =
      middle().add(UITools::createBitmapButton("common/window/btn_Close", {.x = 222, .y = -212, .scale = 0.8f}));
};

// A beauty, and who has conquered her.
class BronzeStageBeautyPalaceItem : public ListRender {
 public:
  // Four cards of 235 make 940, the width of the page's list, apart from its tiny gaps.
  static constexpr Point size{235, 560};
  BronzeStageBeautyPalaceItem();

 protected:
  void update() override;
  void clean() override { portrait_.clean(); }

 private:
  Image& bay_ = add(UITools::createImage("bronzeStage/palaceCard"));
  BigCardImage& portrait_ = add(make<BigCardImage>(Rect{126, 62, 235, 358}));
  Image& nameBg_ = add(UITools::createImage("bronzeStage/ribbon", {.y = 386}));
  GameText& name_ = add(UITools::createTxt("", {.x = 6, .y = 392, .w = 223, .h = 34}, Style::name.middle()));
  Scale9Image& box_ = add(UITools::createScale9Image("common/window/item_frame_5", {.x = 6, .y = 434, .w = 223, .h = 120}));
  Image& headingBg_ = add(UITools::createImage("bronzeStage/firstConqueror", {.x = 17, .y = 440}));
  GameText& heading_ =
      add(UITools::createTxt("征服者", {.x = 17, .y = 446, .w = 200, .h = 30}, Style::body.middle().in(ColorUtils::YELLOW)));
  // The notice, the single conqueror with the time, and the button share the space under the
  // heading. update() has to keep just one of the three in sight.
  GameText& none_ =
      add(UITools::createAutoTxt("", {.x = 12, .y = 488, .w = 211, .h = 56}, Style::note.middle().in(ColorUtils::GREY)));
  GameText& one_ = add(UITools::createTxt("", {.x = 12, .y = 482, .w = 211, .h = 30}, Style::body.middle()));
  GameText& time_ =
      add(UITools::createTxt("", {.x = 12, .y = 514, .w = 211, .h = 30}, Style::note.middle().in(ColorUtils::GREY)));
  BitmapButton& all_ = add(UITools::createBitmapButton("bronzeStage/btn_conquerors", {.x = 27, .y = 490}));
};

class BronzeStageBeautyPalacePanel : public BronzeStageContent {
 public:
  BronzeStageBeautyPalacePanel();
  void panelRefresh() override;
  void closed() override { preview_->close(); }
  void preview(int beautyID) { preview_->open(beautyID); }

 private:
  ScrollScreen& beauties_ = add(UITools::createList<BronzeStageBeautyPalaceItem>(
      {.x = 8, .y = 62, .w = 940, .h = 560}, {.layout = ScrollType::HORIZONTAL, .gap = 0.01f, .stillIfFits = true}));
  Image& left_ = add(UITools::createImage("common/window/arrow", {.x = 12, .y = 200}));
  // The same picture as left_, turned round by the constructor with a scale of -1.
  Image& right_ = add(UITools::createImage("common/window/arrow", {.x = 944, .y = 200}));
  Ref<BronzeStageConquerorPreviewPanel> preview_ = make<BronzeStageConquerorPreviewPanel>();
};
