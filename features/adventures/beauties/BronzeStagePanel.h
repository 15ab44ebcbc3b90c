/*
 * Lays out the terrace: the band with the sums on top, the cards in a sideways list, and the purse
 * and the way to the palace below. A card has the parts for all its states from the start, and
 * update() shows or hides them. Parts are added in the order of declaration, so moving one changes
 * what it covers.
 */
#pragma once
#include "features/adventures/beauties/BronzeStageView.h"
#include "game/card/HeadImage.h"
#include "game/shop/Purse.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/ScrollScreen.h"

// A beauty in her bay of the terrace: locked, to be conquered, or the player's.
class BronzeStageUnLockItem : public ListRender {
 public:
  // 235 is a quarter of the list's 940, so four cards fit side by side apart from the tiny gaps.
  // The height equals that of the list.
  static constexpr Point size{235, 462};
  BronzeStageUnLockItem();

 protected:
  void update() override;
  void clean() override { portrait_.clean(); }

 private:
  Image& bay_ = add(UITools::createImage("bronzeStage/card"));
  BigCardImage& portrait_ = add(make<BigCardImage>(Rect{126, 62, 235, 400}));
  // Covers the whole card but is declared before the lock, the condition and the name, which
  // therefore stay bright above it.
  Quad& dark_ = add(make<Quad>(size.x, size.y, ColorUtils::BLACK));
  Image& lock_ = add(UITools::createImage("bronzeStage/lock", {.x = 80, .y = 190}));
  Image& conditionBg_ = add(UITools::createImage("bronzeStage/ribbon", {.y = 340}));
  GameText& condition_ = add(UITools::createTxt("", {.x = 6, .y = 347, .w = 223, .h = 30}, Style::body.middle()));
  // Overlaps the ribbon of the condition. update() shows the one for a beauty already unlocked and
  // the other for a locked one, so they don't meet.
  BitmapButton& conquer_ = add(UITools::createBitmapButton("bronzeStage/btn_conquer", {.x = 48, .y = 352}));
  Image& nameBg_ = add(UITools::createImage("bronzeStage/ribbon", {.y = 414}));
  GameText& name_ = add(UITools::createTxt("", {.x = 6, .y = 420, .w = 223, .h = 34}, Style::name.middle()));
};

struct BronzeStagePanelUi {
  Sprite& at;
  Scale9Image& band = at.add(UITools::createScale9Image("common/window/input_bg", {.x = 10, .y = 60, .w = 936, .h = 38}));
  GameText& label =
      at.add(UITools::createTxt("美女总加成:", {.x = 24, .y = 69, .w = 130, .h = 30}, Style::body.in(ColorUtils::YELLOW)));
  GameText& additions = at.add(UITools::createTxt("", {.x = 160, .y = 69, .w = 770, .h = 30}, Style::body));
  ScrollScreen& beauties = at.add(UITools::createList<BronzeStageUnLockItem>(
      {.x = 8, .y = 104, .w = 940, .h = 462}, {.layout = ScrollType::HORIZONTAL, .gap = 0.01f, .stillIfFits = true}));
  // Both arrows are declared after the list and so lie over its edges.
  Image& left = at.add(UITools::createImage("common/window/arrow", {.x = 12, .y = 300}));
  Image& right = at.add(UITools::createImage("common/window/arrow", {.x = 944, .y = 300}));
  Purse& purse = at.add(make<Purse>(std::vector{GoodsType::GOLD, GoodsType::JEWEL}));
  BitmapButton& palace = at.add(UITools::createBitmapButton("bronzeStage/btn_palace", {.x = 790, .y = 571}));
};

// All beauties side by side, and what they add to the army together.
class BronzeStagePanel : public BronzeStageContent {
 public:
  BronzeStagePanel();
  void panelRefresh() override;

 private:
  void choose(int beautyID);
  BronzeStagePanelUi ui_{*this};
};
