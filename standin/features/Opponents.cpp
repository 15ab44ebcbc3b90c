#include <algorithm>
#include <iterator>
#include <sstream>

#include "game/tables/Story.h"
#include "game/tables/TypeCodes.h"
#include "standin/features/Campaign.h"

namespace standin {
namespace {
struct Host {
  const char *name, *heroes;
};
constexpr Host hosts[] = {
    {"黄巾军", "裴元绍 管亥 张梁 周仓 张宝 廖化 曹豹"},   {"西凉军", "高顺 庞德 华雄 贾诩 张辽 陈宫 曹豹"},
    {"河北军", "韩当 程普 张郃 公孙瓒 文丑 太史慈 潘凤"}, {"吕布军", "曹豹 张辽 陈宫 管亥 貂蝉 裴元绍 吕布"},
    {"袁军", "潘凤 刘晔 张郃 公孙瓒 管亥 颜良 陈宫"},     {"曹军", "乐进 于禁 李典 荀彧 刘晔 夏侯渊 徐晃"},
    {"曹军", "乐进 于禁 夏侯惇 曹仁 郭嘉 张郃 张辽"},     {"曹军", "于禁 李典 夏侯渊 荀彧 徐晃 许褚 张辽"},
    {"江东军", "邢道荣 韩当 程普 鲁肃 黄盖 吕蒙 太史慈"}, {"西川军", "刘封 庞德 廖化 魏延 左慈 马超 马钧"},
    {"魏军", "曹仁 徐晃 贾诩 夏侯渊 庞德 典韦 刘晔"},     {"晋军", "马钧 徐晃 吕蒙 郭嘉 张郃 陆逊 典韦"},
};

const BaseGoodsItem* heroNamed(const std::string& name) {
  for (const BaseGoodsItem& card : goodsData.rows()) {
    if (card.goodsType == ItemType::HERO && card.name == name) return &card;
  }
  return nullptr;
}

int stepOf(const LevelRow& stage) { return (stage.chapterId - 1) * 10 + stage.stepIndex() - 1; }

// Somewhat more than half of what a lord has who has come so far: he wins, but not without thinking. bench/days shows both.
double strengthOf(const LevelRow& stage) {
  const int step = stepOf(stage);
  const double strength = 110 + 21 * step + 0.52 * step * step;
  return stage.type == MatchStepType::ELITE ? 1.8 * strength + 150 : strength;
}
}  // namespace

// Who is on the stage's picture leads them; at a chapter's end they have built a tower.
BattleArmy campaignArmy(const LevelRow& stage) {
  const Host& host = hosts[(stage.chapterId - 1) % static_cast<int>(std::size(hosts))];
  const size_t count = std::min(8, 2 + stepOf(stage) / 4);
  std::vector<const BaseGoodsItem*> heroes;
  const auto join = [&](const BaseGoodsItem* hero) {
    if (hero && heroes.size() < count && std::ranges::find(heroes, hero) == heroes.end()) heroes.push_back(hero);
  };
  if (const size_t leader = stage.res.find("head_"); leader != stage.res.npos)
    join(goodsData.find(toNumber(stage.res.substr(leader + 5))));
  std::istringstream words(host.heroes);
  std::vector<std::string> names(std::istream_iterator<std::string>(words), {});
  std::ranges::rotate(names, names.begin() + stage.stepIndex() % static_cast<int>(names.size()));  // others at each stage
  for (const std::string& name : names) join(heroNamed(name));
  BattleArmy army = enemyArmy(host.name, heroes, strengthOf(stage), 1 + (stage.chapterId - 1) * 5 + stage.stepIndex() / 2);
  if (stage.stepIndex() == 10) fortify(army);
  return army;
}

// A stage's scene has its id, and its leader's challenge ten times that.
std::map<int, U10522> campaignStory(int stageId) {
  constexpr uint32_t firstOwn = 1, leader = 101;
  std::map<int, U10522> story;
  const auto id = static_cast<uint32_t>(stageId);
  if (storyEff.find(stageId)) story[1].storyEffectPlay = {{firstOwn, id}};
  if (storyTalk.find(10 * stageId)) story[story.empty() ? 1 : 2].storyTalkPlay = {{leader, 10 * id}};
  return story;
}

}  // namespace standin
