#include "game/tables/Story.h"
#include "game/core/StringTool.h"
#include "sample/tables/Fill.h"
#include "sample/tables/Talks.h"
#include "sample/tables/World.h"

using StringTool::changeTxt;

namespace {
// What the last enemy of a chapter says before he fights.
constexpr std::pair<int, const char*> challenges[] = {
    {110, "苍天已死，黄天当立！无知小儿，也敢挡我大道？"},
    {210, "天下英雄，不过插标卖首之徒！谁敢与我一战？"},
    {310, "某纵横河北，未逢敌手。来将通名！"},
    {410, "陷阵之志，有死无生！"},
    {510, "还我兄弟颜良命来！"},
    {610, "八门金锁阵下，休想走脱一人！"},
    {710, "虎痴在此！留下人头再走！"},
    {810, "孤纵横天下三十余年，岂会葬身此地！"},
    {910, "锦帆铃响，阎王到门！"},
    {1010, "川中只有断头将军，没有降将军！"},
    {1110, "用兵之道，在于巧变。你们中计了！"},
    {1210, "诸葛孔明已逝，天下还有谁能挡我！"},
};
int lineId(int stage, int line) { return 10 * stage + line; }  // 0: the challenge

struct Fire {
  int x, y;
};
constexpr Fire fires[] = {{7, 1}, {8, 2}, {7, 3}, {9, 4}};
constexpr int fireAttack = 11;
}  // namespace

void tables::fillStory() {
  std::vector<StoryTalkRow> talks;
  std::vector<StoryViewActionRow> actions;
  std::vector<StoryEffRow> effects;
  for (const World::Scene& scene : World::scenes()) {
    std::vector<int> ids;
    std::string leave;
    for (const World::Line& line : scene.lines) {
      const int id = lineId(scene.id, static_cast<int>(ids.size()) + 1);
      const int side = line.side;
      const std::string picture = portraitName(World::heroId(line.hero), line.mood);
      talks.push_back({id, 0, line.text, line.hero, "0xff9600"});
      actions.push_back({id, ids.empty() ? "{1,500}" : "", changeTxt("{{0},{1},300}", side, picture),
                         changeTxt("{{0},{1},2500}", side, id), 3000});
      leave += changeTxt("{-{0},{1},300}", side, picture);
      ids.push_back(id);
    }
    const int lines = static_cast<int>(ids.size()), end = lineId(scene.id, lines + 1);
    actions.push_back({end, "{-1,500}", leave, changeTxt("{-1,{0},1}", ids.back()), 600});  // once all has been said
    ids.push_back(end);
    effects.push_back({scene.id, 1, 3000 * lines + 600, joined(ids)});
  }
  for (const auto& [stage, text] : challenges) talks.push_back({lineId(stage, 0), 0, text, "", "0xff9600"});
  std::vector<StoryViewEffRow> flames;
  std::vector<int> ids;
  for (const Fire& fire : fires) {
    ids.push_back(static_cast<int>(ids.size()) + 1);
    flames.push_back({ids.back(), "fire", fire.x, fire.y, 3, 80});
  }
  effects.push_back({fireAttack, 2, 1500, joined(ids)});

  storyTalk.fill(std::move(talks));
  storyViewAction.fill(std::move(actions));
  storyEff.fill(std::move(effects));
  storyViewEff.fill(std::move(flames));
}
