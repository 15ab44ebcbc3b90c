#include <map>
#include <sstream>

#include "game/core/StringTool.h"
#include "game/tables/Adventures.h"
#include "game/tables/BattleCodes.h"
#include "game/tables/Goods.h"
#include "sample/tables/Fill.h"
#include "sample/tables/World.h"

using StringTool::changeTxt;

namespace {
struct Tale {
  const char *name, *heroes;  // whom it takes; who is named twice, two cards of him
};
constexpr Tale first[] = {
    {"卧牛劫道", "裴元绍 周仓"},      {"黄巾旧部", "裴元绍 管亥"},    {"地公人公", "张宝 张梁"},   {"围攻北海", "管亥 管亥"},
    {"上庸旧事", "刘封 廖化"},        {"零陵上将", "邢道荣 邢道荣"},  {"无双上将", "潘凤 邢道荣"}, {"下邳失守", "曹豹 陈宫"},
    {"扛刀随行", "周仓 关平"},        {"荆州义子", "关平 刘封"},      {"先锋廖化", "廖化 周仓"},   {"倾囊相助", "糜竺 廖化"},
    {"徐州名士", "糜竺 陈宫"},        {"江东宿将", "程普 韩当"},      {"三代老臣", "程普 程普"},   {"辽西弓马", "韩当 公孙瓒"},
    {"长者之风", "李典 李典"},        {"合肥三将", "李典 乐进"},      {"每战先登", "乐进 乐进"},   {"樊城旧恨", "于禁 关平"},
    {"毅重治军", "于禁 乐进"},        {"落凤伏弩", "张任 张任"},      {"西川孤忠", "张任 刘封"},   {"陷阵之志", "高顺 高顺"},
    {"下邳双璧", "高顺 陈宫"},        {"白马义从", "公孙瓒 公孙瓒"},  {"捉放旧缘", "陈宫 曹豹"},   {"黄天余烬", "张宝 管亥 张梁"},
    {"乡野豪杰", "裴元绍 潘凤 周仓"}, {"乱世微光", "廖化 糜竺 关平"},
};
constexpr Tale second[] = {
    {"神速奔袭", "夏侯渊 夏侯渊"}, {"定军山前", "夏侯渊 张郃"},    {"巧变破阵", "张郃 张郃"},       {"长驱直入", "徐晃 徐晃"},
    {"周亚夫风", "徐晃 于禁"},     {"子午奇谋", "魏延 魏延"},      {"汉中太守", "魏延 廖化"},       {"苦肉之计", "黄盖 韩当"},
    {"火船当先", "黄盖 黄盖"},     {"士别三日", "吕蒙 鲁肃"},      {"白衣渡江", "吕蒙 吕蒙"},       {"王佐之才", "荀彧 荀彧"},
    {"颍川名门", "荀彧 陈宫"},     {"乱武毒计", "贾诩 贾诩"},      {"宛城夜火", "贾诩 李典"},       {"指囷相赠", "鲁肃 糜竺"},
    {"河北枭首", "颜良 颜良"},     {"河北双雄", "颜良 文丑"},      {"延津突阵", "文丑 文丑"},       {"汜水扬威", "华雄 潘凤"},
    {"温酒之前", "华雄 华雄"},     {"抬棺死战", "庞德 庞德"},      {"西凉旧主", "庞德 公孙瓒"},     {"铁壁樊城", "曹仁 曹仁"},
    {"曹氏宗亲", "曹仁 夏侯渊"},   {"国色天香", "大乔 小乔"},      {"胡笳十八拍", "蔡文姬 蔡文姬"}, {"霹雳飞石", "刘晔 刘晔"},
    {"天下名巧", "马钧 刘晔"},     {"五子良将", "张郃 徐晃 于禁"},
};
constexpr Tale third[] = {
    {"仁德天下", "刘备 糜竺"},   {"坐断东南", "孙权 鲁肃"},      {"西凉铁骑", "马超 庞德"},
    {"威震逍遥", "张辽 乐进"},   {"拔矢啖睛", "夏侯惇 夏侯渊"},  {"虎卫双雄", "典韦 许褚"},
    {"神亭酣战", "太史慈 韩当"}, {"百骑劫营", "甘宁 黄盖"},      {"火烧连营", "陆逊 吕蒙"},
    {"遗计辽东", "郭嘉 荀彧"},   {"铁索连环", "庞统 张任"},      {"九伐中原", "姜维 廖化"},
    {"闭月连环", "貂蝉 华雄"},   {"弓腰飞羽", "孙尚香 孙权"},    {"黄天雷咒", "张角 张宝 张梁"},
    {"遁甲天书", "左慈 左慈"},   {"义薄云天", "关羽 周仓 关平"}, {"长坂桥头", "张飞 曹仁"},
    {"卧龙出山", "诸葛亮 庞统"}, {"天下归心", "曹操 郭嘉 贾诩"}, {"五虎上将", "关羽 张飞 赵云 马超 黄忠"},
};

struct Dungeon {
  const char *name, *general;
  int diffLev;
};
constexpr Dungeon dungeons[][6] = {
    {{"卧牛山", "裴元绍", 1},
     {"铁门峡", "张宝", 1},
     {"北海城外", "管亥", 2},
     {"新野校场", "廖化", 2},
     {"下邳营寨", "高顺", 3},
     {"落凤坡", "张任", 3}},
    {{"白马坡", "颜良", 1},
     {"汜水关", "华雄", 1},
     {"樊城", "曹仁", 2},
     {"天荡山", "张郃", 2},
     {"柴桑水寨", "吕蒙", 3},
     {"定军山", "夏侯渊", 3}},
    {{"神亭岭", "太史慈", 1},
     {"宛城", "典韦", 1},
     {"逍遥津", "张辽", 2},
     {"潼关", "马超", 2},
     {"虎牢关", "吕布", 3},
     {"五丈原", "诸葛亮", 3}},
};

constexpr struct {
  const char *type, *name;
  int worth;  // in the first chapter
} bonuses[] = {{"hp_max", "兵力", 30}, {"atk", "攻击", 10}, {"def", "防御", 10}, {"crit", "暴击", 4}, {"block", "格挡", 4}};
}  // namespace

