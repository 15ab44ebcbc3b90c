/*
 * Lays out the page of fights: a row for one record and the panel with the list of such rows. A
 * row's parts are added to it as its members are initialised, in the order of their declaration;
 * the constructor then adds two fixed icons, and update() fills in the record.
 */
#pragma once
#include "features/strive/Strive.h"
#include "game/card/StarRow.h"
#include "game/list/ReportUnits.h"
#include "game/ui/Countdown.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/TabPanel.h"

// One fight: who it was, how it ended, whom he led.
class StriveRecordItem : public ListRender {  // data: U10546List
 public:
  static constexpr Point size{906, 196};
  StriveRecordItem();
  void update() override;

 private:
  // Called from the initialisers below, before the row is fully built, so it must not touch
  // members that are declared later; it needs just the base's add().
  GameText& text(const Box& box, const LabelStyle& style) { return add(UITools::createTxt("", box, style)); }
  // Declared first so that the frame is added before the parts that stand on it.
  Scale9Image& ground_ = add(UITools::createScale9Image("common/window/item_frame_4", {.w = size.x, .h = size.y}));
  // The texture is just a start; update() sets the one for a win or a loss.
  Image& result_ = add(UITools::createImage("strive/icon_Win", {.x = 12, .y = 12}));
  GameText& name_ = text({.x = 108, .y = 10, .w = 270, .h = 30}, Style::name.in(ColorUtils::YELLOW));
  GameText& clan_ = text({.x = 390, .y = 14, .w = 250, .h = 26}, Style::note);
  Age& time_ = add(UITools::createAge({.x = 690, .y = 14, .w = 196, .h = 26}, Style::note.end().in(ColorUtils::GREY)));
  GameText& story_ = text({.x = 108, .y = 46, .w = 778, .h = 28}, Style::body);
  ReportUnits& units_ = add(make<ReportUnits>(580.f));
  // This and honor_ stand beside the two icons that the constructor adds at x 602, so a move of
  // one needs a move of the other.
  GameText& fight_ = text({.x = 638, .y = 122, .w = 110, .h = 28}, Style::body.brush());
  GameText& honor_ = text({.x = 638, .y = 154, .w = 110, .h = 28}, Style::body.brush());
  BitmapButton& replay_ = add(UITools::createBitmapButton("strive/btn_Look", {.x = 772, .y = 116}));
  StarRow& stars_ = add(UITools::createStars("strive/icon_Star", "strive/bg_Star", {600, 80}, {.pitch = 40}));
};

class StriveRecordPanel : public TabPanel {
 public:
  StriveRecordPanel();
  void panelRefresh() override;

 protected:
  void addedToStage() override;

 private:
  // A row takes 196 and its gap 6, so the 506 of height show two whole rows (2 * 202 = 404) and
  // 102 of the third.
  ScrollScreen& list_ = add(UITools::createList<StriveRecordItem>(
      {.x = 24, .y = 116, .w = 908, .h = 506}, {.gap = 6, .none = "您当前没有任何挑战纪录", .sign = "strive/tattoo_bg"}));
};
