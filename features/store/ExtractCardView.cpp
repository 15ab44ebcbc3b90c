/*
 * Shows the result of a draw and offers what may follow: drawing again, drawing ten, or going
 * back. Opening picks the single card or the grid; the buttons stay hidden until that panel
 * reports its cards open, and a grid first puts its rarest cards in front. The shared draw data
 * decides the form, the buttons and the window to return to, and clearing removes the stage so
 * that the next draw starts fresh.
 */
#include "features/store/ExtractCardView.h"

#include <algorithm>

#include "features/store/ExtractCard.h"
#include "features/store/Store.h"
#include "game/core/GameManager.h"
#include "game/goods/ClientTools.h"
#include "game/sound/GameSoundManager.h"
#include "game/ui/GuideButtonManager.h"
#include "game/window/WindowManager.h"

namespace {
constexpr int orange = 5;
constexpr const char* guideId = "gg00";  // of the close button
constexpr size_t ten = 10;
constexpr float below = 110;  // the buttons and their prices

// God cards use the grid even when there is only one; other kinds need at least ten cards.
bool isGrid() { return ExtractCard::data.cardType == GOD_CARD || ExtractCard::data.cards.size() >= ten; }
}  // namespace

ExtractCardView::ExtractCardView()
    : BaseWindow({.close = true, .type = WindowType::NON, .w = GameManager::viewRect.w, .h = GameManager::viewRect.h}) {
  const Rect& view = GameManager::viewRect;
  // The panels place their cards around 0, so the stage's origin has to be the middle of the view.
  stage_.moveTo(view.w / 2, view.h / 2);
  buttons_.moveTo(view.w / 2, view.h - 46);
  // Added after the stage and the buttons, so that it lies above them and can be reached.
  content().add(Ref<BitmapButton>(closeBtn()));
  buttons_.onAgain = [this] { drawAgain(false); };
  buttons_.onTen = [this] { drawAgain(true); };
  buttons_.onConfirm = [this] { onCloseHandler(); };
  hearWhileShown(StoreMsg::PANEL_UPDATE, {&buttons_, &ExtractCardButtons::showPrices});
}

void ExtractCardView::open() {
  GameSoundManager::getInstance().playTempSound(SoundType::heroGet);
  stage_.removeAll();
  buttons_.setVisible(false);
  const auto& cards = ExtractCard::data.cards;
  if (cards.empty()) return;
  if (!isGrid()) {
    Sprite& card = stage_.add(make<ExtractCardOnePanel>(cards.front(), Callback<>{this, &ExtractCardView::showButtons}));
    // Lifts the card just enough to leave 110 below it: with 80 free under a centred card it moves
    // up by 30, with 200 it stays at 0.
    return card.setY(std::min(0.f, (GameManager::viewRect.h - CardCommonUi::height) / 2 - below));
  }
  Sprite& grid = stage_.add(make<ExtractCardGodWillPanel>(cards, Callback<>{this, &ExtractCardView::allTurned}));
  // Never enlarged, only shrunk to fit 1060 by 530 above the buttons: a view 640 high still allows
  // full size, since (640 - 110) / 530 is 1.
  grid.setScale(std::min({1.f, GameManager::viewRect.w / 1060, (GameManager::viewRect.h - below) / 530}));
  grid.setY(-36);
}

void ExtractCardView::allTurned() {
  std::vector<Ref<GoodsItemVo>> rare;
  std::ranges::copy_if(ExtractCard::data.cards, std::back_inserter(rare),
                       [](const auto& card) { return card && card->quality == orange; });
  // Has to be set before showButtons, which decides by it.
  if (!rare.empty()) rare_ = make<ExtractOrangeCardPanel>(rare), stage_.add(rare_);
  showButtons();
}

// The cards lie open: now the guide may lead on.
void ExtractCardView::showButtons() {
  closeBtn()->setGuideId(guideId);
  const bool again = ExtractCard::data.showAgain, common = ExtractCard::data.cardType == COMMON_CARD;
  // A grid of another kind than common, with no rare card in front, gets no buttons and is left by
  // the close button. Ten at once is offered only for common cards, when repeating is allowed and
  // no rare card is in front.
  if (!isGrid() || rare_ || common) buttons_.show(again, again && !rare_ && common);
}

void ExtractCardView::drawAgain(bool tenAtOnce) {
  const int kind = ExtractCard::data.cardType;
  const StoreCardBag& bag = cardBag(kind);
  // Ten must be paid for in full; a single draw goes through on either of two grounds, the store's
  // own rule for this kind or enough to pay its price.
  const bool can = tenAtOnce ? ClientTools::canBuy(bag.num * static_cast<int>(ten), bag.assetType)
                             : StoreFacade::dataManager.canBuy(kind) || ClientTools::canBuy(bag.num, bag.assetType);
  // Ten has its own index for common cards whatever the kind, which fits because showButtons
  // offers it for no other.
  if (can) StoreFacade::draw.send({.idx = static_cast<uint32_t>(tenAtOnce ? COMMON_TEN : kind)});
}

// The rarest cards make way for all that were drawn. Those have no buttons: a tap too many would order again.
void ExtractCardView::onCloseHandler() {
  if (rare_) {
    // The exchange empties rare_, so the first close only uncovers the grid and the next one
    // leaves the window.
    std::exchange(rare_, nullptr)->removeFromParent();
    return buttons_.setVisible(false);
  }
  // Copied before closing, so the way back does not depend on what closing does to the shared
  // data.
  const std::string back = ExtractCard::data.backWindow;
  BaseWindow::onCloseHandler();
  WindowManager::openWindow(back);
}

void ExtractCardView::clear() {
  GuideButtonManager::deleteButtonDic(guideId);
  // open does not reset this; left set, it would make the next reveal behave as if rare cards were
  // in front.
  rare_.reset();
  stage_.removeAll();
  buttons_.setVisible(false);
}
