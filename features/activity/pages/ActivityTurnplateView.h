#pragma once
#include "features/activity/pages/ActivityPage.h"
#include "features/activity/pages/ActivityTurnplate.h"
#include "features/activity/pages/ActivityTurnplateTenView.h"
#include "game/effects/ParticleEffectNew.h"
#include "game/ui/NumberLabel.h"

struct ActivityTurnplateViewUi : ActivityPageUi {
  explicit ActivityTurnplateViewUi(Sprite& at) : ActivityPageUi(at, "activitys/panelTitle/title_turnPlate") {}

  ActivityTurnplate& wheel = at.add(make<ActivityTurnplate>());
  Image& casket = at.add(UITools::createImage("activitys/casket", {.x = 10, .y = 146, .scale = 0.92f}));
  BitmapButton& take = at.add(UITools::createBitmapButton("activitys/turnplate/take", {.x = 24, .y = 406}));
  Sprite& paid = at.add(make<Sprite>());
  BitmapButton& once = paid.add(UITools::createBitmapButton("activitys/turnplate/agin", {.x = 24, .y = 348}));
  BitmapButton& ten = paid.add(UITools::createBitmapButton("activitys/turnplate/ten", {.x = 24, .y = 450}));
  NumberLabel& price = addPrice(414);
  NumberLabel& priceTen = addPrice(516);

 private:
  NumberLabel& addPrice(float y);
};

// One spin at a time, until what it has won is shown: by the pointer, or ten prizes at once on a sheet.
class ActivityTurnplateView : public TabPanel {
 public:
  ActivityTurnplateView();
  void panelRefresh() override;

 protected:
  void removedFromStage() override;

 private:
  void spin(uint32_t times, uint32_t price, BitmapButton& button);
  void startTurn();
  void flyOut();
  void ended();
  void finish();
  void openSheet();
  void lock(bool locked);
  void showWaiting();
  ParticleEffectNew& play(const char* effect, Point at);

  ActivityTurnplateViewUi ui_{*this};
  const Ref<ActivityTurnplateTenView> tenView_ = make<ActivityTurnplateTenView>();
  Ref<ParticleEffectNew> effect_, flying_;
  int sector_ = 0;
  bool turning_ = false;
};
