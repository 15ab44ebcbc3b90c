/*
 * Asks the player to confirm a rebirth and shows what comes back. Both open() and confirm() read
 * the request from the open data, and its kind decides the price and the folder of pictures.
 * open() also runs when the player's data changes, so the button follows the diamonds he holds.
 */
#include "features/heroes/rebornAlert/RebornAlertView.h"

#include "game/core/GameManager.h"
#include "game/goods/ClientTools.h"
#include "game/tables/TypeCodes.h"

namespace {
int priceOf(RebornAlert::Kind kind) { return kind == RebornAlert::HERO ? 950 : 450; }
}  // namespace

RebornAlertView::RebornAlertView() : BaseWindow({.type = WindowType::BASIC_SECOND_SMALL, .w = 560, .h = 436}) {
  ui_.ok.onClick = [this] { confirm(); };
  hearWhileShown(PlayerMsg::MAINUI_PLAYERVO_UPDATE, {this, &RebornAlertView::open});
}

void RebornAlertView::open() {
  const RebornAlert& reborn = openData().to<RebornAlert>();
  // The kinds start at 1, so the first entry only fills position 0: EQUIP is 2 and gives
  // "rebornAlert/equip/title".
  constexpr const char* folders[] = {"", "hero/", "equip/", "troop/"};
  const std::string folder = std::string("rebornAlert/") + folders[reborn.kind];
  setTitleImage(folder + "title");
  // Holding exactly the price is enough. With 900 a hero gets noneBtn, as he costs 950, while
  // equipment at 450 gets okBtn.
  ui_.ok.setImageTexture(folder + (ClientTools::held(GoodsType::GOLD) < priceOf(reborn.kind) ? "noneBtn" : "okBtn"));
  ui_.title.setText(reborn.title);
  ui_.rewards.setDataSource(reborn.rewards);
}

void RebornAlertView::confirm() {
  const RebornAlert& reborn = openData().to<RebornAlert>();
  if (!ClientTools::canBuy(priceOf(reborn.kind), GoodsType::GOLD)) return;
  // The lambda takes its own copy of the callback, so it doesn't depend on the open data still
  // being there when it runs.
  ClientTools::receive(reborn.rewards, {this, [this, callback = reborn.callback] {
                                          callback();
                                          closeThis();
                                        }});
}
