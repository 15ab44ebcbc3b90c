#include "features/city/CityBuildVo.h"

#include "game/core/ServerClock.h"

void CityBuildVo::restock(uint32_t store) {
  store_ = store;
  since_ = ServerClock::now;
}

int CityBuildVo::store() const {
  const int64_t seconds = ServerClock::passed(since_);
  const int64_t grown = isHarvest() ? seconds * outConfig().timeOut / 60 : 0;
  return static_cast<int>(std::min<int64_t>(store_ + grown, volume));
}
