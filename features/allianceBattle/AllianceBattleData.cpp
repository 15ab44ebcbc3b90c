/*
 * Stores what the server tells of the war and derives the rankings, queues, strengths and the
 * player's state from it. Alliances and roles are merged into maps by id, while the list of
 * alliances is rebuilt with each message that brings one. Cities come from the config table on
 * first use and are then given the server's data. Their queues hold player ids, which the queries
 * look up among the roles, so a city can name players whose role hasn't arrived yet. A summary
 * with status 0 clears all this except the player's own record.
 */
#include "features/allianceBattle/AllianceBattleData.h"

#include <algorithm>

#include "game/core/GameManager.h"

namespace {
constexpr size_t leastRows = 5;  // of a city's queues
constexpr uint64_t siege = 3;    // times the holder's troops

// The sort is stable, so equal credits keep the server's order, yet they still get different
// places: credits 30, 50, 50 become 50, 50, 30 with the places 1, 2, 3. The records come by value
// because they are moved out.
template <class Record>
std::vector<AllianceBattleRankVo<Record>> ranked(std::vector<Record> records) {
  std::ranges::stable_sort(records, std::greater(), &Record::credits);
  std::vector<AllianceBattleRankVo<Record>> ranks;
  for (Record& record : records) ranks.push_back({static_cast<int>(ranks.size()) + 1, std::move(record)});
  return ranks;
}
}  // namespace

auto AllianceBattleDataManager::roleRankList() const -> std::vector<AllianceBattleRankVo<U13051RoleList>> {
  // A copy is sorted, so the stored message keeps its own order. Before it has arrived the ranking
  // is empty.
  return ranked(u13051 ? u13051->roleList : std::vector<U13051RoleList>());
}

auto AllianceBattleDataManager::clanRankList() const -> std::vector<AllianceBattleRankVo<U13052ClanList>> {
  return ranked(u13052 ? u13052->clanList : std::vector<U13052ClanList>());
}

void AllianceBattleProceedDataManager::setJoinAllianceData(const U13000& summary) {
  if (summary.status == 0) {
    // The player's record is taken out before dispose() and put back afterwards, because the
    // result of the war still needs it. It goes at the start of the next one, in warBegins().
    auto own = std::move(myJoinRoleVo);
    dispose();
    myJoinRoleVo = std::move(own);
  }
  alliances_.clear();
  for (const U13000Sign& sign : summary.sign) {
    // Starts from what is known of the alliance, since the summary brings only some fields. A
    // realm told earlier by a 13001 thus survives; an alliance first met here has none yet.
    AllianceBattleJoinClanVo alliance = known_[sign.clan];
    alliance.clan = sign.clan, alliance.name = sign.name, alliance.leaderName = sign.leaderName;
    alliance.troops = sign.troops, alliance.troopsMax = sign.troopsMax;
    list(std::move(alliance));
  }
}

void AllianceBattleProceedDataManager::setJoinAllianceData(const U13001& alliances) {
  // Only the list is emptied. An alliance that this message leaves out stays in known_, so
  // getJoinClanVo() still finds it.
  alliances_.clear();
  for (const U13001ClanList& alliance : alliances.clanList) list(alliance);
}

void AllianceBattleProceedDataManager::list(AllianceBattleJoinClanVo alliance) {
  known_[alliance.clan] = alliance;
  alliances_.push_back(std::move(alliance));
}

void AllianceBattleProceedDataManager::setJoinRoleData(const U13002& roles) {
  // Roles are merged, so a message about a few players leaves the others as they were.
  for (const U13002RoleList& role : roles.roleList) roles_[role.player] = role;
  // The own record is looked up among all known roles, not just those of this message, and copied.
  // Later changes in roles_ reach the copy only through this method.
  const AllianceBattleJoinRoleVo* own = getJoinRoleVo(GameManager::self());
  myJoinRoleVo = own ? std::optional(*own) : std::nullopt;
}

