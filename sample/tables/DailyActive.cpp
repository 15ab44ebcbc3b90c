#include "game/core/StringTool.h"
#include "game/tables/Daily.h"
#include "game/window/GotoWindow.h"
#include "game/window/SystemOpen.h"
#include "sample/tables/DailyGoals.h"
#include "sample/tables/Fill.h"

using StringTool::changeTxt;

// Activity points, and what the prompt reminds of.
namespace {
using namespace TaskWindowType;

// Together they fill the bar.
constexpr struct {
  Deed deed;
  const char* words;
  int total, points, page, level;
} tasks[] = {
    {Deed::battle, "完成征战{0}次", 5, 30, PVE_NORMAL, 1},       {Deed::harvest, "收取粮草或白银{0}次", 3, 20, CITY, 2},
    {Deed::draw, "招募武将{0}次", 1, 20, MALL_HERO, 3},          {Deed::build, "升级建筑{0}次", 1, 25, BUILDLIST, 1},
    {Deed::strengthen, "强化装备{0}次", 3, 30, FORGING_GEAR, 6}, {Deed::train, "升级武将{0}次", 2, 25, HEROICON, 3},
    {Deed::dress, "更换装备{0}次", 1, 5, HEROICON, 1},           {Deed::salary, "领取官职俸禄{0}次", 1, 15, POSITION, 10},
    {Deed::talk, "在聊天中发言{0}次", 1, 5, WORLD, 5},           {Deed::affair, "处理日常事务{0}件", 5, 40, DAILY_REWARD, 20},
};
}  // namespace

Deed vitalityDeed(int task) {
  if (task < 1 || task > static_cast<int>(std::size(tasks))) throw std::out_of_range("no such task");
  return tasks[task - 1].deed;
}

void tables::fillDailyActive() {
  std::vector<VitalityTaskConfig> rows;
  for (int id = 0; const auto& task : tasks)
    rows.push_back({.id = ++id,
                    .name = changeTxt(task.words, task.total),
                    .task = changeTxt(task.words, changeTxt("<font color='#3FEB23'>{0}</font>", task.total)),
                    .total = task.total,
                    .vitality = task.points,
                    .window = task.page,
                    .openLevel = task.level});
  dailyActive.fill(std::move(rows));
  activeReward.fill({{1, 30, "{2,5000,0,0},{8,1,0,0}"},
                     {2, 60, "{3,5000,0,0},{12,10,0,0}"},
                     {3, 120, "{2,20000,0,0},{11,5,0,0},{13,300,0,0}"},
                     {4, 200, "{1,50,0,0},{8,3,0,0},{12,30,0,0}"}});

  const auto reminder = [](int system, int page, const char* desc) {
    const SystemOpenConfig& feature = systemOpen.row(system);
    return ReturnConfig{feature.code, feature.minLevel, page, desc, feature.name};
  };
  returnData.fill({reminder(SystemOpenType::DAILY_REWARD, TaskWindowType::DAILY_REWARD, "处理政务，得白银与声望"),
                   reminder(SystemOpenType::ACHIEVEICON, TaskWindowType::ACHIEVEICON, "功业累积，奖励丰厚"),
                   reminder(SystemOpenType::POSITION, TaskWindowType::POSITION, "每日俸禄，切莫错过"),
                   reminder(SystemOpenType::BUILDLISTICON, TaskWindowType::BUILDLIST, "城池越强，产出越多"),
                   reminder(SystemOpenType::MALLICON, TaskWindowType::MALL_HERO, "名将良才，等您招揽"),
                   reminder(SystemOpenType::EXPLORE, TaskWindowType::EXPLORE, "山野奇遇，珍宝无数"),
                   reminder(SystemOpenType::STRIVE, TaskWindowType::STRIVE_RANK, "名次越高，奖励越多"),
                   reminder(SystemOpenType::SNATCH, TaskWindowType::SNATCH, "集齐碎片，合成秘宝"),
                   reminder(SystemOpenType::ARSENAL, TaskWindowType::ARSENAL, "兵种科技，全军受益"),
                   reminder(SystemOpenType::ACTIVE, TaskWindowType::ACTIVE, "限时活动，过期不候"),
                   reminder(SystemOpenType::MYSTERY_SHOP, TaskWindowType::MYSTERYSHOP, "奇货可居，随时刷新")});
}
