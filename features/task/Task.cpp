#include "features/task/Task.h"

#include <algorithm>

#include "features/city/City.h"
#include "features/task/TaskView.h"
#include "game/core/GameEvent.h"
#include "game/socket/AwaitedReply.h"
#include "game/socket/GameSocketManager.h"
#include "game/window/WindowManager.h"
#include "game/window/WindowName.h"

namespace {
AwaitedReply claim;
void answered() { claim.end(); }
}  // namespace

std::string TaskVo::icon() const {
  const std::string name = baseTask().task_icon();
  return baseTask().task_iconType() == "build" ? CityFacade::dataManager.getBuildVo(toNumber(name)).buildConfig().resUrl() : name;
}

void TaskDataManager::setData(const U11300& reply) {
  tasks_.clear();
  for (const U11300TaskList& record : reply.taskList) tasks_[static_cast<int>(record.id)] = {record};
}

std::vector<TaskVo> TaskDataManager::listOf(int type) const {
  std::vector<TaskVo> list;
  for (const auto& [id, task] : tasks_) {
    if (task.baseTask().type == type) list.push_back(task);
  }
  return list;
}

const TaskVo* TaskDataManager::targetTaskVo() {
  const auto chosen = tasks_.find(chosen_);
  if (chosen != tasks_.end()) return &chosen->second;
  std::vector<TaskVo> all = mainTaskList();
  std::ranges::copy(dayTaskList(), std::back_inserter(all));
  const auto finished = std::ranges::find_if(all, &TaskVo::isFinish);
  chosen_ = finished != all.end() ? finished->id() : all.empty() ? 0 : all.front().id();
  return chosen_ ? &tasks_.at(chosen_) : nullptr;
}

void TaskDataManager::dispose() {
  tasks_.clear();
  chosen_ = 0;
  claim.end();
}

void TaskFacade::getReward(int id) {
  if (claim) return;
  claim.begin();
  App::socket.send(P11301{.id = static_cast<uint32_t>(id)});
}

bool TaskFacade::isClaiming() { return static_cast<bool>(claim); }

void TaskFacade::init() {
  App::socket.addCMD<U11301>([](const U11301&) { answered(); });
  App::gameBus.registerMsg(GameEvent::CONNECTION_LOST, answered);
  WindowManager::bind<TaskView>(WindowName::TASK_VIEW);
}
