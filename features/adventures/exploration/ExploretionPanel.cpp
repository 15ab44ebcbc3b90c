/*
 * Drives the exploration window through rounds of request, ride, result and announcement. Messages
 * from the facade bring in results and states, while the player's clicks start rounds, buy more of
 * them or enter a find. Each round ends in goOn, called by a closed pop-up, a timer or the state
 * that was waited for. Going alone, goOn begins the next round itself; by hand it only finishes
 * the current one. found_, news_ and due_ remember what is still to be shown or waited for.
 */
#include "features/adventures/exploration/ExploretionPanel.h"

#include <algorithm>

#include "features/battle/BattleFacade.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/core/StringTool.h"
#include "game/goods/ClientTools.h"
#include "game/tables/TypeCodes.h"
#include "game/window/Alert.h"
#include "game/window/WindowManager.h"
#include "game/window/WindowName.h"

namespace {
constexpr int vipToLetAlone = 3;
constexpr Milliseconds stepTime = 1000;
const ExploretionDataManager& data() { return ExploretionFacade::dataManager; }
}  // namespace

ExploretionPanel::ExploretionPanel() : BaseWindow({.close = true, .back = true}) {
  setTitleImage("explore/title");
  ui_.explore.setGuideId("gz50");
  ui_.noRecords.setTouchable(false);
  ui_.sand.setClip(Rect{64, 65, 829, 394});
  ui_.explore.onClick = [this] {
    // The button is idle while the box is ticked, as rounds then follow each other by themselves.
    if (!ui_.alone.selected()) startExplore();
  };
  ui_.buy.onClick = [this] { buyExploretionNum(); };
  ui_.alone.onChange = [this](bool alone) { letAlone(alone); };
  ui_.finds.onTap = [this](const ExploretionSlot& slot) { enter(slot); };
  // The same step follows either pop-up, and found_ tells goOn which of the two it was.
  findView_->onClosed = equipView_->onClosed = [this] { goOn(); };
  hearWhileShown(ExploretionEvent::LIST_UPDATE, {this, &ExploretionPanel::update});
  hearWhileShown(ExploretionEvent::EXPLORE_SUCCEED, {this, &ExploretionPanel::resultCame});
  hearWhileShown(ExploretionEvent::EXPLORE_REFUSED, {this, &ExploretionPanel::refused});
  hearWhileShown(GameEvent::VIP_UPDATE, {this, &ExploretionPanel::update});
}

void ExploretionPanel::open() {
  showFinds();
  update();
  showRecords();
}

void ExploretionPanel::update() {
  if (const auto& counts = data().explortionVo) {
    ui_.count.setText(counts->exploreTx());
    ui_.count.setColour(counts->cnt ? ColorUtils::WHITE : ColorUtils::RED);
  }
  // Holds a fresh find back until showFound presents it with its light.
  if (!found_) showFinds();
  // Resets the flag first: goOn sets it anew if the request is still open.
  if (std::exchange(due_, false)) goOn();
}

void ExploretionPanel::showFinds() { ui_.finds.setDataSource(data().slots()); }

void ExploretionPanel::showRecords() {
  Html html;
  int number = 0;
  for (const Html& record : data().recordList) {
    // The number is the place among the kept records, so it advances even for those that are not
    // printed.
    ++number;
    if (record != ExploretionDataManager::gained) html += std::to_string(number) + "." + record + "<br>";
  }
  ui_.records.setHtml(html);
  ui_.noRecords.setVisible(html.empty());
  ui_.log.stack();
  ui_.log.scrollToPosition(ui_.log.maxScrollPosition());
}

void ExploretionPanel::resultCame() {
  showRecords();
  const ExploretionInfo& row = exploretionData.row(static_cast<int>(data().exploretionResultVo.idx));
  // Overwritten by each result, so it speaks of the latest exploration only.
  found_ = row.isFind();
  const bool isFine = row.out_type == GoodsType::ITEM && goodsData.row(row.out_id).quality >= QualityType::PURPLE_QUALITY;
  if (found_ || isFine) {
    news_ = &row;
    // The scout's arrival announces the news if he is still on his way; if he has arrived already,
    // it must happen here.
    if (!ride_.running()) scoutGone();
  } else if (ui_.alone.selected()) {
    // A plain result opens nothing, so the next round is set for one second later, after the 0.8
    // seconds of the ride.
    App::timer.doOnce(stepTime, {this, &ExploretionPanel::goOn});
  }
}

void ExploretionPanel::ride() {
  constexpr Seconds time = 0.8;
  ui_.scout.moveTo(20, 408);
  ui_.scout.show(true);
  ride_ = Tween::to(ui_.scout, time, {.x = 940}).ease(Ease::linear).onComplete({this, &ExploretionPanel::scoutGone});
}

void ExploretionPanel::scoutGone() {
  ui_.scout.show(false);
  const ExploretionInfo* news = std::exchange(news_, nullptr);
  // The ride can end before the answer is in; resultCame then finds it over and calls here again.
  if (!news) return;
  const bool alone = ui_.alone.selected();
  found_ ? findView_->open(*news, alone) : equipView_->open(*news, alone);
}

void ExploretionPanel::refused() {
  // Unticks the box before update, which may run a step that is due and would otherwise send
  // another request.
  stopAlone();
  update();
}

