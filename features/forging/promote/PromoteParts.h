#pragma once
#include "features/forging/PieceHead.h"
#include "features/forging/promote/EquipPromote.h"
#include "features/forging/select/SelectEquipVo.h"
#include "game/core/App.h"
#include "game/effects/ParticleEffectNew.h"
#include "game/effects/ParticleType.h"

// A frame with a heading.
Ref<Sprite> createPromoteFrame(const char* heading, const Box& box);

// A piece on the anvil, with its name; a success shines over it.
class EquipStand : public Sprite {
 public:
  static constexpr float side = 112;                             // of the piece's frame
  static constexpr Point middle{104 + side / 2, 16 + side / 2};  // where it lies
  EquipStand(const char* particle, Point at, float scale = 1);

  void show(const Ref<GoodsItemVo>& piece);  // null: nothing lies there
  void shine(Callback<> done = {});
  void clear() { effect_.clear(); }
  const char* kind() const override { return "EquipStand"; }

 private:
  Image& ground_ = add(UITools::createImage("equipPromote/equipBg"));
  GoodsHead& head_ = add(UITools::createHead({.x = 104, .y = 16, .w = side}, {.showLev = true, .openTips = true}));
  Image& nameBg_ = add(UITools::createImage("common/window/nameBg", {.x = 40, .y = 127, .w = 240, .h = 36}));
  GameText& name_ = add(UITools::createTxt("", {.x = 25, .y = 130, .w = 270, .h = 40}, Style::name.middle()));
  ParticleEffectNew& effect_;
};

// One tab of the improvement window. Its values are drawn anew after each answer; from a request until that has been answered and
// has shone it takes no touches.
class EquipPromotePanel : public Sprite {
 public:
  virtual void panelUpdate() = 0;
  virtual void showParticle() { stand().shine({this, &EquipPromotePanel::tellEnd}); }  // it has succeeded
  virtual void goOn();                                                                 // ends what shines
  void rest();  // after an answer an impatient finger still taps: for a moment it isn't heard

 protected:
  static EquipPromoteDataManager& data() { return EquipPromoteFacade::dataManager; }
  static Ref<GoodsItemVo> piece() { return data().targetPromoteEquip(); }
  virtual EquipStand& stand() = 0;
  void await();
  void tellEnd();

 private:
  void wake() { setTouchable(true); }
};

// A place for a piece that will be consumed.
class EquipSlot : public BitmapButton {
 public:
  EquipSlot(std::string_view empty, const Box& box, const char* caption = "");  // w: 92 unless told
  void show(const Ref<GoodsItemVo>& piece);                                     // null: it is free
  const char* kind() const override { return "EquipSlot"; }

 private:
  DisplayObject* empty_;
  GoodsHead* head_;
};

// What a step costs in silver: red while the player has less.
class PromoteCost : public Sprite {
 public:
  PromoteCost(const char* label, Point at);
  void show(int coin) { coin_ = coin, refresh(); }
  const char* kind() const override { return "PromoteCost"; }

 private:
  void refresh();

  GameText& number_ = add(UITools::createTxt("", {.x = 142, .y = 8, .w = 120, .h = 30}, Style::body));
  int coin_ = 0;
};

Ref<GoodsItemVo> withLevels(const Ref<GoodsItemVo>& piece, int lev, int extLev);  // as it will be
int forgeLevel();
void offerForge(const std::string& question);    // leads to the building list when the player says yes
void openPicker(SelectEquipVo wanted, int tab);  // which comes back to this tab
