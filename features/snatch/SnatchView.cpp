/*
 * Runs a tabbed window in which a treasure is chosen, its pieces are inspected and, once all are
 * there, combined. A tap stores the choice for the current tab in the shared data manager, and the
 * redraw reads the target back from there, so list, description and pieces agree. A successful
 * combination locks the panel while an effect plays; redraws are held back until it ends, then the
 * result is opened and the panel drawn anew.
 */
#include "features/snatch/SnatchView.h"

#include "game/effects/ParticleType.h"
#include "game/goods/GoodsUtils.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Forging.h"

namespace {
constexpr float chipScale = 0.9f;
// A piece stands at corner, show point and shift together: a show point of (0, 0) lands at 528 +
// 15 = 543 and 130 - 50 = 80.
constexpr Point chipShift{15, -50}, vaultCorner{SnatchPanelUi::combine, 130};

const std::vector<TabWindow::Page> pages = {
    // as SnatchTabType has them
    {"snatch/label_ornament", TabWindow::panel<SnatchPanel>},
    {"snatch/label_book", TabWindow::panel<SnatchPanel>},
    {"snatch/label_treasure", TabWindow::panel<SnatchPanel>},
};
SnatchDataManager& data() { return SnatchFacade::dataManager; }
}  // namespace

void SnatchChooseItem::update() {
  const auto& recipe = ListRender::data<SnatchVo>();
  // The leading colons are needed: inside a row, plain data would find the one of ListRender.
  border_.setVisible(recipe.config == ::data().targetSnatchVo().config);
  equip_.setItemVo(recipe.equipVo());
}

SnatchPanel::SnatchPanel() {
  // Made once and reused for whichever treasure is chosen. showChips takes them by index, so a
  // treasure may have at most five places.
  for (int i = 0; i < 5; ++i) itemList_.push_back(make<SnatchChipItem>());
  ui_.scrollScreen.onTap = [this](const SnatchVo& recipe) { choose(recipe); };
  ui_.combineBtn.onClick = [this] {
    // Without a config there is no index to send, and the tap does nothing.
    if (const SnatchVo target = data().targetSnatchVo(); target.config)
      SnatchFacade::combine.send({.index = static_cast<uint32_t>(target.config->index)}, &ui_.combineBtn);
  };
  hearWhileShown(SnatchMsg::PANEL_UPDATE, {this, &SnatchPanel::panelRefresh});
  hearWhileShown(SnatchMsg::COMBINE_SUCCEED, {this, &SnatchPanel::combineSucceed});
}

// The bag changes before the player has seen what he has made.
void SnatchPanel::panelRefresh() {
  // What is skipped here while made_ is set is made up by playComplete, which clears made_ and
  // then calls this again.
  if (SnatchFacade::combine || made_) return;
  const SnatchVo target = data().targetSnatchVo();
  ui_.scrollScreen.setDataSource(data().tabList());
  showInfo(target);
  showChips(target);
}

void SnatchPanel::choose(const SnatchVo& recipe) {
  // A tap on the treasure already chosen changes nothing, so its texts keep their scroll position.
  if (data().targetSnatchVo().config == recipe.config) return;
  // One choice is kept for each tab, so a choice here leaves those of the other tabs alone.
  data().selectedList[static_cast<size_t>(data().currentInTabIndex)] = recipe.config->eqmid;
  panelRefresh();
}

void SnatchPanel::showInfo(const SnatchVo& target) {
  const Ref<GoodsItemVo> equip = target.equipVo();
  for (GameText* name : {&ui_.infoName, &ui_.equipName}) {
    name->setText(equip ? equip->name : "");
    if (equip) name->setColour(ColorUtils::getQualityColor(equip->quality));
  }
  ui_.equip.setVisible(equip != nullptr);
  ui_.equip.setItemVo(equip);
  ui_.desc.setHtml(target.desc());
  const Html exclusive = target.exclusive();
  ui_.exclusive.setHtml(exclusive.empty() ? "暂无" : exclusive);
  // The new texts may differ in height, so each view is stacked again before it returns to its
  // top.
  for (ScrollView* view : {&ui_.descView, &ui_.exclusiveView}) view->stack(), view->scrollToPosition(0);
}

void SnatchPanel::showChips(const SnatchVo& target) {
  ui_.itemContent.removeAll();
  const auto chips = target.chipList();
  const auto& places = SnatchVo::places(chips.size());
  size_t have = 0;
  // Places and chips go by the same index, so there must be a chip for each place.
  for (size_t i = 0; i < places.size(); ++i) {
    SnatchChipItem& item = ui_.itemContent.add(itemList_[i]);
    item.update(chips[i], places[i].cutRect);
    item.setScale(chipScale);
    const Point at = vaultCorner + places[i].showPoint + chipShift;
    item.moveTo(at.x, at.y);
    have += item.have();
  }
  // With no places, 0 would equal 0, so the first test keeps the button hidden then.
  ui_.combineBtn.setVisible(!places.empty() && have == chips.size());
}

void SnatchPanel::combineSucceed(uint32_t made) {
  made_ = made;
  // Lifted in playComplete; until then the player can neither choose nor combine again.
  setTouchable(false);
  particle_ = make<ParticleEffectNew>(ParticleType::SNATCH_20011);
  // The middle of the head: its corner plus half its side.
  particle_->moveTo(ui_.equip.x() + GoodsHead::side / 2, ui_.equip.y() + GoodsHead::side / 2);
  add(particle_);
  particle_->createParticle({this, &SnatchPanel::playComplete});
}

void SnatchPanel::playComplete() {
  particle_->clear();
  particle_->removeFromParent();
  setTouchable(true);
  // The exchange sets made_ to 0 before panelRefresh below, which would otherwise return at once.
  const Ref<GoodsItemVo> made = GoodsUtils::getItemVoByBaseId(static_cast<int32_t>(std::exchange(made_, 0)));
  // The player may have left the panel while the effect played; then no result pops up, but the
  // panel is still redrawn.
  if (onStage()) WindowManager::openWindow(WindowName::COMBINE_SUCCEED_VIEW, made);
  panelRefresh();
}

SnatchView::SnatchView() : TabWindow(pages, ::data().currentInTabIndex) { setTitleImage("snatch/title_snatch"); }

void SnatchView::open() {
  // Asks only as long as no PVP data is held, so opening the window again does not repeat the
  // request once it is there.
  if (!SnatchFacade::pvpDataManager.snatchPvpData) SnatchFacade::requestSnatchPanel();
  TabWindow::open();
}
