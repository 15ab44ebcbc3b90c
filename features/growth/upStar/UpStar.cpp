/*
 * Keeps which hero is to gain a star and which copies he takes, and sends the request for it. The
 * manager stores ids and looks the heroes up in the bag at each call, so one who has left it turns
 * into null instead of living on here. Candidates come from the refining list, autoFill puts some
 * of them into places, and raise sends the copies that its caller hands over.
 */
#include "features/growth/upStar/UpStar.h"

#include <algorithm>

#include "features/growth/HeroStep.h"
#include "features/growth/upStar/UpStarChangeHeroView.h"
#include "features/growth/upStar/UpStarPanel.h"
#include "features/heroes/heroHome/HeroHome.h"
#include "game/goods/BagManager.h"
#include "game/protocol/Growth.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Growth.h"

namespace {
HeroStep<P10140, U10140> step{UpStarMsg::UPSTAR_SUCCEED, UpStarMsg::UPSTAR_LOSE, true};
}

Ref<GoodsItemVo> UpStarDataManager::targetVo() const { return bagManager.heroDic.get(targetId_); }

// At the highest star this returns that star again, while upStarConfig returns null.
int UpStarDataManager::nextStar(const GoodsItemVo& hero) { return std::min(hero.starLev + 1, GoodsRule::HERO_UPSTAR_MAX); }

const CardUpstarRow* UpStarDataManager::upStarConfig(const GoodsItemVo& hero) {
  return hero.starLev < GoodsRule::HERO_UPSTAR_MAX ? cardUpstar.find(hero.quality, hero.starLev) : nullptr;
}

UpStarDataManager::Heroes UpStarDataManager::getHeroList() const {
  const Ref<GoodsItemVo> target = targetVo();
  Heroes copies;
  for (const HeroHomeHeroVo& entry : HeroHomeFacade::dataManager.refiningList()) {
    // Copies share the target's baseId, and the target himself is left out. Without a target the
    // list stays empty.
    if (target && entry.heroVo != target && entry.heroVo->baseId == target->baseId) copies.push_back(entry.heroVo);
  }
  std::ranges::stable_sort(copies, std::greater(), [](const Ref<GoodsItemVo>& hero) { return hero->fight(); });
  return copies;
}

Ref<GoodsItemVo> UpStarDataManager::gulpHero(int place) const {
  const auto found = gulpHeroDic_.find(place);
  return found == gulpHeroDic_.end() ? nullptr : bagManager.heroDic.get(found->second);
}

bool UpStarDataManager::isInGulpHeroDic(int32_t id) const {
  return std::ranges::any_of(gulpHeroDic_, [id](const auto& place) { return place.second == id; });
}

void UpStarDataManager::autoFill() {
  gulpHeroDic_.clear();
  const Ref<GoodsItemVo> target = targetVo();
  // This local step is the table row and hides the request object of the same name.
  const CardUpstarRow* step = target ? upStarConfig(*target) : nullptr;
  int place = 0;
  for (const Ref<GoodsItemVo>& copy : getHeroList()) {
    // Places are filled from 0 without gaps, and the list's order gives the strongest the first
    // ones. If expendCard is 3 and five copies are at level 1, places 0 to 2 are taken. Without a
    // row all stay empty.
    if (step && place < step->expendCard && copy->lev() == 1) setGulpHero(place++, *copy);
  }
}

void UpStarFacade::raise(const GoodsItemVo& hero, const UpStarDataManager::Heroes& taken, BitmapButton& button) {
  P10140 request;
  request.cardId = hero.id;
  for (const Ref<GoodsItemVo>& copy : taken) request.UseGem.push_back({static_cast<uint32_t>(copy->id)});
  step.take(hero, request, &button);
}

bool UpStarFacade::isRaising() { return static_cast<bool>(step); }

void UpStarFacade::init() {
  WindowManager::bind<UpStarPanel>(WindowName::UPSTAR_VIEW);
  WindowManager::bind<UpStarChangeHeroView>(WindowName::UPCHANGEHERO_VIEW);
}
