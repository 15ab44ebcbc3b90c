#pragma once
#include "features/allianceBattle/map/AllianceBattleProceedBtnView.h"
#include "features/allianceBattle/map/AllianceBattleProceedBuildItem.h"
#include "features/allianceBattle/map/AllianceBattleProceedMoveView.h"
#include "features/allianceBattle/map/AllianceBattleProceedPanelUi.h"
#include "game/ui/MapDragGestures.h"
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
  void onResize() override { moveTo(0, 0); }

 private:
  void buildMap();
  void listen();
  void updateBuild();
  void updateOneBuild(int id);
  void updateUi();
  void showKillers();
  void showBtnView(int city);
  void showArmy();
  void continueMove();
  void showClear(const Rect& piece);
  void glide(const Rect& piece, const Rect& room);  // until that piece of the map is within that room of the screen
  void follow();
  void expelled();
  void showCovered();  // beneath another window only the land is left
  void setShown(bool shown);
  void showSystemMsg(const std::string& text);

  Sprite& scaleLayer_ = content().add(make<Sprite>());
  Image& map_ = scaleLayer_.add(UITools::createImage("allianceBattleProceed/map"));
  Sprite& dots_ = scaleLayer_.add(make<Sprite>());
  Sprite& cityLayer_ = scaleLayer_.add(make<Sprite>());
  std::map<int, AllianceBattleProceedBuildItem*> cities_;
  AllianceBattleProceedMoveView* army_ = nullptr;
  AllianceBattleProceedBtnView* menu_ = nullptr;
  Sprite& controls_ = content().add(make<Sprite>());
  AllianceBattleProceedPanelUi ui_{controls_};
  Sprite& menuLayer_ = content().add(make<Sprite>());  // moves with the map, but nothing covers it
  const Ref<SystemMessageItem> notice_ = make<SystemMessageItem>();
  Ref<MapDragGestures> gestures_;
  bool follows_ = true;  // the army on its march, until the player looks elsewhere
};
