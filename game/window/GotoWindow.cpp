#include "game/window/GotoWindow.h"

#include <algorithm>
#include <map>

#include "game/window/WindowManager.h"
#include "game/window/WindowName.h"

namespace {
using namespace WindowName;
constexpr int none = -1;

constexpr struct {
  int code;
  const char* window;
  int tab = none;
} targets[] = {
    {TaskWindowType::TASKICON, TASK_VIEW},
    {TaskWindowType::BUILDLIST, BUILDLIST_VIEW},
    {TaskWindowType::FRIENDSICON, FRIEND_PANEL},
    {TaskWindowType::ALLIANCE, ALLIANCE_VIEW},
    {TaskWindowType::MAILICON, MAIL_VIEW},
    {TaskWindowType::RANK_REPUTATION, RANK_PANEL, 0},
    {TaskWindowType::RANK_WEALTH, RANK_PANEL, 2},
    {TaskWindowType::RANK_FIGHT, RANK_PANEL, 1},
    {TaskWindowType::RANK_LEAGUE, RANK_PANEL, 3},
    {TaskWindowType::RANK_HERO, RANK_PANEL, 4},
    {TaskWindowType::PVPROB, PVPMATCH_VIEW},
    {TaskWindowType::HEROICON, MILITARY_VIEW},
    {TaskWindowType::UPQUALITY, HERO_UP_QUALITY_VIEW},
    {TaskWindowType::VIPICON, VIP_VIEW},
    {TaskWindowType::ZHENICON, ARMING_VIEW},
    {TaskWindowType::POSITION, ADMINISTRATIVE_VIEW},
    {TaskWindowType::SNATCH, SNATCH_VIEW},
    {TaskWindowType::ARSENAL, ARSENAL_PANEL},
    {TaskWindowType::PVE_NORMAL, MATCH_VIEW},
    {TaskWindowType::PVE_HARD, MATCH_VIEW},
    {TaskWindowType::SETTING, SETTING_PANEL},
    {TaskWindowType::ACTIVE, ACTIVITY_PANEL},
    {TaskWindowType::ACHIEVEICON, ACHIEVEMENT_VIEW},
    {TaskWindowType::MALL_HERO, STORE_VIEW},
    {TaskWindowType::EXPLORE, EXPLORE_VIEW},
    {TaskWindowType::MYSTERYSHOP, SHOP_VIEW},
    {TaskWindowType::BARRACK, BARRACK_PANEL},
    {TaskWindowType::CHAT, CHAT_PANEL, 0},
    {TaskWindowType::WORLD, CHAT_PANEL, 1},
    {TaskWindowType::LEAGUE, ALLIANCE_VIEW},
    {TaskWindowType::FORGING_GEAR, FORGING_VIEW, 0},
    {TaskWindowType::FORGING_TREASURE, FORGING_VIEW, 1},
    {TaskWindowType::FORGING_CHIP, FORGING_VIEW, 2},
    {TaskWindowType::FORGING_BOOK, FORGING_VIEW, 3},
    {TaskWindowType::FORGING_SELL, FORGING_VIEW, 4},
    {TaskWindowType::GENERAL_HERO, HEROHOME_VIEW, 0},
    {TaskWindowType::GENERAL_SOUL, HEROHOME_VIEW, 1},
    {TaskWindowType::GENERAL_SELL, HEROHOME_VIEW, 2},
    {TaskWindowType::GENERAL_BOOK, HEROHOME_VIEW, 3},
    {TaskWindowType::STRIVE_RANK, STRIVE_PANEL, 0},
    {TaskWindowType::STRIVE_RECORD, STRIVE_PANEL, 1},
    {TaskWindowType::STRIVE_LUCKY, STRIVE_PANEL, 2},
    {TaskWindowType::STRIVE_EXCHANGE, STRIVE_PANEL, 3},
    {TaskWindowType::WEEKLY_REWARD, WEEKLY_REWARD_PANEL},
    {TaskWindowType::REWARD_ACTIVITY, "rewardActivityPanel"},
    {TaskWindowType::THROUGH, THROUGH_PANEL},
    {TaskWindowType::VITALITY, VITALITY_PANEL},
};

// clang-format off
constexpr std::string_view guideScreens[] = {
    "默认", TaskUtils::CITY, EMBATTLE_VIEW, BATTLE_SCENE_VIEW, MILITARY_VIEW, CHANGE_HERO_VIEW, STORE_VIEW, EXTRACTCARDVIEW,
    MATCH_VIEW, MATCH_STEP_VIEW, BUILDLIST_VIEW, SETTLEMENT_VIEW, BARRACK_PANEL, ARSENAL_PANEL, EQUIP_PROMOTE_VIEW,
    HERO_UPGRADE_VIEW, HEROADVANCE_VIEW, EXPLORE_VIEW, CHAT_PANEL, ALLIANCE_VIEW, FORGING_VIEW, VIP_VIEW, SNATCH_VIEW, TASK_VIEW,
    HEROHOME_VIEW, FORGING_VIEW, FORGING_VIEW, FRIEND_PANEL, ALLIANCE_VIEW, PVPMATCH_VIEW, PVPMATCH_INFO_VIEW, ARMING_VIEW,
    CHANGE_EQUIP_VIEW, GETREWARD_VIEW, EQUIP_PROMOTE_VIEW, CHILD_ICON_VIEW, DAILY_REWARD_PANEL, HERO_UP_QUALITY_VIEW,
    VIP_GIFT_PANEL};
// clang-format on

std::map<int, std::function<void()>> openers;
}  // namespace

void GotoWindow::bind(int code, std::function<void()> open) { openers[code] = std::move(open); }

void GotoWindow::openWindow(int code, const std::string& backWindow) {
  if (const auto opener = openers.find(code); opener != openers.end()) return opener->second();
  const auto target = std::ranges::find(targets, code, [](const auto& row) { return row.code; });
  if (target == std::end(targets)) return WindowManager::closeAllWindows();
  WindowManager::openWindow(target->window, target->tab == none ? Value() : Value(target->tab), backWindow);
}

std::string_view TaskUtils::getTaskUIName(int type) {
  return type < 0 || type >= static_cast<int>(std::size(guideScreens)) ? "" : guideScreens[type];
}

int TaskUtils::getTaskUIType(std::string_view name) {
  const auto found = std::ranges::find(guideScreens, name);
  return found == std::end(guideScreens) ? 0 : static_cast<int>(found - std::begin(guideScreens));
}
