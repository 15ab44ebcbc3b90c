#include "features/heroes/military/MilitaryDataManager.h"

#include <algorithm>
#include <map>

#include "features/city/City.h"
#include "features/heroes/military/Military.h"
#include "features/hud/MainFacade.h"
#include "game/core/App.h"
#include "game/core/ServerClock.h"
#include "game/core/StringTool.h"
#include "game/goods/Army.h"
#include "game/goods/BagManager.h"
#include "game/tables/City.h"

namespace {
int32_t idOf(const MilitaryHeroVo& place) {
  const Ref<GoodsItemVo> hero = place.goodsVo();
  return hero ? hero->id : 0;
}

// An ally's hero as strong as he is told to be. He is in no bag, so no card there may have his id.
Ref<GoodsItemVo> cardOf(const U11500Boost& lent, int place) {
  const auto card = make<GoodsItemVo>(goodsData.row(static_cast<int32_t>(lent.baseId)));
  card->id = -place;
  card->isClone = card->isClan = true;
  card->quality = lent.quality;
  card->stored = GoodsItemVo::Stored::of(lent);
  card->setExtra(lent.extra);
  return card;
}

U11500Army entryOf(const U11500Boost& lent) {
  U11500Army entry;
  entry.baseId = lent.baseId, entry.name = lent.name, entry.subTroop = lent.subTroop, entry.fight = lent.fight;
  entry.lev = lent.lev, entry.extLev = lent.extLev, entry.starLev = lent.starLev, entry.quality = lent.quality;
  entry.hpMax = lent.hpMax, entry.atk = lent.atk, entry.def = lent.def;
  entry.critpoint = lent.critpoint, entry.blockpoint = lent.blockpoint;
  entry.equip = lent.equip;
  return entry;
}
}  // namespace

void MilitaryDataManager::setData() {
  if (!armyStore.u11500) return;
  heroList_.clear();
  int place = 0;
  for (const U11500Army& entry : armyStore.u11500->army) {
    place = static_cast<int>(entry.idx);
    heroList_.push_back({.idx = place, .entry = entry});
  }
  addHelpers(place);
  addLocked();
  keepTarget();
  App::gameBus.sendMsg(MilitaryMsg::MILITARY_UPDATE);
  App::gameBus.sendMsg(MainIconMsg::CHANGE_ICON_NUM, MainIconId::HEROICON, canBattleNum() - yetBattleNum());
}

// Behind the player's own heroes, and the deputies behind those.
void MilitaryDataManager::addHelpers(int place) {
  for (const U11500Boost& lent : armyStore.u11500->boost) {
    ++place;
    heroList_.push_back({.idx = place, .entry = entryOf(lent), .alliance = true, .helper = cardOf(lent, place)});
  }
  if (armyStore.u11500->boost.empty() && CityFacade::dataManager.getBuildVo(BuildId::ALLIANCE).level > 0) {
    ++place;
    heroList_.push_back({.alliance = true});
  }
  heroList_.push_back({.idx = place + 1, .isVice = true});
}

// Each further place with the level of the hero hall that opens it.
void MilitaryDataManager::addLocked() {
  std::map<int, int> levels;  // by the number of places
  for (const BuildHeroRow& row : buildHero.rows()) levels.emplace(row.num, row.level);
  const int open = canBattleNum();
  for (const auto& [count, level] : levels) {
    if (count > open) heroList_.push_back({.character = StringTool::changeTxt("武将府\n{0}级\n开启", level)});
  }
}

int MilitaryDataManager::canBattleNum() const {
  return static_cast<int>(std::ranges::count_if(heroList_, [](const auto& place) { return place.isOpen() && !place.alliance; }));
}
int MilitaryDataManager::yetBattleNum() const {
  return static_cast<int>(std::ranges::count_if(heroList_, [](const auto& place) { return !place.alliance && place.goodsVo(); }));
}

// Whoever was just sent is looked at once he has arrived; who has left makes room for the first one.
void MilitaryDataManager::keepTarget() {
  const auto serves = [this](int32_t id) { return id && std::ranges::find(heroList_, id, idOf) != heroList_.end(); };
  if (serves(sentId_)) targetId_ = std::exchange(sentId_, 0);
  if (serves(targetId_)) return;
  const auto first = std::ranges::find_if(heroList_, [](const auto& place) { return idOf(place) != 0; });
  targetId_ = first == heroList_.end() ? 0 : idOf(*first);
}

const MilitaryHeroVo* MilitaryDataManager::targetTroopsVo() const {
  const auto place = std::ranges::find(heroList_, targetId_, idOf);
  return !targetId_ || place == heroList_.end() ? nullptr : &*place;
}

bool MilitaryDataManager::isChosen(const MilitaryHeroVo& place) const {
  if (isChooseVice) return place.isVice;
  const Ref<GoodsItemVo> hero = place.goodsVo();
  return hero && hero == targetGoodItemVo();
}

Ref<GoodsItemVo> MilitaryDataManager::targetGoodItemVo() const {
  const MilitaryHeroVo* place = targetTroopsVo();
  return place ? place->goodsVo() : nullptr;
}

int MilitaryDataManager::indexOf(int32_t heroId) const {
  const auto place = std::ranges::find(heroList_, heroId, idOf);
  return heroId <= 0 || place == heroList_.end() ? 0 : place->idx;
}

void MilitaryDataManager::send(const GoodsItemVo& hero) {
  const auto place = static_cast<uint32_t>(marginIndex), card = static_cast<uint32_t>(hero.id);
  if (isChooseVice) return void(MilitaryFacade::changeDeputy.send({.idx = place, .cardId = card}));
  MilitaryFacade::changeHero.send({.idx = place, .cardId = card}, nullptr, [this, id = hero.id] { sentId_ = id; });
}

bool MilitaryDataManager::canHelp() const { return nextDonate <= ServerClock::now; }

bool MilitaryDataManager::setTemporaryGoodsVo(const U11590& preview) {
  const Ref<GoodsItemVo> owned = bagManager.heroDic.get(static_cast<int32_t>(preview.idx));
  if (!owned) return false;
  temporaryGoodsVo = make<GoodsItemVo>(goodsData.row(owned->baseId));
  GoodsItemVo& hero = *temporaryGoodsVo;
  hero.id = owned->id;
  hero.isClone = true;
  hero.take(preview);
  return true;
}

void MilitaryDataManager::dispose() {
  heroList_.clear();
  temporaryGoodsVo.reset();
  targetId_ = sentId_ = marginIndex = dayBuyCnt = 0;
  nextDonate = {};
}
