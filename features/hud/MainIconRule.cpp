/*
 * Holds the table of all main screen icons and answers questions about it: which row an id has,
 * which icons stand in another's window, what a system-open code unlocks and whether an icon may
 * be used. Openness combines the player's progress, from systemOpen, with
 * MainIconClickManager::hasAction(). That function comes back here for find() and children(), but
 * not for isIconOpen(), so the two don't call each other endlessly.
 */
#include "features/hud/MainIconRule.h"

#include <algorithm>

#include "features/hud/MainIconClickManager.h"
#include "game/window/SystemOpen.h"
#include "game/window/WindowName.h"

namespace {
using namespace MainIconId;
using namespace WindowName;
using Area = MainIconAreaType;
namespace Open = SystemOpenType;

// Most rows are filled by position, so a new field in MainIconVo belongs at its end, or these
// values shift. Rows with a parent have Area::None, as they stand in the parent's window. Ids must
// be unique, since find() stops at the first match. The vector is const, so pointers and
// references to its rows stay valid while the program runs.
const std::vector<MainIconVo> icons = {
    {ACTIVE, Open::ACTIVE, Area::Active, "icon_Activity", "mh33"},
    {POSITION, Open::POSITION, Area::Active, "icon_Career", "", ADMINISTRATIVE_VIEW},
    {ACHIEVEICON, Open::ACHIEVEICON, Area::Active, "icon_Achieve", "mc23", ACHIEVEMENT_VIEW},
    {WEEKLY_REWARD, Open::WEEKLY_REWARD, Area::Active, "weekly_Reward", "", WEEKLY_REWARD_PANEL},
    {.iconId = REWARD_ACTIVITY, .code = Open::REWARD_ACTIVITY, .area = Area::Active, .picture = "icon_Activity", .later = true},
    {.iconId = WORLD_BOSS_TIME, .code = 0, .area = Area::Active, .picture = "icon_worldBoss_time", .later = true},
    {DAILY_VITALITY, Open::DAILY_VITALITY, Area::Vitality, "icon_vitality", "", VITALITY_PANEL},
    {FESTIVAL_BOSS1, 0, Area::Vitality, "icon_festivalBoss1", "", FESTIVAL_BOSS, 0, true},
    {FESTIVAL_BOSS2, 0, Area::Vitality, "icon_festivalBoss2", "", FESTIVAL_BOSS, 0, true},
    {FESTIVAL_BOSS3, 0, Area::Vitality, "icon_festivalBoss3", "", FESTIVAL_BOSS, 0, true},
    {.iconId = CHAT, .code = 0, .area = Area::Chat, .picture = "icon_Chat", .offset = {15, 10}},
    {MALLICON, Open::MALLICON, Area::Chat, "icon_Mall", "md24", STORE_VIEW},
    {TASKICON, Open::TASKICON, Area::Left, "icon_Task", "mr11", TASK_VIEW},
    {BUILDLISTICON, Open::BUILDLISTICON, Area::Left, "icon_Build", "mj12", BUILDLIST_VIEW},
    {MAILICON, Open::MAILICON, Area::Right, "icon_Mail", "mx22", MAIL_VIEW},
    {FRIENDS, Open::FRIENDS, Area::Right, "icon_friends", "", FRIEND_PANEL},
    {DAILY_ACTIVE, Open::DAILY_ACTIVE, Area::Everyday, "icon_Daily", "md33", CHILD_ICON_VIEW},
    {ZHENGBAICON2, Open::ZHENGBAICON2, Area::Everyday, "icon_ZhengBa", "mb42", CHILD_ICON_VIEW},
    {PVEBTN, Open::PVEBTN, Area::Action, "icon_battle", "mz42", MATCH_VIEW, 0, false, {0, -10}},
    {RANKICON, Open::RANKICON, Area::Action, "icon_Rank", "mp45", RANK_PANEL},
    {HEROICON, Open::HEROICON, Area::Action, "icon_Army", "mw43"},
    {PVPBTN, Open::PVPBTN, Area::Action, "icon_LveDuo", "mz43", PVPMATCH_VIEW},
    {VIP, Open::VIP, Area::Vip, "icon_Vip", "mv32", VIP_VIEW},
    {FIRST_CHARGE, Open::FIRST_CHARGE, Area::FirstCharge, "btn_chargeFirst", "", FIRST_CHARGE_PANEL, 0, true},

    {STRIVE, Open::STRIVE, Area::None, "strive", "mb43", STRIVE_PANEL, ZHENGBAICON2},
    {STRIVE2, Open::SNATCH, Area::None, "snatch", "mz47", SNATCH_VIEW, ZHENGBAICON2},
    {WORLD_BOSS, Open::WORLD_BOSS, Area::None, "worldBoss", "mz48", "", ZHENGBAICON2},
    {ALLIANCE_BATTLE, Open::ALLIANCE_BATTLE, Area::None, "clanBattle", "", ALLIANCE_BATTLE_PANEL, ZHENGBAICON2},
    {EXPLORE, Open::EXPLORE, Area::None, "explore", "mz44", EXPLORE_VIEW, DAILY_ACTIVE},
    {DAILY_REWARD, Open::DAILY_REWARD, Area::None, "dailyReward", "mz45", "", DAILY_ACTIVE},
    {HERO_STORY, Open::HERO_STORY, Area::None, "heroStory", "", HERO_STORY_PANEL, DAILY_ACTIVE},
    {BRONZE_STAGE, Open::BRONZE_STAGE, Area::None, "bronzeStage", "", BRONZE_STAGE_PANEL, DAILY_ACTIVE},
    {THROUGH, Open::THROUGH, Area::None, "through", "mz6", THROUGH_PANEL, DAILY_ACTIVE},
    {CLIMB_TOWER, Open::CLIMB_TOWER, Area::None, "climbTower", "", CLIMBTOWER_PANEL, DAILY_ACTIVE},
};
}  // namespace

