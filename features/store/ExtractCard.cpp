/*
 * Turns the reply to a draw into shuffled cards in shared data and opens the window that reveals
 * them. The drawer calls expect first, since the way back, the kind of draw and the offer to
 * repeat are read from there; show then loads the pictures behind a loading window and opens the
 * reveal when they are ready.
 */
#include "features/store/ExtractCard.h"

#include "features/store/ExtractCardView.h"
#include "game/assets/Asset.h"
#include "game/assets/HeadAssetManager.h"
#include "game/goods/GoodsUtils.h"
#include "game/window/LoadingWindow.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Store.h"
#include "runtime/core/Random.h"

void ExtractCard::expect(const std::string& backWindow, int cardType, bool showAgain) {
  data.backWindow = backWindow, data.cardType = cardType, data.showAgain = showAgain;
}

void ExtractCard::show(const U10611& drawn) {
  if (drawn.items.empty()) return;
  data.cards.clear();
  std::vector<std::string> pictures;
  for (const U10611Items& item : drawn.items) {
    // An unknown item gives null, which keeps its place among the cards but has no picture to
    // load.
    const Ref<GoodsItemVo> card = GoodsUtils::getItemVoByBaseId(static_cast<int>(item.baseId));
    if (card) card->num = static_cast<int>(item.num), card->stored.lev = static_cast<int>(item.lev);
    if (card && card->cardSrcID) pictures.push_back(Asset::url + "card/" + std::to_string(card->cardSrcID) + Asset::SUFFIX);
    // Shuffles while filling: with two cards present the new one goes to place 0, 1 or 2. The
    // added 1 allows the end and gives the first card a range of one.
    data.cards.insert(data.cards.begin() + Random::below(static_cast<int>(data.cards.size()) + 1), card);
  }
  const auto deal = [] {
    if (data.cards.empty()) return;  // logged off meanwhile
    LoadingWindow::close();
    // A repeated draw comes while the last reveal is still open; closing it first makes the window
    // start over with the new cards.
    WindowManager::closeWindow(WindowName::EXTRACTCARDVIEW);
    WindowManager::openWindow(WindowName::EXTRACTCARDVIEW, {}, data.backWindow);
  };
  LoadingWindow::open("正在加载卡牌资源...");
  HeadAssetManager::instance().loadAssetList(pictures, {&data, deal});
}

void ExtractCard::init() { WindowManager::bind<ExtractCardView>(WindowName::EXTRACTCARDVIEW); }
