#pragma once
#include "features/city/CityBuildVo.h"

// Where the harvest of the farm or the market goes.
struct CityStore {
  int goodsType, held, max;
};
CityStore storeOf(const CityBuildVo& building);

// Brings it in; asks first when a part of it would be lost.
void clickHarvest(const CityBuildVo& building);
