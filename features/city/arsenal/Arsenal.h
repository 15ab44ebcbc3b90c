#pragma once
#include "game/core/GameDataManager.h"
#include "game/protocol/Arsenal.h"
#include "game/troops/TechPanel.h"
#include "game/window/Request.h"

// The city's arsenal: a technology for each of the seven troops.
class ArsenalDataManager : public DataManager<ArsenalDataManager> {
 public:
  std::vector<U10200List> armyInfo;
  TechQueue queue{.full = 3 * 3600};
};

struct ArsenalFacade {
  static constexpr int highest = 150;
  static void init();
  static inline ArsenalDataManager dataManager;
  static Request<P10201, U10201> raise;
  static void upgrade(const U10200List& technology, BitmapButton* button);  // or says why not
  static void offerToClear();
};
