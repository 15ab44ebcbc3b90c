#include <set>

#include "game/core/StringTool.h"
#include "game/tables/Story.h"
#include "sample/art/Portrait.h"
#include "sample/tables/Fill.h"
#include "sample/tables/World.h"

using StringTool::changeTxt;

namespace {
using enum Mood;
enum Side { left = 1, right = 2 };

struct Line {
  const char* hero;
  Side side;
  Mood mood;
  const char* text;
};
struct Scene {
  int id;
  std::vector<Line> lines;
};

const Scene scenes[] = {
    {1,
     {{"刘备", left, grieved, "黄巾作乱，生灵涂炭。备欲安天下，只恨力有不逮。"},
      {"张飞", right, angry, "大丈夫不与国家出力，何故长叹！俺颇有家资，愿与你同举大事！"},
      {"关羽", left, calm, "关某愿同往。今日桃园之中，你我三人结为兄弟。"},
      {"刘备", left, glad, "不求同年同月同日生，只愿同年同月同日死！"}}},
    {2,
     {{"曹操", left, angry, "华雄连斩我军数将，何人敢再出战？"},
      {"关羽", right, angry, "关某愿往斩华雄头，献于帐下。"},
      {"曹操", left, glad, "壮哉！饮了这杯热酒再去。"},
      {"关羽", right, calm, "酒且斟下，某去便来。"}}},
    {3,
     {{"刘备", left, grieved, "汉室倾颓，备不量力，欲伸大义于天下，愿先生赐教。"},
      {"诸葛亮", right, calm, "北让曹操占天时，南让孙权占地利，将军可占人和。"},
      {"刘备", left, glad, "先生一言，如拨云见日！"}}},
    {4,
     {{"周瑜", left, grieved, "万事俱备，只欠东风。"},
      {"诸葛亮", right, glad, "都督勿忧。甲子之日，东风自起。"},
      {"黄盖", right, angry, "末将愿为先锋，以火船破曹！"}}},
};

struct Fire {
  int x, y;
};
constexpr Fire fires[] = {{7, 1}, {8, 2}, {7, 3}, {9, 4}};
constexpr int fireAttack = 11;
}  // namespace

std::vector<int> World::speakers() {
  std::set<int> all;
  for (const Scene& scene : scenes)
    for (const Line& line : scene.lines) all.insert(heroId(line.hero));
  return {all.begin(), all.end()};
}

void fillStory() {
  std::vector<StoryTalkRow> talks;
  std::vector<StoryViewActionRow> actions;
  std::vector<StoryEffRow> effects;
  for (const Scene& scene : scenes) {
    std::vector<int> ids;
    for (const Line& line : scene.lines) {
      const int id = 100 * scene.id + static_cast<int>(ids.size()) + 1;
      const char* bars = &line == &scene.lines.front() ? "{1,500}" : &line == &scene.lines.back() ? "{-1,500}" : "";
      const int side = line.side;
      const std::string picture = portraitName(World::heroId(line.hero), line.mood);
      talks.push_back({id, 0, line.text, line.hero, "0xff9600"});
      actions.push_back({id, bars, changeTxt("{{0},{1},300}", side, picture), changeTxt("{{0},{1},2500}", side, id), 3000});
      ids.push_back(id);
    }
    effects.push_back({scene.id, 1, 3000 * static_cast<int>(ids.size()), joined(ids)});
  }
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
