/*
 * Names the windows for forging, promoting and combining equipment.
 */
#pragma once

namespace WindowName {
inline constexpr const char* FORGING_VIEW = "ForgingView";
// The string lacks the g of "Forging"; correcting it here alone would part it from its
// registration.
inline constexpr const char* FORGING_REFINING_ALERT_VIEW = "Foring_refining_alert_view";
inline constexpr const char* EQUIP_PROMOTE_VIEW = "equip_promote_view";
inline constexpr const char* SWALLOW_SELECTED_PANEL = "swallow_selected_panel";
inline constexpr const char* COMBINE_SUCCEED_VIEW = "combine_succeed_view";
inline constexpr const char* SELECT_EQUIP_PANEL = "select_equip_panel";
}  // namespace WindowName