// An achievement helps the troops of the first hero whom it takes.
void tables::fillTales() {
  std::vector<HeroStoryConfig> tales;
  std::vector<HeroStoryLevelConfig> levels;
  int chapter = 0;
  for (const std::span<const Tale> all :
       {std::span<const Tale>(first), std::span<const Tale>(second), std::span<const Tale>(third)}) {
    ++chapter;
    for (const Tale& tale : all) {
      std::map<int, int> cards;
      std::istringstream names(tale.heroes);
      int leader = 0;
      for (std::string name; names >> name; ++cards[World::heroId(name)]) leader = leader ? leader : World::heroId(name);
      std::string heroes;
      for (const auto& [id, count] : cards) heroes += changeTxt("{{0},{1}}", id, count);
      const int id = static_cast<int>(tales.size()) + 1, troop = goodsData.row(leader).baseArmyType;
      const auto& bonus = bonuses[id % std::size(bonuses)];
      const int value = bonus.worth * (2 * chapter - 1);
      tales.push_back({id, chapter, tale.name, heroes, troop,
                       changeTxt("{0}{1}+{2}", ArmyType::getByArmyName(troop), bonus.name, value), bonus.type, value});
    }
    for (const Dungeon& dungeon : dungeons[chapter - 1]) {
      const int id = static_cast<int>(levels.size()) + 1;
      levels.push_back({id, chapter, dungeon.name, dungeon.diffLev, World::heroId(dungeon.general),
                        500 * chapter * dungeon.diffLev, changeTxt("可能掉落：{0}武将卡、白银", dungeon.general)});
    }
  }
  heroStoryData.fill(std::move(tales));
  heroStoryLevel.fill(std::move(levels));
}
