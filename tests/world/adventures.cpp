/*
 * Gives the lord finds, tales and beauties through the server's console, and opens the bronze
 * stage at three of its parts.
 */
#include "game/window/names/Adventures.h"
#include "features/adventures/beauties/BronzeStageView.h"
#include "features/adventures/tales/Tales.h"
#include "tests/support/World.h"

static const World::Part adventures{[](World& world) {
  for (const char* line : {"finds 1 2 3 4 5 6", "tales 42", "beauty 1 30", "beauty 2 12", "beauty 3 8", "give 18 700"})
    world.tell(line);
  for (const auto part : {BronzeStageContent::TERRACE, BronzeStageContent::PALACE, BronzeStageContent::TRAINING})
    world.opens(WindowName::BRONZE_STAGE_PANEL, part);
  // Set in the client directly, not told by the server.
  HeroStoryFacade::dataManager.target = 2;
}};
