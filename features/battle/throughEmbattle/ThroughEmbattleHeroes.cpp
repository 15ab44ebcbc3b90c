#include "features/battle/throughEmbattle/ThroughEmbattleHeroes.h"

#include <algorithm>

#include "game/goods/BagManager.h"
#include "game/tables/TypeCodes.h"

namespace {
EmbattleHeroVo wounded(const Ladder& ladder, const Ref<ArmyVo>& unit) {
  const auto card = static_cast<uint32_t>(unit->cardId);
  return {.armyVo = unit, .hpPer = ladder.hpPer(card), .isDie = ladder.isDead(card)};
}

Ref<ArmyVo> unitOf(const GoodsItemVo& hero) {
  const Ref<ArmyVo> unit = make<ArmyVo>();
  unit->id = unit->cardId = hero.id;
  unit->baseId = hero.baseId, unit->name = hero.name, unit->level = hero.lev(), unit->extLevel = hero.extLev,
  unit->subTroop = hero.subTroop();
  const GoodsAttrVo attr = hero.attr();
  unit->maxHp = attr.hpMax, unit->atk = attr.atk, unit->def = attr.def;
  unit->critpoint = attr.critpoint, unit->blockpoint = attr.blockpoint;
  return unit;
}
}  // namespace

std::vector<EmbattleHeroVo> ThroughEmbattleHeroes::attackers(const Ladder& ladder) {
  std::vector<EmbattleHeroVo> army;
  for (const U12202Army& hero : ladder.lineUp().army) {
    const Ref<ArmyVo> unit = make<ArmyVo>(hero);
    unit->id = unit->cardId, unit->posIdx = hero.atkPos;
    army.push_back(wounded(ladder, unit));
    army.back().slot = hero.idx, army.back().told = hero.fight;
  }
  return army;
}

std::vector<EmbattleHeroVo> ThroughEmbattleHeroes::defenders(const Ladder& ladder) {
  std::vector<EmbattleHeroVo> army;
  for (const U12202DefArmy& hero : ladder.lineUp().defArmy) {
    const Ref<ArmyVo> unit = make<ArmyVo>(hero);
    unit->posIdx = hero.defPos;
    army.push_back({.armyVo = unit, .belong = DEFEND_SIDE, .told = hero.fight});
  }
  return army;
}

// Better and healthier heroes come first; the dead sink to the end.
int ThroughEmbattleHeroes::sortNum(const EmbattleHeroVo& hero) {
  constexpr int bases[] = {0, 0, 101, 301, 501, 701}, dead = 700;
  const Ref<GoodsItemVo> card = hero.heroVo();
  if (!card) return 0;
  const bool ranked = card->quality >= QualityType::GREEN_QUALITY && card->quality <= QualityType::ORANGE_QUALITY;
  const int worth = ranked ? bases[card->quality] + hero.armyVo->extLevel + hero.armyVo->level + hero.hpPer.value_or(100) : 0;
  return hero.isDie ? worth - dead : worth;
}

std::vector<EmbattleHeroVo> ThroughEmbattleHeroes::bag(const Ladder& ladder, const std::vector<EmbattleHeroVo>& placed) {
  std::vector<EmbattleHeroVo> heroes;
  for (const auto& [id, hero] : bagManager.heroDic) {
    const auto stands = [id = id](const EmbattleHeroVo& other) { return other.armyVo->cardId == id; };
    if (std::ranges::any_of(placed, stands)) continue;
    heroes.push_back(wounded(ladder, unitOf(*hero)));
    heroes.back().told = hero->fight();
  }
  std::ranges::stable_sort(heroes, std::greater(), sortNum);
  return heroes;
}

Amount ThroughEmbattleHeroes::fight(const std::vector<EmbattleHeroVo>& army) {
  Amount sum = 0;
  for (const EmbattleHeroVo& hero : army) sum += hero.fight();
  return sum;
}
