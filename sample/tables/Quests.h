#pragma once

// What a quest asks for. Its words and steps stand in the task tables; the stand-in server looks how far the lord has come.
enum class Deed {
  building,  // has reached a level
  heroes,    // serve in the army
  stage,     // of the campaign has been passed
  harvest,
  draw,
  battle,
  dress,
  train,       // a hero has risen by devouring others
  strengthen,  // a piece of equipment
  fight,       // of any kind, fought to its end and not swept
  build,       // a building has been raised
  affair,      // one of the day's
  salary,      // drawn
  talk,        // in the chat
  befriend,
  prestige,  // so much has been reached
  stars,     // won in the campaign
  light,     // a star of the lord's own
  research,
  ally,  // has joined an alliance
  explore,
  plunder,    // from here on: fought there, however it ended
  challenge,  // on the rank ladder
  snatch,
  gate,
  storey,
  tale,
  beauty,
  polish,
};
struct QuestGoal {
  Deed deed = Deed::building;
  int what = 0;  // the building or the stage
};
const QuestGoal& questGoal(int task);
