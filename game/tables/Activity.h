#pragma once
#include "game/tables/Table.h"
#include "game/tables/Texts.h"

// The activities by their kind, which is also the id of the tab that shows one. Those below 11 are the client's own but for SHOW.
namespace ActivityType {
inline constexpr int NOTICE = 0, SIGN = 1, TROOPS = 3, INVITEFRIEND = 4, SPECIALGIFT = 5, CHARGEREBATE = 6, VIPGIFT = 7, SLOT = 8,
                     SHOW = 10, CHARGE_RATIO_FIRST = 11, CHARGE_RATIO = 12, UPLEV = 20, DAILY_FIRST_CHARGE = 101,
                     SINGLE_CHARGE = 102, TOTAL_CHARGE = 201, TOTAL_LOSS = 301, FIGHT_RANK = 401, ALLIANCE = 402,
                     SHOP_LIMIT_NUM = 501, SHOP_LIMIT_TIME = 502, TURNPLATE = 504;
inline constexpr int OPENTYPE = 1, NORMALTYPE = 2;  // the two groups: welfare and activities
}  // namespace ActivityType

// What the player gets for being there on so many days of a month.
struct ActivitySignConfig {
  int32_t month = 0, days = 0;
  RewardText reward;
  std::string desc;  // of the whole month, on its first row
  void wire(auto& io) { io.i32(month, days).str(reward, desc); }
};

class ActivityConfigManager : public Table<&ActivitySignConfig::month, &ActivitySignConfig::days> {
 public:
  using Table::Table;
  std::vector<ActivitySignConfig> getMonthSignList(int month);  // by days
};
extern ActivityConfigManager signData;
