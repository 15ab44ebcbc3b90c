/*
 * Describes the layout of a hero's card and the class that shows it. CardCommonUi builds all parts
 * of the face on one sprite, in the order of its members; CardCommon owns that sprite and the back
 * beside it and shows one of the two. Many parts start without a texture or text, which
 * setItemVo() gives them.
 */
#pragma once
#include "game/card/HeadImage.h"
#include "game/goods/GoodsItemVo.h"
#include "game/ui/NumberLabel.h"
#include "game/ui/TapSprite.h"

// Where the parts of a card stand.
struct CardCommonUi {
  static constexpr float smallest = 20.5f;  // on the smallest cards that is 13
  static constexpr float width = 244, height = 348;
  static constexpr float inset = 4;  // behind the frame's round corners
  // Comes to 236 × 340 taken from (123, 95): the card's size less the inset on both sides. The
  // image is moved by the same inset, so it fills the space within the frame.
  static constexpr Rect picture{119 + inset, 91 + inset, width - 2 * inset, height - 2 * inset};

  Sprite& at;
  Image& cardBg = at.add(make<Image>());
  BigCardImage& cardImage = at.add(make<BigCardImage>(picture));
  Scale9Image& pennant = at.add(UITools::createScale9Image("common/card/pennant", {.x = 2, .y = 2, .w = 44}));
  // Has its size from the start, but its texture depends on the hero's quality.
  Scale9Image& cardLine = at.add(UITools::createScale9Image("", {.w = width, .h = height}));
  // A sprite of its own for the next three parts, so that showRank() can hide them together when
  // the hero has no stars.
  Sprite& stars = at.add(make<Sprite>());
  Image& starLevBg = stars.add(UITools::createImage("common/card/starBg", {.x = width - 73, .y = 5}));
  Image& star = stars.add(UITools::createImage("common/card/icon_Star", {.x = width - 35, .y = 7}));
  // Shares its x with the star and is aligned to its end, so more digits don't run into the star.
  NumberLabel& starLevNum =
      stars.add(UITools::createNumber("common/card/num/num_", {.x = width - 35, .y = 6}, {.align = Align::End}));
  Image& devArmy = at.add(UITools::createImage("", {.scale = 0.8f}));
  Image& iconLineup = at.add(make<Image>());
  Sprite& skills = at.add(make<Sprite>());
  Image& fightImage = at.add(UITools::createImage("common/card/fightingCapacity", {.x = 96, .y = 310, .scale = 0.7f}));
  NumberLabel& fightNum =
      at.add(UITools::createNumber("common/number/large_", {.x = 125, .y = 315, .scale = 0.4f}, {.interval = -5}));
  GameText& levText =
      at.add(UITools::createTxt("", {.x = 194, .y = 313, .w = 40, .h = 30}, Style::body.middle().brush().sized(smallest)));
  GameText& nameText =
      at.add(UITools::createTxt("", {.x = 2, .y = 48, .w = 42, .h = 205}, Style::name.middle().in(ColorUtils::BLACK)));
  // Has no y here: setItemVo() puts it 2 below the name, whose height varies.
  GameText& extLevText =
      at.add(UITools::createTxt("", {.w = 46, .h = 30}, Style::body.middle().in(ColorUtils::BLACK).brush().sized(smallest)));
};

// The whole card of a hero: its back until the hero's picture has loaded, then its face.
class CardCommon : public TapSprite {
 public:
  CardCommon();

  void setItemVo(const Ref<GoodsItemVo>& item);  // null changes nothing
  const Ref<GoodsItemVo>& itemVo() const { return item_; }
  void showCard(bool face);
  void clear();  // lets the picture go until the next hero
  const char* kind() const override { return "CardCommon"; }

 private:
  void showRank(const GoodsItemVo& hero);
  void showSkills(const GoodsItemVo& hero);

  // Stays outside CardCommonUi, so that showCard() can switch the whole face with one sprite.
  Image& cardReverse_ =
      content().add(UITools::createImage("common/card/bg_Back", {.w = CardCommonUi::width, .h = CardCommonUi::height}));
  Sprite& face_ = content().add(make<Sprite>());
  // Must be declared after face_, as its parts are added to that sprite while it is initialised.
  CardCommonUi ui_{face_};
  Ref<GoodsItemVo> item_;
};

namespace UITools {
Ref<CardCommon> createCard(const Box& box = {});
}
