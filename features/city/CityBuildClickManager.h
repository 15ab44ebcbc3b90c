#pragma once
#include "features/city/CityBuildVo.h"

namespace CityBuildClickManager {
void clickTo(const CityBuildVo& building);  // opens its window; a ruin can be rebuilt
}
