/*
 * Declares the layout of the tab for strengthening and the panel that drives it. The target frame
 * holds the piece with its level cap; the result frame holds the next level, the cost and both
 * buttons. The panel fills them in panelUpdate and keeps hold of the running effect, so that a new
 * one can replace it.
 */
#pragma once
#include "features/forging/GrowthRows.h"
#include "features/forging/ResourceBar.h"
#include "features/forging/promote/PromoteParts.h"
#include "game/effects/BaseEffect.h"
#include "game/tables/TypeCodes.h"

struct EquipPromoteIntensifyPanelUi {
  // Has to come first, since each part below is added to it or to a frame that is.
  Sprite& at;
  Sprite& target = at.add(createPromoteFrame("强化对象", {.x = 13, .y = 112, .w = 380, .h = 444}));
  EquipStand& stand = target.add(make<EquipStand>(ParticleType::EQUIP_INTENSIFY_20052, Point{30, 60}));
  GameText& success = target.add(UITools::createTxt("强化成功率：100%", {.y = 322, .w = 380, .h = 30}, Style::body.middle()));
  GameText& cap = target.add(UITools::createTxt("", {.y = 362, .w = 380, .h = 30}, Style::body.middle().in(ColorUtils::ORANGE)));

  Sprite& result = at.add(createPromoteFrame("强化结果", {.x = 400, .y = 112, .w = 543, .h = 444}));
  PieceHead& next = result.add(make<PieceHead>(Point{216, 46}, 300.f));
  GrowthRows& rows = result.add(make<GrowthRows>(Point{81, 186}));
  PromoteCost& cost = result.add(make<PromoteCost>("升级消耗", Point{161, 342}));
  BitmapButton& intensify = result.add(UITools::createBitmapButton("equipPromote/intensifyBtn", {.x = 102, .y = 384}));
  BitmapButton& automatic = result.add(UITools::createBitmapButton("equipPromote/aotuIntensifyBtn", {.x = 292, .y = 384}));
  // Made without a picture; showRatio gives it the one for the ratio at hand.
  Image& ratio = result.add(make<Image>());
  ResourceBar& bar = at.add(make<ResourceBar>(std::vector{GoodsType::COIN, GoodsType::FOOD}));
};

// Raises the level of a weapon, an armour or a mount for silver, once or as far as it goes.
class EquipPromoteIntensifyPanel : public EquipPromotePanel {
 public:
  EquipPromoteIntensifyPanel();
  void panelUpdate() override;
  void showParticle() override;
  void goOn() override;
  const char* kind() const override { return "EquipPromoteIntensifyPanel"; }

 private:
  EquipStand& stand() override { return ui_.stand; }
  void intensify(bool automatic);
  void showRatio();

  EquipPromoteIntensifyPanelUi ui_{*this};
  // Null until the first effect is shown; showParticle and goOn dispose of the one before.
  Ref<BaseEffect> effect_;
  // Turns true with the first effect, and the later ones start with the longer delay.
  bool seen_ = false;
};