// Once what has happened has been seen, and the list holds it.
void ExploretionPanel::goOn() {
  // True while the request is unfinished. The list may not yet hold the find, so the step waits
  // for the next update.
  due_ = static_cast<bool>(ExploretionFacade::explore);
  if (due_) return;
  if (found_) return showFound();
  if (ui_.alone.selected()) startExplore();
}

void ExploretionPanel::showFound() {
  // Lets showFinds and later updates show the list again, and keeps goOn from coming back here.
  found_ = false;
  showFinds();
  const auto& slots = ui_.finds.dataSource();
  const auto newest = std::ranges::find_if(slots, [](const Value& slot) { return slot.to<ExploretionSlot>().isNewest; });
  if (newest == slots.end()) return goOn();
  const auto slot = static_cast<int>(newest - slots.begin());
  // Scrolling brings the slot into view, so that there is an item on which to play the light.
  if (!ui_.finds.item<ExploretionItem>(slot)) ui_.finds.scrollToItem(slot);
  // The round goes on a tenth of a second after the light has finished.
  if (auto* item = ui_.finds.item<ExploretionItem>(slot))
    item->playTween({this, [this] { App::timer.doOnce(100, {this, &ExploretionPanel::goOn}); }});
}

void ExploretionPanel::startExplore() {
  const auto& counts = data().explortionVo;
  // Explorations do not start before the first state, nor while news waits to be shown.
  if (!counts || news_) return;
  // At zero the loop ends and the player is offered more, rather than a request being sent.
  if (!counts->cnt) {
    stopAlone();
    return buyExploretionNum();
  }
  const auto go = [this] {
    // Asked again here because go may run only after the alert has been answered.
    if (ExploretionFacade::explore) return;
    ExploretionFacade::explore.send({}, &ui_.explore);
    ride();
  };
  if (!counts->ifBeyondCapacity()) return go();
  // Whichever way the player declines, the box is unticked, as no further step would follow.
  const Alert::Answer stop{this, &ExploretionPanel::stopAlone};
  Alert::showMsg("探险获得的资源可能会超过仓库上限，是否继续探险？", {this, go}, Alert::CONFIRM, "确 定",
                 {.cancel = stop, .close = stop, .notTips = Alert::EXPLORE_UPDATE});
}

void ExploretionPanel::letAlone(bool alone) {
  // Each change of the box starts from a clean slate, with at most one step waiting.
  App::timer.clearTimer({this, &ExploretionPanel::goOn});
  if (!alone) return;
  if (GameManager::playerVo->vipLev >= vipToLetAlone) return goOn();
  // Below VIP 3 the tick is taken back and the player is pointed to the VIP window.
  ui_.alone.showSelected(false);
  Alert::showMsg("此功能为VIP3才开放，是否前往充值提升至VIP3？",
                 [] { WindowManager::openWindow(WindowName::VIP_VIEW, {}, WindowName::EXPLORE_VIEW); });
}

void ExploretionPanel::stopAlone() {
  App::timer.clearTimer({this, &ExploretionPanel::goOn});
  ui_.alone.showSelected(false);
}

void ExploretionPanel::buyExploretionNum() {
  const auto& counts = data().explortionVo;
  if (!counts || ExploretionFacade::buy) return;
  // Each purchase of the day costs 20 more than the one before: with 2 bought the price is 60, and
  // the text calls it purchase number 3.
  const int bought = counts->dayBuyNum, most = counts->maxBuyNum(), price = 20 * bought + 20;
  // At the daily limit no price is offered, only the way to a higher VIP level.
  if (bought >= most) {
    return Alert::showMsg("当前已达每日购买次数上限,是否升级VIP等级提高购买次数上限",
                          [] { WindowManager::openWindow(WindowName::VIP_VIEW); });
  }
  const auto text =
      StringTool::changeTxt("您是否确定花费{0}钻石购买{1}次探险次数？这是今日的第{2}次购买，当前VIP等级每日购买次数上限是{3}次",
                            price, ExploretionDataManager::initCnt, bought + 1, most);
  Alert::showRes(text, Alert::BUY, GoodsType::GOLD, price, {this, [this] { ExploretionFacade::buy.send({}, &ui_.buy); }},
                 {.goesBy = [] {
                   // Looks up the purchases anew instead of using the number from when the alert
                   // was opened.
                   const auto& now = data().explortionVo;
                   return now ? now->dayBuyNum : 0;
                 }});
}

void ExploretionPanel::enter(const ExploretionSlot& slot) {
  if (!slot.find) return;
  const ExploretionInfo& row = slot.find->info();
  if (row.out_type == GoodsType::SECRETSTORE) return WindowManager::openWindow(WindowName::SHOP_VIEW);
  // Only a stage gets this far, and it needs both food and the barrack check to succeed before the
  // attack.
  if (!ClientTools::canBuy(BattleUtils::PVEAttackFood, GoodsType::FOOD)) return;
  if (!BattleUtils::getByBarrackNum(WindowName::EXPLORE_VIEW)) return;
  BattleFacade::attackStage(row.out_id, WindowName::EXPLORE_VIEW);
}

void ExploretionPanel::clear() {
  // Also removes a waiting goOn, which would otherwise start a round with the window closed.
  stopAlone();
  found_ = due_ = false, news_ = nullptr;
  ride_.stop(), ui_.scout.show(false);
  // Neither pop-up calls onClosed here, so the cleared flags are not touched by another step.
  findView_->close(), equipView_->close();
}
