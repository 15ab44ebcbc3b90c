#pragma once
#include "game/core/GameManager.h"
#include "game/tables/Table.h"
#include "game/tables/Texts.h"

// What a VIP level grants.
namespace VipFunctionType {
inline constexpr const char *QUEUE_CD = "b_queue_cd", *STORAGE_VOLUME = "volume";  // factors
inline constexpr const char *FOOD_BUY_CNT = "food_buy_cnt", *MATCH_BUY_CNT = "level_buy_cnt", *EXPLORATION_CNT = "explore_cnt",
                            *EXPLORATION_BUY_CNT = "explore_buy_cnt", *SNATCH_BUY_CNT = "snatch_buy_cnt",
                            *CLAN_CLEAN_CD = "clan_clean_cd";
inline constexpr const char* CLAN_WAR_BUFF_CNT = "clan_war_buff_cnt_";  // and the stratagem's number
}  // namespace VipFunctionType

struct VipConfig {
  std::string funType;
  int32_t level = 0;
  std::string val;
  void wire(auto& io) { io.str(funType).i32(level).str(val); }
};

class VipConfigManager : public Table<&VipConfig::funType, &VipConfig::level> {
 public:
  using Table::Table;
  // At the player's level, unless another is given. A missing row grants nothing: 0 times, factor 1.
  int count(std::string_view funType, int level = GameManager::playerVo->vipLev);
  double factor(std::string_view funType, int level = GameManager::playerVo->vipLev);
  int vipMaxLevel();
};
// What a VIP level asks for, and what it gives at once.
struct VipInfoRow {
  int32_t lev = 0, moGold = 0;  // moGold: diamonds recharged until then
  std::string content;          // its privileges, parted by "|"
  RewardText reward;
  void wire(auto& io) { io.i32(lev, moGold).str(content, reward); }
};
extern Table<&VipInfoRow::lev> vipInfo;

extern VipConfigManager vipData;
