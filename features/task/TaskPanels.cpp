/*
 * Draws the quest window's two halves: the tabs with the main and daily quests, and the content of
 * the one chosen. The choice itself lives in TaskFacade::dataManager, and the tabs ask for it
 * whenever they draw. A tap on another tab goes out through onChoose, so the panel does not change
 * the choice itself. The content's button leads to the quest's place or, once it is finished,
 * claims its reward.
 */
#include "features/task/TaskPanels.h"

#include "game/core/StringTool.h"
#include "game/goods/ClientTools.h"
#include "game/window/GotoWindow.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Match.h"

namespace {
constexpr uint32_t gold = 0xF7D246, done = 0x3FEB23, underway = 0xFFD74D;
constexpr float between = 5;
constexpr Point iconMiddle{120, 160};
constexpr float widest = 190;

// With nothing chosen yet, targetTaskVo() picks a quest and stores it, so drawing a tab can settle
// the choice. It gives null when there is no quest to pick.
bool isChosen(const TaskVo& task) {
  const TaskVo* chosen = TaskFacade::dataManager.targetTaskVo();
  return chosen && chosen->id() == task.id();
}
}  // namespace

void TaskTabItem::update() {
  const TaskVo& task = data<TaskVo>();
  const bool chosen = isChosen(task);
  UITools::setTexture(face_, chosen ? "task/btn_choose" : "task/btn_noneChoose");
  title_.setText(task.baseTask().title);
  title_.setColour(chosen ? gold : ColorUtils::WHITE);
  task.isFinish() ? void(add(badge_)) : badge_->removeFromParent();
}

TaskTabPanel::TaskTabPanel() {
  ui_.mains.setClip(std::nullopt);  // one row, above which its mark jumps, as above the first of the days
  ui_.days.setClip(Rect{0, -30, 209, 415});
  for (ScrollScreen* list : {&ui_.mains, &ui_.days}) {
    list->onTap = [this](const TaskVo& task) {
      // A tap on the tab already chosen is dropped.
      if (!isChosen(task)) onChoose(task.id());
    };
  }
}

void TaskTabPanel::update() {
  const auto mains = TaskFacade::dataManager.mainTaskList(), days = TaskFacade::dataManager.dayTaskList();
  ui_.mains.setDataSource(mains);
  ui_.days.setDataSource(days);
  // The daily part hangs below the main list, or below its label when there are no main quests. If
  // that one starts at 40 and is 150 high, the daily part goes to 195.
  const DisplayObject& last = mains.empty() ? ui_.mainLabel : static_cast<DisplayObject&>(ui_.mains);
  ui_.mains.setVisible(!mains.empty());
  ui_.day.setVisible(!days.empty());
  ui_.day.setY(last.y() + last.height() + between);
}

// The quests are the same, just the mark has moved, so the rows are redrawn without new data.
void TaskTabPanel::setSelected() { ui_.mains.refresh(), ui_.days.refresh(); }

void TaskTabPanel::scrollToChosen() {
  for (ScrollScreen* list : {&ui_.mains, &ui_.days}) list->scrollToFirst<TaskVo>(isChosen);
}

TaskContentPanel::TaskContentPanel() {
  ui_.taskBtn.setGuideId("gr01");
  ui_.taskBtn.onClick = [this] { press(); };
}

void TaskContentPanel::update(const TaskVo* task) {
  // Keeps a copy, as the pointer leads into the manager's map, which the next reply clears.
  task_ = task ? std::optional(*task) : std::nullopt;
  // Without a quest an empty row stands in, so the fields below are cleared by the same code. The
  // conditional gives a temporary, which the reference keeps alive to the end of the method.
  const TaskRow& row = task ? task->baseTask() : TaskRow();
  ui_.title.setText(row.title);
  ui_.desc.setHtml(Html::markup(row.desc));
  ui_.action.setHtml(Html::markup(row.action_desc));
  const int now = task ? static_cast<int>(task->record.progress) : 0, goal = row.finish_progress;
  // A quest without a goal shows no progress. With a goal of 5, 3 is drawn as underway and 5 as
  // done.
  ui_.progress.setText(goal > 0 ? StringTool::changeTxt("(完成进度: {0}/{1})", now, goal) : "");
  ui_.progress.setColour(now >= goal ? done : underway);
  showIcon(task ? task->icon() : "");
  ui_.rewards.show(row.reward_show.list());
  ui_.taskBtn.setVisible(task);
  const std::string act = task && task->isFinish() ? "task/getReward_btn" : "task/go_btn";
  ui_.taskBtn.setImageTexture(act);
  ui_.taskBtn.setName(act);
}

void TaskContentPanel::showIcon(const std::string& name) {
  ui_.icon.setVisible(!name.empty());
  if (name.empty()) return;
  UITools::setTexture(ui_.icon, name);
  // Back to full size before measuring, as width() follows the scale. An icon 200 wide exceeds 190
  // and is drawn at 0.8, so 160 wide; measured at a leftover 0.8 it would pass for small enough.
  ui_.icon.setScale(1);
  ui_.icon.setScale(ui_.icon.width() > widest ? 0.8f : 1.f);
  // Centred by the scaled size, so it must come after the scale is set: at 160 wide the left edge
  // is at 120 - 80 = 40.
  ui_.icon.moveTo(iconMiddle.x - ui_.icon.width() / 2, iconMiddle.y - ui_.icon.height() / 2);
}

// Who claims for a main quest is led on in the city.
void TaskContentPanel::press() const {
  if (!task_) return;
  const TaskRow& row = task_->baseTask();
  if (!task_->isFinish()) {
    WindowManager::closeWindow(WindowName::TASK_VIEW);
    return GotoWindow::openWindow(toNumber(row.gotoPage), WindowName::TASK_VIEW);
  }
  // The id and type are captured by value, so the callback does not depend on task_, which
  // update() may have replaced by then.
  ClientTools::receive(row.rewardList.list(), {&TaskFacade::dataManager, [id = task_->id(), type = row.type] {
                                                 TaskFacade::claim.send({.id = static_cast<uint32_t>(id)});
                                                 if (type == TaskType::MAIN_TASK) WindowManager::closeAllWindows();
                                               }});
}
