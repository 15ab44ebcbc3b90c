#pragma once
#include "features/battle/embattle/EmbattleDataManager.h"
#include "game/card/GoodsHead.h"

struct EmbattleHeroItemUi {
  Sprite& at;
  std::string folder;  // of the window's pictures
  GoodsHead& head = at.add(UITools::createHead({.x = 10, .y = 0, .w = 90}, {.showName = false}));
  Image& bar = at.add(UITools::createImage(folder + "/bar_NameInfo", {.y = 76}));
  Image& troop = at.add(make<Image>());
  GameText& name = at.add(UITools::createTxt("", {.x = 33, .y = 76, .w = 74, .h = 30}, Style::note.level()));
  Scale9Image& levelBg = at.add(UITools::createScale9Image(folder + "/levBg", {.x = 12, .y = 3, .h = 22}));
  GameText& level = at.add(UITools::createTxt("", {.x = 15, .y = 3, .w = 60, .h = 22}, Style::note));
  Image& alliance = at.add(UITools::createImage("common/goods/alliance", {.x = -4, .y = -8}));
};

// A hero in a line-up, or a building that takes part.
class EmbattleHeroItem : public Sprite {
 public:
  EmbattleHeroItem(EmbattleHeroVo hero, const std::string& folder);
  const EmbattleHeroVo& embattleHeroVo() const { return hero_; }
  int unitId() const { return hero_.armyVo->id; }
  int posIndex = 0;  // where it stands now

  void showTip();
  Rect area() const override { return {0, 0, 110, 105}; }
  DisplayObject* hit(Point own) override { return area().contains(own) ? this : nullptr; }
  const char* kind() const override { return "EmbattleHeroItem"; }

 private:
  void showWounds(const std::string& folder);
  const EmbattleHeroVo hero_;
  EmbattleHeroItemUi ui_;
};
