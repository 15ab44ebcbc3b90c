/*
 * Shows the achievements by tab and lets the player claim them. The view gives its list places in
 * the manager's vector, and an item looks its achievement up by that place when it draws, claims
 * or hears of a grant. After a grant the item plays a glow and puts off redrawing until it ends,
 * while the view answers list changes by refreshing or refilling the tab.
 */
#include "features/daily/achievement/AchievementView.h"

#include <algorithm>

#include "game/core/StringTool.h"
#include "game/goods/ClientTools.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/Message.h"
#include "game/ui/TabPanel.h"
#include "game/window/GotoWindow.h"
#include "game/window/names/Daily.h"

using StringTool::changeTxt;

namespace {
AchievementDataManager& manager() { return AchievementFacade::dataManager; }
}  // namespace

AchievementItem::AchievementItem() : ClaimItem(size, {.ready = "achievement/receive", .taken = "achievement/label_AllComplete"}) {
  // endGlow() has to come first, as update() returns at once while glows_ is set. The item then
  // catches up with what arrived during the glow.
  glow_->callBack = [this] { endGlow(), update(); };
  ui_.go.onClick = [this] { goThere(); };
  hearWhileShown(AchievementMsg::GET_REWARD_SUCCEED, {this, &AchievementItem::playEffect});
}

AchievementVo AchievementItem::one() const {
  // A negative place becomes a huge size_t, so it fails the same test as one past the end.
  const auto place = static_cast<size_t>(data<int>());
  return place < manager().achievementList.size() ? manager().achievementList[place] : AchievementVo();
}

void AchievementItem::update() {
  if (glows_) return;
  const AchievementVo now = one();
  const AchievementConfig& row = now.config();
  const bool over = now.isGet() || now.isClaimed;
  ui_.name.setText(row.name);
  ui_.name.setColour(ColorUtils::getQualityColor(row.quality));
  ui_.stars.show(row.quality);
  ui_.desc.setText(row.desc);
  ui_.go.setVisible(row.leaveForCode() > 0);
  showReward(over ? std::vector<RewardTuple>() : row.reward.list());
  show(over ? Claim::Taken : now.isFinish() ? Claim::Ready : Claim::Far, now.progress(), row.successNum);
  AchievementFacade::requestGetReward.mark(button(), {.id = now.data.id});
}

void AchievementItem::showReward(const std::vector<RewardTuple>& rewards) {
  ui_.reward.setVisible(!rewards.empty()), ui_.icon.setVisible(!rewards.empty());
  if (rewards.empty()) return;
  const RewardTuple& first = rewards.front();
  ui_.reward.setText(changeTxt("奖励:  {0} x", first.val1));
  UITools::setTexture(ui_.icon, GoodsType::getGoodsIconUrl(static_cast<int>(first.type)));
  // Placed after the text is set, because the text's width depends on the amount.
  ui_.icon.setX(ui_.reward.x() + ui_.reward.textWidth() + 8);
}

void AchievementItem::claim(BitmapButton& button) {
  const AchievementVo now = one();
  ClientTools::claim(AchievementFacade::requestGetReward, {.id = now.data.id}, &button, now.config().reward.list());
}

void AchievementItem::playEffect(int id) {
  const AchievementVo now = one();
  // Each shown item hears the message; only the one with this id goes on.
  if (now.id() != id) return;
  // Drawn as taken before glows_ is set, because update() does nothing from then on.
  update();
  const int quality = now.config().quality;
  if (quality < 1 || quality > AchievementItemUi::row.places) return;
  glows_ = true;
  // Counts from the last lit star: quality 3 gives 300 + 30 * 2 + 75 = 435.
  add(glow_).start(AchievementItemUi::firstStar + AchievementItemUi::row.pitch * static_cast<float>(quality - 1) + 75);
}

void AchievementItem::endGlow() {
  glows_ = false;
  glow_->clear();
  glow_->removeFromParent();
}

void AchievementItem::goThere() const {
  const AchievementConfig& row = one().config();
  Message::show(row.leaveForTips(), 1);
  GotoWindow::openWindow(row.leaveForCode(), WindowName::ACHIEVEMENT_VIEW);
}

AchievementView::AchievementView() : BaseWindow({.close = true}) {
  setTitleImage("achievement/achieve");
  ui_.tab.onChange = [this](int index) { showTab(index); };
  hearWhileShown(AchievementMsg::ACHIEVEMENT_LIST_UPDATE, {this, &AchievementView::updateAchievement});
}

// Where a reward waits, else where the player was last.
void AchievementView::open() {
  const auto waiting = manager().finishTabList();
  int& tab = manager().currentInTabIndex;
  // A tab asked for by number comes first, held within 0 to 4, then the first tab with a reward.
  // tab is a reference, so the choice is stored in the manager at once.
  if (openData().isNumber()) tab = std::clamp(openData().to<int>(), 0, achievementTypes - 1);
  else if (!waiting.empty()) tab = waiting.front();
  // When the tab is selected already, showTab() is called directly to fill the list; otherwise
  // setIndex() leads there through onChange.
  ui_.tab.index() == tab ? showTab(tab) : ui_.tab.setIndex(tab);
  showCount();
}

void AchievementView::showTab(int index) {
  manager().currentInTabIndex = index;
  ui_.list.setDataSource(manager().getTabList(index));
  // Back to the top first, so a tab with nothing to claim does not keep the position of the one
  // before.
  ui_.list.scrollToPosition(0);
  ui_.list.scrollToFirst<int>([](int place) { return manager().achievementList[place].isClaimable(); });
}

void AchievementView::showCount() {
  ui_.count.setText(changeTxt("已获得成就数: {0} / {1}", manager().achievementCnt, manager().achievementMaxCnt));
  const auto waiting = manager().finishTabList();
  for (int tab = 0; tab < achievementTypes; ++tab) ui_.tab.showTan(tab, std::ranges::find(waiting, tab) != waiting.end());
}

void AchievementView::updateAchievement() {
  const int tab = manager().currentInTabIndex;
  // Steps that replace each other in place leave the count as it was, and a refresh will do
  // without the scrolling in showTab(). A different count needs new places.
  static_cast<int>(manager().getTabList(tab).size()) == ui_.list.length() ? ui_.list.refresh() : showTab(tab);
  showCount();
}
