/*
 * Declares the window for one city's fight. Two Side structs hold what differs between attackers
 * and defenders, while the list, the state and the time are shared. Fields are initialised from
 * top to bottom, and each adds its own child to the window.
 */
#pragma once
#include "features/allianceBattle/clash/AllianceBattleClashItem.h"
#include "game/ui/Countdown.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

// A city's two queues, in the order in which they fight.
class AllianceBattleClashPanel : public BaseWindow {
 public:
  AllianceBattleClashPanel();

 protected:
  void open() override { update(); }

 private:
  // The bar is declared before the troops and the button, so it is added first and they come after
  // it.
  struct Side {
    Side(Sprite& at, uint32_t realm, const char* heading, uint32_t colour);
    GameText& whose;
    Scale9Image& bar;
    GameText& troops;
    BitmapButton& recruit;
  };
  void update();
  void showTime();
  void recruit(uint32_t realm);

  Side attk_{content(), WarRealm::ATTACK, "allianceBattleClash/attkTxt", 0xFFC900};
  Side def_{content(), WarRealm::DEFEND, "allianceBattleClash/defendTxt", 0x84DEFF};
  GameText& state_ = content().add(UITools::createTxt("", {.x = 338, .y = 74, .w = 280, .h = 48}, Style::body.middle().level()));
  Countdown& time_ = content().add(
      UITools::createCountdown("剩余发起战斗时间\n{0}", {.x = 338, .y = 68, .w = 280, .h = 56}, Style::body.middle()));
  // Declared before the list so that the background is added first.
  Scale9Image& ground_ =
      content().add(UITools::createScale9Image("allianceBattleClash/bg", {.x = 14, .y = 124, .w = 928, .h = 428}));
  // The height holds just five rows: 5 times 80 and 4 gaps of 5 make 420.
  ScrollScreen& list_ =
      content().add(UITools::createList<AllianceBattleClashItem>({.x = 38, .y = 128, .w = 882, .h = 420}, {.gap = 5}));
};
