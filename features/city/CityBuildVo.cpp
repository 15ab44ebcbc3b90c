#include "features/city/CityBuildVo.h"

void CityBuildVo::restock(uint32_t store) {
  store_ = store;
  since_ = Clock::now();
}

int CityBuildVo::store() const {
  const auto seconds = static_cast<int64_t>(Seconds(Clock::now() - since_).count);
  const int64_t grown = isHarvest() ? seconds * outConfig().timeOut / 60 : 0;
  return static_cast<int>(std::min<int64_t>(store_ + grown, volume));
}
