/*
 * Names the windows of the city's buildings. Being inline, each constant is one object however
 * many source files include it.
 */
#pragma once

namespace WindowName {
inline constexpr const char* BUILDLIST_VIEW = "buildList_view";
inline constexpr const char* WARE_HOUSE_PANEL = "ware_house_panel";
inline constexpr const char* FARM_PANEL = "farm_panel";
inline constexpr const char* MARKET_PANEL = "market_panel";
inline constexpr const char* POLITICAL_PANEL = "political_panel";
inline constexpr const char* CHILD_ICON_VIEW = "child_icon_view";
}  // namespace WindowName
