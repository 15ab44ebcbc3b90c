#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "runtime/core/Geometry.h"

namespace MainIconId {
inline constexpr int ACTIVE = 1, POSITION = 2, ACHIEVEICON = 4, WEEKLY_REWARD = 5, REWARD_ACTIVITY = 6, DAILY_VITALITY = 7,
                     WORLD_BOSS_TIME = 8, CHAT = 10, TASKICON = 11, BUILDLISTICON = 12, MAILICON = 22, DAILY_ACTIVE = 31,
                     MALLICON = 32, PVEBTN = 41, RANKICON = 42, HEROICON = 44, ZHENGBAICON2 = 45, PVPBTN = 46, VIP = 51,
                     FIRST_CHARGE = 61, FRIENDS = 71, FESTIVAL_BOSS1 = 75, FESTIVAL_BOSS2 = 76, FESTIVAL_BOSS3 = 77, STRIVE = 81,
                     STRIVE2 = 82, THROUGH = 84, WORLD_BOSS = 85, CLIMB_TOWER = 86, HERO_STORY = 87, BRONZE_STAGE = 88,
                     ALLIANCE_BATTLE = 89, DAILY_REWARD = 91, EXPLORE = 92;
}

enum class MainIconAreaType { None, Active, Left, Right, Everyday, Action, Vip, FirstCharge, Vitality, Chat };

// One icon of the main screen.
struct MainIconVo {
  int iconId;
  int code;  // of the system-open table; 0: at any level
  MainIconAreaType area;
  std::string_view picture;
  std::string_view guideId = {};
  std::string_view window = {};  // what it opens, unless its feature binds an action
  int parent = 0;                // the icon whose window it stands in, instead of an area
  bool later = false;            // its feature puts it up
  Point offset = {};             // of its picture

  std::string iconUrl() const;
  std::string nameUrl() const;  // the caption of one in a window
};

namespace MainIconRule {
const MainIconVo* find(int iconId);
const std::vector<MainIconVo>& all();
std::vector<int> children(int iconId);
int getIconId(int code);  // what a code of the system-open table unlocks; 0: no icon
int getOpenLev(int iconId);
bool isIconOpen(int iconId);  // at the player's level, and with its feature there
}  // namespace MainIconRule
