#pragma once
#include <functional>

#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/goods/ArmyVo.h"
#include "game/protocol/BattleEnd.h"

// A line of what a battle has brought or cost.
struct SettlementResultVo {
  int assetsType = 0;  // a GoodsType, or one of the extra results
  Amount assetsNum = 0;
  std::string signShow;
};
inline auto identityOf(const SettlementResultVo& is) { return is.assetsType; }

// What may help after a defeat.
struct SettlementPromoteVo {
  std::string title, icon, gotoView;
};
inline auto identityOf(const SettlementPromoteVo& is) { return is.gotoView; }

// What one unit has done.
struct HarmCountHeroVo {
  Ref<ArmyVo> armyVo;
  Amount damage = 0, maxHarm = 0;  // maxHarm: the most that any unit of the battle has done
};
inline auto identityOf(const HarmCountHeroVo& is) { return is.armyVo; }

// How the last battle has ended, until the next one has.
class SettlementDataManager : public DataManager<SettlementDataManager> {
 public:
  void setData(const U10530& result) { result_ = result; }
  const U10530& result() const { return result_; }
  bool won() const { return result_.ret; }
  std::vector<SettlementResultVo> resultList() const;
  std::vector<SettlementPromoteVo> promoteList() const;  // only what is there already
  std::vector<HarmCountHeroVo> attkList() const { return harm(result_.atkUnits); }
  std::vector<HarmCountHeroVo> defList() const { return harm(result_.defUnits); }

 private:
  std::vector<HarmCountHeroVo> harm(const std::vector<U10530AtkUnits>& units) const;
  U10530 result_;
};

struct SettlementFacade {
  static void init();
  static inline SettlementDataManager dataManager;

  static bool canAgain();  // after a defeat
  static void again();     // leaves for the same fight, or back to where it was started
};
