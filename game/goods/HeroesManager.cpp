#include "game/goods/HeroesManager.h"

#include <algorithm>

#include "game/goods/Army.h"

namespace {
struct Troop {
  int id;
  const char *name, *second = "";  // the basic ones are written with or without a blank in the middle
};
constexpr Troop troops[] = {
    {1, "刀", "兵"}, {10, "重刀兵"},   {110, "神刀兵"},   {111, "神刀禁卫"}, {120, "近卫兵"},   {121, "皇廷近卫"},
    {2, "枪", "兵"}, {20, "长枪兵"},   {210, "重枪兵"},   {211, "黄金枪兵"}, {220, "重戟兵"},   {221, "银月戟兵"},
    {3, "弓", "兵"}, {30, "长弓兵"},   {310, "白银长弓"}, {311, "黄金长弓"}, {320, "弩兵"},     {321, "烈火连弩"},
    {4, "骑", "兵"}, {40, "游骑兵"},   {410, "长弓重骑"}, {411, "白马义从"}, {420, "禁卫骑兵"}, {421, "虎豹骑"},
    {5, "策", "士"}, {50, "术师"},     {510, "方术师"},   {511, "阴阳师"},   {520, "咒术师"},   {521, "妖术师"},
    {6, "医", "者"}, {60, "医疗师"},   {610, "仙道师"},   {611, "天启者"},   {620, "神医"},     {621, "神疗师"},
    {7, "器", "械"}, {70, "重投石车"}, {710, "神火炮"},   {711, "火神重炮"}, {720, "霹雳车"},   {721, "神霹雳车"},
};
}  // namespace

std::string HeroesManager::getArmyTypeName(int troop, bool spaced) {
  const Troop* found = std::ranges::find(troops, troop, &Troop::id);
  if (found == std::end(troops)) return {};
  return std::string(found->name) + (spaced && *found->second ? " " : "") + found->second;
}

std::vector<Ref<GoodsItemVo>> HeroesManager::getInMilitaryTroop() {
  std::vector<Ref<GoodsItemVo>> heroes;
  if (!armyStore.u11500) return heroes;
  for (const U11500Army& place : armyStore.u11500->army) {
    if (Ref<GoodsItemVo> hero = bagManager.heroDic.get(static_cast<int32_t>(place.cardId))) heroes.push_back(std::move(hero));
  }
  return heroes;
}

bool HeroesManager::getIsExistMilitaryByBaseId(int32_t baseId) {
  return std::ranges::any_of(getInMilitaryTroop(), [baseId](const auto& hero) { return hero->baseId == baseId; });
}
