/*
 * Declares the mall's cards, one type for each sort of good, and the purchases that follow a tap.
 * All of them share the frame, title and size of StoreItem. Draws and shields carry just a number
 * and look up the rest, while props and resources carry the server's record. The parts are created
 * once, as members, and update() only fills and places them; since they are added in the order of
 * declaration, that order decides what lies on top.
 */
#pragma once
#include "features/store/Store.h"
#include "game/card/GoodsHead.h"
#include "game/card/HeadImage.h"
#include "game/ui/NumberLabel.h"
#include "game/ui/ScrollScreen.h"

// What a good brings or costs: an icon and a number, centred.
struct StoreSum : Sprite {
  // With `times` set, an X sign stands before the number, as for the diamonds in a pack; prices go
  // without it.
  void show(int goodsType, Amount number, bool times = false);
  void showMoney(const std::string& price);

 private:
  // Both public forms end here: they prepare the number and measure it, and this one sets it
  // beside the icon and centres the pair.
  void show(std::string_view icon, const Ref<DisplayObject>& number, float numberWidth);
};

// The goods of the mall, tall cards side by side. What counts down does so while it can be seen.
struct StoreItem : ListRender {
  static constexpr float width = 292, height = 448;
  static constexpr Point size{width, height};
  StoreItem() { showEffect = true; }

 protected:
  // Parts of the base are added before those of a derived card and so lie beneath them. That is
  // why StoreCardBagItem adds its title a second time.
  Scale9Image& frame_ = add(UITools::createScale9Image("common/window/item_frame_3", {.w = width, .h = height}));
  Image& title_ = add(make<Image>());
  void showTitle(const std::string& picture, float y = 16);
  static Ref<StoreSum> createPrice();
};

struct StoreCardBagItem : StoreItem {  // data: the kind of draw
  void update() override;

 private:
  void tick();
  Image& ground_ = add(make<Image>());
  BigCardImage& card_ = add(make<BigCardImage>(Rect{119, 91, 250, 260}));
  Image& foot_ = add(UITools::createImage("store/CardBag/bg_Bottom", {.x = 13, .y = 300}));
  Image& line_ = add(make<Image>());
  Image& drop_ = add(make<Image>());  // on the foot's upper edge
  GameText& describe_ = add(UITools::createAutoTxt("", {.x = 20, .y = 312, .w = width - 40, .h = 50}, Style::note.middle()));
  // Stands before count_ so that the text is drawn over it; tick() shows and hides the two
  // together.
  Image& countBg_ = add(UITools::createImage("store/CardBag/bg_Count", {.x = 13, .y = 262}));
  GameText& count_ =
      add(UITools::createTxt("", {.x = 20, .y = 266, .w = width - 40, .h = 30}, Style::body.middle().in(ColorUtils::GREEN)));
  StoreSum& price_ = add(createPrice());
  Image& token_ = add(make<Image>());  // what the first bag costs, in words
};

struct StorePropsItem : StoreItem {  // data: U10619ItemList
  void update() override;

 private:
  Image& picture_ = add(make<Image>());
  GameText& describe_ = add(UITools::createTxt("", {.x = 20, .y = 316, .w = width - 40, .h = 28}, Style::note.middle()));
  StoreSum& diamonds_ = add(make<StoreSum>());
  // The ribbon must precede its text, and both are placed for the right upper corner; the text is
  // turned and moved there in update().
  Image& ribbon_ = add(UITools::createImage("store/bg_GiftDesc", {.x = width - 124, .y = 6}));
  GameText& gift_ = add(UITools::createTxt("", {.w = 130, .h = 26}, Style::note.middle()));
  Image& recommend_ = add(UITools::createImage("store/icon_Recommend", {.x = 8, .y = 6}));
  StoreSum& price_ = add(createPrice());
};

struct StoreResourceItem : StoreItem {  // data: U10618ItemList
  void update() override;
  // The head is the part that needs cleaning of its own when the card is cleaned.
  void clean() override { head_.cleanHead(); }

 private:
  GoodsHead& head_ = add(UITools::createHead({.x = 81, .y = 84, .w = 130}, {.openTips = true}));
  GameText& describe_ = add(UITools::createAutoTxt("", {.x = 24, .y = 250, .w = width - 48, .h = 70}, Style::note.middle()));
  GameText& left_ =
      add(UITools::createTxt("", {.x = 20, .y = 330, .w = width - 40, .h = 28}, Style::note.middle().in(ColorUtils::GREEN)));
  StoreSum& price_ = add(createPrice());
  // Declared last, so that it lies over the head and the other parts.
  GameText& sold_ = add(UITools::createTxt("已售罄", {.x = 76, .y = 124, .w = 140, .h = 50}, Style::sold));
};

struct StoreAvoidWarItem : StoreItem {  // data: the shield's id
  void update() override;

 private:
  void tick();
  // Ids begin at 1 and follow the order of avoidWars(): id 2 reads element 1. The id has to be
  // from 1 to 3, as the access does not check it.
  const StoreAvoidWar& shield() const { return avoidWars()[static_cast<size_t>(data<int>()) - 1]; }
  Image& picture_ = add(make<Image>());
  // Begins without a size; tick() gives it the height that matches the cooldown left.
  Quad& shade_ = add(make<Quad>(0.f, 0.f, 0x000000));
  GameText& left_ =
      add(UITools::createTxt("", {.x = 20, .y = 322, .w = width - 40, .h = 32}, Style::name.middle().in(ColorUtils::ORANGE)));
  StoreSum& price_ = add(createPrice());
};

namespace StoreGoods {
// 0 means that it can be bought now.
int64_t coolDown(int shield);  // seconds until it can be bought again
void buyCard(int kind);
// Takes only the id, name and price from the good, and sends nothing until the player has agreed.
void buyResource(const U10618ItemList& good);
void buyShield(const StoreAvoidWar& shield);
}  // namespace StoreGoods
