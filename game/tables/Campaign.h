#pragma once
#include "game/tables/Table.h"
#include "game/tables/Texts.h"
#include "runtime/core/Geometry.h"

namespace MatchStepType {
inline constexpr int NORMAL = 1, ELITE = 2;
}

// A chapter's map: where its ten stages stand, and between them the bends of the road.
namespace MatchItemRule {
inline constexpr Point mapSize{1536, 768};
inline constexpr Point items[] = {{103, 208}, {229, 403}, {435, 460}, {459, 257},  {645, 197},
                                  {720, 367}, {860, 474}, {986, 308}, {1184, 232}, {1356, 405}};
struct Line {
  Point middle;
  float degrees;
};
inline constexpr Line lines[] = {{{110, 355}, -123}, {{317, 461}, -168}, {{517, 375}, 101}, {{527, 166}, -18}, {{740, 248}, 78},
                                 {{746, 510}, -146}, {{974, 460}, 148},  {{1060, 219}, -25}, {{1243, 357}, -150}};
}  // namespace MatchItemRule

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
inline Table<&LevelRow::stepId> levelData{"level_data"};

struct ChapterRow {
  int32_t chapterId = 0, type = 0, nextChapterId = 0;
  std::string chapterName;  // "第一章：桃园结义"
  IdText chpterListId;
  std::string chapterStr() const { return chapterName.substr(0, colon()); }
  std::string chapterNameStr() const { return colon() == chapterName.npos ? "" : chapterName.substr(colon() + parting.size()); }
  void wire(auto& io) { io.i32(chapterId, type, nextChapterId).str(chapterName, chpterListId); }

 private:
  static constexpr std::string_view parting = "：";
  size_t colon() const { return chapterName.find(parting); }
};
inline Table<&ChapterRow::chapterId, &ChapterRow::type> chapterData{"chapter_data", TableFile::OnFirstUse};

struct ChapterRewardRow {
  int32_t chapterId = 0, type = 0, star = 0;
  RewardText reward;
  void wire(auto& io) { io.i32(chapterId, type, star).str(reward); }
};
inline Table<&ChapterRewardRow::chapterId, &ChapterRewardRow::type, &ChapterRewardRow::star> chapterReward{"chapter_reward",
                                                                                                           TableFile::OnFirstUse};
