#pragma once
#include "game/core/GameDataManager.h"
#include "game/goods/GoodsItemVo.h"
#include "game/protocol/Shop.h"

// The cards of a draw, and who had it made.
struct ExtractCardDataManager : DataManager<ExtractCardDataManager> {
  std::vector<Ref<GoodsItemVo>> cards;  // in the order in which they turn; null for one that nobody knows
  std::string backWindow;
  int cardType = 0;  // a StoreCardBagIndex
  bool showAgain = true;
};

// The reveal of drawn cards. Whoever draws says first where to return to:
//   ExtractCard::expect("StoreView", PICKED_CARD);
namespace ExtractCard {
inline ExtractCardDataManager data;
void expect(const std::string& backWindow, int cardType, bool showAgain = true);
void show(const U10611& drawn);
void init();
}  // namespace ExtractCard
