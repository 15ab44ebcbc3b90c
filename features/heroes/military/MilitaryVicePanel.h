/*
 * Declares the deputies' panel, its layout and the two kinds of item on it. The panel creates the
 * six choose items itself and hands each its data through update(value). The hero items are
 * created by a list and fetch their place with data() in update(). The layout puts two layers on
 * the same area, of which the panel shows one at a time.
 */
#pragma once
#include <array>

#include "features/heroes/heroInfo/HeroInfoVo.h"
#include "features/heroes/military/MilitaryHeroVo.h"
#include "features/heroes/military/MilitaryViceDataManager.h"
#include "game/card/GoodsHead.h"
#include "game/ui/ScrollScreen.h"

// One of the six places for deputies.
class MilitaryViceChooseItem : public BitmapButton {
 public:
  MilitaryViceChooseItem();
  void update(const MilitaryViceHeroVo& place);

 private:
  // The face is both what the button shows and the parent of the members below, which is why it is
  // passed in ready made.
  explicit MilitaryViceChooseItem(const Ref<Sprite>& face);
  // References can be bound only in the initialiser list, which runs in this order and so adds the
  // ground first and the text last.
  Image& ground_;
  GoodsHead& head_;
  Image& add_;
  Image& lock_;
  GameText& text_;
};

// A hero of the army with the number of his bonds that work.
class MilitaryViceHeroItem : public ListRender {
 public:
  static constexpr Point size{108, 150};
  MilitaryViceHeroItem();

 protected:
  void update() override;
  void clean() override { head_.cleanHead(); }

 private:
  // Ground, head and text share one square of 88, and the lock and the mark for an empty place lie
  // within it. update() decides which of them show.
  Image& ground_ = add(UITools::createImage("military/headBg", {.x = 10, .w = 88, .h = 88}));
  GoodsHead& head_ = add(UITools::createHead({.x = 10, .w = 88}, {.openTips = true}));
  Image& lock_ = add(UITools::createImage("military/icon_Lock", {.x = 32, .y = 18}));
  Image& none_ = add(UITools::createImage("military/vice/noneTitle", {.x = 14, .y = 32}));
  GameText& itemText_ = add(UITools::createTxt("", {.x = 10, .w = 88, .h = 88}, Style::note.middle().level()));
  Image& nameBg_ = add(UITools::createImage("military/vice/nameBg", {.y = 90}));
  GameText& name_ = add(UITools::createTxt("", {.y = 90, .w = 108, .h = 26}, Style::note.middle().level()));
  GameText& skills_ = add(UITools::createTxt("", {.y = 118, .w = 108, .h = 26}, Style::note.middle().in(ColorUtils::GREEN)));
};

// The order of the members matters: at comes first, and each layer before the children that are
// added to it.
struct MilitaryVicePanelUi {
  static constexpr float width = 800;

  Sprite& at;
  Scale9Image& frame = at.add(UITools::createScale9Image("military/vice/bigBg", {.w = width, .h = 560}));
  Image& title = at.add(UITools::createImage("military/vice/title", {.x = 270, .y = 8}));
  Scale9Image& inner = at.add(UITools::createScale9Image("military/vice/bg", {.x = 130, .y = 62, .w = 540, .h = 486}));
  Image& titleBg = at.add(UITools::createImage("military/vice/titleBg", {.x = 230, .y = 70}));
  Image& contentTitle = at.add(UITools::createImage("military/vice/title1", {.x = 290, .y = 70}));

  // Holds all that belongs to the list of heroes, so hiding this one sprite hides the lines, the
  // count and the button with it.
  Sprite& inHeroLayer = at.add(make<Sprite>());
  Image& upperLine = inHeroLayer.add(UITools::createImage("military/vice/line1", {.x = 150, .y = 109}));
  Image& lowerLine = inHeroLayer.add(UITools::createImage("military/vice/line1", {.x = 150, .y = 436}));
  // Four cells of 108 with gaps of 20 take 492 of the 500 across, and two rows of 150 with a gap
  // of 8 take 308 of the 316 down, so eight heroes are seen at once.
  ScrollScreen& heroes = inHeroLayer.add(UITools::createList<MilitaryViceHeroItem>(
      {.x = 150, .y = 114, .w = 500, .h = 316}, {.layout = ScrollType::ROWS, .gap = {20, 8}, .stillIfFits = true}));
  GameText& skillNum = inHeroLayer.add(UITools::createTxt("", {.x = 130, .y = 446, .w = 540, .h = 30}, Style::body.middle()));
  BitmapButton& lookBtn = inHeroLayer.add(UITools::createBitmapButton("military/vice/result", {.x = 315, .y = 484}));

  // The constructor leaves both layers as they are created; the first panelUpdate() settles which
  // one is visible.
  Sprite& skillLayer = at.add(make<Sprite>());
  ScrollView& skills = skillLayer.add(UITools::createScroll({.x = 146, .y = 114, .w = 508, .h = 360}, {.gap = 8}));
  // At the same spot as lookBtn, so the two buttons take turns as the layers change.
  BitmapButton& backBtn = skillLayer.add(UITools::createBitmapButton("military/vice/back", {.x = 315, .y = 484}));
};

// The deputies, and between them the bonds that they keep at work.
class MilitaryVicePanel : public Sprite {
 public:
  MilitaryVicePanel();
  void panelUpdate();
  void updateHeroItem();
  // Gets the number of the place, 1 to 6, and is called for open places only.
  Action<int> onChange;  // another hero is wanted in this place
  const char* kind() const override { return "MilitaryVicePanel"; }

 private:
  void showLayer(bool skills);
  void fillSkills();
  void tapPlace(int index);

  MilitaryVicePanelUi ui_{*this};
  // Position i belongs to entry i of MilitaryViceDataManager::heroList(), whose idx is i + 1. The
  // pointers own nothing.
  std::array<MilitaryViceChooseItem*, 6> places_;
};
