#pragma once
#include "game/goods/ArmyVo.h"
#include "game/ui/UITools.h"

struct ArmyInfoBarUi {
  static constexpr float hpMaxWidth = 74;

  Sprite& at;
  bool self;  // the own side's plate is the enemy's seen in a mirror
  Sprite& info = at.add(make<Sprite>());
  Image& plate = info.add(UITools::createImage("battle/hp_bar/army_info_bg", placed({.x = -22, .y = 2, .w = 122, .h = 26})));
  Image& tag = info.add(UITools::createImage(self ? "battle/hp_bar/tag_blue" : "battle/hp_bar/tag_red", tagBox()));
  Image& greyTag = info.add(UITools::createImage("battle/hp_bar/tag_gray", tagBox()));
  GameText& number = info.add(UITools::createTxt("", placed({.x = -19, .y = 4, .w = 24, .h = 22}), Style::note.middle()));
  GameText& name =
      info.add(UITools::createTxt("", placed({.x = 8, .y = 4, .w = 94, .h = 22}), self ? Style::note.end() : Style::note));
  Image& hpBg = at.add(UITools::createImage("battle/hp_bar/army_hp_bg", {.x = -2, .y = 28}));
  Image& hp = at.add(UITools::createImage(self ? "battle/hp_bar/hp_bar_self" : "battle/hp_bar/hp_bar_enemy", {.y = 30}));

  Box placed(Box box) const {
    if (self) box.x = hpMaxWidth - box.x - box.w;
    return box;
  }
  Box tagBox() const { return placed({.x = -20, .y = 4, .w = 26, .h = 23}); }
};

// Above a unit: how much of it is left, and for who wants to know, its name and when its turn comes.
class ArmyInfoBar : public Sprite {
 public:
  explicit ArmyInfoBar(const ArmyVo& unit);
  void showHp(const ArmyVo& unit);
  void setToOrder(int number);
  void setInfoSwitch(bool show) { ui_.info.setVisible(show); }
  void setSellTag(bool grey);
  const char* kind() const override { return "ArmyInfoBar"; }

 private:
  ArmyInfoBarUi ui_;
  bool hasTurns_ = false;
};
