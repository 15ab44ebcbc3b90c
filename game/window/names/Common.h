/*
 * Names windows that belong to no single feature, such as alerts and rewards. WindowManager::bind
 * passes over a name that RegistWindow doesn't find, and such a window can't be opened.
 */
#pragma once

namespace WindowName {
inline constexpr const char* GETREWARD_VIEW = "getReward_view";
inline constexpr const char* ALERT_VIEW_1 = "alert_view_1";
inline constexpr const char* ALERT_VIEW_2 = "alert_view_2";
inline constexpr const char* ALERT_VIEW_3 = "alert_view_3";
inline constexpr const char* ALERT_VIEW_4 = "alert_view_4";
inline constexpr const char* CREATION_ROLE_VIEW = "creation_role_view";
inline constexpr const char* TEST_WINDOW = "test_window";
inline constexpr const char* TIPS_ALERT_VIEW = "tips_alert_view";
}  // namespace WindowName
