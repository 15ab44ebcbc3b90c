/*
 * Holds the training page and the parts it is built from. The Ui structs create their parts in
 * member initialisers and add them to `at`, so the order of declaration decides both what may be
 * used by a later part and what lies on top. What belongs to a beauty who can still grow hangs on
 * `growing`, what belongs to her highest level on `grown`, and panelRefresh() shows one of the
 * two. The petals are held by Ref because they are shown on another layer.
 */
#pragma once
#include "features/adventures/beauties/BronzeStageView.h"
#include "game/card/HeadImage.h"
#include "game/effects/ParticleEffectNew.h"
#include "game/shop/Purse.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/ProgressBar.h"
#include "runtime/motion/Tween.h"

// One of the two gifts and its price.
struct FavourUi {
  // The first four members are filled in from the braces and must stay ahead of the others, whose
  // initialisers read them.
  Sprite& at;
  float x;
  const char* picture;
  int price;  // a GoodsType
  BitmapButton& give = at.add(UITools::createBitmapButton(picture, {.x = x, .y = 386}));
  // Counted from x: for the normal gift, 440 puts the coin at 502 and its price at 536.
  Image& money = at.add(UITools::createImage(GoodsType::getGoodsIconUrl(price), {.x = x + 62, .y = 558}));
  GameText& cost = at.add(UITools::createTxt("", {.x = x + 96, .y = 554, .w = 90, .h = 34}, Style::name));
};

struct BronzeStageBeautyTrainPanelUi {
  Sprite& at;
  Image& view = at.add(UITools::createImage("bronzeStage/trained/view", {.x = 14, .y = 62}));
  // The panel's constructor gives it its place and keeps it drifting.
  BigCardImage& card = at.add(make<BigCardImage>(Rect{54, 46, 376, 408}));
  Image& nameBg = at.add(UITools::createImage("bronzeStage/ribbon", {.x = 56, .y = 478, .w = 300}));
  GameText& name = at.add(UITools::createTxt("", {.x = 56, .y = 485, .w = 300, .h = 34}, Style::name.middle()));
  // The bar runs from x 60 to 352. The hearts are declared after it, so the right one, at 340,
  // covers its end.
  ProgressBar& exp = at.add(UITools::createBar(UITools::createScale9Image("bronzeStage/trained/updateProgressBarBG", {.w = 292}),
                                               UITools::createScale9Image("bronzeStage/trained/updateProgressBar"),
                                               {.x = 60, .y = 550}, {.left = 5, .top = 6, .right = 5, .labelSize = 18}));
  Image& leftHeart = at.add(UITools::createImage("bronzeStage/trained/leftHeart", {.x = 14, .y = 534}));
  Image& rightHeart = at.add(UITools::createImage("bronzeStage/trained/rightHeart", {.x = 340, .y = 534}));
  // Both numbers start at the x of their heart and are centred over it, so they move together with
  // the hearts.
  GameText& level = at.add(UITools::createTxt("", {.x = 14, .y = 547, .w = 58, .h = 30}, Style::body.middle()));
  GameText& nextLevel = at.add(UITools::createTxt("", {.x = 340, .y = 547, .w = 58, .h = 30}, Style::body.middle()));
  Scale9Image& frame = at.add(UITools::createScale9Image("common/window/item_frame_5", {.x = 412, .y = 62, .w = 530, .h = 558}));
  Purse& purse = at.add(make<Purse>(std::vector{GoodsType::GOLD, GoodsType::JEWEL}));

  // Below her highest level, and on it.
  Sprite& growing = at.add(make<Sprite>());
  // Two columns, each 200 wide: 432 to 632 for this level and 722 to 922 for the next, with the
  // arrow at 635 between them.
  GameText& nowLabel = growing.add(heading("当前加成", 432));
  GameText& nextLabel = growing.add(heading("下级加成", 722));
  GameText& now = growing.add(properties(432));
  GameText& next = growing.add(properties(722));
  Image& arrow = growing.add(UITools::createImage("bronzeStage/trained/arrow", {.x = 635, .y = 190}));
  // Has to come after `growing`, to which both gifts add their parts.
  FavourUi normal{growing, 440, "bronzeStage/trained/normalFavors", GoodsType::JEWEL};
  FavourUi senior{growing, 694, "bronzeStage/trained/seniorFavors", GoodsType::GOLD};
  // Lies where the price of the senior gift stands, so panelRefresh() leaves one of the two empty.
  GameText& free =
      growing.add(UITools::createTxt("", {.x = 694, .y = 554, .w = 220, .h = 34}, Style::body.middle().in(ColorUtils::GREEN)));
  Sprite& grown = at.add(make<Sprite>());
  Image& bliss = grown.add(UITools::createImage("bronzeStage/trained/bliss", {.x = 437, .y = 101}));
  // A single column here: 577 + 100 = 677 is the middle of the frame, 412 + 265.
  GameText& mostLabel = grown.add(heading("满级加成", 577, 240));
  GameText& most = grown.add(properties(577, 288));
  GameText& full = grown.add(UITools::createTxt("当前美女已满级", {.x = 432, .y = 570, .w = 490, .h = 44},
                                                Style::title.middle().in(ColorUtils::ORANGE)));

  // The default heights suit the two columns of `growing`; those in `grown` are given their own.
  static Ref<GameText> heading(const char* words, float x, float y = 80);
  static Ref<GameText> properties(float x, float y = 130);
};

// Gifts for one beauty. What comes of them the server says.
class BronzeStageBeautyTrainPanel : public BronzeStageContent {
 public:
  BronzeStageBeautyTrainPanel();
  void panelRefresh() override;
  void closed() override;

 private:
  // `gift` goes out as the type in the request: 1 for the normal gift, 2 for the senior one.
  void give(uint32_t gift, BitmapButton& button);
  void pleased();
  void showRatio();

  BronzeStageBeautyTrainPanelUi ui_{*this};
  // Declared after ui_, so that the ratio appears above the rest of the page.
  Image& crit_ = add(make<Image>());
  Ref<ParticleEffectNew> petals_;
  // ratio_ is kept so that a new gift can stop the run of the one before.
  Tween float_, ratio_;
};
