/*
 * Puts the map, the controls and the system notice into one window and passes messages, touches,
 * opening and closing on to them.
 */
#pragma once
#include "features/allianceBattle/map/AllianceBattleMapView.h"
#include "features/allianceBattle/map/AllianceBattleProceedPanelUi.h"
#include "game/ui/SystemMessageItem.h"
#include "game/window/BaseWindow.h"

// The country at war. Whoever takes part spends the war here.
class AllianceBattleProceedPanel : public BaseWindow {
 public:
  AllianceBattleProceedPanel();
  void touch(Touch& touch) override;
  const char* kind() const override { return "AllianceBattleProceedPanel"; }

 protected:
  void open() override;
  void close() override;

 private:
  void listen();
  void updateUi();
  void showKillers();
  void showUnread();
  void expelled();
  void showCovered();  // beneath another window only the land is left
  void showSystemMsg(const std::string& text);

  Sprite& land_ = content().add(make<Sprite>());
  Sprite& controls_ = content().add(make<Sprite>());
  AllianceBattleProceedPanelUi ui_{controls_};
  // Members are built in this order, so the layer made here comes into the content after land_ and
  // controls_, and the ring in it is drawn above the buttons.
  AllianceBattleMapView& map_ = land_.add(make<AllianceBattleMapView>(content().add(make<Sprite>())));
  const Ref<SystemMessageItem> notice_ = make<SystemMessageItem>();
};
