#include "features/daily/dailyReward/DailyRewardPanel.h"

#include "game/core/DateUtil.h"
#include "game/core/StringTool.h"
#include "game/shop/Cooldown.h"

using StringTool::changeTxt;

namespace {
const std::optional<PoliticalVo>& state() { return DailyRewardFacade::dataManager.politicalVo; }
}  // namespace

DailyRewardScrollItem::DailyRewardScrollItem() {
  ui_.accept.onClick = [this] {
    if (!state() || !state()->isUsable()) return DailyRewardPanel::offerSpeedUp();
    DailyRewardFacade::accept.send({.id = static_cast<uint32_t>(data<DailyTaskVo>().id)}, &ui_.accept);
  };
}

void DailyRewardScrollItem::update() {
  const auto& task = data<DailyTaskVo>();
  const DailyRewardConfig& row = task.config();
  ui_.accept.setName("affair_" + std::to_string(task.id));
  DailyRewardFacade::accept.mark(ui_.accept, {.id = static_cast<uint32_t>(task.id)});
  ui_.name.setText(row.name);
  ui_.name.setColour(ColorUtils::getQualityColor(row.quality));
  ui_.simply.setText(row.simply);
  ui_.stars.show(row.quality);
  ui_.rewards.show(task.rewardList);
}

DailyRewardPanel::DailyRewardPanel() : BaseWindow({.close = true}) {
  setTitleImage("dailyReward/title_daily");
  ui_.speed.onClick = [] { offerSpeedUp(); };
  hearWhileShown(DailyRewardMsg::POLITICAL_LOADED, {this, &DailyRewardPanel::update});
  hearWhileShown(DailyRewardMsg::COUNT_LOADED, {this, &DailyRewardPanel::showCount});
  eachSecond({this, &DailyRewardPanel::showCooldown});
}

void DailyRewardPanel::update() {
  ui_.list.setDataSource(state() ? state()->list : std::vector<DailyTaskVo>());
  showCount();
  showCooldown();
}

void DailyRewardPanel::showCount() {
  ui_.done.setHtml(StringTool::changeHtml("今日完成：<font color='#ffdf8c'>{0}</font>/{1}", DailyRewardFacade::dataManager.dayCnt,
                                          DailyRewardDataManager::mostADay));
}

void DailyRewardPanel::showCooldown() {
  const int64_t left = state() ? ServerClock::left(state()->ts) : 0;
  ui_.cooldown.setText("冷却时间：" + DateUtil::clockString(left));
  ui_.cooldown.setColour(state() && !state()->isUsable() ? ColorUtils::RED : ColorUtils::WHITE);
  ui_.speed.setVisible(left > 0);
}

void DailyRewardPanel::offerSpeedUp() {
  Cooldown::offerToEnd([] { return state() ? state()->ts : ServerTime(); }, [] { DailyRewardFacade::speedUp.send({}); });
}
