/*
 * Lays out the refine tab: the piece, its chance and the slots on the left, the present and the
 * next state with price and button on the right. The struct builds the display tree in its member
 * initialisers, so the order of declaration is also the order in which parts are created and
 * added. The panel hands itself in as the root and afterwards only fills or listens to these
 * parts.
 */
#pragma once
#include "features/forging/GrowthRows.h"
#include "features/forging/ResourceBar.h"
#include "features/forging/promote/PromoteParts.h"
#include "game/tables/TypeCodes.h"

struct EquipPromoteRefinePanelUi {
  // Has to stay first, because the initialisers below add their parts to it.
  Sprite& at;
  Sprite& target = at.add(createPromoteFrame("精炼对象", {.x = 13, .y = 112, .w = 380, .h = 444}));
  EquipStand& stand = target.add(make<EquipStand>(ParticleType::EQUIP_REFINE_20051, Point{30, 50}));
  GameText& rate = target.add(UITools::createTxt("", {.y = 292, .w = 380, .h = 30}, Style::body.middle().in(ColorUtils::ORANGE)));
  // A layer of its own, so that showSlots can empty it without removing the stand or the rate.
  Sprite& slots = target.add(make<Sprite>());

  Sprite& result = at.add(createPromoteFrame("精炼结果", {.x = 400, .y = 112, .w = 543, .h = 444}));
  PieceHead& now = result.add(make<PieceHead>(Point{86, 46}, 216.f, GoodsHead::Options{.openTips = true}));
  Image& arrow = result.add(UITools::createImage("common/window/arrow", {.x = 294, .y = 72}));
  PieceHead& next = result.add(make<PieceHead>(Point{346, 46}, 216.f, GoodsHead::Options{.openTips = true}));
  GrowthRows& rows = result.add(make<GrowthRows>(Point{81, 186}));
  PromoteCost& cost = result.add(make<PromoteCost>("精炼消耗", Point{161, 342}));
  BitmapButton& refine = result.add(UITools::createBitmapButton("equipPromote/strengBtn", {.x = 197, .y = 384}));
  ResourceBar& bar = at.add(make<ResourceBar>(std::vector{GoodsType::COIN, GoodsType::FOOD}));
};

// Raises a weapon, an armour or a mount with copies of itself.
class EquipPromoteRefinePanel : public EquipPromotePanel {
 public:
  EquipPromoteRefinePanel();
  void panelUpdate() override;
  const char* kind() const override { return "EquipPromoteRefinePanel"; }

 private:
  EquipStand& stand() override { return ui_.stand; }
  void showSlots();
  void choose(int slot);
  void refine();
  void send();
  // The panel's Sprite base is complete by the time this member is built, so parts can be added to
  // it here.
  EquipPromoteRefinePanelUi ui_{*this};
};
