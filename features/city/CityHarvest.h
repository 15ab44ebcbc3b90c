#pragma once
#include "features/city/CityBuildVo.h"

// Where the harvest of the farm or the market goes.
struct CityStore {
  int goodsType;
  Amount held, max;
};
CityStore storeOf(const CityBuildVo& building);

void harvest(int id);                            // brings it in, each after the one before
void clickHarvest(const CityBuildVo& building);  // asks first when a part of it would be lost
