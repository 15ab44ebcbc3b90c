/*
 * Defines the table of the lord's stars, read on first use.
 */
#include "game/tables/StarData.h"

decltype(starData) starData{"star_data", TableFile::OnFirstUse};
