/*
 * Declares the list of signed-up alliances and its row. A row needs nothing but its record, and
 * the panel fills the list in one place, update(), for both opening and news.
 */
#pragma once
#include "game/ui/ListRender.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

class AllianceBattleApplyClanItem : public ListRender {  // data: AllianceBattleJoinClanVo; a new one shows nobody
 public:
  static constexpr Point size{896, 80};
  AllianceBattleApplyClanItem();
  void update() override;

 private:
  // The three texts are as high as the row and stand side by side, at 24 to 274, 288 to 608 and
  // 620 to 884.
  GameText& leader_ = add(UITools::createTxt("", {.x = 24, .w = 250, .h = size.y}, Style::body.level()));
  GameText& name_ = add(UITools::createTxt("", {.x = 288, .w = 320, .h = size.y}, Style::name.middle().level()));
  GameText& troops_ =
      add(UITools::createTxt("", {.x = 620, .w = 264, .h = size.y}, Style::body.end().in(ColorUtils::YELLOW).level()));
};

// The alliances that have signed up for the next war.
class AllianceBattleApplyClanPanel : public BaseWindow {
 public:
  AllianceBattleApplyClanPanel();

 protected:
  void open() override;

 private:
  void update();
  // Declared before the list, which is added after it and lies within its bounds.
  Scale9Image& ground_ =
      content().add(UITools::createScale9Image("allianceBattleClanClash/bg", {.x = 14, .y = 70, .w = 928, .h = 546}));
  ScrollScreen& list_ = content().add(UITools::createList<AllianceBattleApplyClanItem>({.x = 30, .y = 84, .w = 898, .h = 518}));
};
