#pragma once
#include "features/battle/arming/ArmingGuideHand.h"
#include "features/battle/embattle/EmbattleBasePanel.h"
#include "game/core/GameManager.h"
#include "game/window/BaseWindow.h"

struct ArmingPanelUi {
  static constexpr float width = 400, height = 640;

  Sprite& at;
  Scale9Image& frame = at.add(UITools::createScale9Image("common/window/bg_Window", {.w = width, .h = height}));
  Image& titleBg = at.add(UITools::createImage("common/window/bg_WindowSecondSmallTitle", {.x = 75, .y = 7}));
  Image& title = at.add(UITools::createImage("arming/label_TitleDef", {.x = 110, .y = 9}));
  Scale9Image& ground =
      at.add(UITools::createScale9Image("common/window/panel_bg", {.x = 5, .y = 55, .w = width - 10, .h = height - 61}));
  Scale9Image& gridBg =
      at.add(UITools::createScale9Image("common/window/input_bg", {.x = 20, .y = 75, .w = width - 40, .h = 450}));
  EmbattleBasePanel& grid = at.add(make<EmbattleBasePanel>(DEFEND_SIDE, "arming"));
  GameText& hint =
      at.add(UITools::createTxt("拖动我方单位进行防守布阵", {.x = 20, .y = 536, .w = width - 40, .h = 28}, Style::body.middle()));
  Image& fightBg = at.add(UITools::createImage("common/window/resources_bg_2", {.x = 115, .y = 576}));
  Image& fightIcon = at.add(UITools::createImage("common/goods/medium_fight", {.x = 119, .y = 574}));
  GameText& fightTx =
      at.add(UITools::createTxt("", {.x = 157, .y = 577, .w = 118, .h = 38}, Style::body.middle().brush().level()));
};

// Arranges the city's defence. It slides in over whatever window it was opened from, and sends what has changed when it closes.
class ArmingView : public BaseWindow {
 public:
  ArmingView();
  const char* kind() const override { return "ArmingView"; }

 protected:
  void open() override;
  void close() override;

 private:
  void slideIn();
  void update();
  bool submitDataToServer();  // false: nobody has moved
  void guideArming();
  void moveComplete();

  const float scale_ = std::min(1.f, GameManager::viewRect.h / ArmingPanelUi::height);
  Sprite& layer_ = content().add(make<Sprite>());
  ArmingPanelUi ui_{layer_};
  Ref<ArmingGuideHand> hand_;  // while the guide waits for a move
};
