/*
 * Lays out the festival boss window and declares the panel that fills it. FestivalBossPanelUi
 * builds its elements in its member initialisers and hangs them into the sprite it is given, so
 * the panel's constructor finds them ready and has only to place some, load pictures and connect
 * the button and messages.
 */
#pragma once
#include "features/boss/BossRankItem.h"
#include "game/ui/Countdown.h"
#include "game/ui/ProgressBar.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"
#include "game/window/names/Boss.h"

/* One row of the ranking. Its width equals `listW`, so the two change together; the window's name
   is handed on as the one to come back to from a player. */
struct FestivalBossRankItem : BossRankItem {
  static constexpr Point size{590, 58};
  FestivalBossRankItem() : BossRankItem(size, Accent::festivalBoss, "festivalBoss/number_{0}", WindowName::FESTIVAL_BOSS) {}
};

struct FestivalBossPanelUi {
  /* The table heads in the panel's constructor use `listX` and `listW` too, so heads, rows and the
     player's own line move together. */
  static constexpr float listX = 346, listW = 590, barW = 570;

  /* Has to stay the first member: members are initialised in the order of declaration, and those
     below call at.add(). For the same reason `help` stands before `helpText`, which goes into its
     content. */
  Sprite& at;
  Image& scene = at.add(make<Image>());
  Scale9Image& helpBg = at.add(UITools::createScale9Image("festivalBoss/help_bg", {.x = 16, .y = 286, .w = 316, .h = 232}));
  ScrollView& help = at.add(make<ScrollView>(296.f, 216.f, ScrollOptions{.stillIfFits = true}));
  GameText& helpText = help.content().add(UITools::createAutoTxt("", {.w = 292}, Style::note, Grow::Down));

  /* The filling lies 6 inside the frame on each side, hence 570 - 12 = 558 wide and 36 - 12 = 24
     high. */
  ProgressBar& bar = at.add(UITools::createBar(UITools::createScale9Image("festivalBoss/bar_bg", {.w = barW, .h = 36}),
                                               UITools::createScale9Image("festivalBoss/bar", {.w = barW - 12, .h = 24}),
                                               {.x = listX + 10, .y = 76}, {.left = 6, .top = 6, .right = 6, .slides = true}));
  Countdown& time = at.add(UITools::createCountdown("剩余时间：{0}", {.x = 16, .y = 594, .w = 316, .h = 28},
                                                    Style::body.middle().in(ColorUtils::YELLOW),
                                                    [](int64_t seconds) { return DateUtil::secondToNewStr(seconds, 1); }));
  ScrollScreen& list = at.add(UITools::createList<FestivalBossRankItem>(
      {.x = listX, .y = 160, .w = listW + 2, .h = 410}, {.none = BossRankItem::none, .sign = "festivalBoss/empty"}));

  Scale9Image& ownBg =
      at.add(UITools::createScale9Image("common/window/resources_bg", {.x = listX, .y = 578, .w = listW, .h = 44}));
  GameText& rank = at.add(own("我的排名：未上榜", 14, 180));
  GameText& cnt = at.add(own("攻击次数：0", 206, 160));
  GameText& dmg = at.add(own("总伤害：0", 380, 200));

  Image& tokenIcon = at.add(make<Image>());
  GameText& token = at.add(UITools::createTxt("挑战令：0", {.x = 58, .y = 538, .w = 110, .h = 30}, Style::note));
  BitmapButton& fight = at.add(UITools::createBitmapButton("festivalBoss/fightBtn", {.x = 172, .y = 526}));

  /* `x` counts from the left edge of the list: 14 puts the label at 360. */
  static Ref<GameText> own(const char* text, float x, float w) {
    return UITools::createTxt(text, {.x = listX + x, .y = 587, .w = w, .h = 28}, Style::body);
  }
};

class FestivalBossPanel : public BaseWindow {
 public:
  FestivalBossPanel();

 protected:
  void open() override;

 private:
  void update();
  void showHelp();
  void showTokens();

  FestivalBossPanelUi ui_{content()};
};
