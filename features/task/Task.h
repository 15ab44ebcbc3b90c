#pragma once
#include <map>

#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/protocol/Task.h"
#include "game/tables/Tasks.h"
#include "game/window/Request.h"

class BitmapButton;

namespace TaskType {
inline constexpr int MAIN_TASK = 1, DAY_TASK = 2;
}
namespace TaskMsg {
inline constexpr Msg<> PANEL_UPDATE{"panel_update"};     // the quests have changed
inline constexpr Msg<> LIST_UPDATE{"task_list_update"};  // the server has told them anew
}  // namespace TaskMsg

// A quest as the server tells it, with what the table says of it.
struct TaskVo {
  U11300TaskList record;
  const TaskRow& baseTask() const { return taskData.row(static_cast<int>(record.id)); }
  int id() const { return static_cast<int>(record.id); }
  bool isFinish() const { return record.isFinish; }
  std::string icon() const;  // a texture's name
};

class TaskDataManager : public DataManager<TaskDataManager> {
 public:
  void setData(const U11300& reply);
  std::vector<TaskVo> mainTaskList() const { return listOf(TaskType::MAIN_TASK); }
  std::vector<TaskVo> dayTaskList() const { return listOf(TaskType::DAY_TASK); }

  std::vector<int> finished() const;  // the ids of those whose reward waits

  const TaskVo* targetTaskVo();          // the chosen one; else what can be claimed, else the first
  void choose(int id) { chosen_ = id; }  // 0: none

 private:
  std::vector<TaskVo> listOf(int type) const;
  std::map<int, TaskVo> tasks_;
  int chosen_ = 0;
};

struct TaskFacade {
  static void init();
  static inline TaskDataManager dataManager;
  static Request<P11301, U11301> claim;
};
