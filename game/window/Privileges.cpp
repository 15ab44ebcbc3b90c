/*
 * Sells further tries at a rising price and, once the day's limit is reached, offers the way to
 * VIP_VIEW instead.
 */
#include "game/window/Privileges.h"

#include "game/core/StringTool.h"
#include "game/tables/TypeCodes.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Store.h"

void Privileges::show() { WindowManager::visit(WindowName::VIP_VIEW); }

void Privileges::offerMore(const Offer& offer, const Alert::Answer& buy) {
  const std::optional<int> bought = offer.bought();
  if (!bought) return;
  if (*bought >= offer.most) return Alert::showMsg(offer.reason + noMoreToday, show);
  // With firstPrice 50 and dearer 20, the third purchase, *bought being 2, costs 50 + 20 * 2 = 90.
  const int price = offer.firstPrice + offer.dearer * *bought;
  const Html question = StringTool::changeHtml(offer.question, price, offer.amount, *bought + 1, offer.most);
  Alert::showRes(offer.reason + question, GoodsType::GOLD, price, buy, {.goesBy = offer.bought});
}
