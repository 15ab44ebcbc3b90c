#pragma once
#include <array>

#include "features/heroes/heroHome/HeroHomePanels.h"
#include "game/ui/GameTab.h"
#include "game/window/BaseWindow.h"

struct HeroHomeViewUi {
  Sprite& at;
  GameTab& tab = at.add(UITools::createTab({{"heroHome/title/wordWJF"}, {"heroHome/title/wordJHT"}, {"heroHome/title/wordCS"},
                                            {"heroHome/title/wordTJ"}, {"heroHome/title/wordWJCS"}}));
  Scale9Image& frame = at.add(UITools::createScale9Image("common/window/panel_frame_1", {.x = 13, .y = 109, .w = 930, .h = 520}));
  BitmapButton& back = at.add(UITools::createBitmapButton("common/window/btn_Back", {.x = 10, .y = 2}));
};

// The mansion of the player's heroes: who they are, souls to summon more, those to give up, and every hero there is.
class HeroHomeView : public BaseWindow {
 public:
  HeroHomeView();
  const char* kind() const override { return "HeroHomeView"; }

 protected:
  void open() override;

 private:
  void showTab(int index);
  void panelUpdate();

  HeroHomeViewUi ui_{content()};
  std::array<Ref<HeroHomePanel>, 5> panels_;  // each made when it is first looked at
};
