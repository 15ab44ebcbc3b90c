#pragma once
#include "sample/tables/Quests.h"

// What the tables of the daily features leave to the server.
struct AffairGoal {
  Deed deed = Deed::fight;  // of an errand
  int answer = 0;           // of a question: the right one, 1 or 2
};
const AffairGoal& affairGoal(int affair);
Deed vitalityDeed(int task);
const QuestGoal& achievementGoal(int achievement);
