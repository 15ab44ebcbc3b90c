#pragma once
#include "features/city/CityBuildVo.h"

// What stands between the player and a higher building. Whatever is in the way is told, or offered to be cleared.
namespace BuildUpgrade {
void request(const CityBuildVo& building);
void buy(const CityBuildVo& building);  // only asks for the price
}  // namespace BuildUpgrade
