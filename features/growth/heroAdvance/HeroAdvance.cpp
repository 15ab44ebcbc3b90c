#include "features/growth/heroAdvance/HeroAdvance.h"

#include <cmath>

#include "features/growth/HeroStep.h"
#include "features/growth/heroAdvance/HeroAdvanceView.h"
#include "game/goods/BagManager.h"
#include "game/protocol/Growth.h"
#include "game/tables/Battle.h"
#include "game/tables/Growth.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Growth.h"

namespace {
HeroStep<P10121, U10121> step{HeroAdvanceMsg::ADVANCE_SUCCESS, HeroAdvanceMsg::ADVANCE_LOSE};
}

Ref<GoodsItemVo> HeroAdvanceDataManager::heroVo() const { return bagManager.heroDic.get(currentChooseHero); }

Ref<GoodsItemVo> HeroAdvanceDataManager::nextLevHeroVo(const GoodsItemVo& hero) {
  const auto next = make<GoodsItemVo>(goodsData.row(hero.baseId));
  next->id = hero.id, next->name = hero.name, next->quality = hero.quality;
  next->extLev = hero.extLev + 1, next->starLev = hero.starLev;
  next->stored.lev = hero.lev(), next->stored.subTroop = hero.subTroop();
  next->isClone = true;

  const Factors &quality = attrQuality.row(hero.quality).factors, &troop = attrTroop.row(hero.subTroop()).factors;
  const auto share = [&](int level, GoodsAttrVo::Member attribute) {
    return attrAdvance.row(level).points.*attribute * quality.of(attribute) * troop.of(attribute);
  };
  const GoodsAttrVo now = hero.attr();
  for (const GoodsAttrVo::Member x : GoodsAttrVo::all)
    next->stored.attr.*x = static_cast<int32_t>(
        std::min<double>(INT32_MAX, std::floor(now.*x + (share(hero.extLev + 1, x) - share(hero.extLev, x)))));
  return next;
}

GrowthPrice HeroAdvanceDataManager::heroConsume(const GoodsItemVo& hero) {
  const CardAdvanceRow& row = cardAdvance.row(hero.quality, hero.extLev);
  return {.food = row.food, .coin = row.coin, .jtoken = row.jtoken};
}

std::vector<std::string> HeroAdvanceDataManager::getSkillList(const GoodsItemVo& hero) {
  std::vector<std::string> names;
  for (const int32_t id : cardAdvance.row(hero.quality, hero.extLev).skillAppend.list()) {
    if (const SkillRow* skill = skillData.find(id)) names.push_back(skill->name);
  }
  return names;
}

void HeroAdvanceFacade::advance(const GoodsItemVo& hero, BitmapButton& button) {
  step.take(hero, {.cardId = static_cast<uint32_t>(hero.id)}, &button);
}

void HeroAdvanceFacade::init() { WindowManager::bind<HeroAdvanceView>(WindowName::HEROADVANCE_VIEW); }
