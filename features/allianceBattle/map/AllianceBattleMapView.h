#pragma once
#include "features/allianceBattle/map/AllianceBattleProceedBtnView.h"
#include "features/allianceBattle/map/AllianceBattleProceedBuildItem.h"
#include "features/allianceBattle/map/AllianceBattleProceedMoveView.h"
#include "game/ui/MapDragGestures.h"

// The land with its cities, the player's army and the ring around the city that he has tapped. It follows the finger, and glides
// to what he should see.
class AllianceBattleMapView : public Sprite {
 public:
  explicit AllianceBattleMapView(Sprite& menuLayer);  // above everything, where nothing covers the ring

  void update();  // all cities, and where the army stands
  void updateCity(int id);
  void showArmy();  // with its city
  void continueMove();
  void stopMove();
  void close();
  void setCovered(bool covered);  // only the land is left
  void tapped(DisplayObject* target) { menu_.tapped(target); }
  const char* kind() const override { return "AllianceBattleMapView"; }

 private:
  void addCities();
  void openMenu(int city);
  void march(const std::vector<int>& way);
  void showClear(const Rect& piece);
  void glide(const Rect& piece, const Rect& room);  // until that piece of the map is within that room of the screen
  void follow();

  Sprite& land_ = add(make<Sprite>());
  Image& picture_ = land_.add(UITools::createImage("allianceBattleProceed/map"));
  Sprite& dots_ = land_.add(make<Sprite>());
  Sprite& cityLayer_ = land_.add(make<Sprite>());
  std::map<int, AllianceBattleProceedBuildItem*> cities_;
  AllianceBattleProceedMoveView* army_ = nullptr;
  Sprite& menuLayer_;
  AllianceBattleProceedBtnView& menu_;
  const Ref<MapDragGestures> gestures_;
  bool follows_ = true;  // the army on its march, until the player looks elsewhere
};
