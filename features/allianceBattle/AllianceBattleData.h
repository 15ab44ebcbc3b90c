#pragma once
#include <map>
#include <optional>
#include <vector>

#include "game/core/GameDataManager.h"
#include "game/protocol/AllianceWar.h"
#include "game/tables/AllianceWar.h"
#include "runtime/core/Time.h"

namespace WarRealm {
inline constexpr uint32_t NONE = 0, ATTACK = 1, DEFEND = 2;
constexpr uint32_t enemyOf(uint32_t realm) { return realm == ATTACK ? DEFEND : ATTACK; }
}  // namespace WarRealm

using AllianceBattleJoinClanVo = U13001ClanList;  // until the server has told its side the realm is NONE
using AllianceBattleJoinRoleVo = U13002RoleList;

// A city of the map, and what the server has told of it.
struct AllianceBattleBuildVo {
  AllianceBattleCityConfig is;
  std::optional<U13003CityList> buildData;
  uint32_t realm() const { return buildData ? buildData->realm : WarRealm::NONE; }  // who holds it
  bool isFighting() const { return buildData && buildData->status == 1; }
  bool isContested() const { return buildData && !buildData->atkRole.empty() && !buildData->defRole.empty(); }
};

// One row of a city's queues: who stands against whom, and the fight that they have had.
struct AllianceBattleClashItemVo {
  std::optional<AllianceBattleJoinRoleVo> atkVo, defVo;
  std::optional<U13003BattleLog> battleLog;
};
inline auto identityOf(const AllianceBattleClashItemVo& is) {
  return std::pair(is.atkVo ? is.atkVo->player : PlayerId(), is.defVo ? is.defVo->player : PlayerId());
}
struct AllianceBattleClash {
  std::vector<AllianceBattleClashItemVo> list;
  uint64_t attkTotalTroops = 0, defTotalTroops = 0;
};

// The war as the server tells it. It begins and ends with the 13000s, but for the player's own deeds: the result counts them.
class AllianceBattleProceedDataManager : public DataManager<AllianceBattleProceedDataManager> {
 public:
  enum class State { moving, queuing, standing, fighting };

  std::optional<AllianceBattleJoinRoleVo> myJoinRoleVo;
  int targetClickId = 0;      // the city that the player has tapped
  Milliseconds nextCall = 0;  // to arms: not before

  void setJoinAllianceData(const U13000& summary);
  void setJoinAllianceData(const U13001& alliances);
  void setJoinRoleData(const U13002& roles);
  void setCityBuildData(const U13003& cities);
  void warBegins();  // what the player did in the last one is past

  const AllianceBattleJoinClanVo* getJoinClanVo(const ClanId& clan) const;  // null: it isn't at war
  const AllianceBattleJoinRoleVo* getJoinRoleVo(const PlayerId& player) const;
  const std::vector<AllianceBattleJoinClanVo>& applyAllianceList() const { return alliances_; }  // as the server lists them
  std::vector<AllianceBattleJoinClanVo> alliancesOf(uint32_t realm) const;
  std::vector<const AllianceBattleJoinRoleVo*> topKillers(size_t most) const;  // nobody while nobody has any
  bool myClanIsJoin() const;
  bool serves() const;  // he is still in the alliance for which he came

  const std::vector<AllianceBattleBuildVo>& buildList();
  const AllianceBattleBuildVo* getBuildVo(int id);  // null for no city
  const AllianceBattleBuildVo* targetClickVo() { return getBuildVo(targetClickId); }
  const AllianceBattleBuildVo* oneselfVo();             // where the player stands; null while he is on the road
  const AllianceBattleBuildVo* campVo(uint32_t realm);  // that side's base
  uint32_t enemyRealm() const { return myJoinRoleVo ? WarRealm::enemyOf(myJoinRoleVo->realm) : WarRealm::DEFEND; }

  bool isSiege(const AllianceBattleBuildVo& city) const;  // those outside are more than three times as strong
  State oneSelfState();
  AllianceBattleClash clashOf(const AllianceBattleBuildVo& city) const;
  uint32_t stratagems(uint32_t type) const;  // how often the player has used it in this war

  // The cities on the way from where he stands to the one he has tapped, both included; without one, nothing. It leads through
  // no enemy's city: where each way is blocked, it ends at the first of them.
  std::vector<int> selectPath();

 private:
  void list(AllianceBattleJoinClanVo alliance);
  bool isEnemys(int city);
  uint64_t troopsOf(const std::vector<U13003AtkRole>& queue) const;

  std::map<ClanId, AllianceBattleJoinClanVo> known_;  // also those that the last message didn't name
  std::vector<AllianceBattleJoinClanVo> alliances_;
  std::map<PlayerId, AllianceBattleJoinRoleVo> roles_;
  std::vector<AllianceBattleBuildVo> builds_;
};

// A ranked player or alliance: the first place is 1.
template <class Record>
struct AllianceBattleRankVo {
  int index = 0;
  Record data;
};
inline auto identityOf(const AllianceBattleRankVo<U13051RoleList>& is) { return is.data.player; }
inline auto identityOf(const AllianceBattleRankVo<U13052ClanList>& is) { return is.data.clan; }

// The war in short, and what is known in the lobby.
class AllianceBattleDataManager : public DataManager<AllianceBattleDataManager> {
 public:
  std::optional<U13000> u13000;
  int targetLabel = 0;  // the lobby's page

  std::optional<U13050> u13050;  // most kills, the enemy's base, most troops given
  std::optional<U13051> u13051;
  std::optional<U13052> u13052;
  std::vector<AllianceBattleRankVo<U13051RoleList>> roleRankList() const;
  std::vector<AllianceBattleRankVo<U13052ClanList>> clanRankList() const;

  bool isRunning() const { return u13000 && u13000->status == 1; }
  void forgetRankings() { u13050.reset(), u13051.reset(), u13052.reset(); }
};
