#pragma once
#include <array>

#include "features/heroes/HeroEquipItem.h"
#include "features/heroes/HeroGrowth.h"
#include "features/heroes/heroInfo/HeroInfoColumn.h"
#include "game/card/HeadImage.h"
#include "game/ui/NumberLabel.h"
#include "game/window/BaseWindow.h"

struct HeroInfoViewUi {
  static constexpr Rect picture{0, 0, 512, 450};

  Sprite& at;
  Image& ground = at.add(UITools::createImage("heroInfo/heroBg", {.x = 10, .y = 62}));
  BigCardImage& card = at.add(make<BigCardImage>(picture));
  Image& nameBg = at.add(UITools::createImage("heroInfo/nameBg", {.x = 106, .y = 462}));
  GameText& name = at.add(UITools::createTxt("", {.x = 106, .y = 462, .w = 320, .h = 40}, Style::name.middle().level()));
  Image& star = at.add(UITools::createImage("heroInfo/xin", {.x = 122, .y = 518}));
  NumberLabel& starLev = at.add(UITools::createNumber("heroInfo/number/large_", {.x = 166, .y = 519}));
  Image& fightBg = at.add(UITools::createImage("heroInfo/bg_Fighting", {.x = 214, .y = 514}));
  NumberLabel& fight = at.add(UITools::createNumber("heroInfo/number/large_", {.x = 280, .y = 519}));
  HeroInfoColumn& column = at.add(make<HeroInfoColumn>(Box{.x = 530, .y = 62, .w = 414, .h = 500}, "：", "heroInfo/titleBg"));

  Scale9Image& bar = at.add(UITools::createScale9Image("common/window/resources_bg", {.x = 5, .y = 566, .w = 946, .h = 60}));
  BitmapButton& upStar = at.add(UITools::createBitmapButton("heroInfo/btn/upStarBtn"));
  BitmapButton& upQuality = at.add(UITools::createBitmapButton("heroInfo/btn/upQualityBtn"));
  BitmapButton& advance = at.add(UITools::createBitmapButton("heroInfo/btn/advanceBtn"));
  BitmapButton& upGrade = at.add(UITools::createBitmapButton("heroInfo/btn/UpGradeBtn"));
  BitmapButton& troop = at.add(UITools::createBitmapButton("heroInfo/btn/troopBtn"));
  BitmapButton& show = at.add(UITools::createBitmapButton("heroInfo/btn/showBtn", {.x = 426, .y = 514}));
};

// All about one hero: the player's own, somebody else's, or a kind of hero from the codex.
class HeroInfoView : public BaseWindow {
 public:
  HeroInfoView();
  const char* kind() const override { return "HeroInfoView"; }

 protected:
  void open() override;

 private:
  void showHero();
  void showEquips();
  void showButtons();
  bool isOwn() const;       // and may be changed from here
  bool isReadOnly() const;  // it only tells, and leads nowhere
  void grow(HeroGrowth::Way way);

  HeroInfoViewUi ui_{content()};
  std::array<HeroEquipItem*, 6> equips_;  // as MilitaryEquipType::all
  Ref<GoodsItemVo> hero_;
};
