/*
 * Lays out a window with three tabs, three resource counters and two buttons, and declares the
 * panel that works with it. The layout creates its parts while its members are initialised and
 * adds each to the sprite it was given, so the panel holds references to parts that already stand
 * in place.
 */
#pragma once
#include <array>

#include "game/build/BuildItem.h"
#include "game/build/BuildQueueItem.h"
#include "game/build/ResourceItem.h"
#include "game/effects/ParticleEffectNew.h"
#include "game/ui/GameTab.h"
#include "game/window/BaseWindow.h"

struct BuildPanelUi {
  // Must stay the first member: the initialisers below run in the order of declaration and all use
  // it.
  Sprite& at;
  GameTab& tab =
      at.add(UITools::createTab({{"build/label_Title_NeiZheng"}, {"build/label_Title_ZiYuan"}, {"build/label_Title_KeJi"}}));
  Image& queueTitle = at.add(UITools::createImage("build/title_list", {.x = 784, .y = 108}));

  ResourceItem& coin = at.add(make<ResourceItem>("common/goods/medium_coin", 16.f, 575.f));
  ResourceItem& food = at.add(make<ResourceItem>("common/goods/medium_food", 200.f, 575.f));
  ResourceItem& gold = at.add(make<ResourceItem>("common/goods/medium_gold", 384.f, 575.f));
  BitmapButton& buy = at.add(UITools::createBitmapButton("build/btn_buyResource", {.x = 580, .y = 570}));
  BitmapButton& back = at.add(UITools::createBitmapButton("common/window/btn_Back", {.x = 860, .y = 566}));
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

  BuildPanelUi ui;
  // Neither this array nor the next has an initialiser, so the pointers must be set before
  // anything reads them.
  std::array<BuildItem*, 3> buildItems;
  std::array<BuildQueueItem*, 5> queueItems;
  Ref<ParticleEffectNew> upgradeEffect;
};
