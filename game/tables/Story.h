#pragma once
#include "game/tables/Table.h"
#include "game/tables/Texts.h"

// The story scenes and the scripted moments inside battles.

struct StoryTalkRow {
  int32_t id = 0, delay = 0;
  std::string msg, roleName, color;  // color: of the speaker's name, a whole number as text
  void wire(auto& io) { io.i32(id, delay).str(msg, roleName, color); }
};
extern Table<&StoryTalkRow::id> storyTalk;

struct StoryEffRow {
  int32_t id = 0, type = 0, delay = 0;  // type 1: a scene of story_view_action ids; 2: battle effects of story_view_eff ids
  IdText actionList;
  void wire(auto& io) { io.i32(id, type, delay).str(actionList); }
};
extern Table<&StoryEffRow::id> storyEff;

struct StoryViewActionRow {
  int32_t id = 0;
  std::string sceneAction, cardAction, chatAction;  // brace groups: what to do, with whom, for how many milliseconds
  int32_t delay = 0;                                // until the next action
  void wire(auto& io) { io.i32(id).str(sceneAction, cardAction, chatAction).i32(delay); }
};
extern Table<&StoryViewActionRow::id> storyViewAction;

struct StoryViewEffRow {
  int32_t id = 0;
  std::string effRes;
  int32_t x = 0, y = 0, repeat = 0, speed = 0;  // x and y: the cell of the battle grid
  void wire(auto& io) { io.i32(id).str(effRes).i32(x, y, repeat, speed); }
};
extern Table<&StoryViewEffRow::id> storyViewEff;
