#pragma once
#include "game/tables/Table.h"
#include "game/tables/Texts.h"

// The official ranks: each a band of prestige, with its salary and badge.
struct AdministrativeConfig {
  int32_t id = 0;  // a higher rank has a higher id
  std::string careerName;
  int32_t medalDown = 0, medalUp = 0;  // both within the band
  RewardText reward;
  int32_t show_num = 0, show_token = 0;  // the badge's digit and medal
  void wire(auto& io) { io.i32(id).str(careerName).i32(medalDown, medalUp).str(reward).i32(show_num, show_token); }
};

class AdministrativeConfigManager : public Table<&AdministrativeConfig::id> {
 public:
  using Table::Table;
  const AdministrativeConfig& getCareerByMedal(int64_t medal);  // outside all bands the nearest one
};
extern AdministrativeConfigManager administrative;

namespace AdministrativeUtil {
std::string careerOf(int64_t medal);  // "【亭长】"
// Pictures of the atlas "position".
std::string guanzhiType(int64_t medal);
std::string guanzhiNum(int64_t medal);
}  // namespace AdministrativeUtil
