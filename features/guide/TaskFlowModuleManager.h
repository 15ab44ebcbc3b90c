#pragma once
#include <set>
#include <vector>

#include "features/guide/TaskGuideView.h"
#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"

namespace TaskEvent {
inline constexpr Msg<> TASK_NEED_ACTIVE{"task_guidtask_need_active"};  // the steps before a quest have been played
inline constexpr Msg<> TASK_NEED_FINISH{"task_guidtask_need_finish"};  // those of the quest, or those that close it
inline constexpr Msg<> TASK_MODULE_COMPLETE{"task_guidtask_modube_complete"};
}  // namespace TaskEvent

// Plays one list of the guide's steps: somebody speaks, an arrow points, a feature is announced, a lesson is given. Shown is
// always the first step that belongs to what is on the screen, also when that leads backwards; nothing is ever masked or forced.
class TaskFlowModuleManager : public IDataManager {
 public:
  static TaskFlowModuleManager& getInstance();

  enum class AtEnd { Complete, Active, Finish, FinishAndComplete };  // what is told when the list has been played
  void playMainTask(std::vector<int32_t> list, AtEnd atEnd, bool fromStart);
  void stop();  // there is nothing to show any more
  void dispose() override;

  const TaskGuideView& arrow() const { return *arrow_; }
  bool isTalking() const { return talk_->onStage() && talk_->count(); }
  bool leadsTo(std::string_view button) const;

 private:
  TaskFlowModuleManager();
  void registerMsgs();
  void clear();         // nothing is shown until the screen changes
  bool isHeld() const;  // a feature is being announced

  const TaskActionRow* actionAt(size_t index) const;
  std::optional<size_t> stepHere(bool withButton = false) const;
  bool isHere(const TaskActionRow& action) const;

  void play();
  void show(const TaskActionRow& action);
  void playTalk(const TaskActionRow& action);
  void talkRead(size_t index);
  void nextGuide();
  void taskPlayFinish();

  void targetWindowGuide();
  void continueGuide();
  void cityGuide();
  void scrollContinueGuide();
  void pressed(const std::string& id);
  void functionOpened();

  const Ref<Sprite> flow_ = make<Sprite>(), talk_ = make<Sprite>();  // the arrow, and above it who speaks
  const Ref<TaskGuideView> arrow_ = make<TaskGuideView>();
  std::vector<int32_t> list_;
  size_t index_ = 0;
  AtEnd atEnd_ = AtEnd::Complete;
  bool isSendToServer_ = false;  // the end has been reported: the server's next list goes on
  bool isFlying_ = false;        // a step's feature is being announced
  std::set<int32_t> opened_;     // what has been announced since the login
  bool isInCity_ = true;
  int tab_ = 0;  // from 1: the one last chosen anywhere
};
