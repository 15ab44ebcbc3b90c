#include "game/core/StringTool.h"
#include "game/tables/Administrative.h"
#include "game/tables/Vip.h"
#include "game/window/SystemOpen.h"
#include "sample/tables/Fill.h"

using StringTool::changeTxt;

namespace {
void fillOpen() {
  using namespace SystemOpenType;
  systemOpen.fill({
      {RUINS, "联盟遗址", 5, 0, "一片等待重建的废墟"},
      {TASKICON, "任务", 1, 0, "跟随任务，逐步了解三国"},
      {BUILDLISTICON, "建筑列表", 1, 0, "一览全城建筑"},
      {ADMINISTRATIVE, "主城", 1, 0, "全城之心"},
      {SETTINGICON, "设置", 1, 0, "音乐、音效与账号"},
      {MAILICON, "邮件", 1, 0, "查收奖励与战报"},
      {PVEBTN, "征战", 1, 0, "沿着历史征战四方"},
      {STORAGE, "仓库", 4, 0, "存放白银与粮草"},
      {ZHENICON, "布阵", 14, 0, "调整防守阵形"},
      {MARKET, "集市", 2, 0, "出产白银"},
      {FARMLAND, "农田", 2, 0, "出产粮草"},
      {HEROICON, "部队", 1, 0, "查看上阵武将"},
      {SERGEANCY, "武将府", 3, 0, "培养武将"},
      {MALLICON, "商城", 3, 0, "招募名将，购买道具"},
      {VIP, "VIP", 5, 0, "尊享特权"},
      {BARRACK, "兵营", 4, 0, "招募士兵"},
      {ARSENAL, "兵工院", 12, 0, "研究兵种科技"},
      {POSITION, "官职", 10, 0, "积累声望，加官进爵"},
      {ACTIVE, "福利", 2, 0, "每日签到，领取各项福利"},
      {PVPBTN, "掠夺", 15, 0, "掠夺其他主公的城池"},
      {EXPLORE, "探险", 18, 0, "寻访山野间的奇遇"},
      {ZHENGBAICON2, "争霸", 14, 0, "与天下英雄一较高下"},
      {SNATCH, "夺宝", 30, 0, "夺取秘宝碎片"},
      {STRIVE, "逐鹿", 14, 0, "挑战天下群雄"},
      {ACHIEVEICON, "成就", 7, 0, "记录你的功业"},
      {FRIENDS, "好友", 6, 0, "结交四方豪杰"},
      {FIRST_CHARGE, "首充", 2, 0, "首次充值有厚礼"},
      {BATTLE_INFO, "战斗信息", 8, 0, "切换战斗信息的显示"},
      {ALLIANCE, "联盟", 16, 0, "重建联盟，守望相助"},
      {DAILY_REWARD, "日常事务", 20, 0, "处理每日政务"},
      {DRESS_ORNAMENT, "饰品栏", 20, 0, "武将可佩戴饰品"},
      {DRESS_BOOK, "兵书栏", 24, 0, "武将可携带兵书"},
      {DRESS_TREASURE, "宝物栏", 28, 0, "武将可携带宝物"},
      {RANKICON, "排行榜", 9, 0, "天下英雄谁敌手"},
      {FORGING, "锻造所", 6, 0, "强化与合成装备"},
      {DAILY_ACTIVE, "日常", 18, 0, "每日不可错过的收获"},
      {WEEKLY_REWARD, "七日登录", 4, 0, "连续签到领取武将"},
      {REWARD_ACTIVITY, "活动", 9, 0, "丰富的限时活动"},
      {THROUGH, "过关斩将", 22, 0, "连闯关隘，斩将夺旗"},
      {UPGRADE_STAR, "点星升品", 10, 0, "点亮命星，提升主公品质"},
      {AUTO_SKILL, "自动技能", 6, 0, "战斗中自动释放怒气技能"},
      {MYSTERY_SHOP, "奇货铺", 18, 0, "奇货可居，过时不候"},
      {DAILY_VITALITY, "活跃度", 11, 0, "完成每日目标领取宝箱"},
      {VICE_1, "副将一", 35, 0, "第一个副将位"},
      {VICE_2, "副将二", 40, 0, "第二个副将位"},
      {VICE_3, "副将三", 45, 0, "第三个副将位"},
      {VICE_4, "副将四", 50, 0, "第四个副将位"},
      {VICE_5, "副将五", 60, 0, "第五个副将位"},
      {VICE_6, "副将六", 70, 0, "第六个副将位"},
      {WORLD_BOSS, "护国之战", 30, 800, "群雄并肩，共守江山"},
      {POLISH, "洗炼", 35, 0, "洗炼装备附加属性"},
      {REPLACE, "属性转移", 35, 0, "将洗炼属性转移到另一件装备"},
      {UP_STAR, "武将升星", 38, 0, "消耗同名武将提升星级"},
      {CLIMB_TOWER, "千层塔", 40, 0, "登塔千层，步步惊心"},
      {HERO_STORY, "名将传", 34, 0, "重温名将的传奇"},
      {BRONZE_STAGE, "铜雀台", 42, 0, "铜雀春深，佳人相伴"},
      {CHAT_ICON, "聊天", 1, 0, "与天下主公畅谈"},
      {ALLIANCE_BATTLE, "盟战", 36, 0, "联盟之间的城池争夺"},
  });
}

void fillVip() {
  struct Privilege {
    std::string type;
    std::array<const char*, 13> values;  // from VIP 0 on
  };
  using namespace VipFunctionType;
  const std::string stratagem = CLAN_WAR_BUFF_CNT;
  const Privilege privileges[] = {
      {QUEUE_CD, {"1", "1", "0.98", "0.95", "0.92", "0.9", "0.88", "0.85", "0.8", "0.75", "0.7", "0.65", "0.6"}},
      {STORAGE_VOLUME, {"1", "1.05", "1.1", "1.15", "1.2", "1.25", "1.3", "1.35", "1.4", "1.5", "1.6", "1.8", "2"}},
      {FOOD_BUY_CNT, {"1", "2", "3", "4", "5", "6", "7", "8", "9", "10", "12", "14", "16"}},
      {MATCH_BUY_CNT, {"0", "1", "1", "2", "2", "3", "3", "4", "4", "5", "6", "7", "8"}},
      {EXPLORATION_CNT, {"0", "0", "1", "1", "2", "2", "3", "3", "4", "5", "6", "8", "10"}},
      {EXPLORATION_BUY_CNT, {"1", "2", "2", "3", "3", "4", "4", "5", "6", "7", "8", "10", "12"}},
      {SNATCH_BUY_CNT, {"1", "2", "2", "3", "3", "4", "4", "5", "6", "7", "8", "10", "12"}},
      {CLAN_CLEAN_CD, {"0", "1", "1", "2", "2", "3", "3", "4", "4", "5", "6", "7", "8"}},
      {stratagem + "1", {"1", "1", "1", "1", "2", "2", "2", "2", "3", "3", "3", "4", "4"}},
      {stratagem + "2", {"1", "1", "1", "1", "2", "2", "2", "2", "3", "3", "3", "4", "4"}},
      {stratagem + "3", {"0", "0", "1", "1", "1", "1", "2", "2", "2", "2", "3", "3", "4"}},
  };
  std::vector<VipConfig> rows;
  for (const Privilege& privilege : privileges) {
    for (int level = 0; level < 13; ++level) rows.push_back({privilege.type, level, privilege.values[level]});
  }
  vipData.fill(std::move(rows));
}

void fillVipLevels() {
  using namespace VipFunctionType;
  constexpr int diamonds[] = {60, 300, 1000, 2000, 5000, 10000, 20000, 50000, 100000, 200000, 500000, 1000000};
  constexpr struct {
    const char *type, *line;
  } lines[] = {{FOOD_BUY_CNT, "每日可购买粮草 {0} 次"},   {MATCH_BUY_CNT, "每个关卡每日可购买挑战 {0} 次"},
               {EXPLORATION_CNT, "每日额外探险 {0} 次"},  {EXPLORATION_BUY_CNT, "每日可购买探险 {0} 次"},
               {SNATCH_BUY_CNT, "每日可购买夺宝 {0} 次"}, {CLAN_CLEAN_CD, "每日可购买清除求援冷却 {0} 次"}};
  constexpr struct {
    int level;
    const char* line;
  } unlocked[] = {{3, "赠送一条建筑队列"},
                  {3, "可使用自动探险"},
                  {4, "可再购买一条建筑队列"},
                  {5, "可使用全部扫荡"},
                  {11, "武将与秘宝可一键升级"}};
  const auto percent = [](double factor) { return std::lround(std::abs(factor - 1) * 100); };
  const auto strong = [](const auto& value) { return changeTxt("<font color='#ffdf8c'>{0}</font>", value); };
  std::vector<VipInfoRow> rows;
  for (int level = 1; level <= static_cast<int>(std::size(diamonds)); ++level) {
    std::string content = "仓库容量提高 " + strong(std::to_string(percent(vipData.factor(STORAGE_VOLUME, level))) + "%");
    for (const auto& [from, line] : unlocked)
      if (level >= from) content += "|" + std::string(line);
    if (const auto quicker = percent(vipData.factor(QUEUE_CD, level)))
      content += "|加速建造的花费减少 " + strong(std::to_string(quicker) + "%");
    for (const auto& [type, line] : lines)
      if (const int count = vipData.count(type, level)) content += "|" + changeTxt(line, strong(count));
    rows.push_back({level, diamonds[level - 1], content,
                    changeTxt("{1,{0},0,0},{2,{1},0,0},{8,{2},0,0}", 30 * level, 10000 * level, 2 * level)});
  }
  vipInfo.fill(std::move(rows));
}

void fillRanks() {
  constexpr const char* names[] = {"布衣",     "伍长",     "什长",     "屯长",     "都伯",     "军侯",     "别部司马",
                                   "军司马",   "都尉",     "骑都尉",   "校尉",     "裨将军",   "偏将军",   "牙门将军",
                                   "荡寇将军", "讨逆将军", "平东将军", "安西将军", "镇南将军", "征北将军", "前将军",
                                   "卫将军",   "车骑将军", "骠骑将军", "大将军"};
  constexpr int count = std::size(names);
  const auto from = [](int rank) { return rank * (rank + 1) * 50; };  // prestige
  std::vector<AdministrativeConfig> rows;
  for (int rank = 0; rank < count; ++rank) {
    const int to = rank + 1 < count ? from(rank + 1) - 1 : 999999999;
    std::string salary = changeTxt("{2,{0},0,0},{3,{1},0,0}", 1000 + 800 * rank * rank, 800 + 600 * rank * rank);
    if (rank >= 5) salary += changeTxt(",{1,{0},0,0}", 5 * (rank - 4));
    rows.push_back({rank + 1, names[rank], from(rank), to, salary, 1 + rank % 5, 1 + rank / 5});
  }
  administrative.fill(std::move(rows));
}
}  // namespace

void tables::fillRules() {
  fillOpen();
  fillVip();
  fillVipLevels();
  fillRanks();
}
