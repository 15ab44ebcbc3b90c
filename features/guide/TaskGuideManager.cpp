#include "features/guide/TaskGuideManager.h"

#include "features/battle/BattleFacade.h"
#include "features/guide/TaskFlowModuleManager.h"
#include "features/guide/functionOpen/FunctionOpen.h"
#include "features/hud/MainFacade.h"
#include "features/task/Task.h"
#include "game/window/Request.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Match.h"

namespace {
using AtEnd = TaskFlowModuleManager::AtEnd;

TaskFlowModuleManager& steps() { return TaskFlowModuleManager::getInstance(); }
const TaskRow& rowOf(const U11300TaskList& task) { return taskData.row(static_cast<int>(task.id)); }

// The guide is silent until the server has taken them. Lost or refused, the quests come anew, and it begins where it was.
void askAnew() {
  constexpr Milliseconds later = 3000;
  App::timer.doOnce(later, {&TaskFacade::dataManager, [] {
                              if (!TaskFacade::dataManager.mainTaskList().empty()) App::socket.send(P11300());
                            }});
}
Request<P11302, U11302> activation{{.refused = askAnew, .unanswered = askAnew, .quiet = true, .alerts = true, .lost = ""}};
Request<P11303, U11303> completion{{.refused = askAnew, .unanswered = askAnew, .quiet = true, .alerts = true, .lost = ""}};
}  // namespace

TaskGuideManager::TaskGuideManager() {
  App::gameBus.registerMsg(TaskEvent::TASK_NEED_ACTIVE, {this, &TaskGuideManager::onSendP11302Handler});
  App::gameBus.registerMsg(TaskEvent::TASK_NEED_FINISH, {this, &TaskGuideManager::onSendP11303Handler});
  App::gameBus.registerMsg(TaskEvent::TASK_MODULE_COMPLETE, {this, &TaskGuideManager::onTaskModuleCompleteHandler});
  App::gameBus.registerMsg(MainIconMsg::FUNCTION_OPEN_COMPLETE, {this, &TaskGuideManager::functionOpened});
}

void TaskGuideManager::questsCame() {
  const std::vector<TaskVo> quests = TaskFacade::dataManager.mainTaskList();
  if (quests.empty()) return forget();
  for (const TaskVo& quest : quests) targetMainTask = quest.record, play();
}

void TaskGuideManager::play() {
  waits_ = FunctionOpenFacade::isShown();
  if (!targetMainTask || waits_) return;
  const TaskRow& row = rowOf(*targetMainTask);
  if (targetMainTask->isActive > 1) return steps().stop();
  if (!targetMainTask->isActive) return steps().playMainTask(row.pre_actionList.list(), AtEnd::Active, true);
  if (targetMainTask->isFinish) return playFinished();
  steps().playMainTask(row.task_actionList.list(), row.is_need_finish == 1 ? AtEnd::Finish : AtEnd::Complete, false);
}

void TaskGuideManager::playFinished() {
  const TaskRow& row = rowOf(*targetMainTask);
  const bool isOver = targetMainTask->isOver == 1, closes = !row.post_actionList.empty();
  if (isOver ? row.post_pop == 1 : !closes) return showQuests();
  closes ? steps().playMainTask(row.post_actionList.list(), AtEnd::FinishAndComplete, true) : steps().stop();
}

// Who leaves them without his reward is led back to it.
void TaskGuideManager::showQuests() {
  steps().playMainTask(rowOf(*targetMainTask).post_actionList.list(), AtEnd::Complete, false);
  const bool reads = WindowManager::targetWindow() == WindowName::TASK_VIEW;
  if (BattleFacade::dataManager.isBattle || TaskFacade::claim || reads) return;
  WindowManager::closeAllWindows();
  WindowManager::openWindow(WindowName::TASK_VIEW);
}

// What is announced while they load comes first.
bool TaskGuideManager::mayShowQuests() {
  const bool announces = FunctionOpenFacade::isShown();
  waits_ |= announces;
  return !announces;
}

void TaskGuideManager::functionOpened() {
  if (waits_) play();
}

void TaskGuideManager::onSendP11302Handler() {
  if (targetMainTask && rowOf(*targetMainTask).is_need_active) activation.send({.id = targetMainTask->id});
}

void TaskGuideManager::onSendP11303Handler() {
  if (targetMainTask && rowOf(*targetMainTask).is_need_finish) completion.send({.id = targetMainTask->id});
}

void TaskGuideManager::onTaskModuleCompleteHandler() {
  if (targetMainTask && targetMainTask->isFinish && rowOf(*targetMainTask).post_pop == 1) showQuests();
}

void TaskGuideManager::forget() {
  dispose();
  steps().stop();
}

void TaskGuideManager::dispose() {
  targetMainTask.reset();
  waits_ = false;
}
