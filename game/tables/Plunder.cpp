/*
 * Defines the table of plundering costs by level, read on first use.
 */
#include "game/tables/Plunder.h"

decltype(pvpData) pvpData{"pvp_data", TableFile::OnFirstUse};
