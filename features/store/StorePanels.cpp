/*
 * Builds the four pages of the mall on one base, which holds a row of cards, two arrows and a
 * purse beneath. Each page chooses its type of card and what a tap on it does, and panelRefresh()
 * gives the list its data again from the data manager. The pages keep no goods of their own, so a
 * refresh is all they need after a change.
 */
#include "features/store/StorePanels.h"

#include "features/store/StoreItems.h"
#include "game/shop/Purse.h"
#include "game/tables/TypeCodes.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Heroes.h"
#include "game/window/names/Store.h"

namespace {
constexpr int bookTab = 3;  // of the heroes' mansion

// The width fits three cards exactly: 3 × 292 and two gaps of 10 make 896. With more cards the row
// is wider than its window.
template <class Item>
Ref<ScrollScreen> row() {
  return UITools::createList<Item>({.x = 16, .y = 6, .w = 896, .h = 452},
                                   {.layout = ScrollType::HORIZONTAL, .gap = 10, .centred = true, .stillIfFits = true});
}

// A std::map runs in the order of its keys, so the cards stand by id, whatever order the server
// sent them in. The goods are copied, which leaves the map untouched by the list.
template <class Goods>
std::vector<typename Goods::mapped_type> inOrder(const Goods& goods) {
  std::vector<typename Goods::mapped_type> list;
  for (const auto& [id, good] : goods) list.push_back(good);
  return list;
}
}  // namespace

StorePanel::StorePanel(const Ref<ScrollScreen>& list, const std::vector<int>& currencies) : list_(add(list)) {
  Image& previous = add(UITools::createImage("common/window/arrow", {.x = 2, .y = 196}));
  Image& next = add(UITools::createImage("common/window/arrow", {.x = 926, .y = 196}));
  // One picture serves both sides: the scale of -1 mirrors it for the right one.
  next.setScaleX(-1);
  // The arrows only point the way; being untouchable, they don't catch taps meant for what lies
  // under them.
  for (Image* arrow : {&previous, &next}) arrow->setTouchable(false);
  list_.setArrows(previous, next);
  add(make<Purse>(currencies, 230.f)).moveTo(120, 467);
}

StoreCardBagPanel::StoreCardBagPanel()
    : StorePanel(row<StoreCardBagItem>(), {GoodsType::COIN, GoodsType::GOLD, GoodsType::WILL}) {
  list_.onTap = [](int kind) { StoreGoods::buyCard(kind); };
  // Decided once, when the page is built. The return ends the constructor, so anything that every
  // player should see has to be added above it.
  if (!WindowManager::canOpen(WindowName::HEROHOME_VIEW)) return;
  add(UITools::createBitmapButton("store/CardBag/bookBtn", {.x = 822, .y = 462})).onClick = [] {
    WindowManager::closeWindow(WindowName::STORE_VIEW);
    WindowManager::openWindow(WindowName::HEROHOME_VIEW, bookTab, WindowName::STORE_VIEW);
  };
}
void StoreCardBagPanel::panelRefresh() {
  // The list stays empty until the time of the free draw is known; otherwise the picked draw would
  // read as free, because an unknown time also gives 0 seconds.
  const bool isKnown = StoreFacade::dataManager.nextFree.has_value();
  list_.setDataSource(isKnown ? std::vector<int>{COMMON_CARD, PICKED_CARD, GOD_CARD} : std::vector<int>());
}

StorePropsPanel::StorePropsPanel() : StorePanel(row<StorePropsItem>(), {GoodsType::COIN, GoodsType::GOLD, GoodsType::FOOD}) {
  // No question is asked here: the tap requests an order, and the payment starts from its reply.
  list_.onTap = [](const U10619ItemList& pack) { StoreFacade::recharge.send({.idx = pack.id}); };
}
void StorePropsPanel::panelRefresh() { list_.setDataSource(inOrder(StoreFacade::dataManager.props)); }

StoreResourcePanel::StoreResourcePanel()
    : StorePanel(row<StoreResourceItem>(), {GoodsType::COIN, GoodsType::GOLD, GoodsType::FOOD}) {
  list_.onTap = [](const U10618ItemList& good) { StoreGoods::buyResource(good); };
}
void StoreResourcePanel::panelRefresh() { list_.setDataSource(inOrder(StoreFacade::dataManager.resources)); }

StoreAvoidWarPanel::StoreAvoidWarPanel()
    : StorePanel(row<StoreAvoidWarItem>(), {GoodsType::COIN, GoodsType::GOLD, GoodsType::FOOD}) {
  // The list holds ids, which begin at 1, while the shields are stored from 0.
  list_.onTap = [](int shield) { StoreGoods::buyShield(avoidWars()[static_cast<size_t>(shield) - 1]); };
}
// The ids are fixed; the cards read the cooldowns themselves, each second.
void StoreAvoidWarPanel::panelRefresh() { list_.setDataSource(std::vector<int>{1, 2, 3}); }
