#include "features/heroes/HeroGrowth.h"

#include "features/heroes/military/Military.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/Message.h"
#include "game/window/SystemOpen.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Growth.h"
#include "game/window/names/Heroes.h"

namespace {
struct Growth {
  const char *window, *name;
  const char* tooPlain = nullptr;  // what heroes below purple are told
  int openCode = 0;
};
constexpr Growth ways[] = {
    {WindowName::HERO_UPGRADE_VIEW, "武将升级"},
    {WindowName::HEROADVANCE_VIEW, "武将进阶", "主公，只有紫、橙色卡牌才可以进阶喔"},
    {WindowName::TROOP_ADVANCED_VIEW, "兵种进阶"},
    {WindowName::UPSTAR_VIEW, "武将升星", "主公，只有紫、橙色卡牌才可以升星喔", SystemOpenType::UP_STAR},
    {WindowName::HERO_UP_QUALITY_VIEW, "主角升品", nullptr, SystemOpenType::UPGRADE_STAR},
};
}  // namespace

bool HeroGrowth::isThere(Way way) { return WindowManager::canOpen(ways[way].window); }

bool HeroGrowth::canOpen(Way way, const GoodsItemVo& hero) {
  if (ways[way].tooPlain && hero.quality < QualityType::PURPLE_QUALITY) return Message::show(ways[way].tooPlain), false;
  return !ways[way].openCode || systemOpen.isOpen(ways[way].openCode, true);
}

void HeroGrowth::open(Way way, const Ref<GoodsItemVo>& hero, const std::string& backWindow) {
  WindowManager::openWindow(ways[way].window, hero, backWindow);
}

void HeroGrowth::openFromRoster(Way way) {
  const MilitaryHeroVo* place = MilitaryFacade::dataManager.targetTroopsVo();
  if (!place) return;
  if (place->alliance) return Message::show(std::string("联盟援兵无法进行") + ways[way].name);
  const Ref<GoodsItemVo> hero = place->goodsVo();
  if (canOpen(way, *hero)) open(way, hero, WindowName::MILITARY_VIEW);
}