void AllianceBattleProceedDataManager::setCityBuildData(const U13003& cities) {
  // The cities must exist before the search, or the first message would find none and its data
  // would be lost. Cities that aren't named keep their data, and ids that the table lacks are
  // skipped.
  buildList();
  for (const U13003CityList& data : cities.cityList) {
    const auto city = std::ranges::find(builds_, static_cast<int>(data.id), [](const auto& build) { return build.is.id; });
    if (city != builds_.end()) city->buildData = data;
  }
}

void AllianceBattleProceedDataManager::warBegins() { myJoinRoleVo.reset(); }

const AllianceBattleJoinClanVo* AllianceBattleProceedDataManager::getJoinClanVo(const ClanId& clan) const {
  const auto found = known_.find(clan);
  return found == known_.end() ? nullptr : &found->second;
}

const AllianceBattleJoinRoleVo* AllianceBattleProceedDataManager::getJoinRoleVo(const PlayerId& player) const {
  const auto found = roles_.find(player);
  return found == roles_.end() ? nullptr : &found->second;
}

std::vector<AllianceBattleJoinClanVo> AllianceBattleProceedDataManager::alliancesOf(uint32_t realm) const {
  std::vector<AllianceBattleJoinClanVo> side;
  std::ranges::copy_if(alliances_, std::back_inserter(side), [&](const auto& alliance) { return alliance.realm == realm; });
  return side;
}

std::vector<const AllianceBattleJoinRoleVo*> AllianceBattleProceedDataManager::topKillers(size_t most) const {
  std::vector<const AllianceBattleJoinRoleVo*> players;
  for (const auto& [id, role] : roles_) {
    if (!role.isNpc) players.push_back(&role);
  }
  // Only the first places are put in order, and never more than there are players. With most = 3
  // and kills of 0, 4 and 0 the result is 4, 0, 0: players without kills fill up the places as
  // long as the first has some. The pointers lead into roles_ and are good only while its entries
  // stay.
  const size_t count = std::min(most, players.size());
  std::ranges::partial_sort(players, players.begin() + static_cast<ptrdiff_t>(count), std::greater(),
                            [](const auto* role) { return role->killNum; });
  players.resize(count);
  if (!players.empty() && !players.front()->killNum) players.clear();
  return players;
}

bool AllianceBattleProceedDataManager::serves() const {
  // Before the player has a role any alliance will do; afterwards it must be the one under which
  // he fights.
  return GameManager::alliance && (!myJoinRoleVo || myJoinRoleVo->clan == GameManager::alliance.clan);
}

bool AllianceBattleProceedDataManager::myClanIsJoin() const {
  return GameManager::alliance && getJoinClanVo(GameManager::alliance.clan);
}

const std::vector<AllianceBattleBuildVo>& AllianceBattleProceedDataManager::buildList() {
  // Filled only while empty. Later messages change the cities in place, so pointers to them hold
  // until the list is cleared.
  if (builds_.empty()) {
    for (const AllianceBattleCityConfig& row : clanWarCity.rows()) builds_.push_back({row, {}});
  }
  return builds_;
}

const AllianceBattleBuildVo* AllianceBattleProceedDataManager::getBuildVo(int id) {
  const auto found = std::ranges::find(buildList(), id, [](const auto& build) { return build.is.id; });
  return found == builds_.end() ? nullptr : &*found;
}

const AllianceBattleBuildVo* AllianceBattleProceedDataManager::oneselfVo() {
  return myJoinRoleVo ? getBuildVo(static_cast<int>(myJoinRoleVo->cityId)) : nullptr;
}

const AllianceBattleBuildVo* AllianceBattleProceedDataManager::campVo(uint32_t realm) {
  const auto found =
      std::ranges::find_if(buildList(), [&](const auto& build) { return build.is.isBaseOf(static_cast<int>(realm)); });
  return found == builds_.end() ? nullptr : &*found;
}

