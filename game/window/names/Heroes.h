/*
 * Names the windows that show heroes, their equipment and their exchange.
 */
#pragma once

namespace WindowName {
inline constexpr const char* ARMING_VIEW = "arming_view";
inline constexpr const char* CHANGE_EQUIP_VIEW = "changeEquip_view";
inline constexpr const char* HEROHOME_VIEW = "herohome_view";
inline constexpr const char* HEROHOME_REFINING_ALERT_VIEW = "herohome_refining_alert_view";
inline constexpr const char* CHANGE_HERO_VIEW = "change_hero_view";
inline constexpr const char* MILITARY_VIEW = "military_view";
// The string is spelt "heros", the constant HEROES; the string is what counts for lookups.
inline constexpr const char* HEROES_INFO_VIEW = "heros_info_view";
}  // namespace WindowName
