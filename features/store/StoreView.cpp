/*
 * Shows one goods panel at a time under a row of four tabs. A change of tab leads through onChange
 * to changeTab, which stores the index in the shared StoreDataManager, puts a new panel in room_
 * and refreshes it. PANEL_UPDATE refreshes the same panel again while the window is shown.
 */
#include "features/store/StoreView.h"

#include "game/goods/CardBook.h"
#include "game/socket/GameSocketManager.h"

namespace {
Ref<GameTab> createTabs() {
  return UITools::createTab({{"store/label_Title_DianJian"},
                             {"store/label_Title_DaoJu"},
                             {"store/label_Title_ZiYuan"},
                             {"store/label_Title_MianZhan"}});
}

Ref<StorePanel> createPanel(int tab) {
  switch (tab) {
    case PROPS: return make<StorePropsPanel>();
    case RESOURCE: return make<StoreResourcePanel>();
    case AVOIDWAR: return make<StoreAvoidWarPanel>();
    default: return make<StoreCardBagPanel>();
  }
}
}  // namespace

StoreView::StoreView() : BaseWindow({.close = true, .back = true}), tab_(content().add(createTabs())) {
  setTitleImage("store/store_title");
  tab_.moveTo(30, 58);
  room_.moveTo(14, 112);
  closeBtn()->setGuideId("gg01");
  for (const int i : {0, 1, 2}) tab_.setId(i, "gd3" + std::to_string(i + 1));
  tab_.onChange = [this](int index) { changeTab(index); };
  hearWhileShown(StoreMsg::PANEL_UPDATE, {this, &StoreView::panelUpdate});
  hearWhileShown(StoreMsg::CHANGE_TAB_UPDATE, {this, [this](int index) { tab_.setIndex(index); }});
}

void StoreView::open() {
  StoreDataManager& data = StoreFacade::dataManager;
  // std::exchange hands back the old flag while setting it, so a second opening does not send the
  // two requests again.
  if (!std::exchange(data.firstRequest, true)) App::socket.send(P10618()), App::socket.send(P10630());
  if (openData().isNumber()) data.currentInTabIndex = std::clamp(openData().to<int>(), 0, 3);
  // An unchanged index would leave no panel built, so changeTab is then called directly; otherwise
  // the new index gets there through onChange.
  tab_.index() == data.currentInTabIndex ? changeTab(data.currentInTabIndex) : tab_.setIndex(data.currentInTabIndex);
}

void StoreView::changeTab(int index) {
  StoreFacade::dataManager.currentInTabIndex = index;
  room_.removeAll();
  panel_ = createPanel(index);
  room_.add(panel_);
  panelUpdate();
}

void StoreView::panelUpdate() {
  tab_.showTan(CARDBAG, StoreFacade::dataManager.freeNum() > 0);
  if (panel_) panel_->panelRefresh();
}

// Resets the stored tab as well, so an opening without a number starts at the card bags.
void StoreView::clear() {
  room_.removeAll();
  panel_.reset();
  StoreFacade::dataManager.currentInTabIndex = CARDBAG;
}