std::string MainIconVo::iconUrl() const {
  // Icons in a window have their pictures in another folder and with a prefix: "strive" becomes
  // common/main/childrenIcon/icon_strive, while "icon_Mail" becomes
  // common/main/mainIcon/icon_Mail.
  return (parent ? "common/main/childrenIcon/icon_" : "common/main/mainIcon/") + std::string(picture);
}
std::string MainIconVo::nameUrl() const { return "common/main/childrenIcon/" + std::string(picture) + "_Txt"; }

const std::vector<MainIconVo>& MainIconRule::all() { return icons; }

const MainIconVo* MainIconRule::find(int iconId) {
  const auto found = std::ranges::find(icons, iconId, &MainIconVo::iconId);
  // Null for an unknown id; the callers here and in the click manager rely on that instead of
  // checking ids first.
  return found == icons.end() ? nullptr : &*found;
}

// The ids come in the table's order, not sorted; an icon without children gives an empty list.
std::vector<int> MainIconRule::children(int iconId) {
  std::vector<int> ids;
  for (const MainIconVo& icon : icons) {
    if (icon.parent == iconId) ids.push_back(icon.iconId);
  }
  return ids;
}

int MainIconRule::getIconId(int code) {
  // The chat icon's row has code 0, so the search below couldn't find it by this code.
  if (code == Open::CHAT_ICON) return CHAT;  // always there, and yet unlocked with a flourish
  const auto found = std::ranges::find(icons, code, &MainIconVo::code);
  // Code 0 stands in several rows and unlocks none of them. Without this check it would yield
  // WORLD_BOSS_TIME, the first row that has it.
  return code && found != icons.end() ? found->iconId : 0;
}

int MainIconRule::getOpenLev(int iconId) {
  const MainIconVo* icon = find(iconId);
  // An unknown id gives 0, the same as for an icon without a level, so the result doesn't show
  // that an icon exists.
  return icon ? systemOpen.iconOpenLev(icon->code) : 0;
}

bool MainIconRule::isIconOpen(int iconId) {
  const MainIconVo* icon = find(iconId);
  // The level alone isn't enough: an icon whose window isn't bound and that has no action of its
  // own stays closed. For a group, one child with an action will do, whatever that child's level.
  return icon && systemOpen.isOpen(icon->code) && MainIconClickManager::hasAction(iconId);
}
