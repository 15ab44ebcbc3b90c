#pragma once
#include "game/tables/Table.h"
#include "game/tables/Texts.h"

// What an explorer may come upon.
struct ExplorationInfo {
  int32_t idx = 0, out_type = 0;  // a GoodsType: an item, a hidden stage or one of the shops
  int32_t out_id = 0;             // the item or the stage
  int32_t out_num = 0, out_lev = 0;
  int32_t out_cd = 0;  // seconds for which a hidden stage stays open
  std::string talk;    // html, may be empty
  void wire(auto& io) { io.i32(idx, out_type, out_id, out_num, out_lev, out_cd).str(talk); }

  bool isFind() const;  // it stays, and is announced
  std::string name() const;
};
extern Table<&ExplorationInfo::idx> explorationData;

// The beauties, in the order in which they are shown.
struct BronzeStageBeautyInfoConfig {
  int32_t beautyID = 0;
  std::string cardName;
  int32_t quality = 0, levMax = 0, activateID = 0;
  int32_t unlockLev = 0;  // that the one before her must have; 0: she is there from the start
  int32_t cardID = 0;
  void wire(auto& io) { io.i32(beautyID).str(cardName).i32(quality, levMax, activateID, unlockLev, cardID); }
};
extern Table<&BronzeStageBeautyInfoConfig::beautyID> beautyData;

struct BronzeStageBeautyUpdateConfig {
  int32_t beautyID = 0, lev = 0, upExperience = 0;
  int32_t normalExperience = 0, normalCost = 0;  // jewels
  int32_t seniorExperience = 0, seniorCost = 0;  // diamonds
  int32_t troop = 0, attack = 0, defense = 0, crit = 0, block = 0;
  void wire(auto& io) {
    io.i32(beautyID, lev, upExperience, normalExperience, normalCost, seniorExperience, seniorCost);
    io.i32(troop, attack, defense, crit, block);
  }
};
extern Table<&BronzeStageBeautyUpdateConfig::beautyID, &BronzeStageBeautyUpdateConfig::lev> beautyUplev;

// The tales of famous generals: what their achievements ask for and give, and the dungeons of each chapter.
struct HeroStoryConfig {
  int32_t id = 0, type = 0;    // type: the chapter
  std::string name, heroList;  // heroList: "{10001,1},{10002,2}", a hero's base id and how many cards of him
  int32_t troop = 0;           // who gains by it
  std::string attrDesc, attrType;
  int32_t attrVal = 0;
  void wire(auto& io) { io.i32(id, type).str(name, heroList).i32(troop).str(attrDesc, attrType).i32(attrVal); }
};
extern Table<&HeroStoryConfig::id, &HeroStoryConfig::type> heroStoryData;

struct HeroStoryLevelConfig {
  int32_t id = 0, type = 0;
  std::string name;
  int32_t diffLev = 0;     // 1 easy to 3 hard
  int32_t showBaseId = 0;  // the general whom one meets there
  int32_t coin = 0;
  std::string dropDesc;
  void wire(auto& io) { io.i32(id, type).str(name).i32(diffLev, showBaseId, coin).str(dropDesc); }
};
extern Table<&HeroStoryLevelConfig::id, &HeroStoryLevelConfig::type> heroStoryLevel;
