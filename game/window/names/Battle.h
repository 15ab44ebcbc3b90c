/*
 * Names the windows around a battle: line-up, scene, comparison, settlement and statistics. The
 * same constant must serve for binding and opening, since the two meet only in the string.
 */
#pragma once

namespace WindowName {
inline constexpr const char* BATTLE_SCENE_VIEW = "battle_scene_view";
inline constexpr const char* EMBATTLE_VIEW = "EmbattleView";
inline constexpr const char* BATTLECONTRAST_VIEW = "battleContrast_view";
inline constexpr const char* SETTLEMENT_VIEW = "settlement_view";
inline constexpr const char* HARMCOUNT_VIEW = "harmcount_view";
inline constexpr const char* BATTLE_SNEAK_PANEL = "battle_sneak_panel";
inline constexpr const char* SETTING_BATTLE_STATS_PANEL = "setting_battle_stats_panel";
}  // namespace WindowName
