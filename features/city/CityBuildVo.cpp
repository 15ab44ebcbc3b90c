/*
 * Works out a stock on demand from the last reported amount, the seconds since and timeOut per
 * minute, capped at volume.
 */
#include "features/city/CityBuildVo.h"

void CityBuildVo::restock(uint32_t store) {
  store_ = store;
  since_ = Clock::now();
}

Amount CityBuildVo::store() const {
  const auto seconds = static_cast<int64_t>(Seconds(Clock::now() - since_).count);
  const Amount grown = isHarvest() ? seconds * outConfig().timeOut / 60 : 0;
  return std::min(store_ + grown, volume);
}
