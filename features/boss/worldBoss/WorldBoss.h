#pragma once
#include <array>
#include <map>
#include <optional>

#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/protocol/Boss.h"
#include "game/window/Request.h"

// The world boss: for half an hour the armies of all players strike at one enemy. WORLD_BOSS_END_STOP, after which the map rests,
// stands in BattleFacade.h.
namespace WorldBossMsg {
inline constexpr Msg<> UPDATE_BOSS_HP{"WorldBossMsgupdate_boss_hp"};
inline constexpr Msg<> UPDATE_BOSS_INFO{"WorldBossMsgupdate_boss_info"};
inline constexpr Msg<> UPDATE_TOP_LIST{"WorldBossMsgupdate_top_list"};
inline constexpr Msg<> UPDATE_GOTO_BATTLE_LIST{"WorldBossMsgupdate_goto_battle_list"};
inline constexpr Msg<> UPDATE_BOSS_REVIVE_INFO{"WorldBossMsgupdate_boss_revive_info"};
inline constexpr Msg<> REVIVE_START{"WorldBossMsgrevive_start"};        // the own army is back at its start
inline constexpr Msg<> REVIVE_COMPLETE{"WorldBossMsgrevive_complete"};  // and marches again
inline constexpr Msg<> WORLD_BOSS_RANKING_UPDATE{"WorldBossMsgworld_boss_ranking_update"};
}  // namespace WorldBossMsg

// The event as the server has last told of it.
struct WorldBossInfo {
  U12400 event{.type = 1};
  uint32_t allHp = 0, nowHp = 0, roleNum = 0;
  U12402 own;
  ServerTime reviveTs;  // from when on the own army may march
  U12404 lastFight;

  bool isKill() const { return !event.nowHp; }
  int64_t reviveTime() const;  // seconds until then
  int inspireFight() const;    // percent
  int tipInspireFight() const;
  int inspireGold() const;  // the next step's price; 0: there is none
  const char* bossName() const { return event.type == 1 ? "董卓联军" : "南蛮势力"; }
};

struct WorldBossPlayerVo {
  PlayerId player;
  std::string name;
  uint32_t harm = 0;
  std::string harmRatio(uint32_t allHp) const;  // "[12.50%]"
};

class WorldBossDataManager : public DataManager<WorldBossDataManager> {
 public:
  static constexpr size_t MAX_ROLE_NUM = 90;  // names for the armies on the map
  static constexpr Milliseconds feedTime = 10000;

  WorldBossInfo worldBossInfo;
  bool isEnterActive = false;  // he has been on the map since the event began
  bool isWorldBoss() const { return worldBossInfo.event.isOpen; }

  void addPlayerData(const std::vector<U12401List>& players);
  std::vector<WorldBossPlayerVo> top10List() const;
  WorldBossPlayerVo myPlayerVo() const;

  std::vector<std::string> gotoBattleList() const;  // who has just joined, the first of them first
  std::string randomName() const;                   // for an army on the map

  void begin();  // the event runs
  void leave();  // who took part is forgotten, the event isn't

 private:
  struct Joined {
    std::string name;
    Milliseconds until;
  };
  void greet(const WorldBossPlayerVo& player);
  void feedTick();

  std::map<PlayerId, WorldBossPlayerVo> players_;
  std::vector<Joined> joined_;
  std::vector<std::string> names_;
  size_t oldestName_ = 0;
};

class WorldBossRankingDataManager : public DataManager<WorldBossRankingDataManager> {
 public:
  std::optional<U12420> rankingVo;
  std::vector<U12420RoleList> playerList;  // the ten best
  std::optional<U12420RoleList> myPlayerVo;
  void setRankingData(const U12420& ranking);
};

struct WorldBossFacade {
  static void init();
  static inline WorldBossDataManager dataManager;
  static inline WorldBossRankingDataManager rankManager;

  static void openWorldBossPanel();  // the map for who may fight, else the ranking; after the event, how it ended
  static void openRanking();         // asks for it, if it hasn't come yet
  static std::string whyNot();       // the player can't take part; empty when he can

  static void attack();
  static Request<P12411, U12402, U12411> autoAttack;
  static Request<P12412, U12403, U12412> revive;
  static Request<P12413, U12402, U12413> inspire;
};
