#include "game/tables/Tasks.h"

#include "game/core/StringTool.h"
#include "game/tables/City.h"
#include "game/window/GotoWindow.h"
#include "game/window/SystemOpen.h"
#include "game/window/WindowName.h"
#include "sample/tables/Fill.h"
#include "sample/tables/Quests.h"
#include "sample/tables/World.h"

using StringTool::changeTxt;

namespace {
using namespace WindowName;
using TaskUtils::CITY;
enum Arrow { leftwards = 1, rightwards, upwards, downwards };
constexpr int otherTab = 9;  // from any other tab the step leads to the right one
constexpr int restrainLesson = 100;

struct Step {
  std::string_view screen;
  const char* button = "";
  Arrow arrow = leftwards;
  const char* words = "";
  int tab = 0, lesson = 0;
};
struct Speech {
  const char *who, *words;
};
using Steps = std::vector<Step>;

struct Quest {
  std::string title, desc, action, icon;
  QuestGoal goal;
  int count;
  std::string rewards;
  int page;
  std::vector<Speech> told = {};  // before it begins
  Steps way = {}, home = {};      // to the deed, and from there to the reward
};

constexpr const char *maid = "{card_10002,1}", *lord = "{role,2}";
constexpr const char* campaign = "ui:common/main/mainIcon/icon_battle";
constexpr const char* army = "ui:common/main/mainIcon/icon_Army";
constexpr const char* mall = "ui:common/main/mainIcon/icon_Mall";

const Step reward{CITY, "mr11", leftwards, "领取奖励"};

// In the list of buildings.
Steps raise(const char* button, const char* words) {
  return {{CITY, "mj12", leftwards, "打开建筑列表"},
          {BUILDLIST_VIEW, "gj31", upwards, "查看内政", otherTab},
          {BUILDLIST_VIEW, button, downwards, words, 1}};
}
const Steps raiseForge{{CITY, "mj12", leftwards, "打开建筑列表"},
                       {BUILDLIST_VIEW, "gj33", upwards, "查看科技", otherTab},
                       {BUILDLIST_VIEW, "gj46", downwards, "升级锻造所", 3}};

Steps fight(const char* stage) {
  return {{CITY, "mz42", downwards, "点击出征"},
          {MATCH_VIEW, stage, leftwards, "选择关卡"},
          {MATCH_STEP_VIEW, "gz40", downwards, "点击出征"},
          {EMBATTLE_VIEW, "zd01", leftwards, "擂鼓开战"}};
}
Steps fightWithLesson(const char* stage) {
  Steps steps = fight(stage);
  steps.insert(steps.end() - 1, {.screen = EMBATTLE_VIEW, .lesson = restrainLesson});
  return steps;
}
const Steps fought{{SETTLEMENT_VIEW, "zd04", downwards, "收兵回营"}, {MATCH_VIEW, "gz01", upwards, "返回主城"}, reward};

// A quarter of an hour, led by the hand.
std::vector<Quest> firstQuests() {
  return {
      {"立城之基",
       "乱世之中，先要有一处立足之地。主城是立业之本，它的等级决定其他建筑能修多高。",
       "将主城升至2级",
       "build:100",
       {Deed::building, BuildId::HALL},
       2,
       "{2,1000,0,0},{3,500,0,0}",
       TaskWindowType::BUILDLIST,
       {{maid, "主公，您可算来了！我是小蝉儿，往后城里的大小事务，都由我来禀报。"},
        {lord, "天下大乱，百姓流离。我要在这里，为他们建起一座安身之城！"},
        {maid, "那就先把主城修起来吧。主城越高，主公能做的事就越多！"}},
       raise("gj42", "升级主城")},
      {"仓廪充实",
       "农田日夜出产粮草，集市日夜出产白银。记得常来收取，仓满了可就白白浪费了。",
       "收获一次粮草或白银",
       "build:200",
       {Deed::harvest},
       1,
       "{2,800,0,0},{3,800,0,0}",
       TaskWindowType::CITY,
       {{maid, "城里的农田开垦好了，粮食也熟了，快去收粮吧！"}},
       {{CITY, "bn10", downwards, "点击收粮"}}},
      {"广厦千间",
       "主城再升一级，四方豪杰便会慕名而来。",
       "将主城升至3级",
       "build:100",
       {Deed::building, BuildId::HALL},
       3,
       "{2,1500,0,0},{8,1,0,0}",
       TaskWindowType::BUILDLIST,
       {{maid, "听说有位壮士想来投奔，可咱们的主城太小，他还在城外张望呢。再修高一级吧！"}},
       raise("gj42", "升级主城")},
      {"招贤纳士",
       "得人才者得天下。商城的良将选每两日可免费招募一次。",
       "招募一次武将",
       mall,
       {Deed::draw},
       1,
       "{2,1000,0,0},{8,2,0,0}",
       TaskWindowType::MALL_HERO,
       {{maid, "商城开张了！那位壮士就在里面等着，这一回不花一分钱。"}},
       {{CITY, "md24", leftwards, "前往商城"},
        {STORE_VIEW, "gd31", upwards, "查看点将", otherTab},
        {STORE_VIEW, "gd42", leftwards, "免费招募", 1}},
       {{EXTRACTCARDVIEW, "gg00", upwards, "收入帐下"}, {STORE_VIEW, "gg01", upwards, "返回主城"}, reward}},
      {"聚将点兵",
       "武将府等级越高，能上阵的武将就越多。",
       "将武将府升至2级",
       "build:101",
       {Deed::building, BuildId::HERO_HALL},
       2,
       "{2,1200,0,0},{3,1000,0,0}",
       TaskWindowType::BUILDLIST,
       {{maid, "新来的将军还没有地方安顿。修一修武将府，军中就能多一个位置！"}},
       raise("gj45", "升级武将府")},
      {"知人善任",
       "将军们各有所长。让他们都上阵杀敌，军势才能壮大。",
       "让4名武将上阵",
       army,
       {Deed::heroes},
       4,
       "{2,1200,0,0},{8,1,0,0}",
       TaskWindowType::HEROICON,
       {{maid, "军中空出一个位置来了，请新来的将军上阵吧！"}},
       {{CITY, "mw43", downwards, "查看部队"},
        {MILITARY_VIEW, "gw34", leftwards, "选择空位"},
        {CHANGE_HERO_VIEW, "zw31", leftwards, "选择武将"},
        {CHANGE_HERO_VIEW, "zw43", downwards, "确定上阵"}},
       {{MILITARY_VIEW, "gw45", upwards, "返回主城"}, reward}},
      {"初试锋芒",
       "黄巾四起，百姓遭殃。率领将士迎敌，保一方平安。",
       "通关征战第一章第1关",
       campaign,
       {Deed::stage, 101},
       1,
       "{2,1000,0,0},{10,31020,1,1}",
       TaskWindowType::PVE_NORMAL,
       {{maid, "不好了，主公！城外的黄巾贼又来抢粮了！"}, {lord, "来得正好。众将士，随我出城迎敌！"}},
       fight("101"),
       fought},
      {"披坚执锐",
       "工欲善其事，必先利其器。好马能让将军冲锋在前。",
       "为武将更换一次装备",
       army,
       {Deed::dress},
       1,
       "{2,1500,0,0}",
       TaskWindowType::HEROICON,
       {{maid, "马厩里还有一匹好马没有主人，主公何不骑上它？"}},
       {{CITY, "mw43", downwards, "查看部队"},
        {MILITARY_VIEW, "gw13", downwards, "选择坐骑"},
        {CHANGE_EQUIP_VIEW, "zc41", leftwards, "穿戴装备"}}},
      {"深根固本",
       "主城是立业之本。六级主城可以容下锻造所，从此兵器不必外求。",
       "将主城升至6级",
       "build:100",
       {Deed::building, BuildId::HALL},
       6,
       "{1,50,0,0},{2,3000,0,0}",
       TaskWindowType::BUILDLIST,
       {{maid, "有位老铁匠想在城里开炉，可他要一座六级的主城作保呢。"}},
       raise("gj42", "升级主城")},
      {"广纳英才",
       "武将府的等级，就是武将等级的上限。",
       "将武将府升至6级",
       "build:101",
       {Deed::building, BuildId::HERO_HALL},
       6,
       "{2,2000,0,0},{10,15700,1,2}",
       TaskWindowType::BUILDLIST,
       {{maid, "将军们想要精进武艺，武将府还得再修高几级。"}},
       raise("gj45", "升级武将府")},
      {"操练武将",
       "闲置的武将可以辅佐他人，使其武艺精进。",
       "让一名武将升级",
       army,
       {Deed::train},
       1,
       "{2,2000,0,0},{3,1000,0,0}",
       TaskWindowType::HEROICON,
       {{maid, "军中还有些新兵没有上阵，让他们陪将军们操练吧！"}},
       {{CITY, "mw43", downwards, "查看部队"},
        {MILITARY_VIEW, "gw32", leftwards, "选择武将"},
        {MILITARY_VIEW, "gw43", downwards, "武将升级"},
        {HERO_UPGRADE_VIEW, "zw00", downwards, "自动选择"},
        {HERO_UPGRADE_VIEW, "zw01", downwards, "开始升级"}},
       {{HERO_UPGRADE_VIEW, "zw02", upwards, "返回主城"}, reward}},
      {"乘胜追击",
       "贼寇虽退，余党未平。继续追击，莫留后患。",
       "通关征战第一章第2关",
       campaign,
       {Deed::stage, 102},
       1,
       "{2,1200,0,0},{12,1,0,0}",
       TaskWindowType::PVE_NORMAL,
       {{maid, "贼人逃得不远，有了好马，正好追上去！"}},
       fightWithLesson("102"),
       fought},
      {"炉火重燃",
       "锻造所的等级，就是装备强化等级的上限。",
       "将锻造所升至2级",
       "build:106",
       {Deed::building, BuildId::FORGE},
       2,
       "{2,1000,0,0}",
       TaskWindowType::BUILDLIST,
       {{maid, "老铁匠来了！把锻造所修一修，炉火就能烧得更旺。"}},
       raiseForge},
      {"百炼成钢",
       "千锤百炼，方成神兵。",
       "强化一次装备",
       "build:106",
       {Deed::strengthen},
       1,
       "{2,2000,0,0},{1,50,0,0}",
       TaskWindowType::FORGING_GEAR,
       {{maid, "炉火已经旺了，主公快去打磨兵器吧！"}},
       {{CITY, "bd10", downwards, "进入锻造所"},
        {FORGING_VIEW, "dz01", upwards, "查看装备", otherTab},
        {FORGING_VIEW, "dz10", leftwards, "选择装备", 1},
        {EQUIP_PROMOTE_VIEW, "zq10", downwards, "强化装备"}},
       {{EQUIP_PROMOTE_VIEW, "zq02", upwards, "返回主城"}, reward}},
      {"穷寇必追",
       "贼首正在收拢残兵，绝不能给他喘息之机。",
       "通关征战第一章第3关",
       campaign,
       {Deed::stage, 103},
       1,
       "{2,1500,0,0},{8,1,0,0}",
       TaskWindowType::PVE_NORMAL,
       {{maid, "探子回报，贼人又聚起来了，主公快去！"}},
       fight("103"),
       fought},
      {"平定黄巾",
       "大贤良师张角就在前方，一战定乾坤。",
       "通关征战第一章",
       campaign,
       {Deed::stage, 110},
       1,
       "{1,100,0,0},{10,20013,0,5}",
       TaskWindowType::PVE_NORMAL,
       {{maid, "主公已经能独当一面了！黄巾之首张角就在前方，平定天下，就从这里开始吧！"}}},
  };
}

Quest hall(int level, const char* title, const char* desc) {
  const std::string action = changeTxt("将主城升至{0}级", level);
  const std::string gift = changeTxt("{1,{0},0,0},{2,{1},0,0}", 2 * level, 400 * level);
  return {title, desc, action, "build:100", {Deed::building, BuildId::HALL}, level, gift, TaskWindowType::BUILDLIST};
}

// To its end. Its general's soul comes along.
Quest chapter(int number, const char* title, const char* desc) {
  static constexpr const char* numbers[] = {"二", "三", "四", "五", "六", "七", "八", "九", "十", "十一", "十二"};
  const int soul = World::soulOf(World::heroId(World::chapters()[static_cast<size_t>(number) - 1].boss));
  const std::string action = changeTxt("通关征战第{0}章", numbers[number - 2]);
  const std::string gift = changeTxt("{1,{0},0,0},{10,{1},0,5}", 50 + 10 * number, soul);
  return {title, desc, action, campaign, {Deed::stage, number * 100 + 10}, 1, gift, TaskWindowType::PVE_NORMAL};
}

// What a feature is there for, once. She tells of it.
Quest once(Deed deed, const char* title, const char* desc, const char* action, const char* icon, const char* rewards, int page,
           const char* told) {
  return {title, desc, action, icon, {deed}, 1, rewards, page, {{maid, told}}};
}

// After the first chapter: up to level 60, through all others, and to each feature when it opens.
std::vector<Quest> laterQuests() {
  using namespace TaskWindowType;
  constexpr int home = TaskWindowType::CITY;
  constexpr const char *career = "ui:common/main/mainIcon/icon_Career", *contests = "ui:common/main/mainIcon/icon_ZhengBa",
                       *daily = "ui:common/main/mainIcon/icon_Daily", *raids = "ui:common/main/mainIcon/icon_LveDuo";
  return {
      hall(10, "声名鹊起", "十级的主城，可以受朝廷的官职了。"),
      once(Deed::light, "命星初现", "征战得来的星，可以点亮主公的命星。", "点亮一颗命星", army, "{2,4000,0,0},{12,5,0,0}",
           UPQUALITY, "昨夜观星，主公的命星隐隐欲现。点亮它，主公必能更进一步！"),
      once(Deed::salary, "食君之禄", "声望越高，官职越大，俸禄也越多。每日都可领取。", "领取一次俸禄", career, "{2,3000,0,0}",
           POSITION, "朝廷开始给主公发俸禄了，今日的可别忘了领！"),
      chapter(2, "讨伐董卓", "董卓焚洛阳，迁都长安。会盟诸侯，共讨国贼。"),
      hall(12, "厉兵秣马", "主城十二级，便可兴建兵工院。"),
      once(Deed::research, "精研兵法", "兵工院的科技，让同一兵种的武将一起变强。", "研究一次兵种科技", "build:104",
           "{4,2000,0,0}", ARSENAL, "兵工院建好了！战场上捡回来的兵甲，正好拿来研究。"),
      hall(14, "逐鹿中原", "天下群雄的名次，十四级的主公便可一争。"),
      once(Deed::challenge, "初试身手", "名次越高，每日的奖励越多。", "在逐鹿中挑战一次", contests, "{13,100,0,0},{2,4000,0,0}",
           STRIVE_RANK, "各路主公都在逐鹿榜上争名次，咱们也去会会他们！"),
      hall(16, "广结盟友", "主城十六级，联盟的大门便向主公敞开。"),
      once(Deed::plunder, "以战养战", "掠夺他人的城池，可夺白银与声望。出兵之后，别人也会来打主公的主意。",
           "掠夺一次其他主公的城池", raids, "{2,5000,0,0}", PVPROB,
           "附近有几座城池守备空虚，主公可有兴趣？不过一旦出兵，免战也就到头了。"),
      once(Deed::ally, "同气连枝", "盟友可以借兵相助，联盟每日也有俸禄。", "加入或创建一个联盟", "build:120",
           "{1,50,0,0},{4,2000,0,0}", ALLIANCE, "独木难支大厦。找一个联盟，以后有难也有人帮衬！"),
      chapter(3, "群雄割据", "诸侯各怀异心，天下从此多事。"),
      hall(18, "山野寻踪", "主城十八级，主公便可出城探险。"),
      once(Deed::explore, "访古探幽", "山野之间有宝物，有商人，也有藏身的敌军。", "探险一次", daily, "{2,5000,0,0},{11,5,0,0}",
           EXPLORE, "听说城外的山里有奇遇，主公不妨出去走走！"),
      hall(20, "父母之官", "二十级的主城，百姓有事都会来找主公。"),
      once(Deed::affair, "明镜高悬", "每日都有事务等主公裁决，得白银与声望。", "处理一件日常事务", daily, "{1,50,0,0},{7,50,0,0}",
           DAILY_REWARD, "主城门口排起了长队，都等着主公断案呢！"),
      chapter(4, "吕布殒命", "辕门射戟的飞将，也有穷途末路的一日。"),
      hall(22, "千里单骑", "五关六将，等二十二级的主公去闯。"),
      once(Deed::gate, "过关斩将", "一支人马，连闯数关。伤亡不会复原，用兵要惜力。", "挑战一次过关斩将", daily,
           "{2,6000,0,0},{12,5,0,0}", THROUGH, "前面就是东岭关，守将可不好说话。主公，闯过去！"),
      chapter(5, "官渡之战", "袁绍七十万大军压境，以少胜多，就在官渡。"),
      hall(30, "怀璧其罪", "主城三十级，便可夺取秘宝的碎片。"),
      once(Deed::snatch, "夺宝奇兵", "集齐一件秘宝的各片碎片，便可合成。缺的那片，就在别人手里。", "夺宝一次", contests,
           "{1,60,0,0},{2,9000,0,0}", SNATCH, "主公手里的碎片还缺几块。我打听到了，是谁拿着它！"),
      chapter(6, "三顾茅庐", "卧龙先生高卧隆中，非诚心不能请动。"),
      hall(35, "名将风流", "三十五级的主公，可重温名将的传奇，也可洗炼装备。"),
      once(Deed::tale, "煮酒论英雄", "打赢名将，有机会得到他的武将卡。入口在“日常”之中。", "挑战一次名将传", daily,
           "{1,60,0,0},{8,5,0,0}", home, "茶馆里新来了说书先生，讲的全是名将的故事。主公也去听听？"),
      once(Deed::polish, "千锤百炼", "洗炼可为装备添上新的属性。", "洗炼一次装备", "build:106", "{15,100,0,0}", FORGING_GEAR,
           "老铁匠琢磨出了洗炼的法子，正等主公拿装备去试！"),
      chapter(7, "长坂英雄", "当阳长坂，一身是胆。"),
      hall(40, "更上层楼", "千层塔的大门，只为四十级的主公打开。"),
      once(Deed::storey, "登塔千层", "塔中可得洗炼石与神魂石。入口在“日常”之中。", "挑战一次千层塔", daily,
           "{15,100,0,0},{16,20,0,0}", home, "那座高塔的铜铃今夜响了一宿，像是在等人上去……"),
      hall(42, "铜雀春深", "铜雀台起，佳人在侧。四十二级的主公可以一访。"),
      once(Deed::beauty, "佳人相伴", "征服佳人，以珍宝博她欢心，全军都会受益。入口在“日常”之中。", "在铜雀台挑战一次", daily,
           "{18,50,0,0}", home, "铜雀台落成了！听说台上的佳人，只见真正的英雄。"),
      chapter(8, "赤壁鏖兵", "东风不与周郎便，铜雀春深锁二乔。"),
      hall(46, "坐镇一方", "城池越高，天下英雄越是不敢小觑。"),
      chapter(9, "荆州风云", "荆州，四战之地，兵家必争。"),
      hall(50, "开府建牙", "五十级的主城，已是一方重镇。"),
      chapter(10, "西川逐鹿", "蜀道之难，难于上青天。天府之国，就在山后。"),
      hall(55, "威加海内", "再进一步，便可与天下诸侯分庭抗礼。"),
      chapter(11, "汉中争锋", "定军山下，老将出马。"),
      hall(60, "王霸之基", "六十级的主城，便是天子也要另眼相看。"),
      chapter(12, "三分归晋", "天下大势，合久必分，分久必合。终局，由主公来写。"),
  };
}

// In the order in which the city opens what they need.
const std::vector<Quest>& mainQuests() {
  static const std::vector<Quest> quests = [] {
    std::vector<Quest> all = firstQuests();
    for (Quest& quest : laterQuests()) all.push_back(std::move(quest));
    return all;
  }();
  return quests;
}

const std::vector<Quest>& dailyQuests() {
  static const std::vector<Quest> quests{
      {"日常征战",
       "征战不辍，方能强军。",
       "完成征战5次",
       campaign,
       {Deed::battle},
       5,
       "{2,3000,0,0}",
       TaskWindowType::PVE_NORMAL},
      {"勤政爱民",
       "巡视城中，收取农田与集市的产出。",
       "收获资源3次",
       "build:300",
       {Deed::harvest},
       3,
       "{3,3000,0,0}",
       TaskWindowType::CITY},
      {"求贤若渴", "天下英才，多多益善。", "招募武将1次", mall, {Deed::draw}, 1, "{8,1,0,0}", TaskWindowType::MALL_HERO},
  };
  return quests;
}

constexpr int firstDaily = 1001, stepsAQuest = 100;

// The lists are numbered by their quest: 301 is the first step of the third.
struct Book {
  std::vector<TaskRow> tasks;
  std::vector<TaskActionRow> steps;

