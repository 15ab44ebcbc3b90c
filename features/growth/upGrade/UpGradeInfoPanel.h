#pragma once
#include "features/growth/upGrade/UpGrade.h"
#include "game/ui/ProgressBar.h"

struct UpGradeInfoPanelUi {
  static constexpr float width = 760, height = 142;
  static constexpr LabelStyle label = Style::body.sized(18), value = label.brush();

  Sprite& at;
  Scale9Image& frame = at.add(UITools::createScale9Image("common/window/item_frame_4", {.w = width, .h = height}));
  Sprite& levContent = at.add(make<Sprite>());
  GameText& lev = levContent.add(UITools::createTxt("等级：", {.x = 170, .y = 16, .w = 60, .h = 26}, label));
  GameText& intensifyLevel = levContent.add(UITools::createTxt("", {.x = 230, .y = 16, .w = 90, .h = 26}, value));
  ProgressBar& expBar = levContent.add(UITools::createBar({.x = 330, .y = 14, .w = 250}, {.speed = 450}));

  GameText& expend = at.add(UITools::createTxt("升级消耗白银：", {.x = 60, .y = 60, .w = 140, .h = 26}, label));
  GameText& expendCoin = at.add(UITools::createTxt("", {.x = 200, .y = 60, .w = 160, .h = 26}, value));
  GameText& had = at.add(UITools::createTxt("当前拥有白银：", {.x = 410, .y = 60, .w = 140, .h = 26}, label));
  GameText& hadCoin = at.add(UITools::createTxt("", {.x = 550, .y = 60, .w = 180, .h = 26}, value));
  GameText& gain = at.add(UITools::createTxt("吞噬获得经验：", {.x = 60, .y = 98, .w = 140, .h = 26}, label));
  GameText& hadExp = at.add(UITools::createTxt("", {.x = 200, .y = 98, .w = 160, .h = 26}, value));
  GameText& full = at.add(UITools::createTxt("满级需要经验：", {.x = 410, .y = 98, .w = 140, .h = 26}, label));
  GameText& fullExp = at.add(UITools::createTxt("", {.x = 550, .y = 98, .w = 180, .h = 26}, label));
};

// What the hero has, what he would gain, and its price. His level takes turns with the one that he would reach.
class UpGradeInfoPanel : public Sprite {
 public:
  void update(const Ref<GoodsItemVo>& hero, const UpGradeDataManager::Heroes& devoured);
  void upgradeSucceed();         // runs up to the level that was promised
  void timeClear();              // whatever runs ends at once
  Action<> onLevel, onComplete;  // another level begins; the last one is reached
  const char* kind() const override { return "UpGradeInfoPanel"; }

 private:
  void show(const HeroLevel& level);
  void blink();
  void nextLevel();
  int needOf(int lev) const;

  UpGradeInfoPanelUi ui_{*this};
  Ref<GoodsItemVo> hero_;
  HeroLevel now_, fed_, next_;  // fed: with all that he gains still within this level
  Tween blink_, steps_;
  int stride_ = 1;  // levels a step, so that many take no minute
};
