/*
 * Describes the transfer tab as two equal columns with a banner between them, a tappable slot over
 * the right one and the button below. PolishColumn pairs a stand with the polish text and score of
 * whatever piece it is given, and keeps no reference to that piece. The panel fills both columns
 * from the data manager and uses the source's stand for the effects it inherits.
 */
#pragma once
#include "features/forging/ResourceBar.h"
#include "features/forging/promote/PromoteParts.h"
#include "game/tables/TypeCodes.h"

// What a piece's polish gives it, below the place where it lies.
class PolishColumn : public Sprite {
 public:
  // Shared by the frame and the centred texts, so that they stay aligned when it changes.
  static constexpr float width = 380;
  PolishColumn(const char* heading, float x);
  void describe(const GoodsItemVo* equip);  // null: none is chosen
  EquipStand& stand() { return stand_; }
  const char* kind() const override { return "PolishColumn"; }

 private:
  // Declared before the stand and the texts so that it is added first and lies beneath them.
  Sprite& frame_;
  EquipStand& stand_ = add(make<EquipStand>(ParticleType::EQUIP_REPLACE_20064, Point{30, 48}));
  GameText& attributes_ = add(UITools::createTxt("", {.y = 280, .w = width, .h = 130}, Style::body.middle().in(0x00FFEA)));
  GameText& score_ = add(UITools::createTxt("", {.y = 408, .w = width, .h = 30}, Style::body.middle().in(ColorUtils::YELLOW)));
};

struct EquipPromoteReplacePanelUi {
  Sprite& at;
  PolishColumn& source = at.add(make<PolishColumn>("属性来源", 13.f));
  PolishColumn& target = at.add(make<PolishColumn>("转移目标", 563.f));
  // Lies exactly over the piece on the target's stand: 563 + 30 + 104 = 697 across and 112 + 48 +
  // 16 = 176 down, with the same side of 112. A change to the column or the stand has to be
  // repeated here.
  EquipSlot& aimed = at.add(make<EquipSlot>("equipPromote/chooseEquipBg", Box{.x = 697, .y = 176, .w = EquipStand::side}));
  Image& banner = at.add(UITools::createImage("equipPromote/transfer", {.x = 398, .y = 206}));
  GameText& price = at.add(UITools::createTxt("10", {.x = 484, .y = 348, .w = 50, .h = 30}, Style::name.in(ColorUtils::YELLOW)));

  ResourceBar& bar = at.add(make<ResourceBar>(std::vector{GoodsType::COIN, GoodsType::PSTONE, GoodsType::GOLD}));
  BitmapButton& transfer = at.add(UITools::createBitmapButton("equipPromote/btn_remove", {.x = 784, .y = 566}));
};

// Moves the polish of a piece onto another one of its kind.
class EquipPromoteReplacePanel : public EquipPromotePanel {
 public:
  EquipPromoteReplacePanel();
  void panelUpdate() override;
  const char* kind() const override { return "EquipPromoteReplacePanel"; }

 private:
  // A success therefore shines over the piece that gave its polish, not over the target.
  EquipStand& stand() override { return ui_.source.stand(); }
  void choose();
  void transfer();
  void send();
  EquipPromoteReplacePanelUi ui_{*this};
};
