/*
 * Keeps the cities a player may plunder and answers the windows' questions about them. setData
 * merges each server batch into the cities by idx and marks the ones that have just fallen; the
 * map window clears those marks when it has shown them. A rival's army becomes hero cards through
 * heroList, on which dropNames builds. startCd and endCd frame the wait between two requests for
 * other cities.
 */
#include <algorithm>

#include "features/plunder/Plunder.h"
#include "game/core/GameManager.h"
#include "game/goods/GoodsUtils.h"
#include "game/tables/Plunder.h"
#include "game/tables/TypeCodes.h"

namespace {
constexpr Milliseconds coolDown = 2000;
// Place idx stands at index idx - 1, so idx 1 is at (62, 114) and idx 10 at (800, 450).
constexpr Point places[] = {{62, 114},  {355, 60},  {591, 128}, {833, 70},  {75, 380},
                            {311, 250}, {577, 332}, {844, 244}, {320, 430}, {800, 450}};

// Whoever has no server is one of the game's own lords, whose heroes are named as units of a battle.
int32_t cardOf(const PvpMatchInfoVo& rival, uint32_t baseId) {
  const bool isPlayer = !rival.is.player.platform.empty() && rival.is.player.srvId;
  return isPlayer ? static_cast<int32_t>(baseId) : unitData.row(static_cast<int>(baseId)).goodsBaseID;
}
}  // namespace

// Twenty levels share a picture and the last one takes all above: level 19 gives 1, level 20 gives
// 2, level 80 and higher give 5.
std::string PvpMatchVo::buildAssets() const {
  return "pvpMatch/build_" + std::to_string(std::clamp(static_cast<int>(is.lev) / 20 + 1, 1, 5));
}

Point PvpMatchVo::showPoint() const { return is.idx >= 1 && is.idx <= std::size(places) ? places[is.idx - 1] : Point(); }

// Cut down, not rounded: 2 wins of 3 give 66. Without any defence it is 0, which also avoids
// dividing by zero.
int PvpMatchInfoVo::defendWinRate() const {
  return is.defCnt ? static_cast<int>(static_cast<double>(is.defWinCnt) / is.defCnt * 100) : 0;
}

std::vector<Ref<GoodsItemVo>> PvpMatchInfoVo::heroList() const {
  std::vector<Ref<GoodsItemVo>> heroes;
  for (const U10021Army& entry : is.army) {
    // Empty slots have baseId 0; they and unknown cards are left out, so the list can be shorter
    // than the army.
    const Ref<GoodsItemVo> hero = entry.baseId ? GoodsUtils::getItemVoByBaseId(cardOf(*this, entry.baseId)) : nullptr;
    if (!hero) continue;
    hero->isClone = true;
    hero->id = static_cast<int32_t>(entry.idx);
    hero->quality = static_cast<int32_t>(entry.quality);
    hero->take(entry);
    heroes.push_back(hero);
  }
  return heroes;
}

std::string PvpMatchInfoVo::dropNames() const {
  std::string names;
  for (const Ref<GoodsItemVo>& hero : heroList()) {
    if (hero->goodsType == ItemType::PLAYER || hero->quality < QualityType::PURPLE_QUALITY) continue;
    names += (names.empty() ? "" : "、") + hero->name;
  }
  return names.empty() ? "珍稀武将" : names;
}

// Who isn't named stays where he is.
void PvpMatchDataManager::setData(const U10508& batch) {
  for (const U10508PlayerList& told : batch.playerList) {
    PvpMatchVo& city = cities[told.idx];
    // Must run before the new state overwrites the old, as it compares both. A city without an idx
    // was unknown until now, so one that arrives already fallen gets no stamp.
    if (city.is.idx && !city.isFail() && told.isFail == 1) isNeedShake = city.isNeedFail = true;
    city.is = told;
  }
  firstRequest = false;
}

bool PvpMatchDataManager::isFail(const PlayerId& rival) const {
  return std::ranges::any_of(cities, [&](const auto& city) { return city.second.is.player == rival && city.second.isFail(); });
}

int PvpMatchDataManager::cost() const { return pvpData.row(GameManager::playerVo->level).needCoin; }

void PvpMatchDataManager::startCd() {
  waits_ = true;
  App::timer.doOnce(coolDown, {this, &PvpMatchDataManager::endCd});
}

void PvpMatchDataManager::endCd() {
  waits_ = false;
  // Sent after the flag has dropped, so that a listener who asks about the wait finds it over.
  App::gameBus.sendMsg(PvpMatchMsg::CDCOMPLETE);
}
