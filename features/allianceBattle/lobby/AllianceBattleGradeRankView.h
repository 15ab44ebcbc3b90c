/*
 * Declares the tab of honours and its card. The buttons are made by button() while the fields are
 * initialised, the cards afterwards in the constructor, and panelRefresh() then brings both up to
 * date.
 */
#pragma once
#include "game/card/HeadImage.h"
#include "game/protocol/AllianceWar.h"
#include "game/ui/TabPanel.h"
#include "game/ui/UITools.h"

// An honour of the last war, and who has earned it.
class AllianceBattleGradeRankItem : public Sprite {
 public:
  explicit AllianceBattleGradeRankItem(int honour);  // 1 to 3
  void update(const U13050RoleList* holder);         // null: nobody

 private:
  Image& ground_ = add(UITools::createImage("allianceBattle/itemBg"));
  BigCardImage& card_ = add(make<BigCardImage>(Rect{112, 50, 254, 300}));
  // Has no initialiser here, because its picture depends on the honour handed to the constructor.
  Image& label_;
  GameText& name_ = add(UITools::createTxt("", {.x = 24, .y = 18, .w = 250, .h = 32}, Style::name.middle()));
};

class AllianceBattleGradeRankView : public TabPanel {
 public:
  AllianceBattleGradeRankView();
  void panelRefresh() override;

 private:
  // One more honour would also need a line in merits and a picture of its own.
  static constexpr int honours = 3;
  BitmapButton& button(const char* picture, int place);
  AllianceBattleGradeRankItem* cards_[honours];
  BitmapButton& method_ = button("methodBtn", 0);
  BitmapButton& alliance_ = button("allianceBtn", 1);
  BitmapButton& apply_ = button("applyBtn", 2);
  BitmapButton& join_ = button("joinBtn", 3);
};
