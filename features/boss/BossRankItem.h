#pragma once
#include "game/list/PlayerItem.h"
#include "game/protocol/Boss.h"

// The ranked ones among them, the first first; none beyond the place `last`.
std::vector<U12420RoleList> bestTen(std::vector<U12420RoleList> players, uint32_t last = 255);

// Who has done a boss the most harm. Data: U12420RoleList
class BossRankItem : public PlayerItem {
 public:
  static constexpr Column columns[] = {{"排名", 0, 88},
                                       {"玩家", 84, 222, Style::name},
                                       {"攻击次数", 310, 100, Style::body.middle().brush()},
                                       {"总伤害", 420, 160, Style::body.middle().brush()}};
  static constexpr const char* none = "尚无人上榜，主公可为先锋";
  void update() override;

 protected:
  BossRankItem(Point size, uint32_t accent, const char* laurel, const char* window);

 private:
  const char* window_;
  GameText& cnt_ = cell(columnOf(columns, "攻击次数"));
  GameText& dmg_ = cell(columnOf(columns, "总伤害"));
};
