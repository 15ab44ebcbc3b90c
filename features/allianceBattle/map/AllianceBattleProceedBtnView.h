#pragma once
#include "features/allianceBattle/AllianceBattleData.h"
#include "game/ui/UITools.h"

// The ring of buttons around the city that the player has tapped: what he can do there.
class AllianceBattleProceedBtnView : public Sprite, public WayBack {
 public:
  static constexpr Point size{206, 238};
  AllianceBattleProceedBtnView();

  void open();
  void close() { setVisible(false); }
  bool stepBack() override { return tapped(&circle_), true; }
  bool isOpen() const { return visible(); }
  void update();                       // who stands there now
  void tapped(DisplayObject* target);  // the ring's middle goes back or closes it, as does whatever lies outside

  Action<std::vector<int>> onMarch;  // the cities on the way
  Action<> onLook;
  const char* kind() const override { return "AllianceBattleProceedBtnView"; }

 private:
  enum Ring { OWN, ENEMYS, PLOTS };
  void show(Ring ring);
  void act(int id);

  Image& circle_ = add(UITools::createImage("allianceBattleProceed/circleBg"));
  Scale9Image& plate_ = add(UITools::createScale9Image("allianceBattleProceed/nameBg", {.x = -4, .y = 206, .w = 214, .h = 32}));
  GameText& armies_ = add(UITools::createTxt("", {.x = 4, .y = 207, .w = 198, .h = 30}, Style::body.middle().level()));
  Sprite& buttons_ = add(make<Sprite>());
  Ring first_ = OWN, shown_ = OWN;
  Milliseconds openedAt_ = 0;
};
