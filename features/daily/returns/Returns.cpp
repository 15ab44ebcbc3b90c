#include "features/daily/returns/Returns.h"

#include <algorithm>

#include "features/daily/returns/ReturnPanel.h"
#include "game/core/StringTool.h"
#include "game/window/GotoWindow.h"
#include "game/window/SystemOpen.h"
#include "game/window/Unfinished.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Daily.h"

using StringTool::changeTxt;

namespace {
using namespace TaskWindowType;

// {0}: how much is left.
constexpr struct {
  int page;
  const char *before, *strong, *after = "";
} words[] = {
    {EXPLORE, "今日还可以", "探险{0}", "次"},         {DAILY_REWARD, "今日还可以参与", "每日酬军玩法{0}", "次"},
    {STRIVE_RANK, "今日还可以", "逐鹿挑战{0}", "次"}, {SNATCH, "今日还可以参与", "夺宝玩法{0}", "次"},
    {ACHIEVEICON, "当前还有", "成就奖励未领取"},      {POSITION, "当前还有", "官职奖励未领取"},
    {BUILDLIST, "当前还有", "空闲建筑队列"},          {ARSENAL, "当前还有", "空闲兵种科技队列"},
    {ACTIVE, "今日还有", "活动奖励{0}", "个未领取"},  {MALL_HERO, "今日可免费点将", "{0}", "次"},
    {MYSTERYSHOP, "今日还有刷新令", "{0}", "个"},
};
}  // namespace

std::vector<UnfinishedVo> ReturnsFacade::unfinished() {
  std::vector<UnfinishedVo> rows;
  for (const ReturnConfig& row : returnData.rows()) {
    const auto line = std::ranges::find(words, row.returnPageID, [](const auto& one) { return one.page; });
    // Whoever has found the stall may use it at any level.
    if (line == std::end(words) || (row.returnPageID != MYSTERYSHOP && !systemOpen.isOpen(row.systemOpenTypeID))) continue;
    const Amount left = Unfinished::left(row.returnPageID);
    if (!left) continue;
    rows.push_back({changeTxt("{0}、{1}<font color='#ffc900'>{2}</font>{3}", rows.size() + 1, line->before,
                              changeTxt(line->strong, left), line->after),
                    row.desc, row.returnPageID});
  }
  return rows;
}

std::vector<ReturnTomorrowRewardVo> ReturnsFacade::tomorrow() {
  std::vector<ReturnTomorrowRewardVo> tiles{{"common/main/mainIcon/icon_Mall", "每天一次", "精锐点将", MALL_HERO}};
  if (Unfinished::hasTomorrow(WEEKLY_REWARD))
    tiles.push_back({"common/main/mainIcon/weekly_Reward", "连续7天", "橙将十连抽", WEEKLY_REWARD});
  if (Unfinished::left(ACTIVE) || Unfinished::hasTomorrow(ACTIVE))
    tiles.push_back({"common/main/mainIcon/icon_Activity", "每日签到", "拿神将和神器", ACTIVE});
  return tiles;
}

void ReturnsFacade::init() { WindowManager::bind<ReturnPanel>(WindowName::RETURN_PANEL); }
