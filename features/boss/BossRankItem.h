#pragma once
#include "game/list/PlayerItem.h"
#include "game/protocol/Boss.h"

// The ranked ones among them, the first first; none beyond the place `last`.
std::vector<U12420RoleList> bestTen(std::vector<U12420RoleList> players, uint32_t last = 255);

// What stands in the place of a ranking that is still empty.
Ref<Sprite> emptyRanking(const char* sign, const Rect& list);

// Who has done a boss the most harm. Data: U12420RoleList
class BossRankItem : public PlayerItem {
 public:
  struct Columns {
    float cnt, dmg;  // where they begin
  };
  void update() override;

 protected:
  BossRankItem(Point size, uint32_t accent, const char* laurel, const Columns& columns, const char* window);

 private:
  const char* window_;
  GameText &cnt_, &dmg_;
};
