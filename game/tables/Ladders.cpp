/*
 * Defines the two ladder tables; towerData loads at start, tower2Data on first use.
 */
#include "game/tables/Ladders.h"

decltype(towerData) towerData{"tower_data"};
decltype(tower2Data) tower2Data{"tower2_data", TableFile::OnFirstUse};
