#pragma once
#include "features/boss/worldBoss/WorldBossHelpText.h"
#include "game/core/GameManager.h"
#include "game/ui/ProgressBar.h"
#include "game/ui/RollNumEffect.h"
#include "game/ui/Shown.h"
#include "game/ui/ToggleButton.h"

// Over the map, along the edges of the screen.
struct WorldBossInfoViewUi {
  static constexpr float barW = 420, barH = 30, operateW = 460, operateH = 78;

  Sprite& at;
  const float right = GameManager::viewRect.w, bottom = GameManager::viewRect.h;

  Scale9Image& topBg = at.add(UITools::createScale9Image("worldBoss/panel", {.x = 6, .y = 6, .w = 260, .h = 90}));
  GameText& topTxt = at.add(UITools::createAutoTxt("", {.x = 20, .y = 16}, Style::note, Grow::Both));
  BitmapButton& tipButton = at.add(UITools::createBitmapButton("worldBoss/tipBtn", {.x = 12, .y = 10}));

  Sprite& rewardArea = at.add(make<Sprite>());
  Scale9Image& rewardBg = rewardArea.add(UITools::createScale9Image("worldBoss/panel", {.w = 180, .h = 96}));
  GameText& getRewardTip =
      rewardArea.add(UITools::createTxt("当前收益", {.x = 14, .y = 6, .w = 90, .h = 24}, Style::note.in(ColorUtils::YELLOW)));

  Scale9Image& barBg =
      at.add(UITools::createScale9Image("worldBoss/bar_bg", {.x = right - 70 - barW, .y = 40, .w = barW, .h = barH}));
  ProgressBar& bar = at.add(
      UITools::createBar(make<Image>(), UITools::createScale9Image("worldBoss/bar", {.w = barW - 44, .h = barH - 10}),
                         {.x = right - 66 - barW, .y = 45}, {.slides = true, .fromRight = true, .speed = 500, .label = false}));
  Image& bossName = at.add(make<Image>());
  RollNumEffect& curHp = at.add(make<RollNumEffect>(190.f, barH));
  GameText& maxHp =
      at.add(UITools::createTxt("", {.x = right - 66 - barW + 194, .y = 40, .w = 180, .h = barH}, Style::body.level().brush()));
  Image& bossImage = at.add(make<Image>());
  Image& bossRing = at.add(UITools::createImage("worldBoss/ring", {.x = right - 102, .y = 6}));

  GameText& attackList = at.add(
      UITools::createAutoTxt("", {.x = right - 420, .y = 108, .w = 408, .h = 80}, Style::body.end().in(ColorUtils::YELLOW)));

  Scale9Image& operateBg = at.add(UITools::createScale9Image(
      "worldBoss/panel", {.x = right - operateW - 6, .y = bottom - operateH - 6, .w = operateW, .h = operateH}));
  GameText& reviveTip = at.add(UITools::createTxt(
      "恢复倒计时", {.x = right - operateW + 6, .y = bottom - operateH + 4, .w = 110, .h = 24}, Style::note.middle()));
  GameText& reviveTime =
      at.add(UITools::createTxt("00:00", {.x = right - operateW + 6, .y = bottom - operateH + 28, .w = 110, .h = 36},
                                Style::title.middle().brush().in(ColorUtils::GREEN)));
  BitmapButton& reviveBtn = at.add(UITools::createBitmapButton("worldBoss/reviveBtn", {.x = right - 336, .y = bottom - 72}));
  BitmapButton& inspireBtn = at.add(UITools::createBitmapButton("worldBoss/inspireBtn", {.x = right - 170, .y = bottom - 72}));
  ToggleButton& autoAttack =
      at.add(UITools::createToggle({"worldBoss/auto_off", "worldBoss/auto_on"}, {.x = right - 170, .y = bottom - operateH - 60}));
  Scale9Image& attackAddBg =
      at.add(UITools::createScale9Image("worldBoss/panel", {.x = right - 356, .y = bottom - operateH - 60, .w = 180, .h = 46}));
  GameText& attackAdd = at.add(UITools::createTxt("", {.x = right - 356, .y = bottom - operateH - 60, .w = 180, .h = 46},
                                                  Style::body.middle().in(ColorUtils::YELLOW).level()));
  BitmapButton& backBtn = at.add(UITools::createBitmapButton("common/window/btn_Back", {.x = 4, .y = bottom - 58}));

  Sprite& tipContent = at.add(make<Sprite>());
};

class WorldBossInfoView : public Shown<Sprite> {
 public:
  WorldBossInfoView();
  void update();
  void clear() { eachSecond({}); }                    // nothing counts any more
  void visibleTipImage(const DisplayObject* target);  // a finger has come down there
  const char* kind() const override { return "WorldBossInfoView"; }

  Action<> onClose;
  WorldBossInfoViewUi ui{*this};
  void updateInfo();

 private:
  void updateBossHp();
  void updateReviveInfo();
  void updateTopList();
  void updateGotoBattleList();
  void countRevive();
  void inspire();
  void addHelp();

  GameText* rewards_[3];
  bool revives_ = false;
};
