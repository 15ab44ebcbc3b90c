#pragma once
#include <array>
#include <map>
#include <optional>

#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/protocol/GateLadder.h"
#include "game/protocol/Ranking.h"
#include "game/tables/Ladders.h"

class BitmapButton;

// The gate ladder and the thousand-storey tower: one army climbs from gate to gate and keeps its wounds. Both work the same, each
// with figures of its own.
enum class LadderKind { THROUGH = 1, CLIMBTOWER };

namespace LadderMsg {  // data: whose
inline constexpr Msg<LadderKind> STATE{"throughupdate_through_step"};
inline constexpr Msg<LadderKind> SWEEP{"throughstart_wipe_out_step"};  // the next step of a sweep is on its way, or it has ended
inline constexpr Msg<LadderKind> LINE_UP{"ThroughEmbattleMsgembattle_update"};
inline constexpr Msg<LadderKind> RANKING{"throughrank_data_loaded"};
inline constexpr Msg<LadderKind> REWARD{"throughreward_get"};  // of the rank
}  // namespace LadderMsg

struct LadderFigures {
  LadderKind kind;
  int systemOpen, icon, battle;
  const char *panel, *selectPanel, *rankPanel;
  GateTable& gates;
  std::array<int, 3> prizes;  // the rewards that the line-up tells of
  const char* greeting;       // before there is a line-up
};

class Ladder : public IDataManager {
 public:
  static constexpr int eliteDistance = 15, stepFood = 250;
  static constexpr Milliseconds pace = 1000;  // of a sweep
  const LadderFigures is;

  // The run. Until the server has told of it, it is all zeros and nothing can be done.
  const U12200& run() const;
  int last() const { return static_cast<int>(run().lastLevel); }  // gate that is cleared
  int best() const { return static_cast<int>(run().maxLevel); }
  int highest() const;
  int current() const { return std::min(last() + 1, highest()); }  // the gate to fight
  const GateRow& gate() const { return is.gates.row(current()); }
  int resets() const { return static_cast<int>(remaining(run().dayAllCnt, run().dayCnt)); }
  bool mayFight() const;
  bool canFight() const { return last() < highest() && mayFight(); }
  bool canSweep() const { return last() < best(); }
  std::map<int, int64_t> owed() const;  // what the cleared gates pay, by its kind
  std::vector<int> counted() const;     // the kinds whose sums the player sees
  bool hasReward() const;

  // The army, as the server keeps it.
  const U12202& lineUp() const;
  bool isLineUpKnown() const { return state_.lineUp.has_value() && state_.logged; }
  int hpPer(uint32_t cardId) const;  // 100 until it has fought
  bool isDead(uint32_t cardId) const;
  bool serves(int32_t cardId) const;  // he stands in the line-up

  const std::vector<U11109RankList>& ranking() const { return state_.ranking; }
  const U11121& reward() const { return state_.reward; }
  bool isRewardWaiting() const { return !state_.reward.isGet && !state_.reward.gain.empty(); }
  std::string rankTips() const;

  bool isSweeping() const { return sweepsTo_ > 0; }
  bool takesOrders() const;  // tells the player why not: it sweeps
  void sweep(int gate);      // up to this one
  void stopSweep();

  void askAll();  // what the login asks for, when it hasn't come
  virtual void askLog() = 0;
  virtual void askRanking() = 0;
  virtual void importTroops(BitmapButton* button) = 0;
  virtual void save(const std::vector<P12205ArmyList>& army) = 0;
  virtual void reset(BitmapButton* button) = 0;
  virtual void collect(BitmapButton* button) = 0;
  virtual void claimRank(BitmapButton* button) = 0;
  void fight();
  bool isGoingToFight() const { return goesToFight_; }  // asked for, and the battle has not begun

  void dispose() override;

 protected:
  explicit Ladder(const LadderFigures& figures) : is(figures) {}
  virtual void askState() = 0;
  virtual void askLineUp() = 0;
  virtual void askReward() = 0;
  virtual bool step(int type, int gate) = 0;  // false while it is on its way
  enum { FIGHT = 1, SWEEP };

  void take(const U12200& run);
  void take(const U12201& log);
  void take(const U12202& lineUp);
  void take(const U11109& ranking);
  void take(const U11121& reward);
  void stepped(int type);
  void stepFailed(int type);
  void battleBegins();
  void claimed();

 private:
  friend struct LadderFacade;
  void opened();
  void goOn();
  void paced();
  void noBattle();

  struct State {
    std::optional<U12200> run;
    std::map<int, bool> collected;
    std::map<uint32_t, U12201ArmyLog> log;  // by card
    bool logged = false;
    std::optional<U12202> lineUp;
    std::vector<U11109RankList> ranking;
    U11121 reward;
  } state_;
  int sweepsTo_ = 0;
  bool accepted_ = false, paces_ = false, goesToFight_ = false;
};

struct LadderFacade {
  static void init();
  static Ladder& of(LadderKind kind);
  static inline LadderKind embattleType = LadderKind::THROUGH;  // whose line-up the editor shows
  static Ladder& current() { return of(embattleType); }
  static void openEmbattle(LadderKind kind);  // once the heads of both armies are there
  static bool serves(int32_t cardId);         // in either line-up
};
