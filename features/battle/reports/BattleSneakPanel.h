#pragma once
#include "game/protocol/BattleEnd.h"
#include "game/ui/Countdown.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

bool isOwnDefence(const U10546List& report);

// One raid: who, how long ago, and what he took.
struct BattleSneakScrollItem : ListRender {
  static constexpr Point size{350, 76};
  void update() override;

 private:
  GameText& level_ = add(UITools::createTxt("", {.x = 6, .y = 6, .w = 60, .h = 28}, Style::body));
  GameText& name_ = add(UITools::createTxt("", {.x = 66, .y = 6, .w = 164, .h = 28}, Style::body.in(ColorUtils::YELLOW)));
  GameText& did_ = add(UITools::createTxt("偷袭了你", {.x = 234, .y = 6, .w = 112, .h = 28}, Style::body));
  Age& when_ = add(UITools::createAge({.x = 6, .y = 38, .w = 170, .h = 26}, Style::note.in(ColorUtils::GREY)));
  Image& coinIcon_ = add(UITools::createImage("common/goods/small_coin", {.x = 206, .y = 34}));
  GameText& coin_ = add(UITools::createTxt("", {.x = 176, .y = 38, .w = 166, .h = 28}, Style::body.end()));
};

struct BattleSneakPanelUi {
  static constexpr float width = 620, height = 480;
  Sprite& at;
  Scale9Image& frame = at.add(UITools::createScale9Image("battleSneak/Bg", {.w = width, .h = height}));
  Image& title = at.add(UITools::createImage("battleSneak/theEnemyAttack", {.x = 180, .y = -14}));
  Image& adviser = at.add(UITools::createImage("common/task/woman", {.x = -90, .y = 50}));
  GameText& told = at.add(UITools::createTxt("", {.x = 200, .y = 130, .w = 400, .h = 30}, Style::body.middle()));
  ScrollScreen& raids = at.add(UITools::createList<BattleSneakScrollItem>({.x = 228, .y = 168, .w = 350, .h = 198}));
  GameText& honour = at.add(UITools::createTxt("", {.x = 228, .y = 372, .w = 260, .h = 30}, Style::body.middle()));
  Image& medal = at.add(UITools::createImage("common/goods/large_medal", {.x = 492, .y = 370, .w = 34, .h = 34}));
  BitmapButton& see = at.add(UITools::createBitmapButton("battleSneak/see", {.x = 238, .y = 410}));
  BitmapButton& sure = at.add(UITools::createBitmapButton("battleSneak/sure", {.x = 428, .y = 410}));
};

// The player's city was attacked, mostly while he was away.
class BattleSneakPanel : public BaseWindow {
 public:
  BattleSneakPanel();

 protected:
  void open() override;

 private:
  Sprite& panel_;
  BattleSneakPanelUi ui_{panel_};
};
