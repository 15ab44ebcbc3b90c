/*
 * Arranges the treasure in the middle, with its attributes, level and experience, between two
 * columns of fodder slots. The struct builds the fixed parts, and the constructor adds the slots
 * to the fodder layer. The panel stores no choice of its own, only the level that the current
 * choice would lead to.
 */
#pragma once
#include "features/forging/promote/PromoteParts.h"
#include "features/forging/promote/Swallow.h"

struct EquipPromoteSwallowPanelUi {
  Sprite& at;
  Sprite& fodder = at.add(make<Sprite>());
  Sprite& target = at.add(createPromoteFrame("强化秘宝", {.x = 150, .y = 112, .w = 656, .h = 444}));
  // Scaled to 1.25; the stand shrinks its font by the same factor, so the name is as large as on
  // the other tabs.
  EquipStand& stand = target.add(make<EquipStand>(ParticleType::EQUIP_REFINE_20051, Point{22, 52}, 1.25f));
  GameText& attributeName = target.add(UITools::createTxt("属 性:", {.x = 446, .y = 64, .w = 180, .h = 30}, Style::body));
  GameText& targetAttribute =
      target.add(UITools::createTxt("", {.x = 446, .y = 98, .w = 200, .h = 136}, Style::body.in(ColorUtils::GREEN)));
  BitmapButton& autoSelect = target.add(UITools::createBitmapButton("equipPromote/aotuBtn", {.x = 468, .y = 280}));

  Scale9Image& box = target.add(UITools::createScale9Image("common/window/input_bg", {.x = 22, .y = 358, .w = 612, .h = 64}));
  GameText& levelName = target.add(UITools::createTxt("等 级:", {.x = 52, .y = 378, .w = 70, .h = 30}, Style::body));
  GameText& intensifyLevel =
      target.add(UITools::createTxt("", {.x = 122, .y = 378, .w = 180, .h = 30}, Style::body.in(ColorUtils::GREEN)));
  GameText& expName = target.add(UITools::createTxt("经 验:", {.x = 342, .y = 378, .w = 70, .h = 30}, Style::body));
  GameText& exp = target.add(UITools::createTxt("", {.x = 412, .y = 378, .w = 210, .h = 30}, Style::body.in(ColorUtils::GREEN)));

  BitmapButton& swallow = at.add(UITools::createBitmapButton("equipPromote/strengBtn", {.x = 300, .y = 566}));
  BitmapButton& automatic = at.add(UITools::createBitmapButton("equipPromote/autoStrengBtn", {.x = 506, .y = 566}));
};

// A treasure rises by swallowing others.
class EquipPromoteSwallowPanel : public EquipPromotePanel {
 public:
  EquipPromoteSwallowPanel();
  void panelUpdate() override;
  void showParticle() override;
  const char* kind() const override { return "EquipPromoteSwallowPanel"; }

 private:
  EquipStand& stand() override { return ui_.stand; }
  using List = SwallowDataManager::List;
  // Takes the list as an argument because upgrade previews one that isn't the player's own choice.
  void updateSwallowArea(const List& shown);
  void tapped(size_t slot);
  void swallow();
  // The last question before sendChosen; swallow comes here directly or after the warning about
  // surplus experience.
  void askForPrecious();
  void upgrade();
  void sendChosen();
  void send(const List& fodder);

  EquipPromoteSwallowPanelUi ui_{*this};
  // Borrowed pointers to children of ui_.fodder, filled once by the constructor and in the order
  // of the chosen list.
  std::vector<EquipSlot*> slots_;
  // Only as fresh as the last panelUpdate.
  int upgradeLevel_ = 0;  // that the chosen ones would lift it to, whatever its cap
};
