#include <algorithm>

#include "features/boss/BossRankItem.h"
#include "features/boss/worldBoss/WorldBoss.h"
#include "game/core/GameManager.h"
#include "game/core/ServerClock.h"
#include "game/tables/PlayerNameData.h"
#include "runtime/core/Random.h"

namespace {
constexpr size_t feedLines = 3;
constexpr struct {
  int fight, gold;  // percent, and what the next step costs
} inspirations[] = {{100, 50}, {115, 100}, {130, 300}, {150, 0}};

auto inspiration(uint32_t count) { return count < std::size(inspirations) ? inspirations[count] : inspirations[0]; }
}  // namespace

int64_t WorldBossInfo::reviveTime() const { return ServerClock::left(reviveTs); }
int WorldBossInfo::inspireFight() const { return inspiration(own.inspireCnt).fight; }
int WorldBossInfo::tipInspireFight() const { return inspiration(own.inspireCnt + 1).fight; }
int WorldBossInfo::inspireGold() const { return own.inspireCnt < std::size(inspirations) ? inspiration(own.inspireCnt).gold : 0; }

std::string WorldBossPlayerVo::harmRatio(uint32_t allHp) const {
  char text[32];
  std::snprintf(text, sizeof text, "[%.2f%%]", allHp ? 100.0 * harm / allHp : 0.0);
  return text;
}

void WorldBossDataManager::addPlayerData(const std::vector<U12401List>& players) {
  for (const U12401List& record : players) {
    const auto [place, isNew] = players_.try_emplace(record.player);
    place->second = {record.player, record.name, record.dmg};
    if (isNew) greet(place->second);
  }
  App::gameBus.sendMsg(WorldBossMsg::UPDATE_TOP_LIST);
}

// The feed tells of him, and an army on the map may bear his name.
void WorldBossDataManager::greet(const WorldBossPlayerVo& player) {
  if (joined_.size() == feedLines) joined_.erase(joined_.begin());
  joined_.push_back({player.name, Clock::now() + feedTime});
  App::timer.doLoop(200, {this, &WorldBossDataManager::feedTick});
  if (GameManager::isSelf(player.player) || names_.empty() || players_.size() >= MAX_ROLE_NUM) return;
  names_[oldestName_++ % names_.size()] = player.name;
}

void WorldBossDataManager::feedTick() {
  std::erase_if(joined_, [](const Joined& line) { return line.until <= Clock::now(); });
  if (joined_.empty()) App::timer.clearTimer({this, &WorldBossDataManager::feedTick});
  App::gameBus.sendMsg(WorldBossMsg::UPDATE_GOTO_BATTLE_LIST);
}

std::vector<std::string> WorldBossDataManager::gotoBattleList() const {
  std::vector<std::string> names;
  for (const Joined& line : joined_) names.push_back(line.name);
  return names;
}

std::vector<WorldBossPlayerVo> WorldBossDataManager::top10List() const {
  std::vector<const WorldBossPlayerVo*> all;
  for (const auto& [id, player] : players_) all.push_back(&player);
  const auto count = static_cast<ptrdiff_t>(std::min<size_t>(10, all.size()));
  std::ranges::partial_sort(all, all.begin() + count, std::greater(), [](const auto* player) { return player->harm; });
  std::vector<WorldBossPlayerVo> best;
  for (auto place = all.begin(); place != all.begin() + count; ++place) best.push_back(**place);
  return best;
}

WorldBossPlayerVo WorldBossDataManager::myPlayerVo() const {
  const auto own = players_.find(GameManager::self());
  return own == players_.end() ? WorldBossPlayerVo() : own->second;
}

std::string WorldBossDataManager::randomName() const {
  return names_.empty() ? PlayerNameData::getRandomName2() : names_[static_cast<size_t>(Random::below(MAX_ROLE_NUM))];
}

void WorldBossDataManager::begin() {
  while (names_.size() < MAX_ROLE_NUM) names_.push_back(PlayerNameData::getRandomName2());
}

void WorldBossDataManager::leave() {
  players_.clear(), joined_.clear();
  isEnterActive = false;
}

void WorldBossRankingDataManager::setRankingData(const U12420& ranking) {
  rankingVo = ranking;
  playerList = bestTen(ranking.roleList);
  const auto own = std::ranges::find(ranking.roleList, GameManager::self(), &U12420RoleList::player);
  myPlayerVo = own == ranking.roleList.end() ? std::nullopt : std::optional(*own);
}
