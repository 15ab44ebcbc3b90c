/*
 * Declares the two-sided list of alliances and its row. The panel's fields build its contents as
 * they are initialised, so their order of declaration is also the order in which the children are
 * added.
 */
#pragma once
#include "features/allianceBattle/AllianceBattleData.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

class AllianceBattleClanClashItem : public ListRender {  // data: AllianceBattleJoinClanVo; a new one shows nobody
 public:
  static constexpr Point size{400, 77};
  AllianceBattleClanClashItem();
  void update() override;

 private:
  GameText& name_ = add(UITools::createTxt("", {.x = 14, .y = 6, .w = 372, .h = 34}, Style::name.middle().level()));
  GameText& leader_ = add(UITools::createTxt("", {.x = 14, .y = 42, .w = 170, .h = 26}, Style::note.level()));
  GameText& troops_ = add(UITools::createTxt("", {.x = 186, .y = 42, .w = 200, .h = 26}, Style::body.end().level()));
  // Covers the whole row and is shown in place of the other texts when the record has no clan.
  GameText& none_ =
      add(UITools::createTxt("暂无", {.w = size.x, .h = size.y}, Style::name.middle().in(ColorUtils::GREY).level()));
};

// The alliances of both sides.
class AllianceBattleClanClashPanel : public BaseWindow {
 public:
  AllianceBattleClanClashPanel();

 protected:
  void open() override;

 private:
  ScrollScreen& side(float x, const char* heading);
  void update();
  // The left side takes 14 to 444 and the right one begins at 512, which leaves 68 between them
  // for the blades.
  ScrollScreen& attk_ = side(14, "allianceBattleClanClash/attkTxt");
  ScrollScreen& def_ = side(512, "allianceBattleClanClash/defendTxt");
  Image& blades_ = content().add(UITools::createImage("allianceBattleClanClash/attk"));
};
