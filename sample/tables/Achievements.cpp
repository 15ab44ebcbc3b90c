#include "game/core/StringTool.h"
#include "game/tables/Daily.h"
#include "game/window/GotoWindow.h"
#include "sample/tables/DailyGoals.h"
#include "sample/tables/Fill.h"

// Chains of goals, each some three to five steps long.
namespace {
using namespace TaskWindowType;
enum Tab { battle, build, hero, equip, social };

struct Step {
  const char* name;
  int count;
  const char* reward;
};
struct Chain {
  Tab tab;
  QuestGoal goal;
  const char* desc;  // {0}: how many
  const char* leaveFor;
  std::vector<Step> steps;
};

const std::vector<Chain>& chains() {
  static const std::vector<Chain> all{
      {battle,
       {Deed::battle},
       "累计征战{0}次",
       "150",
       {{"初出茅庐", 5, "{2,2000,0,0}"},
        {"身经百战", 50, "{2,10000,0,0}"},
        {"百战百胜", 200, "{1,100,0,0}"},
        {"战无不胜", 1000, "{1,500,0,0}"}}},
      {battle,
       {Deed::stars},
       "征战累计获得{0}颗星",
       "150",
       {{"星火初燃", 15, "{12,10,0,0}"}, {"星光璀璨", 60, "{12,30,0,0}"}, {"将星闪耀", 150, "{1,200,0,0}"}}},
      {battle, {Deed::stage, 110}, "平定黄巾之乱", "150:击败张角，便可平定黄巾", {{"平定黄巾", 1, "{8,3,0,0}"}}},
      {battle,
       {Deed::fight},
       "亲自领兵出征{0}次",
       "150",
       {{"身先士卒", 3, "{2,2000,0,0}"}, {"所向披靡", 30, "{2,10000,0,0}"}, {"常胜将军", 150, "{1,200,0,0}"}}},
      {build,
       {Deed::building, 100},
       "主城达到{0}级",
       "30",
       {{"安身立命", 5, "{3,3000,0,0}"},
        {"一方诸侯", 15, "{3,10000,0,0}"},
        {"雄踞州郡", 30, "{1,100,0,0}"},
        {"王霸之基", 60, "{1,300,0,0}"}}},
      {build,
       {Deed::harvest},
       "累计收取粮草或白银{0}次",
       "1",
       {{"勤政爱民", 10, "{2,3000,0,0}"}, {"五谷丰登", 100, "{2,20000,0,0}"}, {"国富民强", 500, "{1,200,0,0}"}}},
      {build,
       {Deed::build},
       "累计升级建筑{0}次",
       "30",
       {{"添砖加瓦", 10, "{2,3000,0,0}"}, {"大兴土木", 100, "{2,20000,0,0}"}, {"营造法式", 400, "{1,200,0,0}"}}},
      {build,
       {Deed::building, 130},
       "仓库达到{0}级",
       "30",
       {{"有备无患", 5, "{2,5000,0,0}"}, {"仓廪充实", 20, "{3,10000,0,0}"}, {"富可敌国", 50, "{1,200,0,0}"}}},
      {hero,
       {Deed::heroes},
       "上阵武将达到{0}名",
       "90",
       {{"招兵买马", 4, "{8,1,0,0}"}, {"猛将如云", 6, "{8,3,0,0}"}, {"群英荟萃", 8, "{1,100,0,0}"}}},
      {hero,
       {Deed::draw},
       "累计招募武将{0}次",
       "200",
       {{"礼贤下士", 3, "{8,1,0,0}"}, {"求贤若渴", 20, "{8,3,0,0}"}, {"天下归心", 100, "{8,10,0,0}"}}},
      {hero,
       {Deed::train},
       "累计升级武将{0}次",
       "90",
       {{"操练有方", 5, "{2,3000,0,0}"}, {"精兵强将", 50, "{2,20000,0,0}"}, {"将帅之才", 200, "{1,200,0,0}"}}},
      {hero,
       {Deed::building, 101},
       "武将府达到{0}级",
       "30",
       {{"筑台拜将", 5, "{2,5000,0,0}"}, {"将门虎子", 20, "{12,20,0,0}"}, {"将星云集", 50, "{1,200,0,0}"}}},
      {equip,
       {Deed::strengthen},
       "累计强化装备{0}次",
       "240",
       {{"磨刀霍霍", 10, "{2,3000,0,0}"}, {"千锤百炼", 100, "{2,20000,0,0}"}, {"神兵天成", 500, "{1,200,0,0}"}}},
      {equip, {Deed::dress}, "累计更换装备{0}次", "90", {{"披坚执锐", 3, "{2,2000,0,0}"}, {"全副武装", 20, "{2,10000,0,0}"}}},
      {equip,
       {Deed::building, 106},
       "锻造所达到{0}级",
       "30",
       {{"炉火初燃", 5, "{2,5000,0,0}"}, {"炉火纯青", 20, "{2,20000,0,0}"}, {"巧夺天工", 50, "{1,200,0,0}"}}},
      {social,
       {Deed::prestige},
       "声望达到{0}",
       "120:声望越高，官职越大",
       {{"小有名气", 300, "{2,3000,0,0}"}, {"声名远播", 3000, "{1,50,0,0}"}, {"名满天下", 20000, "{1,300,0,0}"}}},
      {social,
       {Deed::affair},
       "累计处理日常事务{0}件",
       "280",
       {{"为民解忧", 5, "{7,50,0,0}"}, {"明察秋毫", 50, "{7,300,0,0}"}, {"青天在世", 300, "{1,200,0,0}"}}},
      {social,
       {Deed::salary},
       "累计领取俸禄{0}次",
       "120",
       {{"食君之禄", 1, "{7,30,0,0}"}, {"忠君之事", 10, "{7,200,0,0}"}, {"国之栋梁", 60, "{1,200,0,0}"}}},
      {social,
       {Deed::befriend},
       "结交好友{0}名",
       "40",
       {{"一见如故", 1, "{7,30,0,0}"}, {"高朋满座", 10, "{7,200,0,0}"}, {"四海之内", 30, "{1,200,0,0}"}}},
      {social, {Deed::talk}, "累计发言{0}次", "236", {{"初来乍到", 5, "{2,2000,0,0}"}, {"舌战群儒", 100, "{1,50,0,0}"}}},
  };
  return all;
}
constexpr int idsAChain = 10;
}  // namespace

const QuestGoal& achievementGoal(int achievement) { return chains().at(static_cast<size_t>(achievement / idsAChain - 1)).goal; }

void tables::fillAchievements() {
  std::vector<AchievementConfig> rows;
  int first = 0;
  for (const Chain& chain : chains()) {
    first += idsAChain;
    const int steps = static_cast<int>(chain.steps.size());
    for (int i = 0; i < steps; ++i) {
      const Step& step = chain.steps[i];
      rows.push_back({.id = first + i,
                      .name = step.name,
                      .quality = std::min(5, 2 + i),
                      .nextId = i + 1 < steps ? std::to_string(first + i + 1) : "",
                      .successNum = step.count,
                      .reward = step.reward,
                      .desc = StringTool::changeTxt(chain.desc, step.count),
                      .tabType = chain.tab,
                      .leaveFor = chain.leaveFor});
    }
  }
  achievementData.fill(std::move(rows));
}
