/*
 * Runs the exploration window, by hand or in a loop that goes on alone. startExplore sends the
 * request and lets the scout ride; resultCame writes the record and either keeps news for a pop-up
 * or, when going alone, sets a timer. Closing the pop-up or the end of the timer leads to goOn,
 * which waits for the state if it is still to come, lights up a new find and then starts the next
 * round. The flags found_, due_ and news_ carry this sequence from one callback to the next, and
 * clear resets them.
 */
#include "features/adventures/exploration/ExplorationPanel.h"

#include <algorithm>

#include "features/battle/BattleFacade.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/goods/ClientTools.h"
#include "game/tables/TypeCodes.h"
#include "game/window/Alert.h"
#include "game/window/Privileges.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Adventures.h"
#include "game/window/names/Store.h"

namespace {
constexpr int vipToLetAlone = 3;
constexpr Milliseconds stepTime = 1000;
const ExplorationDataManager& data() { return ExplorationFacade::dataManager; }
}  // namespace

ExplorationPanel::ExplorationPanel() : BaseWindow({.close = true, .back = true}) {
  setTitleImage("explore/title");
  ui_.explore.setGuideId("gz50");
  ui_.noRecords.setTouchable(false);
  ui_.sand.setClip(Rect{64, 65, 829, 394});
  ui_.explore.onClick = [this] {
    // While the men go alone goOn starts the rounds, so a press on the button does nothing.
    if (!ui_.alone.selected()) startExplore();
  };
  ui_.buy.onClick = [this] { buyExplorationNum(); };
  ui_.alone.onChange = [this](bool alone) { letAlone(alone); };
  ui_.finds.onTap = [this](const ExplorationSlot& slot) { enter(slot); };
  findView_->onClosed = equipView_->onClosed = [this] { goOn(); };
  hearWhileShown(ExplorationEvent::LIST_UPDATE, {this, &ExplorationPanel::update});
  hearWhileShown(ExplorationEvent::EXPLORE_SUCCEED, {this, &ExplorationPanel::resultCame});
  hearWhileShown(ExplorationEvent::EXPLORE_REFUSED, {this, &ExplorationPanel::refused});
  hearWhileShown(GameEvent::VIP_UPDATE, {this, &ExplorationPanel::update});
}

void ExplorationPanel::open() {
  showFinds();
  update();
  showRecords();
}

void ExplorationPanel::update() {
  if (const auto& counts = data().explorationVo) {
    ui_.count.setText(counts->exploreTx());
    ui_.count.setColour(counts->cnt ? ColorUtils::WHITE : ColorUtils::RED);
  }
  // As long as a find is unannounced the list stays as it was; otherwise the find would appear in
  // it before its pop-up.
  if (!found_) showFinds();
  // The flag is cleared before the call because goOn may set it again.
  if (std::exchange(due_, false)) goOn();
}

void ExplorationPanel::showFinds() { ui_.finds.setDataSource(data().slots()); }

void ExplorationPanel::showRecords() {
  Html html;
  int number = 0;
  for (const Html& record : data().recordList) {
    // Skipped records are counted too, so a plain second record leaves the numbers 1 and 3.
    ++number;
    if (record != ExplorationDataManager::gained) html += std::to_string(number) + "." + record + "<br>";
  }
  ui_.records.setHtml(html);
  ui_.noRecords.setVisible(html.empty());
  ui_.log.stack();
  ui_.log.scrollToPosition(ui_.log.maxScrollPosition());
}

void ExplorationPanel::resultCame() {
  showRecords();
  const ExplorationInfo& row = explorationData.row(static_cast<int>(data().explorationResultVo.idx));
  found_ = row.isFind();
  // Of the items only those of purple quality or better get a pop-up.
  const bool isFine = row.out_type == GoodsType::ITEM && goodsData.row(row.out_id).quality >= QualityType::PURPLE_QUALITY;
  if (found_ || isFine) {
    news_ = &row;
    // If the answer comes during the ride, the news waits for the tween to end; if it comes later,
    // nothing else would announce it.
    if (!ride_.running()) scoutGone();
  } else if (ui_.alone.selected()) {
    // With nothing to show, no pop-up will call goOn, so the timer has to.
    App::timer.doOnce(stepTime, {this, &ExplorationPanel::goOn});
  }
}

void ExplorationPanel::ride() {
  constexpr Seconds time = 0.8;
  ui_.scout.moveTo(20, 408);
  ui_.scout.show(true);
  ride_ = Tween::to(ui_.scout, time, {.x = 940}).ease(Ease::linear).onComplete({this, &ExplorationPanel::scoutGone});
}

void ExplorationPanel::scoutGone() {
  ui_.scout.show(false);
  // Emptied before the pop-up opens, since startExplore refuses to start while news is pending.
  const ExplorationInfo* news = std::exchange(news_, nullptr);
  if (!news) return;
  const bool alone = ui_.alone.selected();
  found_ ? findView_->open(*news, alone) : equipView_->open(*news, alone);
}

