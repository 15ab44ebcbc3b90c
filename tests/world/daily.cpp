/*
 * Does part of the day's deeds on the server, then opens tasks and achievements.
 */
#include "game/window/names/Daily.h"
#include "features/daily/dailyReward/DailyReward.h"
#include "tests/support/World.h"

static const World::Part daily{[](World& world) {
  world.tell("give 7 900");
  for (const char* deed : {"did harvest 12", "did battle 5", "did strengthen 3", "did dress"}) world.tell(deed);
  const auto task = [](int id) { return DailyTaskVo{id, {{2, 9000}, {7, 60}, {1, 25}}}; };
  for (const int errand : {1, 6}) world.opens(WindowName::DAILY_REWARD_TASK_PANEL, task(errand));
  // Nine questions, 101 to 109, all with the same three rewards, so that the windows differ by
  // question alone.
  for (int question = 101; question < 110; ++question) world.opens(WindowName::DAILY_REWARD_QUESTION_PANEL, task(question));
  for (int tab = 0; tab < 5; ++tab) world.opens(WindowName::ACHIEVEMENT_VIEW, tab);
}};
