#pragma once
#include "game/tables/Table.h"
#include "game/tables/Texts.h"

struct TaskRow {
  int32_t id = 0, type = 0;  // 1 the main task, which the guide plays; 2 a daily one
  std::string title, desc, action_desc;
  std::string icon;  // kind and name: "build:104"
  int32_t finish_progress = 0;
  IdText next_idList;
  int32_t is_chose_reward = 0;
  RewardText rewardList, reward_show;
  int32_t is_need_active = 0, is_need_finish = 0, is_guide = 0;
  IdText pre_actionList, task_actionList, post_actionList;  // the guide's steps before, while and after the task is open
  int32_t post_pop = 0, post_effect = 0;
  std::string gotoPage;  // a jump code
  void wire(auto& io) {
    io.i32(id, type)
        .str(title, desc, action_desc, icon)
        .i32(finish_progress)
        .str(next_idList)
        .i32(is_chose_reward)
        .str(rewardList, reward_show);
    io.i32(is_need_active, is_need_finish, is_guide)
        .str(pre_actionList, task_actionList, post_actionList)
        .i32(post_pop, post_effect)
        .str(gotoPage);
  }

  std::string task_iconType() const { return icon.substr(0, colon() == std::string::npos ? 0 : colon()); }
  std::string task_icon() const { return icon.substr(colon() + 1); }

 private:
  size_t colon() const { return icon.find(':'); }
};
extern Table<&TaskRow::id> taskData;

// One step of the guide.
struct TaskActionRow {
  int32_t id = 0;
  int32_t ui_type_str = 0, ui_label = 0;  // the window and its tab where the step applies
  int32_t arrow_type = 0;                 // where the arrow points
  std::string button_id, type;            // what it points at
  int32_t arrow_x = 0, arrow_y = 0;
  std::string arrow_msg, pop_type;  // pop_type: who speaks, and on which side: "{role,1}"
  int32_t pop_fun = 0;              // up to 99: the feature announced
  std::string pop_msg;
  int32_t is_lock = 0;
  std::string show_areaList;
  void wire(auto& io) {
    io.i32(id, ui_type_str, ui_label, arrow_type).str(button_id, type).i32(arrow_x, arrow_y).str(arrow_msg, pop_type);
    io.i32(pop_fun).str(pop_msg).i32(is_lock).str(show_areaList);
  }
};
extern Table<&TaskActionRow::id> taskAction;

// Which feature opens at a level, and whether it is announced.
struct LevelOpenConfig {
  int32_t code = 0;  // of the system-open table
  std::string name;
  int32_t minLevel = 0;
  std::string type, desc;
  int32_t isEffect = 0;
  void wire(auto& io) { io.i32(code).str(name).i32(minLevel).str(type, desc).i32(isEffect); }
};
extern Table<&LevelOpenConfig::minLevel> systemGuide;