uint64_t AllianceBattleProceedDataManager::troopsOf(const std::vector<U13003AtkRole>& queue) const {
  uint64_t troops = 0;
  for (const U13003AtkRole& waiting : queue) {
    // A queued player whose role isn't known counts as 0, so the sum can be too low until his role
    // arrives.
    if (const AllianceBattleJoinRoleVo* role = getJoinRoleVo(waiting.player)) troops += role->troops;
  }
  return troops;
}

bool AllianceBattleProceedDataManager::isSiege(const AllianceBattleBuildVo& city) const {
  if (!city.buildData) return false;
  const uint64_t attack = troopsOf(city.buildData->atkRole), defend = troopsOf(city.buildData->defRole);
  // Outside a fight, an empty side would make any strength count as more than three times as much,
  // so both must have troops.
  if (!city.isFighting() && (!attack || !defend)) return false;
  // The holder's troops are multiplied rather than the others divided, which also works for 0.
  // Against 100 defenders in their own city, 300 attackers are no siege but 301 are. A city that
  // nobody holds is judged as if the defenders held it.
  return city.realm() == WarRealm::ATTACK ? defend > siege * attack : attack > siege * defend;
}

AllianceBattleProceedDataManager::State AllianceBattleProceedDataManager::oneSelfState() {
  const AllianceBattleBuildVo* city = oneselfVo();
  if (!city || !city->buildData) return State::moving;
  // myJoinRoleVo is set here, because oneselfVo() returns null without it.
  const bool own = city->realm() == myJoinRoleVo->realm;
  if (!own) return city->isFighting() ? State::fighting : State::queuing;
  const auto& others = city->realm() == WarRealm::ATTACK ? city->buildData->defRole : city->buildData->atkRole;
  // In a city of his own side the player stands or queues, even while a fight goes on there; the
  // fighting state is kept for cities that his side doesn't hold.
  return others.empty() ? State::standing : State::queuing;
}

AllianceBattleClash AllianceBattleProceedDataManager::clashOf(const AllianceBattleBuildVo& city) const {
  if (!city.buildData) return {};
  // In the order of arrival; who is queued but not yet known comes last.
  const auto line = [this](const std::vector<U13003AtkRole>& queue) {
    std::vector<std::optional<AllianceBattleJoinRoleVo>> roles;
    for (const U13003AtkRole& waiting : queue) {
      const AllianceBattleJoinRoleVo* role = getJoinRoleVo(waiting.player);
      // Unknown players keep an empty place, so the number of rows matches the length of the
      // queue.
      roles.push_back(role ? std::optional(*role) : std::nullopt);
    }
    std::ranges::stable_sort(roles, {}, [](const auto& role) { return role ? uint64_t{role->queueId} : UINT64_MAX; });
    return roles;
  };
  const auto attack = line(city.buildData->atkRole), defend = line(city.buildData->defRole);
  std::vector<U13003BattleLog> logs = city.buildData->battleLog;
  std::ranges::stable_sort(logs, {}, &U13003BattleLog::idx);
  AllianceBattleClash clash{.attkTotalTroops = troopsOf(city.buildData->atkRole),
                            .defTotalTroops = troopsOf(city.buildData->defRole)};
  const size_t filled = std::max(attack.size(), defend.size());
  // The longer queue sets the number of rows, but there are at least five. Seven attackers against
  // two defenders give seven rows, five of them without a defender; one against one gives five
  // rows, four of them empty.
  clash.list.resize(std::max(filled, leastRows));
  for (size_t i = 0; i < filled; ++i) {
    if (i < attack.size()) clash.list[i].atkVo = attack[i];
    if (i < defend.size()) clash.list[i].defVo = defend[i];
    // Logs are matched by position after sorting by idx. Those beyond the filled rows are dropped:
    // with two filled rows and four logs, the first two are shown.
    if (i < logs.size()) clash.list[i].battleLog = logs[i];
  }
  return clash;
}

uint32_t AllianceBattleProceedDataManager::stratagems(uint32_t type) const {
  uint32_t used = 0;
  if (myJoinRoleVo) {
    for (const U13002Buff& buff : myJoinRoleVo->buff) used = buff.type == type ? buff.cnt : used;
  }
  return used;
}
