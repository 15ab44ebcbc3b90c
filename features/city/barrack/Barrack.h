#pragma once
#include "game/core/GameDataManager.h"
#include "game/protocol/Welfare.h"
#include "game/troops/RecruitCard.h"

// The city's barracks. Every battle draws on them.
class BarrackDataManager : public DataManager<BarrackDataManager> {
 public:
  std::vector<U11200TroopFreeCnt> freeCnt;  // of today
  int freeRecruits() const { return freeCnt.empty() ? 0 : static_cast<int>(freeCnt.front().cnt); }
};

struct BarrackFacade {
  static void init();
  static inline BarrackDataManager dataManager;
  static Recruits recruits();
  static constexpr Amount coinPrice(Amount troops) { return (troops + 9) / 10; }
  static void recruit(int kind, BitmapButton* button = nullptr);  // or says why not
  static void fill();                                             // at once, for a battle
};
