#pragma once
#include "game/tables/Table.h"
#include "game/tables/Texts.h"

namespace MatchStepType {
inline constexpr int NORMAL = 1, ELITE = 2;
}

struct LevelRow {
  int32_t stepId = 0;  // its last two digits: the place in the chapter, 1 to 10
  std::string stepName;
  int32_t chapterId = 0, type = 0, isHide = 0;
  IdText actStr;  // the stages that it opens
  int32_t sceneId = 0, food = 0, coin = 0;
  RewardText passRewards;
  std::string res;  // "ui:" or "head:" and the picture
  int32_t quality = 0, dayCnt = 0;
  int stepIndex() const { return stepId % 100; }
  void wire(auto& io) {
    io.i32(stepId)
        .str(stepName)
        .i32(chapterId, type, isHide)
        .str(actStr)
        .i32(sceneId, food, coin)
        .str(passRewards, res)
        .i32(quality, dayCnt);
  }
};
extern Table<&LevelRow::stepId> levelData;

struct ChapterRow {
  int32_t chapterId = 0, type = 0, nextChapterId = 0;
  std::string chapterName;  // "第一章：桃园结义"
  IdText chapterListId;
  std::string chapterStr() const { return chapterName.substr(0, colon()); }
  std::string chapterNameStr() const { return colon() == chapterName.npos ? "" : chapterName.substr(colon() + parting.size()); }
  void wire(auto& io) { io.i32(chapterId, type, nextChapterId).str(chapterName, chapterListId); }

 private:
  static constexpr std::string_view parting = "：";
  size_t colon() const { return chapterName.find(parting); }
};
extern Table<&ChapterRow::chapterId, &ChapterRow::type> chapterData;

struct ChapterRewardRow {
  int32_t chapterId = 0, type = 0, star = 0;
  RewardText reward;
  void wire(auto& io) { io.i32(chapterId, type, star).str(reward); }
};
extern Table<&ChapterRewardRow::chapterId, &ChapterRewardRow::type, &ChapterRewardRow::star> chapterReward;
