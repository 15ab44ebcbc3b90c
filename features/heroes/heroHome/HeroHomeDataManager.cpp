#include <algorithm>

#include "features/heroes/heroHome/HeroHome.h"
#include "features/heroes/military/Military.h"
#include "features/ladder/Ladder.h"
#include "game/goods/BagManager.h"
#include "game/goods/CardBook.h"
#include "game/goods/HeroesManager.h"
#include "game/tables/TypeCodes.h"

namespace {
constexpr size_t room = 150;

HeroHomeDataManager::List sorted(const HeroHomeDataManager::List& list) {
  std::vector<std::pair<int, const HeroHomeHeroVo*>> ranks;
  for (const HeroHomeHeroVo& entry : list) ranks.emplace_back(entry.sortNum(), &entry);
  std::ranges::stable_sort(ranks, std::greater(), &std::pair<int, const HeroHomeHeroVo*>::first);
  HeroHomeDataManager::List best;
  for (const auto& [rank, entry] : ranks) best.push_back(*entry);
  return best;
}

HeroHomeDataManager::List listOf(const GoodsStore& store) {
  HeroHomeDataManager::List list;
  for (const auto& [id, item] : store) list.push_back({item});
  return sorted(list);
}
}  // namespace

bool HeroHomeHeroVo::equalHeroInMilitary() const {
  return HeroesManager::getIsExistMilitaryByBaseId(heroVo->baseId) ||
         MilitaryFacade::viceDataManager.isEqualHeroInVice(heroVo->baseId);
}

bool HeroHomeHeroVo::inLadder() const { return LadderFacade::serves(heroVo->id); }

bool HeroHomeHeroVo::canRefine() const { return !inMilitary() && !inLadder() && heroVo != bagManager.playerItemVo; }

int HeroHomeHeroVo::sortNum() const {
  constexpr int bases[] = {0, 0, 101, 301, 501, 701}, fights = 2800, deputy = 2100, climbs = 1400, inTower = 700;
  const GoodsItemVo& hero = *heroVo;
  const bool ranked = hero.quality >= QualityType::GREEN_QUALITY && hero.quality <= QualityType::ORANGE_QUALITY;
  const auto serves = [&hero](LadderKind kind) { return LadderFacade::of(kind).serves(hero.id); };
  const int elsewhere =
      (hero.inVice() ? deputy : 0) + (serves(LadderKind::THROUGH) ? climbs : 0) + (serves(LadderKind::CLIMBTOWER) ? inTower : 0);
  return (ranked ? bases[hero.quality] + hero.extLev + hero.lev() : hero.quality) + (hero.inMilitary() ? fights : elsewhere);
}

HeroHomeDataManager::List HeroHomeDataManager::heroList() const { return listOf(bagManager.heroDic); }
HeroHomeDataManager::List HeroHomeDataManager::heroSoulList() const { return listOf(bagManager.heroGhostDic); }

HeroHomeDataManager::List HeroHomeDataManager::refiningList() const {
  List list = heroList();
  std::erase_if(list, [](const HeroHomeHeroVo& entry) { return !entry.canRefine(); });
  return list;
}

HeroHomeDataManager::List HeroHomeDataManager::getBookListByGoodType(int baseArmyType) const {
  List list;
  for (const int32_t baseId : goodsData.heroSortArr()) {
    const BaseGoodsItem& row = goodsData.row(baseId);
    if (row.baseArmyType == baseArmyType) list.push_back({make<GoodsItemVo>(row), cardBook.allCardHadDic.contains(baseId)});
  }
  return sorted(list);
}

int HeroHomeDataManager::openNum() const { return static_cast<int>(cardBook.allCardHadDic.size()); }
int HeroHomeDataManager::totalNum() const { return static_cast<int>(goodsData.heroSortArr().size()); }

bool HeroHomeDataManager::grown() {
  const size_t before = std::exchange(count_, bagManager.heroDic.size());
  return count_ != before && count_ > room;
}
