#pragma once
#include <deque>
#include <optional>

#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/protocol/SideAdventures.h"
#include "game/tables/Adventures.h"
#include "game/window/Request.h"

namespace ExplorationEvent {
inline constexpr Msg<> LIST_UPDATE{"list_update"};          // the counts and finds have come
inline constexpr Msg<> EXPLORE_SUCCEED{"explore_succeed"};  // explorationResultVo has, its find not yet
inline constexpr Msg<> EXPLORE_REFUSED{"explore_refused"};  // or nobody has answered
}  // namespace ExplorationEvent

// A find that still waits.
struct ExplorationListVo {
  uint32_t idx = 0;
  ServerTime ts;  // since then
  const ExplorationInfo& info() const { return explorationData.row(static_cast<int>(idx)); }
  ServerTime end() const { return {ts.seconds + static_cast<uint32_t>(info().out_cd)}; }
  bool isStage() const;  // else a shop, or nothing that could be entered
};

// An opening in the list of finds: only hidden stages and the shop stand in one.
struct ExplorationSlot {
  std::optional<ExplorationListVo> find;
  bool isNewest = false;
};
inline auto identityOf(const ExplorationSlot& is) { return is.find ? is.find->idx : 0; }

struct ExplorationPanelVo {
  int cnt = 0, dayBuyNum = 0;  // explorations left and purchases made today
  int maxCnt() const;
  std::string exploreTx() const { return std::to_string(cnt) + "/" + std::to_string(maxCnt()); }
  int maxBuyNum() const;
  bool ifBeyondCapacity() const;  // the stores may not hold what the next one brings
};

struct ExplorationDataManager : DataManager<ExplorationDataManager> {
  static constexpr int initCnt = 20;  // a day, without VIP
  static constexpr size_t mostRecords = 15;
  static constexpr const char* gained = "探险获得";  // all that is said of an exploration that has brought nothing

  std::optional<ExplorationPanelVo> explorationVo;  // none before the first state
  std::vector<ExplorationListVo> explorationList;   // the oldest first
  U11605 explorationResultVo;                       // of the last exploration
  std::deque<Html> recordList;                      // what came of the last ones

  void setState(const U11600& state);
  void setResult(const U11605& result);
  bool hadStore() const;                       // the mystery shop has been found
  std::vector<ExplorationSlot> slots() const;  // six, or as many as it takes
};

// Off into the wilds: a number of times a day, for silver, food and what else lies on the way.
struct ExplorationFacade {
  static void init();
  static inline ExplorationDataManager dataManager;
  // Until the state follows nobody knows the new counts.
  static Request<P11605, U11600, U11605> explore;
  static Request<P11606, U11600, U11606> buy;
};
