/*
 * Lets the player choose the troops that a hero rises to, and sends the advance or the reset. The
 * hero and the chosen type are kept in the facade's data manager, so they outlast the window;
 * panelUpdate reads the hero from there, rebuilds the items when his stage has changed and
 * refreshes the costs. A click runs through chooseItem to bottomUpdate, and advance and reset act
 * on the chosen item.
 */
#include "features/growth/troopAdvance/TroopAdvanceView.h"

#include <algorithm>

#include "features/growth/troopAdvance/TroopAdvance.h"
#include "features/heroes/military/Military.h"
#include "features/heroes/rebornAlert/RebornAlert.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/core/StringTool.h"
#include "game/goods/GoodsUtils.h"
#include "game/ui/Message.h"
#include "game/window/Alert.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Growth.h"

namespace {
TroopAdvanceDataManager& data() { return TroopAdvanceFacade::dataManager; }
}  // namespace

TroopAdvanceView::TroopAdvanceView() : BaseWindow({.back = true, .type = WindowType::BASIC_SECOND_SMALL}) {
  setTitleImage("troopAdvance/advanceTitle");
  ui_.costs.moveTo(498, 494);
  ui_.advance.onClick = [this] { advance(); };
  ui_.reset.onClick = [this] { reset(); };
  hearWhileShown(GameEvent::BAG_UPDATE, {this, &TroopAdvanceView::panelUpdate});
  hearWhileShown(PlayerMsg::MAINUI_PLAYERVO_UPDATE, {this, &TroopAdvanceView::bottomUpdate});
  hearWhileShown(MilitaryMsg::REQUEST_MILITARY_ATTR, {this, [this] {
                                                        for (const auto& item : items_) item->updateItem();
                                                      }});
}

void TroopAdvanceView::open() {
  // Opened without data, the window goes on with the hero and the troops that the data manager
  // still has.
  if (!openData().isNothing()) {
    const auto hero = openData().to<Ref<GoodsItemVo>>();
    data().choose(hero ? hero->id : 0);
  }
  panelUpdate();
}

// What else happens in the bag leaves the player's choice alone.
void TroopAdvanceView::panelUpdate() {
  const Ref<GoodsItemVo> hero = data().heroVo();
  if (!hero) return closeThis();
  // exchange stores the new stage and returns the old one, so the items are rebuilt once for each
  // change and not on every bag update.
  if (std::exchange(shown_, HeroStage::of(*hero)) != HeroStage::of(*hero)) showOptions(hero);
  bottomUpdate();
}

void TroopAdvanceView::showOptions(const Ref<GoodsItemVo>& hero) {
  constexpr float gap = 100;
  ui_.troops.removeAll();
  // From here until chooseItem below, chosen_ may point past the end, so nothing in between may
  // call chosen().
  items_.clear();
  for (const TroopAdvanceVo& option : TroopAdvanceVo::troopsList(hero)) {
    const auto item = make<TroopAdvanceItem>(option);
    item->moveTo(static_cast<float>(items_.size()) * (TroopAdvanceItemUi::width + gap), 0);
    // The size before push_back is the index that this item is about to get.
    item->onClick = [this, index = items_.size()] { chooseItem(index); };
    ui_.troops.add(item);
    items_.push_back(item);
  }
  // The last item has no gap after it: two items take 2 * 430 - 100 = 760 and start at 478 - 380 =
  // 98, a single one takes 330 and starts at 313.
  const float width = static_cast<float>(items_.size()) * (TroopAdvanceItemUi::width + gap) - gap;
  ui_.troops.moveTo(TroopAdvanceViewUi::middle - width / 2, TroopAdvanceViewUi::options);
  ui_.previous.setVisible(items_.size() > 1), ui_.next.setVisible(items_.size() > 1);
  ui_.reset.setVisible(hero->subTroop() > 0 && hero->subTroop() != hero->baseArmyType);
  const auto chosen = [](const Ref<TroopAdvanceItem>& item) {
    return item->troopVo().advanceType() == data().currentChooseAdvance;
  };
  const auto found = std::ranges::find_if(items_, chosen);
  // Falls back to the first item when the remembered type isn't on offer, for instance after the
  // hero has advanced. troopsList gives at least one option, so index 0 exists.
  chooseItem(found == items_.end() ? 0 : found - items_.begin());
}

void TroopAdvanceView::chooseItem(size_t index) {
  chosen_ = index;
  // Remembered outside the window, so that a rebuild or another visit finds the same troops again.
  data().currentChooseAdvance = items_[index]->troopVo().advanceType();
  for (size_t i = 0; i < items_.size(); ++i) items_[i]->setSelected(i == index);
  bottomUpdate();
}

// Runs on changes of the player's data too. It relies on items_ being filled, which panelUpdate
// has seen to by then.
void TroopAdvanceView::bottomUpdate() {
  ui_.costs.show(chosen().price());
  ui_.highest.setVisible(chosen().isHighest());
}

void TroopAdvanceView::advance() {
  // A copy, because chosen() refers into an item that a bag update may replace.
  const TroopAdvanceVo option = chosen();
  const Ref<GoodsItemVo>& hero = option.heroVo;
  // The highest option has no row, so configs is tested before its level is read. With needLev 30
  // a hero at 28 is offered the upgrade window and nothing is sent.
  if (option.configs && hero->lev() < option.configs->needLev) {
    return Alert::showMsg(
        StringTool::changeTxt("主公，您的武将等级不够{0}级,是否前往升级?", option.configs->needLev),
        {this, [hero] { WindowManager::openWindow(WindowName::HERO_UPGRADE_VIEW, hero, WindowName::TROOP_ADVANCED_VIEW); }});
  }
  if (!ui_.costs.canPay()) return;
  if (option.isHighest()) return Message::show("主公，该武将已达到现阶段最高等级");
  TroopAdvanceFacade::advance.send({.id = static_cast<uint32_t>(hero->id),
                                    .troop = static_cast<uint32_t>(hero->subTroop()),
                                    .toTroop = static_cast<uint32_t>(option.advanceType())},
                                   &ui_.advance);
}

void TroopAdvanceView::reset() {
  const GoodsItemVo& hero = *chosen().heroVo;
  // The request is filled in now, so it asks for the hero and troops that the player saw, whatever
  // is chosen by the time he agrees.
  const P10220 ask{.id = static_cast<uint32_t>(hero.id), .troop = static_cast<uint32_t>(hero.subTroop())};
  // The button is held weakly, as the window may be gone when the answer comes. For the same
  // reason the callback is tied to the static data manager below and not to this window.
  const auto agreed = [ask, button = WeakRef<BitmapButton>(&ui_.reset)] { TroopAdvanceFacade::reset.send(ask, button.get()); };
  WindowManager::openWindow(WindowName::REBORNALERT_PANEL, RebornAlert{.kind = RebornAlert::TROOP,
                                                                       .rewards = GoodsUtils::getTroopRewardList(hero),
                                                                       .title = "本次重置将返还",
                                                                       .callback = {&data(), agreed}});
}
