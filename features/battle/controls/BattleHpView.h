#pragma once
#include "game/ui/ProgressBar.h"

struct BattleHpViewUi {
  Sprite& at;
  Image& background = at.add(UITools::createImage("battle/hp_bar/bg_hpBar"));
  ProgressBar& selfHpBar = at.add(bar("battle/hp_bar/self_hp", 14, true));
  ProgressBar& enemyHpBar = at.add(bar("battle/hp_bar/enemy_hp", 364, false));
  Image& nameBg = at.add(UITools::createImage("battle/hp_bar/bg_NameBar"));
  GameText& boutText =
      at.add(UITools::createTxt("1/10", {.x = 273, .y = 14, .w = 100, .h = 30}, Style::name.middle().in(ColorUtils::GREEN)));
  GameText& selfName = at.add(UITools::createTxt("", {.x = 40, .y = 48, .w = 230, .h = 24}, Style::note.middle()));
  GameText& enemyName = at.add(UITools::createTxt("", {.x = 376, .y = 48, .w = 230, .h = 24}, Style::note.middle()));

  static Ref<ProgressBar> bar(const char* fill, float x, bool fromRight) {
    return UITools::createBar(make<Sprite>(), UITools::createScale9Image(fill, {.w = 268, .h = 23}), {.x = x, .y = 12},
                              {.slides = true, .fromRight = fromRight, .speed = 210});
  }
};

// Both armies' strength as a whole, who leads them, and the round. It empties towards the middle.
class BattleHpView : public Sprite {
 public:
  BattleHpView();
  void update();
  const char* kind() const override { return "BattleHpView"; }

 private:
  void changeHp();
  void setRound(int round);
  BattleHpViewUi ui_{*this};
};
