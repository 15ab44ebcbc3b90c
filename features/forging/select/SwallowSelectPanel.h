#pragma once
#include "features/forging/ForgingTickItem.h"
#include "features/forging/ResourceBar.h"
#include "features/forging/select/SelectEquip.h"
#include "game/list/TickBar.h"
#include "game/window/BaseWindow.h"

class SwallowSelectItem : public ForgingTickItem {
 protected:
  void update() override;
};

struct SwallowSelectPanelUi {
  Sprite& at;
  ScrollScreen& treasures = at.add(UITools::createList<SwallowSelectItem>(
      {.x = 23, .y = 72, .w = 910, .h = 484}, {.layout = ScrollType::ROWS, .gap = {13, 10}, .none = "您当前没有任何秘宝可吞噬"}));
  ResourceBar& bar = at.add(make<ResourceBar>(std::vector<int>()));
  BitmapButton& confirm = at.add(UITools::createBitmapButton("swallowSelect/confirmBtn", {.x = 780, .y = 567}));
};

// The player ticks the treasures that another one shall swallow.
class SwallowSelectPanel : public BaseWindow {
 public:
  SwallowSelectPanel();
  void goBack() override;
  const char* kind() const override { return "SwallowSelectPanel"; }

 protected:
  void open() override;

 private:
  void confirm();
  SwallowSelectPanelUi ui_{content()};
  TickBar& ticks_;
};
