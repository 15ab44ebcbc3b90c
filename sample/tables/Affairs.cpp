#include "game/core/StringTool.h"
#include "game/tables/Daily.h"
#include "game/window/GotoWindow.h"
#include "sample/tables/DailyGoals.h"
#include "sample/tables/Fill.h"

// The small jobs of a magistrate's day.
namespace {
using namespace TaskWindowType;

struct Errand {
  int quality;
  const char *name, *simply, *content;
  int page;
  AffairGoal goal;
  int times;
};
constexpr Errand errands[] = {
    {1,
     "巡视田亩",
     "到城中收取一次粮草或白银",
     "秋收在即，里正请主公亲往田间走一走。收取一次农田或集市的产出，让百姓看见主公的勤勉。",
     CITY,
     {Deed::harvest},
     1},
    {2,
     "修缮兵甲",
     "强化一次装备",
     "武库的兵甲生了锈。请主公到锻造所督促工匠，将一件装备强化一次。",
     FORGING_GEAR,
     {Deed::strengthen},
     1},
    {2,
     "校场阅兵",
     "让一名武将升级",
     "新兵操练已毕，正等着主公检阅。挑一名武将，让他的武艺更进一步。",
     HEROICON,
     {Deed::train},
     1},
    {3,
     "清剿山贼",
     "亲自征战2次",
     "商队在山道上接连被劫。请主公亲自领兵出征两次，扫荡不算在内，让贼人知道厉害。",
     PVE_NORMAL,
     {Deed::fight},
     2},
    {4,
     "护送粮队",
     "亲自征战3次",
     "前线的粮草三日后便要断绝，沿途都是敌军。请主公亲自领兵出征三次，为粮队杀出一条路来。",
     PVE_NORMAL,
     {Deed::fight},
     3},
    {5,
     "讨伐叛将",
     "亲自征战4次",
     "叛将据险而守，四处传檄。请主公亲自领兵出征四次，将他擒来问罪。",
     PVE_NORMAL,
     {Deed::fight},
     4},
};

struct Question {
  int quality, speaker, right;
  const char *name, *simply, *content, *answers;
};
constexpr Question questions[] = {
    {1, 1, 1, "桃园旧事", "乡民想听一段故事", "主公，小儿总缠着我讲故事。刘备、关羽、张飞三人，是在哪里结为兄弟的？",
     "桃园；草庐"},
    {1, 2, 2, "争牛之讼", "两户人家争一头牛", "张家和李家都说这头牛是自己的，吵到了主城门前。主公看该如何断？",
     "把牛充公；放开牛，看它走向谁家"},
    {2, 3, 1, "商税之争", "商人请主公定夺税赋", "去年遭了水灾，集市冷清。小人们恳请主公示下，今年的商税该怎么收？",
     "减免一年，与民休息；照旧征收，一文不少"},
    {2, 4, 2, "军令如山", "校尉请教治军之法", "末将的坐骑踏坏了麦田，按军令当斩，可他是为了追敌。主公以为该如何处置？",
     "当场斩首；割发代首，赔偿百姓"},
    {3, 5, 1, "对弈问策", "老先生考一考主公", "老夫有一问：曹操挟天子以令诸侯，孙权据有江东。当年诸葛亮劝刘备先取何处？",
     "荆州与益州；冀州与青州"},
    {3, 1, 2, "借粮度荒", "乡民前来借粮", "家里的存粮撑不到开春了，求主公借些粮食。小人明年一定加倍奉还！",
     "先立字据，三倍归还；开仓借粮，原数归还"},
    {4, 5, 1, "赤壁之火", "老先生再考主公", "赤壁一战，曹军战船首尾相连。周瑜用火攻时，还缺一样东西，是什么？", "东风；战鼓"},
    {4, 3, 2, "西域良驹", "商人献上一匹宝马", "小人从西域带来一匹宝马，有人出千金要买。主公以为，这马该赠与何人？",
     "出价最高的人；阵前杀敌的将士"},
    {5, 4, 1, "空城退敌", "校尉报来紧急军情", "敌军兵临城下，城中只有老弱。司马懿当年见诸葛亮城门大开，是如何做的？",
     "疑有伏兵，引军退去；长驱直入，夺下城池"},
};
constexpr int firstErrand = 1, firstQuestion = 101;
}  // namespace

const AffairGoal& affairGoal(int affair) {
  static const auto answers = [] {
    std::vector<AffairGoal> goals;
    for (const Question& question : questions) goals.push_back({.answer = question.right});
    return goals;
  }();
  if (affair >= firstQuestion) return answers.at(static_cast<size_t>(affair - firstQuestion));
  if (affair < firstErrand || affair >= firstErrand + static_cast<int>(std::size(errands)))
    throw std::out_of_range("no such affair");
  return errands[affair - firstErrand].goal;
}

void tables::fillAffairs() {
  std::vector<DailyRewardConfig> rows;
  for (int id = firstErrand; const Errand& errand : errands)
    rows.push_back({.id = id++,
                    .quality = errand.quality,
                    .type = DailyRewardConfig::errand,
                    .name = errand.name,
                    .simply = errand.simply,
                    .content = errand.content,
                    .gotoWindow = std::to_string(errand.page),
                    .progress = errand.times});
  for (int id = firstQuestion; const Question& question : questions)
    rows.push_back({.id = id++,
                    .quality = question.quality,
                    .type = DailyRewardConfig::question,
                    .name = question.name,
                    .simply = question.simply,
                    .content = question.content,
                    .selection = question.answers,
                    .res = std::to_string(question.speaker)});
  affairData.fill(std::move(rows));
}
