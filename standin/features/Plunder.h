#pragma once
#include "standin/battle/Battle.h"

namespace standin {
bool raid(Player& city, Player& by, BattleArmy army,
          ServerTime when = {});  // whether the city was plundered; its lord has a report
}
