#pragma once
#include "game/tables/Table.h"
#include "runtime/core/Callback.h"

// What opens at which level of the player.
namespace SystemOpenType {
inline constexpr int RUINS = 1, TASKICON = 2, BUILDLISTICON = 3, ADMINISTRATIVE = 4, SETTINGICON = 5, MAILICON = 6, PVEBTN = 7,
                     STORAGE = 8, ZHENICON = 9, MARKET = 10, FARMLAND = 11, HEROICON = 12, SERGEANCY = 13, MALLICON = 14,
                     VIP = 17, BARRACK = 18, ARSENAL = 19, POSITION = 20, ACTIVE = 21, PVPBTN = 22, EXPLORE = 23,
                     ZHENGBAICON2 = 24, SNATCH = 25, STRIVE = 26, ACHIEVEICON = 27, FRIENDS = 28, FIRST_CHARGE = 29,
                     BATTLE_INFO = 30, ALLIANCE = 31, DAILY_REWARD = 32, DRESS_ORNAMENT = 33, DRESS_BOOK = 34,
                     DRESS_TREASURE = 35, RANKICON = 38, FORGING = 39, DAILY_ACTIVE = 40, WEEKLY_REWARD = 41,
                     REWARD_ACTIVITY = 42, THROUGH = 43, UPGRADE_STAR = 44, AUTO_SKILL = 45, MYSTERY_SHOP = 46,
                     DAILY_VITALITY = 47, VICE_1 = 53, VICE_2 = 54, VICE_3 = 55, VICE_4 = 56, VICE_5 = 57, VICE_6 = 58,
                     WORLD_BOSS = 59, POLISH = 60, REPLACE = 61, UP_STAR = 64, CLIMB_TOWER = 65, HERO_STORY = 66,
                     BRONZE_STAGE = 67, CHAT_ICON = 68, ALLIANCE_BATTLE = 69;
}  // namespace SystemOpenType

struct SystemOpenConfig {
  int32_t code = 0;
  std::string name;
  int32_t minLevel = 0, cup = 0;  // cup: the prestige that the world boss also asks for
  std::string desc;
  void wire(auto& io) { io.i32(code).str(name).i32(minLevel, cup).str(desc); }
};

class SystemOpenConfigManager : public Table<&SystemOpenConfig::code> {
 public:
  using Table::Table;
  int iconOpenLev(int code) { return row(code).minLevel; }
  bool isOpen(int code, bool isTip = false);       // isTip: tell the player when not
  void whenOpen(int code, const Callback<>& ask);  // at each login, if it is, and when his level opens it
};
extern SystemOpenConfigManager systemOpen;
