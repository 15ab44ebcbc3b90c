#pragma once
#include "features/boss/BossRankItem.h"
#include "game/ui/Countdown.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"
#include "game/window/names/Boss.h"

struct WorldBossRankingItem : BossRankItem {
  static constexpr Point size{590, 62};
  WorldBossRankingItem()
      : BossRankItem(size, Accent::worldBoss, "worldBossRanking/number_{0}", WindowName::WORLD_BOSS_RANKING_PANEL) {}
};

class WorldBossRankingPanel : public BaseWindow {
 public:
  WorldBossRankingPanel();

 protected:
  void open() override { update(); }

 private:
  void update();
  void addHelp();
  void addColumns();
  void fight();

  static constexpr float listX = 346;
  ScrollScreen& list_ = content().add(UITools::createList<WorldBossRankingItem>(
      {.x = listX, .y = 186, .w = 592, .h = 384}, {.none = BossRankItem::none, .sign = "worldBossRanking/empty"}));
  Countdown& countdown_ = content().add(
      UITools::createCountdown("", {.x = 18, .y = 592, .w = 310, .h = 28}, Style::body.middle().in(ColorUtils::YELLOW)));
  BitmapButton& fight_ = content().add(UITools::createBitmapButton("worldBossRanking/fightBtn", {.x = 88, .y = 524}));
  GameText *own_[4], *last_, *top_;
};
