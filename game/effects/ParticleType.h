/*
 * Binds compile-time identifiers to the text keys of effects, so that a misspelt name stops the
 * build instead of failing at run time. The text is what counts: several identifiers carry no
 * number, though their keys may have one. Being inline, a constant is one object however many
 * sources include the header. The constants are plain character pointers, so == between two of
 * them compares addresses; compare the text through std::string_view or strcmp.
 */
#pragma once

// The effects of the particle data that screens ask for by name.
namespace ParticleType {
inline constexpr const char* ARSENAL_LEV_20001 = "pex_20001";
inline constexpr const char* CITY_SILVER_20002 = "pex_20002";
inline constexpr const char* CITY_FOOD_20003 = "pex_20003";
inline constexpr const char* ACHIEVE_20004 = "pex_20004";
// Four keys on one number, told apart by the suffix alone: without _cheng, _lan, _lv or _zi all
// four would read pex_20005.
inline constexpr const char* LOTTERY_CARD_CHENG_20005 = "pex_20005_cheng";
inline constexpr const char* LOTTERY_CARD_LAN_20005 = "pex_20005_lan";
inline constexpr const char* LOTTERY_CARD_LV_20005 = "pex_20005_lv";
inline constexpr const char* LOTTERY_CARD_ZI_20005 = "pex_20005_zi";
inline constexpr const char* LOTTERY_CARD_20035 = "pex_20035";
// Shares 20005 with the four LOTTERY_CARD keys above, so its suffix must stay too.
inline constexpr const char* CARD_SURFACE_20005 = "pex_20005_xingguang";
inline constexpr const char* CARD_TEN_20040 = "pex_20040";
inline constexpr const char* CARD_TEN_CHENG_20044 = "pex_20044";
// This key and the next begin with skill_ where their neighbours begin with pex_, so a key can't
// be put together from the number alone.
inline constexpr const char* BATTLE_START_20023 = "skill_20023";
inline constexpr const char* BATTLE_THROUGH_START = "skill_20031";
inline constexpr const char* BUILD_LEV_20006 = "pex_20006";
inline constexpr const char* HERO_ADVANCED_20048 = "pex_20048";
inline constexpr const char* HERO_LEVEL_20010 = "pex_20010";
inline constexpr const char* ICON_FLY_20018 = "pex_20018";
inline constexpr const char* ICON_FLY_20019 = "pex_20019";
inline constexpr const char* ICON_FLY_20017 = "pex_20017";
inline constexpr const char* TASK_GET_AWARD = "pex_20020";
inline constexpr const char* SKILL_PLAY_LIGHT = "skill_light";
inline constexpr const char* BATTLE_START_PEX_20032 = "pex_20032";
inline constexpr const char* MATCH_LOCK = "pex_20033";
inline constexpr const char* MATCH_20034 = "pex_20034";
inline constexpr const char* START_20037 = "pex_20037";
inline constexpr const char* SNATCH_20011 = "pex_20011";
inline constexpr const char* VIP_UP_20039 = "pex_20039";
inline constexpr const char* EQUIP_REFINE_20051 = "pex_20051";
inline constexpr const char* EQUIP_INTENSIFY_20052 = "pex_20052";
inline constexpr const char* EQUIP_REPLACE_20064 = "pex_20064";
inline constexpr const char* EQUIP_POLISH_20065 = "pex_20065";
inline constexpr const char* WEEKLY_20053 = "pex_20053";
inline constexpr const char* FUNCTIONOPEN_20007 = "pex_20007";
inline constexpr const char* VIPGIFT_PEX_20054 = "pex_20054";
inline constexpr const char* UPQUALITY_PEX_20055 = "pex_20055";
inline constexpr const char* UPQUALITY_PEX_20056 = "pex_20056";
inline constexpr const char* UPQUALITY_PEX_20057 = "pex_20057";
inline constexpr const char* UPQUALITY_PEX_20059 = "pex_20059";
inline constexpr const char* UPQUALITY_PEX_20060 = "pex_20060";
inline constexpr const char* UPQUALITY_STAR_PEX_20066 = "pex_20066";
// UPSTAT here and UPSTAR below differ in one letter: 20071 and 20073 belong to the first, 20074
// and 20075 to the second.
inline constexpr const char* UPSTAT_PEX_20071 = "pex_20071";
inline constexpr const char* UPSTAT_PEX_20073 = "pex_20073";
inline constexpr const char* UPSTAR_PEX_20074 = "pex_20074";
inline constexpr const char* UPSTAR_PEX_20075 = "pex_20075";
inline constexpr const char* BUILDOPEN_PEX_20062 = "pex_20062";
inline constexpr const char* WORLDBOSS_SKILL_32700 = "skill_32700";
inline constexpr const char* EXPLORE_PEX_20067 = "pex_20067";
inline constexpr const char* TURN_ITEM_PEX_20068 = "pex_20068";
inline constexpr const char* TURN_TEN_PEX_20069 = "pex_20069";
inline constexpr const char* TURN_ONCE_PEX_20070 = "pex_20070";
inline constexpr const char* TOWER_PEX_20078 = "pex_20078";
inline constexpr const char* BEAUTY_PEX_20079 = "pex_20079";
}  // namespace ParticleType
