#pragma once
#include "features/battle/settlement/Settlement.h"
#include "game/card/GoodsHead.h"
#include "game/ui/ProgressBar.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

// How much one unit has done, beside the most that any has.
class HarmCountItem : public ListRender {
 public:
  static constexpr Point size{287, 100};
  explicit HarmCountItem(bool left);

 protected:
  void update() override;
  void clean() override { head_.cleanHead(); }

 private:
  static Ref<ProgressBar> bar(bool left);
  GoodsHead& head_;
  GameText& name_;
  ProgressBar& bar_;
};
struct HarmCountAttkItem : HarmCountItem {
  HarmCountAttkItem() : HarmCountItem(true) {}
};
struct HarmCountDefItem : HarmCountItem {
  HarmCountDefItem() : HarmCountItem(false) {}
};

struct HarmCountViewUi {
  static constexpr float panel = 290, gap = 14;
  Sprite& at;
  Image& attkLabel = at.add(UITools::createImage("harmCount/attk_label", {.x = gap + 80, .y = 62}));
  Image& defLabel = at.add(UITools::createImage("harmCount/def_label", {.x = gap + panel + 92, .y = 62}));
  Scale9Image& attkBg = at.add(UITools::createScale9Image("common/window/input_bg", {.x = gap, .y = 100, .w = panel, .h = 400}));
  Scale9Image& defBg =
      at.add(UITools::createScale9Image("common/window/input_bg", {.x = gap + panel + 12, .y = 100, .w = panel, .h = 400}));
  ScrollScreen& attkList =
      at.add(UITools::createList<HarmCountAttkItem>({.x = gap + 2, .y = 105, .w = 287, .h = 390}, {.gap = 10}));
  ScrollScreen& defList =
      at.add(UITools::createList<HarmCountDefItem>({.x = gap + panel + 14, .y = 105, .w = 287, .h = 390}, {.gap = 10}));
  GameText& attkFight = at.add(fight(gap + 60));
  GameText& defFight = at.add(fight(gap + panel + 72));

  Ref<GameText> fight(float x) {
    at.add(UITools::createImage("common/window/resources_bg_2", {.x = x, .y = 512}));
    at.add(UITools::createImage("common/goods/medium_fight", {.x = x + 4, .y = 509}));
    auto number = UITools::createTxt("", {.x = x + 46, .y = 512, .w = 118, .h = 38}, Style::body.middle().brush().level());
    return number;
  }
};

class HarmCountView : public BaseWindow {
 public:
  HarmCountView();

 protected:
  void open() override;
  void onCloseHandler() override;

 private:
  HarmCountViewUi ui_{content()};
};
