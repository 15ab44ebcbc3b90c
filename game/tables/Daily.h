#pragma once
#include "game/tables/Table.h"
#include "game/tables/Texts.h"

// A small job of the day: an errand somewhere in the game, or a question with two answers.
struct DailyRewardConfig {
  static constexpr int errand = 1, question = 2;
  int32_t id = 0;
  int32_t quality = 0;  // 0 to 5 stars
  int32_t type = 0;
  std::string name, simply, content;
  std::string selection;   // the answers, between them "；"
  std::string gotoWindow;  // a jump code
  std::string res;         // the portrait of who asks
  int32_t progress = 0;    // how often an errand is to be done; 0: nothing is counted
  void wire(auto& io) { io.i32(id, quality, type).str(name, simply, content, selection, gotoWindow, res).i32(progress); }
  std::vector<std::string> answers() const;
};
extern Table<&DailyRewardConfig::id> affairData;

// What earns activity points, and the boxes that they open.
struct VitalityTaskConfig {
  int32_t id = 0;
  std::string name, task;  // task: html
  int32_t total = 0, vitality = 0;
  int32_t window = 0;  // a jump code
  int32_t openLevel = 0;
  void wire(auto& io) { io.i32(id).str(name, task).i32(total, vitality, window, openLevel); }
};
extern RowList<VitalityTaskConfig> dailyActive;

struct VitalityBoxConfig {
  int32_t id = 0, need = 0;
  RewardText reward;
  void wire(auto& io) { io.i32(id, need).str(reward); }
};
extern RowList<VitalityBoxConfig> activeReward;

// Long-term goals. One follows another.
struct AchievementConfig {
  int32_t id = 0;
  std::string name;
  int32_t quality = 0;
  std::string nextId;  // empty at a chain's end
  int32_t successNum = 0;
  RewardText reward;
  std::string desc;
  int32_t tabType = 0;
  std::string leaveFor;  // a jump code, and a hint behind a colon
  void wire(auto& io) {
    io.i32(id).str(name).i32(quality).str(nextId).i32(successNum).str(reward, desc).i32(tabType).str(leaveFor);
  }

  int next() const { return toNumber(nextId); }
  int leaveForCode() const { return toNumber(leaveFor.substr(0, leaveFor.find(':'))); }
  std::string leaveForTips() const;
};
extern Table<&AchievementConfig::id> achievementData;

// What the prompt reminds of before the player leaves.
struct ReturnConfig {
  int32_t systemOpenTypeID = 0, level = 0;
  int32_t returnPageID = 0;  // a jump code
  std::string desc, modelName;
  void wire(auto& io) { io.i32(systemOpenTypeID, level, returnPageID).str(desc, modelName); }
};
extern RowList<ReturnConfig> returnData;

// What the first six days of play bring. The seventh has two draws of heroes.
inline const RewardText firstDays[] = {
    "{2,10000,0,0},{8,5,0,0}",
    "{2,20000,0,0},{12,30,0,0},{11,5,0,0}",
    "{12,50,0,0},{13,500,0,0},{1,100,0,0}",
    "{3,3000,0,0},{8,10,0,0},{13,1000,0,0}",
    "{2,40000,0,0},{12,100,0,0},{1,200,0,0},{10,31059,1,1}",
    "{3,6000,0,0},{12,200,0,0},{8,10,0,0},{11,20,0,0},{10,32054,1,1}",
};
