#pragma once
#include <functional>
#include <string>
#include <string_view>

// The codes by which the data tables name a screen.

// Where a quest or a goal sends the player.
namespace TaskWindowType {
inline constexpr int CITY = 1, TASKICON = 20, BUILDLIST = 30, FRIENDSICON = 40, ALLIANCE = 50, MAILICON = 60,
                     RANK_REPUTATION = 70, RANK_WEALTH = 71, RANK_FIGHT = 72, RANK_LEAGUE = 73, RANK_HERO = 74, PVPROB = 80,
                     HEROICON = 90, UPQUALITY = 91, VIPICON = 100, ZHENICON = 110, POSITION = 120, SNATCH = 130, ARSENAL = 140,
                     PVE_NORMAL = 150, PVE_HARD = 160, SETTING = 170, ACTIVE = 180, ACHIEVEICON = 190, MALL_HERO = 200,
                     MALL_ITEM = 201, MALL_RES = 202, MALL_AVOID = 203, EXPLORE = 210, MYSTERYSHOP = 220, BARRACK = 230,
                     CHAT = 235, WORLD = 236, LEAGUE = 237, FORGING_GEAR = 240, FORGING_TREASURE = 241, FORGING_CHIP = 242,
                     FORGING_BOOK = 243, FORGING_SELL = 244, GENERAL_HERO = 250, GENERAL_SOUL = 251, GENERAL_SELL = 252,
                     GENERAL_BOOK = 253, STRIVE_RANK = 260, STRIVE_RECORD = 261, STRIVE_LUCKY = 262, STRIVE_EXCHANGE = 263,
                     DAILY_REWARD = 280, WEEKLY_REWARD = 290, REWARD_ACTIVITY = 300, THROUGH = 320, VITALITY = 330;
}

namespace GotoWindow {
// A code without a window leads to the city. `backWindow` is where the opened one goes back to.
void openWindow(int code, const std::string& backWindow = {});
void bind(int code, std::function<void()> open);  // for a feature that chooses among its windows
}  // namespace GotoWindow

// Where a step of the guide belongs.
namespace TaskUtils {
inline constexpr std::string_view CITY = "City";
std::string_view getTaskUIName(int type);  // the window's name, CITY, or "" for an unknown one
int getTaskUIType(std::string_view name);  // the first that means it
}  // namespace TaskUtils
