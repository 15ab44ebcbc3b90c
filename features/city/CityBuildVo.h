#pragma once
#include "game/protocol/Message.h"
#include "game/tables/City.h"
#include "runtime/core/Ref.h"
#include "runtime/core/Time.h"

// One of the player's buildings, or somebody who walks about the city, as the server last described it.
class CityBuildVo : public Object {
 public:
  static constexpr int maxLevel = 150;

  int id = 0, baseId = 0;  // for a building both are its BuildId
  int level = 0;           // 0: the alliance's building is still a ruin
  Amount volume = 0;       // the most it stocks

  CityBuildVo() = default;
  explicit CityBuildVo(const auto& record) { setData(record); }
  void setData(const auto& record) {
    id = static_cast<int>(record.id), baseId = static_cast<int>(record.baseId), level = static_cast<int>(record.lev);
    volume = record.volume;
    restock(record.store);
  }

  bool isPeople() const { return baseId >= 400 && baseId <= 403; }
  bool isHarvest() const { return baseId == BuildId::FARM || baseId == BuildId::MARKET; }
  Amount store() const;  // ready to harvest

  const BuildRow& buildConfig() const { return buildData.row(id, level); }
  const BuildPointRow& pointConfig() const { return buildPos.row(id); }
  const BuildInfoRow& infoConfig() const { return buildInfo.row(id); }
  const HallInfoRow& hallConfig() const { return hallInfo.row(level); }
  const BuildOutRow& outConfig() const { return buildOut.row(id, level); }

 private:
  void restock(uint32_t store);

  uint32_t store_ = 0;  // at that time; it has grown since
  Milliseconds since_;  // by our own clock: the server's may be set back
};
