#pragma once
#include "features/task/TaskPanels.h"
#include "game/window/BaseWindow.h"

// The quests: their tabs on the left, the chosen one on the right.
class TaskView : public BaseWindow {
 public:
  TaskView();
  const char* kind() const override { return "TaskView"; }

 protected:
  void open() override;

 private:
  void panelUpdate();
  void tabUpdate();
  TaskTabPanel& tabs_ = content().add(make<TaskTabPanel>());
  TaskContentPanel& task_ = content().add(make<TaskContentPanel>());
};
