#include "features/guide/Guide.h"

#include "features/guide/TaskFlowModuleManager.h"
#include "features/guide/TaskGuideManager.h"
#include "features/guide/functionOpen/FunctionOpen.h"
#include "features/task/Task.h"
#include "game/core/GameManager.h"
#include "game/socket/GameSocketManager.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Match.h"

void GuideFacade::init() {
  static TaskGuideManager guide;
  App::gameBus.registerMsg(TaskMsg::LIST_UPDATE, {&guide, &TaskGuideManager::questsCame});
  WindowManager::setGuard(WindowName::TASK_VIEW, [] { return guide.mayShowQuests(); });
  App::socket.addCMD<U11302>([](const U11302&) {});  // the list that follows says it all
  App::socket.addCMD<U11303>([](const U11303&) {});
}

bool GuideFacade::leadsTo(std::string_view buttonId) { return TaskFlowModuleManager::getInstance().leadsTo(buttonId); }

std::optional<Point> GuideFacade::wanted() {
  if (FunctionOpenFacade::isShown()) return FunctionOpenFacade::button();
  const TaskFlowModuleManager& steps = TaskFlowModuleManager::getInstance();
  if (steps.isTalking()) return Point{GameManager::viewRect.w / 2, GameManager::viewRect.h / 2};
  return steps.arrow().target();
}
