/*
 * Declares the window of buildings and its fixed parts. The cards and queue slots are created by
 * the constructor and only refilled later, so changing a tab makes no new objects.
 */
#pragma once
#include <array>

#include "features/city/build/BuildItem.h"
#include "features/city/build/BuildQueueItem.h"
#include "features/city/build/ResourceItem.h"
#include "game/effects/ParticleEffectNew.h"
#include "game/ui/GameTab.h"
#include "game/window/BaseWindow.h"

// The parts are added in the order of declaration, so the frame and the strip have to stand above
// what is shown on them.
struct BuildPanelUi {
  Sprite& at;
  GameTab& tab =
      at.add(UITools::createTab({{"build/label_Title_NeiZheng"}, {"build/label_Title_ZiYuan"}, {"build/label_Title_KeJi"}}));
  Scale9Image& frame = at.add(UITools::createScale9Image("common/window/panel_frame_1", {.x = 8, .y = 108, .w = 768, .h = 458}));
  Image& queueTitle = at.add(UITools::createImage("build/title_list", {.x = 784, .y = 108}));

  Scale9Image& strip = at.add(UITools::createScale9Image("common/window/resources_bg", {.x = 8, .y = 570, .w = 768, .h = 54}));
  ResourceItem& coin = at.add(make<ResourceItem>("common/goods/medium_coin", 32.f, 578.f));
  ResourceItem& food = at.add(make<ResourceItem>("common/goods/medium_food", 226.f, 578.f));
  ResourceItem& gold = at.add(make<ResourceItem>("common/goods/medium_gold", 420.f, 578.f));
  BitmapButton& buy = at.add(UITools::createBitmapButton("build/btn_buyResource", {.x = 614, .y = 573}));
};

// The player's buildings in three tabs, and the queues that raise them.
class BuildPanel : public BaseWindow {
 public:
  BuildPanel();
  const char* kind() const override { return "BuildPanel"; }

 protected:
  void open() override;
  void clear() override;

 private:
  void showTab(int index);
  void buildUpdate(const CityBuildVo& building);
  void playerVoUpdate();
  void queueUpdate();
  void queueSpeed();
  void upgradeSuccess();

  // Built from the window's content before the constructor's body runs, so the cards added there
  // lie on top of the frame.
  BuildPanelUi ui;
  // Plain pointers to children that the content owns; they are valid once the constructor has
  // filled them.
  std::array<BuildItem*, 3> buildItems;
  // The size is the number of slots on the screen, not of queues that the player has.
  std::array<BuildQueueItem*, 5> queueItems;
  // Empty until the first upgrade succeeds, and again after clear().
  Ref<ParticleEffectNew> upgradeEffect;
};
