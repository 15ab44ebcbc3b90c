#include "features/store/StorePanels.h"

#include "features/store/StoreItems.h"
#include "game/core/GameManager.h"
#include "game/window/WindowManager.h"
#include "game/window/WindowName.h"

namespace {
constexpr int bookTab = 3;  // of the heroes' mansion

template <class Item>
Ref<ScrollScreen> row() {
  return UITools::createList<Item>({.x = 12, .y = 6, .w = 904, .h = 452},
                                   {.layout = ScrollType::HORIZONTAL, .gap = 10, .centred = true, .stillIfFits = true});
}

template <class Goods>
std::vector<typename Goods::mapped_type> inOrder(const Goods& goods) {
  std::vector<typename Goods::mapped_type> list;
  for (const auto& [id, good] : goods) list.push_back(good);
  return list;
}
}  // namespace

const StorePanel::Counter StorePanel::coin{"common/goods/medium_coin", [] { return int64_t{GameManager::playerVo->coinNum}; }};
const StorePanel::Counter StorePanel::gold{"common/goods/medium_gold", [] { return int64_t{GameManager::playerVo->goldNum}; }};
const StorePanel::Counter StorePanel::food{"common/goods/medium_food", [] { return int64_t{GameManager::playerVo->foodNum}; }};
const StorePanel::Counter StorePanel::will{"common/goods/medium_will", [] { return int64_t{GameManager::playerVo->will}; }};

StorePanel::StorePanel(const Ref<ScrollScreen>& list, std::vector<Counter> counters)
    : list_(add(list)), counters_(std::move(counters)) {
  Image& previous = add(UITools::createImage("common/window/arrow", {.x = 2, .y = 196}));
  Image& next = add(UITools::createImage("common/window/arrow", {.x = 926, .y = 196}));
  next.setScaleX(-1);
  for (Image* arrow : {&previous, &next}) arrow->setTouchable(false);
  list_.setArrows(previous, next);
  float x = 120;
  for (const Counter& counter : counters_) {
    add(UITools::createImage("common/window/resources_bg_2", {.x = x, .y = 468}));
    add(UITools::createImage(counter.first, {.x = x + 4, .y = 467}));
    GameText& number = add(UITools::createTxt("", {.x = x + 46, .y = 468, .w = 118, .h = 38}, Style::body.middle().brush()));
    number.setVerticalAlign(Align::Middle);
    numbers_.push_back(&number);
    x += 230;
  }
}

void StorePanel::buttomRefresh() {
  for (size_t i = 0; i < counters_.size(); ++i) numbers_[i]->setText(std::to_string(counters_[i].second()));
}

StoreCardBagPanel::StoreCardBagPanel() : StorePanel(row<StoreCardBagItem>(), {coin, gold, will}) {
  list_.onTap = [](int kind) { StoreGoods::buyCard(kind); };
  if (!WindowManager::canOpen(WindowName::HEROHOME_VIEW)) return;
  add(UITools::createBitmapButton("store/CardBag/bookBtn", {.x = 822, .y = 462})).onClick = [] {
    WindowManager::closeWindow(WindowName::STORE_VIEW);
    WindowManager::openWindow(WindowName::HEROHOME_VIEW, bookTab, WindowName::STORE_VIEW);
  };
}
void StoreCardBagPanel::panelRefresh() {
  const bool isKnown = StoreFacade::dataManager.nextFree.has_value();
  list_.setDataSource(isKnown ? std::vector<int>{COMMON_CARD, PICKED_CARD, GOD_CARD} : std::vector<int>());
  buttomRefresh();
}

StorePropsPanel::StorePropsPanel() : StorePanel(row<StorePropsItem>(), {coin, gold, food}) {
  list_.onTap = [](const U10619ItemList& pack) { StoreFacade::requestBuyProp(static_cast<int>(pack.id)); };
}
void StorePropsPanel::panelRefresh() {
  list_.setDataSource(inOrder(StoreFacade::dataManager.props));
  buttomRefresh();
}

StoreResourcePanel::StoreResourcePanel() : StorePanel(row<StoreResourceItem>(), {coin, gold, food}) {
  list_.onTap = [](const U10618ItemList& good) { StoreGoods::buyResource(good); };
}
void StoreResourcePanel::panelRefresh() {
  list_.setDataSource(inOrder(StoreFacade::dataManager.resources));
  buttomRefresh();
}

StoreAvoidWarPanel::StoreAvoidWarPanel() : StorePanel(row<StoreAvoidWarItem>(), {coin, gold, food}) {
  list_.onTap = [](int shield) { StoreGoods::buyShield(avoidWars()[static_cast<size_t>(shield) - 1]); };
}
void StoreAvoidWarPanel::panelRefresh() {
  list_.setDataSource(std::vector<int>{1, 2, 3});
  buttomRefresh();
}
