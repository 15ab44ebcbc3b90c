#include "features/guide/Guide.h"

#include "features/guide/TaskFlowModuleManager.h"
#include "features/guide/TaskGuideManager.h"
#include "features/guide/functionOpen/FunctionOpen.h"
#include "features/hud/MainFacade.h"
#include "features/task/Task.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/effects/ParticleEffectNew.h"
#include "game/effects/ParticleType.h"
#include "game/socket/GameSocketManager.h"
#include "game/sound/GameSoundManager.h"
#include "game/ui/LayerManager.h"
#include "game/ui/Message.h"

namespace {
class NewTaskControler : public Object {
 public:
  NewTaskControler() {
    App::gameBus.registerMsg(GameEvent::GAME_START, [] { App::socket.send(P11300()); });
    App::socket.addCMD<U11300>({this, &NewTaskControler::on11300Handler});
    App::socket.addCMD<U11301>(&NewTaskControler::on11301Handler);
    App::socket.addCMD<U11302>([](const U11302&) {});  // the list that follows says it all
    App::socket.addCMD<U11303>([](const U11303&) {});
  }

 private:
  void on11300Handler(const U11300& reply) {
    TaskFacade::dataManager.setData(reply);
    uint32_t firstFinished = 0;
    int finished = 0;
    if (TaskFacade::dataManager.mainTaskList().empty()) guide_.forget();
    for (const U11300TaskList& task : reply.taskList) {
      const TaskRow* row = taskData.find(static_cast<int>(task.id));
      if (!row) return;
      if (row->type == TaskType::MAIN_TASK) guide_.targetMainTask = task, guide_.play();
      if (!task.isFinish) continue;
      if (!firstFinished) firstFinished = task.id;
      ++finished;
    }
    if (firstFinished && firstFinished != oldId_) showParticle();
    oldId_ = firstFinished;
    App::gameBus.sendMsg(MainIconMsg::CHANGE_ICON_NUM, MainIconId::TASKICON, finished);
    App::gameBus.sendMsg(TaskMsg::PANEL_UPDATE);
  }

  static void on11301Handler(const U11301& reply) {
    Message::show(reply.msg, static_cast<int>(reply.ret));
    if (reply.ret != 1) return;
    GameSoundManager::getInstance().playTempSound(SoundType::rewardGet);
    TaskFacade::dataManager.choose(0);
    App::gameBus.sendMsg(TaskMsg::PANEL_UPDATE);
  }

  void showParticle() {
    if (!particle_) particle_ = make<ParticleEffectNew>(ParticleType::TASK_GET_AWARD);
    particle_->moveTo(GameManager::viewRect.w / 2, 80);
    LayerManager::messageLayer->add(particle_);
    particle_->createParticle({particle_.get(), &DisplayObject::removeFromParent});
  }

  TaskGuideManager guide_;
  uint32_t oldId_ = 0;  // the first finished quest of the list before
  Ref<ParticleEffectNew> particle_;
};
}  // namespace

void GuideFacade::init() { static NewTaskControler controler; }

std::optional<Point> GuideFacade::wanted() {
  if (FunctionOpenFacade::isShown()) return FunctionOpenFacade::button();
  const TaskFlowModuleManager& steps = TaskFlowModuleManager::getInstance();
  if (steps.isTalking()) return Point{GameManager::viewRect.w / 2, GameManager::viewRect.h / 2};
  return steps.arrow().target();
}
