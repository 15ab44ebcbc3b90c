/*
 * Names the windows in which heroes and troops grow, several with a second window for the success.
 * A renamed string has to change in the window's registration too, or binding finds nothing.
 */
#pragma once

namespace WindowName {
inline constexpr const char* HEROADVANCE_VIEW = "heroadvance_view";
inline constexpr const char* HEROADVANCE_SUCCEED_VIEW = "heroadvance_succeed_view";
inline constexpr const char* HERO_UPGRADE_VIEW = "hero_upgrade_view";
inline constexpr const char* HERO_UPGRADE_SELECTED_VIEW = "hero_upgrade_selected_view";
inline constexpr const char* HERO_UP_QUALITY_VIEW = "hero_up_quality_view";
inline constexpr const char* HERO_UP_QUALITY_SUCCESS_VIEW = "hero_up_quality_success_view";
inline constexpr const char* TROOP_ADVANCED_VIEW = "troop_advanced_view";
inline constexpr const char* UPSTAR_VIEW = "upstar_view";
inline constexpr const char* UPCHANGEHERO_VIEW = "upchangehero_view";
// The string begins with "hero" and leaves out "panel", so it doesn't follow from the constant.
inline constexpr const char* REBORNALERT_PANEL = "heroRebornAlert";
}  // namespace WindowName
