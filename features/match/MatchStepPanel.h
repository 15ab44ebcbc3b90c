/*
 * Declares the window of a single campaign stage. MatchStepPanelUi builds the pictures, texts and
 * buttons once, straight into the window's content, and MatchStepPanel fills them at each opening.
 * The texts that open() and updateFo() write start empty here.
 */
#pragma once
#include "game/list/RewardRow.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

struct MatchStepVo;

// The members are references to children added to `at`. Their initialisers run in the order of
// declaration, so `at` has to stay first, and moving a member changes the order in which the
// children are added.
struct MatchStepPanelUi {
  static constexpr LabelStyle text = Style::name;

  Sprite& at;
  Image& banner = at.add(UITools::createImage("matchStep/step_image_1", {.x = 14, .y = 60}));
  Scale9Image& panel = at.add(UITools::createScale9Image("common/window/input_bg", {.x = 34, .y = 122, .w = 570, .h = 263}));
  GameText& yield = at.add(UITools::createTxt("本关卡可掠夺资源：", {.x = 50, .y = 136, .w = 230, .h = 32}, text));
  Image& coinIcon = at.add(UITools::createImage("common/goods/medium_coin", {.x = 282, .y = 130}));
  GameText& coinTxt = at.add(UITools::createTxt("", {.x = 328, .y = 136, .w = 100, .h = 32}, text));
  Image& foodIcon = at.add(UITools::createImage("common/goods/medium_food", {.x = 436, .y = 130}));
  GameText& foodTxt = at.add(UITools::createTxt("", {.x = 482, .y = 136, .w = 100, .h = 32}, text));
  GameText& drops = at.add(UITools::createTxt("胜利有概率可获得：", {.x = 50, .y = 186, .w = 230, .h = 32}, text));
  RewardRow& rewards = at.add(UITools::createRewards({.x = 54, .y = 236, .w = 530}, {.gap = 12, .middle = false}));
  GameText& consumeFood = at.add(UITools::createTxt("", {.x = 50, .y = 392, .w = 230, .h = 26}, Style::body));
  GameText& forces = at.add(UITools::createTxt("", {.x = 320, .y = 392, .w = 270, .h = 26}, Style::body));
  Image& line = at.add(UITools::createImage("common/window/line_2", {.x = 14, .y = 420, .w = 610}));
  // Stands alone at x 224, while the two sweep buttons stand at 120 and 348; open() shows either
  // this one or that pair, never both.
  BitmapButton& attackBtn = at.add(UITools::createBitmapButton("matchStep/attack_btn", {.x = 224, .y = 427}));
  BitmapButton& wipeOutBtn = at.add(UITools::createBitmapButton("matchStep/wipeOut", {.x = 120, .y = 427}));
  BitmapButton& allWipeOutBtn = at.add(UITools::createBitmapButton("matchStep/allWipeOut", {.x = 348, .y = 427}));
};

// What a stage yields, and the way into its fight. It acts on the campaign's stage in focus.
class MatchStepPanel : public BaseWindow {
 public:
  MatchStepPanel();

 protected:
  void open() override;

 private:
  using Fight = void (*)(int stepId);
  void updateFo();
  void attack(Fight fight);  // once nothing stands against it
  // Reached from attack() when the stage has no attempts left today.
  void offerRefill(const MatchStepVo& step);
  MatchStepPanelUi ui_{content()};
};
