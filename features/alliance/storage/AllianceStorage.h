#pragma once
#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/tables/Alliance.h"
#include "game/ui/BitmapButton.h"

namespace AllianceStorageMsg {
inline constexpr Msg<> ALLIANCE_STORAGE_LOADED{"alliance_storage_loaded"};
}

// What the player wants to give: silver or diamonds, never both.
struct Donation {
  static constexpr int coinGap = 10000, goldGap = 10, mostCoin = 1000000, mostGold = 10000;
  int coin = 0, gold = 0;

  int total() const { return coin / coinGap + gold; }  // supplies for the alliance
  int contribution() const { return total() * 20; }    // for himself
  std::string refusal() const;                         // empty: he may
  static int raised(int value, int gap, int most) { return std::min(value + gap, most); }
  static int lowered(int value, int gap) { return value < gap ? 0 : value - gap; }
};

// The alliance's treasury, as the player sees it.
class AllianceStorageManager : public DataManager<AllianceStorageManager> {
 public:
  Amount curVal = 0;       // contribution earned today by giving
  bool salaryGet = false;  // it has been drawn
};

struct AllianceStorageFacade {
  static void init();
  static inline AllianceStorageManager dataManager;
  static int levelOf(int building);  // an AllianceBuildType; 0: nothing is known of it
  static int coinMax();              // the supplies that it holds
  static int contriMax();            // today, for a lord of this level
  static std::vector<RewardTuple> salary();
  static void give(const Donation& donation, BitmapButton* button);  // asks first, or says why not
  static void drawSalary(BitmapButton* button);
};
