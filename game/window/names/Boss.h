/*
 * Names the windows of the world boss and the festival boss, each with one for its end.
 */
#pragma once

namespace WindowName {
inline constexpr const char* WORLD_BOSS_PANEL = "world_boss_panel";
inline constexpr const char* WORLD_BOSS_RANKING_PANEL = "world_boss_ranking_panel";
inline constexpr const char* WORLD_BOSS_END_PANEL = "world_boss_end_panel";
// The string says "activitie"; it is a key, so its spelling has to stay as registered.
inline constexpr const char* ACTIVITY_SETTLEMENT_PANEL = "activitie_settlement_panel";
inline constexpr const char* FESTIVAL_BOSS = "festival_boss";
inline constexpr const char* FESTIVAL_BOSS_REWARD = "festival_boss_reward";
inline constexpr const char* FESTIVAL_BOSS_END = "festival_boss_end";
}  // namespace WindowName
