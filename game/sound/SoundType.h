#pragma once

// The sounds that are asked for by what they are for; others are named by the tables.
namespace SoundType {
inline constexpr const char* cityBg = "city_bgm";
inline constexpr const char* battle_win = "battle_win";
inline constexpr const char* battle_lose = "battle_lose";
inline constexpr const char* button_sound = "buttonon";
inline constexpr const char* newplayer = "newplayer";
inline constexpr const char* build_lev = "build_complete";
inline constexpr const char* battle_bgm = "battle_bgm";
inline constexpr const char* battle_fight = "battle_bgm1";
inline constexpr const char* battle_fight2 = "battle_bgm2";
inline constexpr const char* closeWindow = "box_close";
inline constexpr const char* equipGet = "equip_get";
inline constexpr const char* rewardGet = "reward_get";
inline constexpr const char* functionOpen = "function_open";
inline constexpr const char* heroGet = "hero_get";
}  // namespace SoundType
