#pragma once
#include <set>

#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"

struct U10114;

// The card book: the base ids of all hero cards and all equipment that the player has ever owned.
struct CardBook : DataManager<CardBook> {
  std::set<int32_t> allCardHadDic, equipAllCardHadDic;
};
inline CardBook cardBook;

namespace StoreMsg {
inline constexpr Msg<int> CHANGE_TAB_UPDATE{"storechange_tab_update"};  // another tab of the mall, which is open
}

namespace CardBookController {
inline constexpr Msg<> CARD_BOOK_UPDATE{"card_book_update"};  // posted after each message, also when nothing is new
void onCardBook(const U10114& message);
}  // namespace CardBookController
