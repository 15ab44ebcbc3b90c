/*
 * Names the windows of the stages, the steps within them, and the tasks, for opening by string.
 */
#pragma once

namespace WindowName {
inline constexpr const char* MATCH_VIEW = "match_view";
inline constexpr const char* MATCH_STEP_VIEW = "match_step_view";
inline constexpr const char* MATCH_WIPE_OUT_VIEW = "match_wipe_out_view";
inline constexpr const char* START_ANIMATION_PANEL = "startAnimation_panel";
inline constexpr const char* TASK_VIEW = "task_view";
}  // namespace WindowName