void ExplorationPanel::refused() {
  // Going alone ends first, so that a step still due, which update may run, starts no further
  // exploration.
  stopAlone();
  update();
}

// Once what has happened has been seen, and the list holds it.
void ExplorationPanel::goOn() {
  // While the request is open the counts and the list are old. The step is put off, and update
  // takes it up when the state arrives.
  due_ = static_cast<bool>(ExplorationFacade::explore);
  if (due_) return;
  if (found_) return showFound();
  if (ui_.alone.selected()) startExplore();
}

void ExplorationPanel::showFound() {
  // Has to be cleared before goOn can be called below, or the two would call each other without
  // end.
  found_ = false;
  showFinds();
  const auto& slots = ui_.finds.dataSource();
  const auto newest = std::ranges::find_if(slots, [](const Value& slot) { return slot.to<ExplorationSlot>().isNewest; });
  if (newest == slots.end()) return goOn();
  const auto slot = static_cast<int>(newest - slots.begin());
  // A slot out of sight may have no item yet, so the list scrolls there and the item is looked up
  // again.
  if (!ui_.finds.item<ExplorationItem>(slot)) ui_.finds.scrollToItem(slot);
  if (auto* item = ui_.finds.item<ExplorationItem>(slot))
    item->playTween({this, [this] { App::timer.doOnce(100, {this, &ExplorationPanel::goOn}); }});
}

void ExplorationPanel::startExplore() {
  const auto& counts = data().explorationVo;
  // Without a state there is no count to check, and unseen news must be shown first.
  if (!counts || news_) return;
  if (!counts->cnt) {
    stopAlone();
    return buyExplorationNum();
  }
  const auto go = [this] {
    // The player may take his time over the alert, so whether a request is open is checked when go
    // runs, not before.
    if (ExplorationFacade::explore) return;
    ExplorationFacade::explore.send({}, &ui_.explore);
    ride();
  };
  if (!counts->ifBeyondCapacity()) return go();
  // Cancelling and closing both end going alone; otherwise the box would stay ticked with no next
  // step set.
  const Alert::Answer stop{this, &ExplorationPanel::stopAlone};
  Alert::showMsg("探险获得的资源可能会超过仓库上限，是否继续探险？", {this, go},
                 {.cancel = stop, .close = stop, .notTips = Alert::EXPLORE_UPDATE});
}

void ExplorationPanel::letAlone(bool alone) {
  // A step still waiting from before is dropped, so that ticking the box again does not lead to
  // two.
  App::timer.clearTimer({this, &ExplorationPanel::goOn});
  if (!alone) return;
  if (GameManager::playerVo->vipLev >= vipToLetAlone) return goOn();
  ui_.alone.showSelected(false);
  Alert::showMsg("此功能为VIP3才开放，是否前往充值提升至VIP3？", Privileges::show);
}

void ExplorationPanel::stopAlone() {
  App::timer.clearTimer({this, &ExplorationPanel::goOn});
  ui_.alone.showSelected(false);
}

void ExplorationPanel::buyExplorationNum() {
  const auto& counts = data().explorationVo;
  if (!counts || ExplorationFacade::buy) return;
  // Reads the state afresh at each call, and gives nothing if there is none.
  const auto bought = [] {
    const auto& now = data().explorationVo;
    return now ? std::optional(now->dayBuyNum) : std::nullopt;
  };
  Privileges::offerMore(
      {.question = "您是否确定花费{0}钻石购买{1}次探险次数？这是今日的第{2}次购买，当前VIP等级每日购买次数上限是{3}次",
       .firstPrice = 20,
       .dearer = 20,
       .amount = ExplorationDataManager::initCnt,
       .most = counts->maxBuyNum(),
       .bought = bought},
      {this, [this] { ExplorationFacade::buy.send({}, &ui_.buy); }});
}

void ExplorationPanel::enter(const ExplorationSlot& slot) {
  if (!slot.find) return;
  const ExplorationInfo& row = slot.find->info();
  // The shop opens without further ado; the food and barrack checks below are for stages only.
  if (row.out_type == GoodsType::SECRETSTORE) return WindowManager::openWindow(WindowName::SHOP_VIEW);
  if (!ClientTools::canBuy(BattleUtils::PVEAttackFood, GoodsType::FOOD)) return;
  if (!BattleUtils::getByBarrackNum(WindowName::EXPLORE_VIEW)) return;
  BattleFacade::attackStage(row.out_id, WindowName::EXPLORE_VIEW);
}

void ExplorationPanel::clear() {
  stopAlone();
  // A find left over from the last visit would otherwise keep the list from being refreshed by
  // update.
  found_ = due_ = false, news_ = nullptr;
  ride_.stop(), ui_.scout.show(false);
  // close does not call onClosed as finish does, so putting the pop-ups away starts no new round.
  findView_->close(), equipView_->close();
}
