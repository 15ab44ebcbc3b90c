#include "features/activity/pages/ActivitySignView.h"

#include "game/goods/ClientTools.h"

namespace {
const std::optional<ActivitySignViewVo>& sign() { return ActivityFacade::dataManager.signViewVo; }
}  // namespace

ActivitySignRewardItem::ActivitySignRewardItem() { getBg_.setX(size.x - getBg_.width()); }

void ActivitySignRewardItem::update() {
  const auto& day = data<ActivitySignRewardVo>();
  day_.setText("第" + std::to_string(day.days) + "天");
  day_.setColour(day.hadData ? ColorUtils::GOLD : ColorUtils::GREY);
  if (!day.reward.empty()) head_.setReward(day.reward[0]);
  getBg_.setVisible(day.canGet());
  receive_.setVisible(day.isAward);
  tan_.setVisible(day.canGet());
  tan_.setScale(0.7f);
}

ActivitySignView::ActivitySignView() {
  getRewardBtn_.onClick = [this] { claim(); };
}

// The first look at a month shows the day that it has come to.
void ActivitySignView::panelRefresh() {
  if (!sign()) return;
  ui_.setTexts(sign()->activityTime(), sign()->activityDesc());
  days_.setDataSource(sign()->signList);
  if (std::exchange(month_, sign()->signMonth) == month_) return;
  const auto reached = std::ranges::count_if(sign()->signList, &ActivitySignRewardVo::hadData);
  days_.scrollToItem(std::max(0, static_cast<int>(reached) - 1));
}

void ActivitySignView::claim() {
  if (!sign()) return;
  const auto days = sign()->canGetList();
  if (days.empty()) return Message::show("您的登录奖励已经全部领取了哦");
  const auto times = static_cast<uint32_t>(days.back().days);
  ClientTools::claim(ActivityFacade::signIn, {.SignList = {{times}}}, &getRewardBtn_, days.back().reward);
}