  void add(const Quest& quest, int type, int id) {
    TaskRow& row = tasks.emplace_back();
    row.id = id, row.type = type;
    row.title = quest.title, row.desc = quest.desc, row.action_desc = quest.action, row.icon = quest.icon;
    row.finish_progress = quest.count;
    row.rewardList = row.reward_show = quest.rewards;
    row.gotoPage = std::to_string(quest.page);
    if (type != 1) return;
    row.is_need_finish = 1;
    row.post_pop = !quest.way.empty();  // who isn't led finds his reward when he is back in the city
    row.is_need_active = !quest.told.empty();
    int next = id * stepsAQuest;
    std::vector<int> told;
    for (const Speech& speech : quest.told) {
      const int city = TaskUtils::getTaskUIType(CITY);
      steps.push_back({.id = ++next, .ui_type_str = city, .pop_type = speech.who, .pop_msg = speech.words});
      told.push_back(next);
    }
    row.pre_actionList = joined(told);
    row.task_actionList = joined(add(quest.way, next));
    row.post_actionList = joined(add(quest.home.empty() ? Steps{reward} : quest.home, next));
  }

 private:
  std::vector<int> add(const Steps& list, int& last) {
    std::vector<int> ids;
    for (const Step& step : list) {
      steps.push_back({.id = ++last,
                       .ui_type_str = TaskUtils::getTaskUIType(step.screen),
                       .ui_label = step.tab,
                       .arrow_type = step.arrow,
                       .button_id = step.button,
                       .arrow_msg = step.words,
                       .pop_fun = step.lesson});
      ids.push_back(last);
    }
    return ids;
  }
};

// A level that brings nothing to fly in has no row.
void fillAnnounced() {
  using namespace SystemOpenType;
  std::vector<LevelOpenConfig> rows;
  for (const int code : {FARMLAND, MALLICON, STORAGE, FORGING, ACHIEVEICON, RANKICON, DAILY_VITALITY, ZHENGBAICON2, PVPBTN,
                         DAILY_ACTIVE, DAILY_REWARD, THROUGH, SNATCH, HERO_STORY, ALLIANCE_BATTLE, CLIMB_TOWER, BRONZE_STAGE}) {
    const SystemOpenConfig& feature = systemOpen.row(code);
    rows.push_back({code, feature.name, feature.minLevel, "", feature.desc, 1});
  }
  systemGuide.fill(std::move(rows));
}
}  // namespace

const QuestGoal& questGoal(int task) {
  const auto& quests = task < firstDaily ? mainQuests() : dailyQuests();
  return quests.at(static_cast<size_t>(task < firstDaily ? task - 1 : task - firstDaily)).goal;
}

void tables::fillTasks() {
  Book book;
  const int last = static_cast<int>(mainQuests().size());
  for (int id = 1; id <= last; ++id) {
    book.add(mainQuests()[id - 1], 1, id);
    if (id < last) book.tasks.back().next_idList = std::to_string(id + 1);
  }
  int daily = firstDaily;
  for (const Quest& quest : dailyQuests()) book.add(quest, 2, daily++);
  taskData.fill(std::move(book.tasks));
  taskAction.fill(std::move(book.steps));
  fillAnnounced();
}
