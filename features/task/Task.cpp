/*
 * Keeps the player's quests as the server tells them and decides which one is in the foreground.
 * The start of the game asks for the list. Each reply replaces the stored quests, may set off an
 * effect, updates the number at the main icon and then tells the views. A successful claim drops
 * the chosen quest, so that the next call of targetTaskVo() picks one anew.
 */
#include "features/task/Task.h"

#include <algorithm>

#include "features/city/City.h"
#include "features/hud/MainFacade.h"
#include "features/task/TaskView.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/effects/ParticleEffectNew.h"
#include "game/effects/ParticleType.h"
#include "game/sound/GameSoundManager.h"
#include "game/ui/LayerManager.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Match.h"

namespace {
TaskDataManager& data() { return TaskFacade::dataManager; }

void celebrate() {
  const auto particle = make<ParticleEffectNew>(ParticleType::TASK_GET_AWARD);
  particle->moveTo(GameManager::viewRect.w / 2, 80);
  LayerManager::messageLayer->add(particle);
  // Passing removeFromParent along is what takes the effect off the layer again; nothing else here
  // does.
  particle->createParticle({particle.get(), &DisplayObject::removeFromParent});
}

void listCame(const U11300& reply) {
  // Must be read before setData(), which throws the old quests away.
  const std::vector<int> before = data().finished();
  data().setData(reply);
  const std::vector<int> finished = data().finished();
  // Compares just the lowest finished ids, as finished() follows the order of the map: from none
  // to {5} celebrates, from {5} to {5, 9} does not.
  if (!finished.empty() && (before.empty() || before.front() != finished.front())) celebrate();
  App::gameBus.sendMsg(MainIconMsg::CHANGE_ICON_NUM, MainIconId::TASKICON, static_cast<int>(finished.size()));
  App::gameBus.sendMsg(TaskMsg::LIST_UPDATE);
  App::gameBus.sendMsg(TaskMsg::PANEL_UPDATE);
}
}  // namespace

std::string TaskVo::icon() const {
  const std::string name = baseTask().task_icon();
  // For a "build" quest the icon field holds a building's number, and the texture comes from that
  // building's config; otherwise the field is the texture's name.
  return baseTask().task_iconType() == "build" ? CityFacade::dataManager.getBuildVo(toNumber(name)).buildConfig().resUrl() : name;
}

void TaskDataManager::setData(const U11300& reply) {
  // The reply is the whole list, so a quest that it no longer names is gone. Pointers from
  // targetTaskVo() end here too.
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

std::vector<int> TaskDataManager::finished() const {
  std::vector<int> ids;
  for (const auto& [id, task] : tasks_) {
    if (task.isFinish() && taskData.find(id)) ids.push_back(id);  // an unknown one has no place to be claimed
  }
  return ids;
}

const TaskVo* TaskDataManager::targetTaskVo() {
  // A choice holds as long as its quest is in the list, even if another has been finished since.
  const auto chosen = tasks_.find(chosen_);
  if (chosen != tasks_.end()) return &chosen->second;
  // Main quests go first, so they win among the finished and among the rest. With main quest 4
  // open and daily quest 9 finished the pick is 9; with neither finished it is 4. The pick is
  // stored in chosen_, so later calls give the same one.
  std::vector<TaskVo> all = mainTaskList();
  std::ranges::copy(dayTaskList(), std::back_inserter(all));
  const auto finished = std::ranges::find_if(all, &TaskVo::isFinish);
  chosen_ = finished != all.end() ? finished->id() : all.empty() ? 0 : all.front().id();
  return chosen_ ? &tasks_.at(chosen_) : nullptr;
}

Request<P11301, U11301> TaskFacade::claim{{.succeeded = [] {
  GameSoundManager::getInstance().playTempSound(SoundType::rewardGet);
  // Comes before the message, so that the views already see the new pick.
  data().choose(0);
  App::gameBus.sendMsg(TaskMsg::PANEL_UPDATE);
}}};

void TaskFacade::init() {
  App::gameBus.registerMsg(GameEvent::GAME_START, [] { App::socket.send(P11300()); });
  App::socket.addCMD<U11300>(&listCame);
  WindowManager::bind<TaskView>(WindowName::TASK_VIEW);
}
