/*
 * Names the windows of an alliance battle, from its panel and introduction to its end. They are
 * passed to WindowManager, which finds the window's class by the string.
 */
#pragma once

namespace WindowName {
inline constexpr const char* ALLIANCE_BATTLE_PANEL = "alliance_battle_panel";
// Capital B and I, unlike the strings around it.
inline constexpr const char* ALLIANCE_BATTLE_INTRO = "alliance_Battle_Intro";
inline constexpr const char* ALLIANCE_BATTLE_PROCEED = "alliance_battle_proceed";
inline constexpr const char* ALLIANCE_BATTLE_CLASH = "alliance_battle_clash";
inline constexpr const char* ALLIANCE_BATTLE_CLANCLASH = "alliance_battle_clanclash";
inline constexpr const char* ALLIANCE_BATTLE_OVER = "alliance_battle_over";
inline constexpr const char* ALLIANCE_BATTLE_CHAT = "alliance_battle_chat";
inline constexpr const char* ALLIANCE_BATTLE_APPLY_CLAN = "alliance_battle_apply_clan";
}  // namespace WindowName
