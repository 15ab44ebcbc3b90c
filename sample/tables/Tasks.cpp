#include "game/tables/Tasks.h"
#include "sample/tables/Fill.h"

namespace {
constexpr int inCity = 1;  // the guide's code for the city

struct Task {
  const char *title, *desc, *action, *icon;
  int goal;
  const char *rewards, *page;
  const char *button = "", *speech = "", *arrow = "";  // of the guide, who speaks first and then points
};

constexpr const char* campaign = "ui:common/main/mainIcon/icon_battle";
constexpr const char* army = "ui:common/main/mainIcon/icon_Army";
constexpr const char* mall = "ui:common/main/mainIcon/icon_Mall";

constexpr Task mainTasks[] = {
    {"初试锋芒", "黄巾四起，百姓流离。主公当率乡勇迎敌，保一方平安。", "通关征战第一章第1关", campaign, 1,
     "{2,500,0,0},{3,500,0,0}", "150", "mz42", "主公，城外黄巾贼又来抢粮了！快带大家去教训他们！", "点这里出征"},
    {"乘胜追击", "贼寇虽退，余党未平。继续追击，莫留后患。", "通关征战第一章第2关", campaign, 1, "{2,800,0,0},{10,31020,1,1}",
     "150", "mz42", "贼人往大兴山方向逃了，主公快追！", "继续出征"},
    {"披坚执锐", "工欲善其事，必先利其器。为武将佩戴一件武器。", "为上阵武将佩戴武器", army, 1, "{2,1000,0,0}", "90", "mw43",
     "刚缴获的环首刀，给将军们换上吧！", "查看部队"},
    {"兵马未动", "兵马未动，粮草先行。提升农田，充实粮仓。", "农田升至2级", "build:200", 2, "{3,2000,0,0}", "30", "bn10",
     "粮草见底了，该修一修农田啦。", "点击农田"},
    {"商旅云集", "四方商旅来往，白银自然充盈。", "集市升至2级", "build:300", 2, "{2,2000,0,0}", "30", "bs10",
     "把集市修得热闹些，白银就会多起来！", "点击集市"},
    {"广厦千间", "官府等级决定各建筑的上限，乃立城之本。", "官府升至3级", "build:100", 3, "{1,20,0,0},{2,2000,0,0}", "30", "bc10",
     "官府该扩建了，这可是头等大事。", "点击官府"},
    {"招贤纳士", "得人才者得天下。前往商城招募一名武将。", "招募武将1次", mall, 1, "{8,1,0,0}", "200", "md24",
     "听说有位壮士慕名而来，主公快去看看！", "前往商城"},
    {"操练武将", "武将府中操练，可使武将更进一步。", "任意武将升至5级", "build:101", 5, "{10,15700,5,2}", "250"},
    {"炉火纯青", "百炼成钢。前往锻造所强化武器。", "强化装备5次", "build:106", 5, "{2,5000,0,0}", "240", "bd10",
     "锻造所的炉火已经旺了，去打磨兵器吧。", "点击锻造所"},
    {"平定黄巾", "大贤良师张角就在前方，一战定乾坤。", "通关征战第一章", campaign, 1, "{1,50,0,0},{10,20013,0,5}", "150"},
    {"加官进爵", "功勋卓著，朝廷自有封赏。", "官职达到伍长", "ui:common/main/mainIcon/icon_Career", 1, "{7,50,0,0}", "120"},
    {"会盟讨董", "董卓乱政，天下共讨。率军前往汜水关。", "通关征战第二章第3关", campaign, 1, "{2,8000,0,0},{12,2,0,0}", "150"},
};

constexpr Task dailyTasks[] = {
    {"日常征战", "征战不辍，方能强军。", "完成征战5次", campaign, 5, "{2,3000,0,0}", "150"},
    {"勤政爱民", "巡视城中，收取农田与集市的产出。", "收获资源3次", "build:200", 3, "{3,3000,0,0}", "1"},
    {"磨砺兵器", "强化装备，提升战力。", "强化装备3次", "build:106", 3, "{15,5,0,0}", "240"},
    {"以武会友", "群雄榜上见真章。", "挑战群雄榜3次", "ui:common/main/childrenIcon/icon_strive", 3, "{7,30,0,0}", "260"},
    {"寻访奇遇", "山野之间，常有奇遇。", "探险3次", "ui:common/main/childrenIcon/icon_explore", 3, "{12,1,0,0}", "210"},
    {"操练新兵", "兵员充足，方可出征。", "招募士兵1次", "build:105", 1, "{3,2000,0,0}", "230"},
};

TaskRow row(const Task& task, int type, int id) {
  TaskRow row;
  row.id = id, row.type = type;
  row.title = task.title, row.desc = task.desc, row.action_desc = task.action, row.icon = task.icon;
  row.finish_progress = task.goal;
  row.rewardList = row.reward_show = task.rewards;
  row.post_pop = type == 1;
  row.gotoPage = task.page;
  return row;
}
}  // namespace

void fillTasks() {
  std::vector<TaskRow> tasks;
  std::vector<TaskActionRow> steps;
  for (const Task& task : mainTasks) {
    const int id = static_cast<int>(tasks.size()) + 1;
    tasks.push_back(row(task, 1, id));
    if (id < static_cast<int>(std::size(mainTasks))) tasks.back().next_idList = std::to_string(id + 1);
    if (!*task.button) continue;
    const int speech = 10 * id + 1, arrow = speech + 1;
    steps.push_back({.id = speech, .ui_type_str = inCity, .pop_type = "{card_10002,1}", .pop_msg = task.speech});
    steps.push_back({.id = arrow, .ui_type_str = inCity, .arraw_type = 1, .button_id = task.button, .arraw_msg = task.arrow});
    tasks.back().task_actionList = joined({speech, arrow});
  }
  for (const Task& task : dailyTasks) tasks.push_back(row(task, 2, 1001 + static_cast<int>(&task - dailyTasks)));
  taskData.fill(std::move(tasks));
  taskAction.fill(std::move(steps));
}
