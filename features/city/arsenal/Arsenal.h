#pragma once
#include "game/core/GameDataManager.h"
#include "game/protocol/Arsenal.h"
#include "game/troops/TechPanel.h"

// The city's arsenal: a technology for each of the seven troops.
class ArsenalDataManager : public DataManager<ArsenalDataManager> {
 public:
  std::vector<U10200List> armyInfo;
  TechQueue queue{.full = 3 * 3600};
};

struct ArsenalFacade {
  static constexpr int highest = 150;
  static void init();
  static inline ArsenalDataManager manager;
  static void upgrade(const U10200List& technology, BitmapButton* button);  // or says why not
  static void offerToClear();
};
