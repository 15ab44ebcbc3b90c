#include <algorithm>

#include "features/adventures/tales/Tales.h"
#include "features/heroes/heroHome/HeroHome.h"
#include "game/core/StringTool.h"
#include "game/goods/BagManager.h"
#include "game/goods/HeroesManager.h"
#include "game/ui/ColorUtils.h"

using StringTool::changeTxt;

std::vector<int32_t> HeroStoryNeedHeroVo::activeList() const {
  std::vector<int32_t> cards;
  for (const auto& [id, hero] : bagManager.heroDic) {
    const bool fresh = hero->baseId == baseId && hero->lev() == 1 && !hero->starLev && !hero->extLev;
    if (cards.size() < num && fresh && HeroHomeHeroVo{hero}.canRefine()) cards.push_back(id);
  }
  return cards;
}

HeroStoryActiveVo::HeroStoryActiveVo(const HeroStoryConfig& row) : config(row) {
  for (const auto& hero : braceGroups(row.heroList))
    if (hero.size() > 1) heroList.push_back({toNumber(hero[0]), static_cast<size_t>(std::max(0, toNumber(hero[1])))});
}

bool HeroStoryActiveVo::isMayActivate() const {
  return !isActivate && std::ranges::all_of(heroList, &HeroStoryNeedHeroVo::canActivate);
}

int HeroStoryActiveVo::index() const { return config.id + (isActivate ? 2000 : isMayActivate() ? 0 : 1000); }

std::vector<P12702CardList> HeroStoryActiveVo::activateHeroList() const {
  std::vector<P12702CardList> cards;
  for (const HeroStoryNeedHeroVo& hero : heroList)
    for (const int32_t id : hero.activeList()) cards.push_back({static_cast<uint32_t>(id)});
  return cards;
}

Html HeroStoryActiveVo::groupDesc() const {
  Html names;
  for (const HeroStoryNeedHeroVo& hero : heroList) {
    const BaseGoodsItem* card = goodsData.find(hero.baseId);
    if (!card) continue;
    names += StringTool::changeHtml("{0}<font color='{1}'>{2}</font>", names.empty() ? "" : "、",
                                    ColorUtils::getQualityHtmlColor(card->quality), card->name);
  }
  return "( " + names + " )";
}

int HeroStoryChapterVo::completeNum() const {
  return static_cast<int>(std::ranges::count_if(activeList, &HeroStoryActiveVo::isActivate));
}

std::string HeroStoryChapterVo::noneTips() const {
  return type == 2 ? "解锁条件：谋略篇激活满30个" : type == 3 ? "解锁条件：策略篇激活满30个" : "";
}

void HeroStoryDataManager::setInfoData(const U12700& state) {
  for (int type = 1; chapters.size() < 3; ++type) {
    HeroStoryChapterVo& chapter = chapters[type];
    chapter.type = type;
    for (const HeroStoryConfig* row : heroStoryData.where(&HeroStoryConfig::type, type)) chapter.activeList.emplace_back(*row);
  }
  dayCnt = static_cast<int>(state.dayCnt), dayBuyCnt = static_cast<int>(state.dayBuyCnt);
  updateList(state.level);
  updateActive(state.active);
}

void HeroStoryDataManager::updateList(const std::vector<U12700Level>& levels) {
  for (const U12700Level& level : levels) {
    const auto chapter = chapters.find(static_cast<int>(level.type));
    if (chapter != chapters.end()) chapter->second.levelId = static_cast<int>(level.levelId);
  }
}

void HeroStoryDataManager::updateActive(const std::vector<U12700Active>& active) {
  for (const U12700Active& entry : active) {
    const auto chapter = chapters.find(static_cast<int>(entry.type));
    if (chapter == chapters.end()) continue;
    for (HeroStoryActiveVo& tale : chapter->second.activeList)
      if (std::ranges::count(entry.list, static_cast<uint32_t>(tale.config.id), &U12700List::id)) tale.isActivate = true;
  }
}

const HeroStoryChapterVo* HeroStoryDataManager::targetChapterVo() const {
  const auto chapter = chapters.find(target);
  return chapter == chapters.end() ? nullptr : &chapter->second;
}

// Each achievement counts once for every hero of the army who leads its troops.
int HeroStoryDataManager::fight() const {
  std::map<int, int> heroes;
  for (const Ref<GoodsItemVo>& hero : HeroesManager::getInMilitaryTroop()) ++heroes[hero->baseArmyType];
  std::map<std::string, int> sums;
  for (const auto& [type, chapter] : chapters) {
    if (!chapter.isActive()) continue;
    for (const HeroStoryActiveVo& tale : chapter.activeList)
      if (tale.isActivate) sums[tale.config.attrType] += tale.config.attrVal * heroes[tale.config.troop];
  }
  return static_cast<int>(GoodsAttrVo{sums["hp_max"], sums["atk"], sums["def"], sums["crit"], sums["block"]}.fight());
}
