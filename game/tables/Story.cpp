/*
 * Defines the four story tables, all of them read at start.
 */
#include "game/tables/Story.h"

decltype(storyTalk) storyTalk{"story_talk"};
decltype(storyEff) storyEff{"story_eff"};
decltype(storyViewAction) storyViewAction{"story_view_action"};
decltype(storyViewEff) storyViewEff{"story_view_eff"};
