#pragma once
#include "game/goods/ArmyVo.h"
#include "game/ui/UITools.h"

struct ArmyInfoBarUi {
  static constexpr float hpMaxWidth = 74, nameWidth = 112;

  Sprite& at;
  bool self;
  Sprite& info = at.add(make<Sprite>());
  float tagX = self ? hpMaxWidth + 2 : -36;
  Image& plate = info.add(UITools::createImage("battle/hp_bar/army_info_bg", {.x = self ? -46.f : -32.f, .w = 152, .h = 26}));
  Image& tag = info.add(UITools::createImage(self ? "battle/hp_bar/tag_blue" : "battle/hp_bar/tag_red", {.x = tagX, .y = -1}));
  Image& greyTag = info.add(UITools::createImage("battle/hp_bar/tag_gray", {.x = tagX, .y = -1}));
  GameText& name = info.add(UITools::createTxt("", {.x = self ? hpMaxWidth - nameWidth : 0, .y = 2, .w = nameWidth, .h = 24},
                                               self ? Style::note.end() : Style::note));
  GameText& number = info.add(UITools::createTxt("", {.x = tagX + 2, .y = 1, .w = 30, .h = 26}, Style::note.middle()));
  Image& hpBg = at.add(UITools::createImage("battle/hp_bar/army_hp_bg", {.x = -2, .y = 28}));
  Image& hp = at.add(UITools::createImage(self ? "battle/hp_bar/hp_bar_self" : "battle/hp_bar/hp_bar_enemy", {.y = 30}));
};

// Above a unit: how much of it is left, and for who wants to know, its name and when its turn comes.
class ArmyInfoBar : public Sprite {
 public:
  explicit ArmyInfoBar(const ArmyVo& unit);
  void showHp(const ArmyVo& unit);
  void setToOrder(int number) { ui_.number.setText(number > 0 ? std::to_string(number) : ""); }
  void setInfoSwitch(bool show) { ui_.info.setVisible(show); }
  void setSellTag(bool grey);
  const char* kind() const override { return "ArmyInfoBar"; }

 private:
  ArmyInfoBarUi ui_;
};
