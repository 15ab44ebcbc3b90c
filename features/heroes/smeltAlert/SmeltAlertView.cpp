/*
 * Shows what a smelt will yield and leads the player's agreement on to the callback in the
 * SmeltAlert it was opened with. A tap on confirm passes the coins to ClientTools::receive with
 * confirm() as its callback; confirm() puts the question, if there is one, and smelt() ends the
 * chain. The cancel button closes the window without running the callback.
 */
#include "features/heroes/smeltAlert/SmeltAlertView.h"

#include "features/heroes/smeltAlert/SmeltAlert.h"
#include "game/goods/ClientTools.h"
#include "game/tables/TypeCodes.h"
#include "game/window/Alert.h"

SmeltAlertView::SmeltAlertView() : BaseWindow({.type = WindowType::BASIC_SECOND_SMALL, .w = 353, .h = 328}) {
  setTitleImage("common/title/regineTitle");
  ui_.confirm.onClick = [this] {
    const auto silver = static_cast<uint32_t>(openData().to<SmeltAlert>().coin);
    ClientTools::receive({{.type = GoodsType::COIN, .val1 = silver}}, {this, &SmeltAlertView::confirm});
  };
  ui_.cancel.onClick = [this] { closeThis(); };
}

void SmeltAlertView::open() {
  const SmeltAlert& yield = openData().to<SmeltAlert>();
  ui_.coin.setText(std::to_string(yield.coin));
  UITools::setTexture(ui_.extraIcon, yield.extraIcon);
  ui_.extra.setText(std::to_string(yield.extra));
  ui_.note.setHtml(yield.note);
}

void SmeltAlertView::confirm() {
  const std::string question = openData().to<SmeltAlert>().question;
  question.empty() ? smelt() : Alert::showMsg(question, {this, &SmeltAlertView::smelt});
}

// The callback is copied out before closeThis(), so the call after it doesn't depend on what
// closing does to the window's data.
void SmeltAlertView::smelt() {
  const Callback<> agreed = openData().to<SmeltAlert>().callback;
  closeThis();
  agreed();
}
