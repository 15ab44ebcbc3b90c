/*
 * Names the windows of the contests: two climbs with their selection and ranking, snatching,
 * matches between players and the rankings. The constants are plain character pointers, so two of
 * them compared with == compare addresses; compare with a std::string or std::string_view, such as
 * what WindowManager::targetWindow() returns, to compare the text.
 */
#pragma once

namespace WindowName {
inline constexpr const char* THROUGH_PANEL = "through_panel";
inline constexpr const char* THROUGH_SELECT_PANEL = "through_select_panel";
inline constexpr const char* THROUGH_RANKING_PANEL = "through_ranking_panel";
inline constexpr const char* THROUGH_WIN_PANEL = "through_win_panel";
inline constexpr const char* THROUGH_FAIL_PANEL = "through_fail_panel";
inline constexpr const char* THROUGH_EMBATTLE_PANEL = "through_embattle_panel";
inline constexpr const char* THROUGH_EMBATTLE_ALERT = "through_embattle_alert";
inline constexpr const char* CLIMBTOWER_PANEL = "climbtower_panel";
inline constexpr const char* CLIMBTOWER_SELECT_PANEL = "climbtower_select_panel";
inline constexpr const char* CLIMBTOWER_RANK_PANEL = "climbtower_rank_panel";
inline constexpr const char* SNATCH_VIEW = "snatch_view";
inline constexpr const char* SNATCH_PVP_VIEW = "snatch_pvp_view";
// "pvp_match_view" has an underscore after pvp, the next string has none.
inline constexpr const char* PVPMATCH_VIEW = "pvp_match_view";
inline constexpr const char* PVPMATCH_INFO_VIEW = "pvpmatch_info_view";
inline constexpr const char* RANK_PANEL = "rank_panel";
inline constexpr const char* STRIVE_PANEL = "strive_panel";
}  // namespace WindowName
