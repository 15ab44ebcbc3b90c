#pragma once
#include "features/city/BuildQueues.h"
#include "game/ui/Shown.h"
#include "game/ui/TanIcon.h"
#include "game/ui/UITools.h"

// One build queue: how long it still works, or how it is come by. A tap speeds it up or buys it.
class BuildQueueItem : public Shown<BitmapButton> {
 public:
  BuildQueueItem();
  void update(const BuildQueueVo& queue);
  const char* kind() const override { return "BuildQueueItem"; }

 private:
  void show();
  BuildQueueVo queueVo;
  Image& speedIcon = add(UITools::createImage("build/btn_Speed", {.x = 110, .y = 11}));
  GameText& time = add(UITools::createTxt("", {.w = 162, .h = 70}, Style::body.middle().level().in(ColorUtils::BLACK)));
  TanIcon& tanIcon = add(make<TanIcon>(142.f, -10.f));
};
