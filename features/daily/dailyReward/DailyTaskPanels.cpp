#include "features/daily/dailyReward/DailyTaskPanels.h"

#include "game/window/Alert.h"
#include "game/window/GotoWindow.h"
#include "game/window/WindowManager.h"

namespace {
constexpr float firstAnswer = 208, pitch = 60, tick = 46;
}  // namespace

DailyTaskPanel::DailyTaskPanel(const std::string& atlas)
    : BaseWindow({.close = true, .w = 895, .h = 550}), ui_{content(), atlas} {
  setTitleImage(atlas + "/title_daily");
  ui_.content.setShrink(true);
  ui_.ignore.onClick = [this] { ignore(); };
  hearWhileShown(DailyRewardMsg::POLITICAL_LOADED, {this, &DailyTaskPanel::heard});
}

void DailyTaskPanel::open() {
  if (const auto* task = openData().as<DailyTaskVo>()) update(*task);
}

void DailyTaskPanel::heard() {
  const auto& state = DailyRewardFacade::dataManager.politicalVo;
  if (state && state->nowId && !state->isFinish) update(state->inHand());
}

void DailyTaskPanel::update(const DailyTaskVo& task) {
  const DailyRewardConfig& row = task.config();
  const auto& state = DailyRewardFacade::dataManager.politicalVo;
  const int done = state && state->nowId == task.id ? state->progress : 0;
  ui_.name.setText(row.name.empty() ? "未知事务" : row.name);
  ui_.name.setColour(ColorUtils::getQualityColor(row.quality));
  ui_.stars.show(row.quality);
  ui_.content.setHtml(Html::markup(row.content));
  ui_.bar.set(done, std::max(1, row.progress));
  ui_.bar.setVisible(row.progress > 0);
  ui_.rewards.show(task.rewardList);
  ui_.reward.setVisible(!task.rewardList.empty());
  show(row);
}

void DailyTaskPanel::ignore() {
  const auto giveUp = [this] {
    WindowManager::closeWindow(windowName());
    DailyRewardFacade::ignore.send({});
  };
  Alert::showMsg("主公，不予理会后今日可完成的次数也会减少1次，是否确定放弃？", {this, giveUp});
}

DailyRewardTaskPanel::DailyRewardTaskPanel() : DailyTaskPanel("dailyRewardTask") {
  woman_.setClip(Rect{0, 0, 263, 258});
  go_.onClick = [this] {
    const int code = goto_;
    WindowManager::closeWindow(windowName());
    GotoWindow::openWindow(code);
  };
}

DailyRewardQuestionPanel::DailyRewardQuestionPanel() : DailyTaskPanel("dailyRewardQuestion") {
  speaker_.moveTo(8, 80);
  content().add(lines_);
  choice_ = make<TogglePool>(std::initializer_list<std::reference_wrapper<ToggleButton>>{first_, second_});
  answer_.onClick = [this] { DailyRewardFacade::answer.send({.choseItem = choice_->index() + 1u}, &answer_); };
}

Ref<ToggleButton> DailyRewardQuestionPanel::box(float line) {
  return UITools::createCheckBox({.x = DailyTaskUi::text, .y = firstAnswer + line * pitch, .w = tick, .h = tick});
}

void DailyRewardQuestionPanel::show(const DailyRewardConfig& task) {
  speaker_.resImage("people_" + task.res, "citizen");
  lines_->removeAll();
  const auto answers = task.answers();
  for (size_t i = 0; i < answers.size(); ++i) {
    const float y = firstAnswer + static_cast<float>(i) * pitch;
    auto words = UITools::createTxtTouchable(answers[i], {.w = DailyTaskUi::wide - tick - 12, .h = tick}, Style::name.level());
    BitmapButton& line =
        lines_->add(UITools::createBitmapButton(words, {.x = DailyTaskUi::text + tick + 12, .y = y}, {.showEffect = false}));
    if (i < 2) line.onClick = [this, i] { choice_->setIndex(static_cast<int>(i)); };
  }
}

void DailyRewardQuestionPanel::clear() {
  DailyTaskPanel::clear();
  speaker_.cleanHead();
}
