#include <algorithm>

#include "game/core/StringTool.h"
#include "game/tables/Campaign.h"
#include "game/tables/TypeCodes.h"
#include "sample/tables/Fill.h"
#include "sample/tables/World.h"

using StringTool::changeTxt;

namespace {
constexpr int stagesAChapter = 10;
constexpr int stars[] = {10, 20, 30};

int stageId(int type, int chapter, int place) { return (type == MatchStepType::ELITE ? 5000 : 0) + chapter * 100 + place; }

// Elite stages drop souls, the others chips; the further on, the finer.
std::vector<int> drops(int type) {
  std::vector<std::pair<int, int>> byQuality;
  if (type == MatchStepType::ELITE) {
    for (const World::Hero& hero : World::heroes()) byQuality.emplace_back(hero.quality, World::soulOf(World::heroId(hero)));
  } else {
    for (const World::Equip& equip : World::equips()) {
      const bool treasure = equip.type >= ItemType::ARTS && equip.type <= ItemType::TREASURE;
      if (!treasure) byQuality.emplace_back(equip.quality, World::chipOf(World::equipId(equip)));
    }
  }
  std::ranges::stable_sort(byQuality, {}, &std::pair<int, int>::first);
  std::vector<int> items;
  for (const auto& [quality, item] : byQuality) items.push_back(item);
  return items;
}

// The end of a chapter opens the next one, and its elite stages.
std::vector<int> opens(int type, int chapter, int place, int chapters) {
  if (place < stagesAChapter) return {stageId(type, chapter, place + 1)};
  if (type == MatchStepType::ELITE) return {};
  std::vector<int> next{stageId(MatchStepType::ELITE, chapter, 1)};
  if (chapter < chapters) next.push_back(stageId(type, chapter + 1, 1));
  return next;
}

LevelRow stage(int type, int chapter, int place, int item) {
  const auto chapters = World::chapters();
  const World::Chapter& in = chapters[chapter - 1];
  const int step = (chapter - 1) * stagesAChapter + place, hard = type == MatchStepType::ELITE ? 2 : 1;
  LevelRow row;
  row.stepId = stageId(type, chapter, place);
  row.stepName = in.stages[place - 1];
  row.chapterId = chapter;
  row.type = type;
  row.actStr = joined(opens(type, chapter, place, static_cast<int>(chapters.size())));
  row.sceneId = 1 + (chapter - 1) % 4;
  row.food = hard * (40 + step / 2);  // less than a fight takes
  row.coin = hard * (200 + 16 * step);
  row.passRewards = changeTxt("{2,{0},0,0},{10,{1},1,1},{10,{2},1,1}", row.coin, item, World::recruits + (chapter - 1) / 3);
  if (place == stagesAChapter) row.passRewards += "{12,1,0,0}";
  if (hard > 1) row.passRewards += "{16,2,0,0}";
  const char sign = in.signs[place - 1];
  row.res = sign == 'b' || sign == 'o' ? changeTxt("head:head_{0}", World::heroId(sign == 'b' ? in.boss : in.officer))
                                       : changeTxt("ui:match/step_{0}", sign - '0');
  row.quality = 1 + std::min(4, (chapter - 1) / 3 + hard - 1);
  row.dayCnt = type == MatchStepType::ELITE ? 3 : 10;
  return row;
}
}  // namespace

void tables::fillCampaign() {
  static constexpr const char* numbers[] = {"一", "二", "三", "四", "五", "六", "七", "八", "九", "十", "十一", "十二"};
  const int count = static_cast<int>(World::chapters().size());
  std::vector<LevelRow> levels;
  std::vector<ChapterRow> chapters;
  std::vector<ChapterRewardRow> boxes;
  for (const int type : {MatchStepType::NORMAL, MatchStepType::ELITE}) {
    const std::vector<int> items = drops(type);
    for (int chapter = 1; chapter <= count; ++chapter) {
      std::vector<int> ids;
      for (int place = 1; place <= stagesAChapter; ++place) {
        const size_t step = (chapter - 1) * stagesAChapter + place - 1;
        levels.push_back(stage(type, chapter, place, items[step * items.size() / (count * stagesAChapter)]));
        ids.push_back(levels.back().stepId);
      }
      chapters.push_back({chapter, type, chapter < count ? chapter + 1 : 0,
                          changeTxt("第{0}章：{1}", numbers[chapter - 1], World::chapters()[chapter - 1].name), joined(ids)});
      for (const int star : stars) {
        const int worth = star * chapter * type;
        boxes.push_back(
            {chapter, type, star, changeTxt("{1,{0},0,0},{2,{1},0,0},{12,{2},0,0}", worth, 100 * worth, star / 10 * type)});
      }
    }
  }
  levelData.fill(std::move(levels));
  chapterData.fill(std::move(chapters));
  chapterReward.fill(std::move(boxes));
}
