/*
 * Tells the world of ranks and attacks, then opens four strive pages and the ranking pages.
 */
#include "features/ranking/Ranking.h"
#include "game/window/names/Contests.h"
#include "tests/support/World.h"

static const World::Part rankLadder{[](World& world) {
  // The prefix is added here, so the first line told is "strive rank 57".
  for (const char* line : {"rank 57", "attacked 20", "attacked 300", "left 7"}) world.tell(std::string("strive ") + line);
  for (int page = 0; page < 4; ++page) world.opens(WindowName::STRIVE_PANEL, page);
  for (int page = RankingTabType::RANKING_HERO; page >= RankingTabType::RANKING_REPUTATION; --page)  // the last one is remembered
    world.opens(WindowName::RANK_PANEL, page);
}};
