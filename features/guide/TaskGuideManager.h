#pragma once
#include <optional>

#include "game/core/GameDataManager.h"
#include "game/protocol/Task.h"

// The main quest as the server last told it. Its state decides which steps the guide plays, or whether the quests open by
// themselves so that the reward can be claimed.
class TaskGuideManager : public IDataManager {
 public:
  TaskGuideManager();
  std::optional<U11300TaskList> targetMainTask;

  void questsCame();
  bool mayShowQuests();
  void dispose() override;

 private:
  void play();
  void forget();  // all main quests are done
  void playFinished();
  void showQuests();
  void functionOpened();
  void onSendP11302Handler();
  void onSendP11303Handler();
  void onTaskModuleCompleteHandler();

  bool waits_ = false;  // for the end of a feature's announcement
};
