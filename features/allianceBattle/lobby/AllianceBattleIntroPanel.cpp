/*
 * Lays out the rules of the war as chapters in a scrolling window. The text is a fixed table,
 * built into sprites once in the constructor, so the window needs no data and no refresh. The
 * figures in it are only words to be read: changing them here changes no rule.
 */
#include "features/allianceBattle/lobby/AllianceBattleIntroPanel.h"

namespace {
constexpr struct {
  const char *title, *content;
} chapters[] = {
    {"一、活动开启时间", "每周二、四、六晚上9:30~10:00"},
    {"二、参加规则",
     "1、盟战开始前，由联盟盟主或副盟主报名参加，报名需要消耗10联盟物资。\n"
     "2、战斗力达到6000的玩家才能参加盟战。\n"
     "3、报名的联盟按实力分为攻方与守方；攻破敌方大本营的联盟，下一次盟战为守方。"},
    {"三、战场规则",
     "1、部队沿道路行军。非己方占领的据点，只有己方在该据点的兵力达到敌方3倍以上时才能通过。\n"
     "2、据点内按到达的先后顺序交战，战败者返回己方大本营。\n"
     "3、每次交战都会消耗兵力，没有兵力的玩家直接判负。\n"
     "4、只有在战败后或加入据点交战时才会补充兵力。\n"
     "5、连胜5场的玩家，如己方还有人在排队，将排到队尾。\n"
     "6、无人防守的据点会被直接占领。\n"
     "7、在所处的据点可以使用三种计谋：\n"
     "    a、坚守之计：己方在该据点防御+5%，持续3分钟，最多使用4次。\n"
     "    b、振奋之计：己方在该据点攻击+5%，持续3分钟，最多使用4次。\n"
     "    c、募兵之计：花费钻石，为己方联盟在该据点的部队补充20%兵力。"},
    {"四、战斗结束规则",
     "1、任意一方的大本营被攻占时，盟战立即结束，攻占的一方获胜。\n"
     "2、时间结束时，守方的大本营未被攻占，则守方获胜。\n"},
    {"五、奖励规则",
     "1、发起战斗、击败敌人、占领据点都可以获得积分。\n"
     "2、盟战结束后，积分将转换为联盟贡献、联盟物资以及其他奖励。"},
};
}  // namespace

AllianceBattleIntroPanel::AllianceBattleIntroPanel() : BaseWindow({.close = true, .back = true}) {
  setTitleImage("allianceBattleIntro/title");
  for (const auto& [title, content] : chapters) {
    Sprite& chapter = rules_.content().add(make<Sprite>());
    chapter.add(UITools::createTxt(title, {.x = 16, .w = 800, .h = 32}, Style::name.in(0xCDA313)));
    // The title is 32 high and the text starts at 36, so 4 are left between them. The text grows
    // downwards, so chapters differ in height.
    chapter.add(UITools::createAutoTxt(content, {.x = 44, .y = 36, .w = 850}, Style::body.sized(22), Grow::Down)).setLeading(4);
  }
  // Must follow the loop, so that it finds every chapter with its text already in it.
  rules_.stack();
}
