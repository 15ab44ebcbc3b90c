/*
 * Builds the figures' path from the unit's attack row.
 */
#include "game/goods/ArmyVo.h"

#include "game/assets/Asset.h"

std::string ArmyVo::assetsUrl() const { return Asset::url + "army/" + atkConfig().assetsId + Asset::SUFFIX; }
