/*
 * Manages the raising of a hero by devouring others: who can be devoured, who is selected, what
 * experience that gives and how far it carries him. Changes to the selection go out as
 * UPDATE_SWALLOW_LIST on the game bus. Levels are limited by highestLevel, and swallow sends the
 * finished choice to the server through the shared step.
 */
#include "features/growth/upGrade/UpGrade.h"

#include <algorithm>

#include "features/city/City.h"
#include "features/growth/HeroStep.h"
#include "features/growth/upGrade/UpGradeSelectView.h"
#include "features/growth/upGrade/UpGradeView.h"
#include "features/guide/Guide.h"
#include "features/heroes/heroHome/HeroHome.h"
#include "game/goods/BagManager.h"
#include "game/goods/ClientTools.h"
#include "game/protocol/Growth.h"
#include "game/tables/City.h"
#include "game/tables/Growth.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/Message.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Growth.h"

namespace {
using Heroes = UpGradeDataManager::Heroes;

HeroStep<P10110, U10110> step{UpGradeMsg::STRENGTHEN_SUCCESS_UPDATE, UpGradeMsg::STRENGTHEN_LOSE};

bool isPlain(const Ref<GoodsItemVo>& hero) { return hero->quality < QualityType::PURPLE_QUALITY; }

// Nobody gathers his soul: he is there to be devoured.
bool isRecruit(const Ref<GoodsItemVo>& hero) {
  const int who = goodsData.row(hero->baseId).baseHeroid;
  return std::ranges::none_of(
      goodsData.rows(), [who](const BaseGoodsItem& item) { return item.goodsType == ItemType::SOUL && item.baseHeroid == who; });
}
}  // namespace

Ref<GoodsItemVo> UpGradeDataManager::targetHero() const { return bagManager.heroDic.get(targetId_); }

Heroes UpGradeDataManager::getAllHeroList() const {
  Heroes heroes;
  // The hero who is being raised can't be his own food. The list is then reversed, and autoSelect
  // and getAutoUpGradeList take heroes from its front.
  for (const HeroHomeHeroVo& entry : HeroHomeFacade::dataManager.refiningList()) {
    if (entry.heroVo->id != targetId_) heroes.push_back(entry.heroVo);
  }
  std::ranges::reverse(heroes);
  return heroes;
}

Heroes UpGradeDataManager::selectList() const {
  Heroes heroes = selectList_;
  // The stored list may hold heroes who have since left the bag or been replaced there under the
  // same id. They are dropped from the copy, and selectList_ stays as it is.
  std::erase_if(heroes, [](const Ref<GoodsItemVo>& hero) { return bagManager.heroDic.get(hero->id) != hero; });
  return heroes;
}

void UpGradeDataManager::setSelectList(Heroes heroes) {
  // The first MAX_SELECT_NUM are kept, so the order of the list decides who stays.
  if (heroes.size() > MAX_SELECT_NUM) heroes.resize(MAX_SELECT_NUM);
  selectList_ = std::move(heroes);
  App::gameBus.sendMsg(UpGradeMsg::UPDATE_SWALLOW_LIST);
}

void UpGradeDataManager::removeOneItemVo(const GoodsItemVo& hero) {
  // Matches the very object and not the id; the message goes out even if nobody was removed.
  std::erase_if(selectList_, [&](const Ref<GoodsItemVo>& selected) { return selected.get() == &hero; });
  App::gameBus.sendMsg(UpGradeMsg::UPDATE_SWALLOW_LIST);
}

void UpGradeDataManager::autoSelect() {
  Heroes heroes = getAllHeroList();
  // With nobody to devour, the selection stays as it was. If there are heroes but no plain ones,
  // the code below sets an empty selection instead.
  if (heroes.empty()) return Message::show("主公,暂时没有符合条件的武将可以吞噬哦");
  std::erase_if(heroes, std::not_fn(isPlain));
  // Whom the guide shows this for the first time loses no hero of renown by it.
  if (GuideFacade::leadsTo(UpGradeFacade::autoSelectId) && std::ranges::any_of(heroes, isRecruit))
    std::erase_if(heroes, std::not_fn(isRecruit));
  if (heroes.empty()) Message::show("主公，当前没有任何绿、蓝品质的武将可以吞噬。");
  setSelectList(std::move(heroes));
}

// False for an empty selection, since all_of holds for an empty list.
bool UpGradeDataManager::hasHighQuality() const { return !std::ranges::all_of(selectList(), isPlain); }

// The level of the hero hall is the limit until it passes HERO_LEV_MAX.
int UpGradeDataManager::highestLevel() {
  return std::min(CityFacade::dataManager.getBuildVo(BuildId::HERO_HALL).level, GoodsRule::HERO_LEV_MAX);
}

int UpGradeDataManager::getSwallowExp(const Heroes& heroes) {
  int exp = 0;
  for (const Ref<GoodsItemVo>& hero : heroes) exp += HeroLevels::worth(hero->quality, hero->lev());
  return exp;
}

HeroLevel UpGradeDataManager::getUpgradeMaxLevel(const GoodsItemVo& hero, const Heroes& devoured) {
  // Starts from the level and the experience he has already gathered in it, adds that of the
  // devoured and stops at highestLevel.
  return HeroLevels::after(hero.quality, {hero.lev(), hero.hadExp}, getSwallowExp(devoured), highestLevel());
}

int UpGradeDataManager::getFullLevelExp(const GoodsItemVo& hero) {
  // What he has gathered in his present level counts towards the sum. At level 3 with a limit of
  // 5, steps of 100 and 150 and 40 gathered, he still needs 210.
  int exp = -hero.hadExp;
  for (int lev = hero.lev(); lev < highestLevel(); ++lev) exp += cardUp.row(hero.quality, lev).exp;
  return exp;
}

// Whoever would be wasted, or take more silver than there is, is spared, and so are all after him.
Heroes UpGradeDataManager::getAutoUpGradeList() const {
  const Ref<GoodsItemVo> hero = targetHero();
  if (!hero) return {};
  const HeroLevel now{hero->lev(), hero->hadExp};
  Heroes plan;
  int exp = 0;
  for (const Ref<GoodsItemVo>& next : getAllHeroList()) {
    // A hero of higher quality is passed over and the search goes on, unlike the break below,
    // which ends it.
    if (!isPlain(next)) continue;
    exp += HeroLevels::worth(next->quality, next->lev());
    // The limit is set one level too high on purpose, so that a result above highestLevel shows
    // that this hero would be too much. exp is the running sum, so each round reckons afresh from
    // the level he has now.
    const HeroLevel reached = HeroLevels::after(hero->quality, now, exp, highestLevel() + 1);
    // The price covers the whole way from his present level, not just what this one adds.
    const bool paid = HeroLevels::price(hero->quality, now.lev, reached.lev) <= ClientTools::held(GoodsType::COIN);
    if (reached.lev > highestLevel() || !paid) break;
    plan.push_back(next);
  }
  return plan;
}

void UpGradeFacade::init() {
  WindowManager::bind<UpGradeView>(WindowName::HERO_UPGRADE_VIEW);
  WindowManager::bind<UpGradeSelectView>(WindowName::HERO_UPGRADE_SELECTED_VIEW);
}

bool UpGradeFacade::swallow(const GoodsItemVo& hero, const Heroes& devoured) {
  P10110 request;
  request.id = hero.id;
  // One entry for each devoured hero, by id. Quality, level and price aren't checked here, so
  // warnings have to come before this call.
  for (const Ref<GoodsItemVo>& one : devoured) request.UseCard.push_back({static_cast<uint32_t>(one->id)});
  return step.take(hero, request);
}
