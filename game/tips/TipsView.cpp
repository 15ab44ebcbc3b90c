/*
 * Shows a panel where the player touched, with the list of stages to its right on demand. open
 * builds the panel anew, showList exchanges the list, and place then fits the whole onto the
 * screen. While on the stage it hears the touches of the window and UI layers and closes at the
 * end of one that is not meant for it.
 */
#include "game/tips/TipsView.h"

#include "game/core/GameManager.h"
#include "game/tips/TipsPanel.h"
#include "game/ui/LayerManager.h"
#include "game/ui/SpriteButton.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Common.h"

namespace {
constexpr Milliseconds shortest = 200;  // the touch that opened it may not have ended yet

void eachLayer(const auto& act) {
  for (Sprite* layer : {LayerManager::windowLayer.get(), LayerManager::uiLayer.get()}) act(layer->touched());
}
}  // namespace

void TipsView::open(const TipsManager::Tip& tip) {
  removeAll();
  // Set before showList, which calls place and needs this point.
  at_ = tip.at;
  opened_ = Clock::now();
  TipsPanel& panel = add(make<TipsPanel>(tip));
  // A second click on the same button takes the list away again.
  panel.onQuickGet = [this, item = tip.item] { showList(list_ ? nullptr : item); };
  panel.onShowGoods = [item = tip.item] { WindowManager::openWindow(WindowName::TIPS_ALERT_VIEW, item); };
  // 0 is neither piece nor card, 1 a card, 2 a piece, 3 a piece of a card. showList writes under
  // this index, so it has to be set first.
  kind_ = 2 * tip.item->isPiece() + tip.item->isCard();
  showList(listed_[kind_] && TipsPanel::offersList(tip) ? tip.item : nullptr);
  show(tip.from);
}

void TipsView::addedToStage() {
  Floating::addedToStage();
  eachLayer([this](auto& touched) { touched.add({this, &TipsView::onTouch}); });
}

void TipsView::removedFromStage() {
  Floating::removedFromStage();
  eachLayer([this](auto& touched) { touched.remove({this, &TipsView::onTouch}); });
}

void TipsView::showList(const Ref<GoodsItemVo>& item) {
  if (list_) list_->removeFromParent();
  list_ = item ? make<TipsQuickGetPanel>(*item) : nullptr;
  listed_[kind_] = static_cast<bool>(item);
  if (list_) {
    list_->setX(TipsPanel::panelWidth);
    list_->onBack = [this] { showList({}); };
    add(list_);
  }
  place();
}

// Its corner where the player touched, but all of it on the screen.
void TipsView::place() {
  const Rect& view = GameManager::viewRect;
  // Back to full size first, so that the tip is measured unscaled: 800 high on a view of 640 gives
  // 0.8.
  setScale(1);
  setScale(std::min({1.f, view.w / width(), view.h / height()}));
  moveTo(std::min(at_.x, view.w - width()), std::min(at_.y, view.h - height()));
}

void TipsView::onTouch(Touch& touch) {
  if (touch.phase != Touch::Ended || Clock::now() - opened_ <= shortest) return;
  if (!isForIt(touch)) close();
}

// Its buttons and its list can be used; a touch anywhere else in it closes it like one outside.
bool TipsView::isForIt(const Touch& touch) const {
  // A drag counts as use, so scrolling the list keeps the tip open, but only if the walk up the
  // parents arrives at this view.
  bool used = touch.dragged;
  for (const DisplayObject* up = touch.target.get(); up; up = up->parent()) {
    if (up == this) return used;
    used |= dynamic_cast<const SpriteButton*>(up) != nullptr;
  }
  return false;
}
