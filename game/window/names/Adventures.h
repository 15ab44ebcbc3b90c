/*
 * Gives the exploring and hero story windows the strings they are opened by; "bronze_Stage_panel"
 * has a capital S.
 */
#pragma once

namespace WindowName {
inline constexpr const char* EXPLORE_VIEW = "explore_view";
inline constexpr const char* HERO_STORY_PANEL = "hero_story_panel";
inline constexpr const char* HERO_STORY_CHAPTER_PANEL = "hero_story_chapter_panel";
inline constexpr const char* BRONZE_STAGE_PANEL = "bronze_Stage_panel";
}  // namespace WindowName
