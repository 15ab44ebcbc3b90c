/*
 * Holds the strings by which an alliance's screens are bound to their classes and opened. A
 * feature includes this instead of the window's class, so a change in one screen doesn't rebuild
 * the others.
 */
#pragma once

namespace WindowName {
inline constexpr const char* ALLIANCEASK_SUPPORT_VIEW = "allianceAsk_support_view";
inline constexpr const char* ALLIANCE_SUPPORT_VIEW = "alliance_support_view";
inline constexpr const char* ALLIANCESETTING_VIEW = "allianceSetting_view";
inline constexpr const char* ALLIANCE_VIEW = "alliance_view";
inline constexpr const char* ALLIANCE_DISCUSS = "alliance_discuss";
inline constexpr const char* BARRACK_PANEL = "barrack_panel";
inline constexpr const char* ARSENAL_PANEL = "arsenal_panel";
// The shop's two strings are in camel case: a string can't be worked out from its constant.
inline constexpr const char* ALLIANCE_SHOP_PANEL = "allianceShopPanel";
inline constexpr const char* ALLIANCE_SHOPPANEL_NOTICE = "allianceShopPanelNotice";
inline constexpr const char* ALLIANCE_ARSENAL = "alliance_arsenal";
inline constexpr const char* ALLIANCE_FURNACE = "alliance_furnace";
inline constexpr const char* ALLIANCE_FURNACEFORGING = "alliance_furnaceforging";
// No underscore here, though the constant has one.
inline constexpr const char* ALLIANCE_STORAGE = "alliancestorage";
inline constexpr const char* ALLIANCE_BARRACK = "alliance_barrack";
}  // namespace WindowName
