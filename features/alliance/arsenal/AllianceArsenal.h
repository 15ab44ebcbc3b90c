/*
 * Keeps the alliance's technologies and their work queue, and declares the actions on them. The
 * data comes from the server, and the panel and its cards read it from the one static dataManager.
 */
#pragma once
#include "game/core/GameDataManager.h"
#include "game/protocol/Arsenal.h"
#include "game/troops/TechPanel.h"
#include "game/window/Request.h"

// The alliance's technologies, which strengthen those of every member's city.
class AllianceArsenalDataManager : public DataManager<AllianceArsenalDataManager, IDataManager::withAlliance> {
 public:
  std::vector<U10250List> armyInfo;
  TechQueue queue{.full = 6 * 3600};
};

struct AllianceArsenalFacade {
  static void init();
  static inline AllianceArsenalDataManager dataManager;
  static Request<P10251, U10251> raise;
  // Distinct only while tech stays below 10: troop 3 with tech 2 gives 32, but 1 with 10 and 2
  // with 0 both give 20.
  static constexpr int keyOf(uint32_t troop, uint32_t tech) { return static_cast<int>(troop * 10 + tech); }
  static void upgrade(const U10250List& technology, BitmapButton* button);  // or says why not
  static void offerToClear();
};
