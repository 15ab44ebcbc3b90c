/*
 * Serves several activities with one page, whose title, progress line, columns and kind of row
 * follow from the rule for its tab. On refresh the page copies the activity's rewards into rows,
 * and each row draws itself from its copy. A claim goes from the row to the server by subId and
 * reward id. Alliance rows only describe their gifts and open a look at them.
 */
#include "features/activity/pages/ActivityOpenView.h"

#include <algorithm>

#include "game/goods/ClientTools.h"

using namespace ActivityType;

namespace {
// A rule with a member pointer gets a progress line, read from that field of U12802; the others
// show the description alone.
constexpr ActivityOpenRule rules[] = {
    {UPLEV, "title_upLev"},
    {DAILY_FIRST_CHARGE, "title_dailyCharge", "首充额度：", &U12802::firstCharge},
    {SINGLE_CHARGE, "title_singleCharge", "单笔最高充值：", &U12802::singleCharge},
    {TOTAL_CHARGE, "title_totalCharge", "累积充值：", &U12802::totalCharge},
    {TOTAL_LOSS, "title_totalLoss", "累计消费：", &U12802::totalLoss},
    {FIGHT_RANK, "title_fightRank"},
    {ALLIANCE, "title_alliance"},
};

void look(const std::vector<RewardTuple>& rewards) {
  App::gameBus.sendMsg(ActivityMsg::OPEN_LOOK, rewards, "打开礼包有机会获得以下物品：");
}

// The choice of row has to match the headings that the constructor picks for the same tab, or the
// columns won't line up.
Ref<ScrollScreen> createRows(int tabId) {
  const Box box{.x = 20, .y = 194, .w = 690, .h = 354};
  return tabId == ALLIANCE        ? UITools::createList<ActivityAllianceItem>(box, {.gap = 6})
         : tabId == SINGLE_CHARGE ? UITools::createList<ActivitySingleItem>(box, {.gap = 6})
                                  : UITools::createList<ActivityOpenItem>(box, {.gap = 6});
}
}  // namespace

ActivityOpenItem::ActivityOpenItem(float room)
    : ActivityClaimItem(
          {.ready = "activitys/btn/btn_get", .far = "activitys/btn/btn_getBlack", .taken = "activitys/btn/btn_get2"}, room) {
  // Transparent, but it gives the button's content its full size even while the mail picture is
  // hidden.
  Quad& touched = place_->add(make<Quad>(ClaimButton::size.x, ClaimButton::size.y));
  touched.setAlpha(0);
  ask_ = UITools::createBitmapButton(place_, {.x = size.x - ClaimButton::size.x - 18, .y = (size.y - ClaimButton::size.y) / 2});
  ask_->onClick = [this] { claim(*ask_); };
}

void ActivityOpenItem::update() {
  const auto& item = data<ActivitySubItemVo>();
  condition_.setText(item.reward.contDesc);
  rewards_.show(item.reward.gain);
  rewards_.setVisible(!item.reward.gain.empty());
  const auto state = item.state();
  // UNREACHED and MAIL both count as Far; the mail picture below tells them apart.
  show(state == ActivitySubItemVo::CLAIMABLE ? Claim::Ready : state == ActivitySubItemVo::CLAIMED ? Claim::Taken : Claim::Far);
  mail_.setVisible(state == ActivitySubItemVo::MAIL);
  add(ask_);  // over what show() has brought to the top
  // Covers the usual button in the three states other than CLAIMABLE, so that a touch there still
  // reaches claim().
  ask_->setVisible(state != ActivitySubItemVo::CLAIMABLE);
  ActivityFacade::claim.mark(button(), {.subId = item.subId, .rewardId = item.reward.id});
}

void ActivityOpenItem::claim(BitmapButton& button) {
  // Read at the click, not captured in the constructor, because a row may be given other data
  // later.
  const auto& item = data<ActivitySubItemVo>();
  ClientTools::claim(ActivityFacade::claim, {.subId = item.subId, .rewardId = item.reward.id}, &button, item.reward.gain);
}

// Rewards start at 196, so a room of 228 ends them at 424, just before the count at 428.
ActivitySingleItem::ActivitySingleItem() : ActivityOpenItem(228) {
  giftBtn_.onClick = [this] { look(data<ActivitySubItemVo>().reward.gainDesc); };
}

void ActivitySingleItem::update() {
  const auto& item = data<ActivitySubItemVo>();
  ActivityOpenItem::update();
  // Measured against maxNum, not canGetNum, so it includes claims that the player has yet to earn.
  left_.setText(std::to_string(remaining(item.reward.maxNum, item.cnt)));
  // Visible exactly when the base class hides the reward row, as both use the same place.
  giftBtn_.setVisible(item.reward.gain.empty());
}

ActivityAllianceItem::ActivityAllianceItem() {
  // This kind of row reads the two lists as separate gifts: gain is the leader's, gainDesc the
  // members'.
  leaderGiftBtn_.onClick = [this] { look(data<ActivitySubItemVo>().reward.gain); };
  memberGiftBtn_.onClick = [this] { look(data<ActivitySubItemVo>().reward.gainDesc); };
}

void ActivityAllianceItem::update() { condition_.setText(data<ActivitySubItemVo>().reward.contDesc); }

// The result points into the constant table, so the view can hold a reference to it for as long as
// it lives.
const ActivityOpenRule* ActivityOpenView::find(int tabId) {
  const auto found = std::ranges::find(rules, tabId, &ActivityOpenRule::tabId);
  return found == std::end(rules) ? nullptr : found;
}

ActivityOpenView::ActivityOpenView(const ActivityOpenRule& rule)
    : rule_(rule), ui_(*this, std::string("activitys/panelTitle/") + rule.title), list_(add(createRows(rule.tabId))) {
  // Just below 156, where the page's description ends; the list follows at 194.
  constexpr float y = 160;
  if (rule.tabId == ALLIANCE)
    ActivityPage::addHeadings(*this, y,
                              {{110, "activitys/getCondition"}, {366, "activitys/allianceGift"}, {546, "activitys/memberGift"}});
  else if (rule.tabId == SINGLE_CHARGE)
    ActivityPage::addHeadings(
        *this, y,
        {{52, "activitys/getCondition"}, {275, "activitys/rewardContent"}, {438, "activitys/cnt"}, {572, "activitys/operate"}});
  else
    ActivityPage::addHeadings(*this, y,
                              {{52, "activitys/getCondition"}, {326, "activitys/rewardContent"}, {572, "activitys/operate"}});
}

void ActivityOpenView::panelRefresh() {
  const ActivityDataManager& data = ActivityFacade::dataManager;
  const ActivitySubVo* sub = data.getActivitySubVo(rule_.tabId);
  // Without data from the server the page stays as it was.
  if (!sub) return;
  ui_.show(*sub, rule_.value ? "<br/>" + ActivityText::heading(rule_.label) + std::to_string(data.progress.*rule_.value) +
                                   "（活动返利钻石不计入）"
                             : "");
  std::vector<ActivitySubItemVo> rows;
  // The map is ordered by key, so the rows appear by rising reward id.
  for (const auto& [id, item] : sub->items) rows.push_back(item);
  list_.setDataSource(rows);
}
