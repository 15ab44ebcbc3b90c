#include "game/goods/CardBook.h"

#include "game/core/App.h"
#include "game/protocol/Bag.h"

void CardBookController::onCardBook(const U10114& message) {
  for (const U10114List& part : message.list) {
    if (part.type != 1 && part.type != 2) continue;
    std::set<int32_t>& had = part.type == 1 ? cardBook.allCardHadDic : cardBook.equipAllCardHadDic;
    for (const U10114CardbookList& card : part.cardbookList) had.insert(static_cast<int32_t>(card.id));
  }
  App::gameBus.sendMsg(CARD_BOOK_UPDATE);
}
