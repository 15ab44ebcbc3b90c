/*
 * Lays out the title, the list of rewards and the single button, and declares the window that
 * fills them. All three are refilled by open(), so what they hold at creation is only a start.
 */
#pragma once
#include "features/heroes/rebornAlert/RebornAlert.h"
#include "game/list/RewardRow.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

struct RebornAlertViewUi {
  Sprite& at;
  Scale9Image& frame = at.add(UITools::createScale9Image("common/window/item_frame_4", {.x = 12, .y = 64, .w = 536, .h = 292}));
  GameText& title =
      at.add(UITools::createTxt("", {.x = 20, .y = 74, .w = 520, .h = 32}, Style::body.middle().in(ColorUtils::YELLOW)));
  ScrollScreen& rewards =
      at.add(UITools::createList<RewardItem>({.x = 24, .y = 108, .w = 512, .h = 244},
                                             {.layout = ScrollType::ROWS, .gap = {24, 0}, .centred = true, .stillIfFits = true}));
  // The picture is that of a hero until open() sets the one for the actual kind and price.
  BitmapButton& ok = at.add(UITools::createBitmapButton("rebornAlert/hero/okBtn", {.x = 170, .y = 364}));
};

// Asks before a hero, a piece of equipment or his troops begin anew.
class RebornAlertView : public BaseWindow {
 public:
  RebornAlertView();
  const char* kind() const override { return "RebornAlertView"; }

 protected:
  // May run many times while the window is shown, so it must only set things and never add to
  // them.
  void open() override;

 private:
  void confirm();
  RebornAlertViewUi ui_{content()};
};
