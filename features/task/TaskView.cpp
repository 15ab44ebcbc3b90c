#include "features/task/TaskView.h"

TaskView::TaskView() : BaseWindow({.close = true}) {
  setTitleImage("task/label_Title");
  tabs_.moveTo(14, 62);
  task_.moveTo(234, 62);
  tabs_.onChoose = [this](int id) {
    TaskFacade::dataManager.choose(id);
    tabUpdate();
  };
  hearWhileShown(TaskMsg::PANEL_UPDATE, {this, &TaskView::panelUpdate});
}

void TaskView::open() {
  TaskFacade::dataManager.choose(0);
  panelUpdate();
  tabs_.scrollToChosen();
}

void TaskView::panelUpdate() {
  tabs_.update();
  tabUpdate();
}

void TaskView::tabUpdate() {
  task_.update(TaskFacade::dataManager.targetTaskVo());
  tabs_.setSelected();
}
