/*
 * Names the windows a player returns to day by day: rewards, tasks, achievements and activities.
 * They are compile-time constants and need no set-up before a feature binds them.
 */
#pragma once

namespace WindowName {
inline constexpr const char* ACTIVITY_PANEL = "activity_panel";
// The string is "career_view": search for both when looking for this window's uses.
inline constexpr const char* ADMINISTRATIVE_VIEW = "career_view";
inline constexpr const char* DAILY_REWARD_PANEL = "daily_reward_panel";
inline constexpr const char* DAILY_REWARD_QUESTION_PANEL = "daily_reward_question_panel";
inline constexpr const char* DAILY_REWARD_TASK_PANEL = "daily_reward_task_panel";
inline constexpr const char* ACHIEVEMENT_VIEW = "achievement_view";
inline constexpr const char* WEEKLY_REWARD_PANEL = "weekly_reward_panel";
inline constexpr const char* VITALITY_PANEL = "vitality_panel";
inline constexpr const char* RETURN_PANEL = "return_panel";
}  // namespace WindowName
