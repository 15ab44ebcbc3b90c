/*
 * Puts equipment into the bag and opens the forging window at each tab.
 */
#include "features/forging/Forging.h"
#include "features/forging/select/SelectEquipVo.h"
#include "game/tables/TypeCodes.h"
#include "game/window/names/Forging.h"
#include "tests/support/World.h"

static const World::Part armoury{[](World& world) {
  for (const char* item : {"31120 6", "32080", "33060", "34060 3", "35060", "36000 4", "37070"})
    world.tell(std::string("item ") + item);
  // Counts on the tabs being numbered without gaps from EQUIP to REBORN.
  for (int tab = ForgingTabType::EQUIP; tab <= ForgingTabType::REBORN; ++tab) world.opens(WindowName::FORGING_VIEW, tab);
  world.opens(WindowName::SELECT_EQUIP_PANEL, SelectEquipVo());
  // The second opening narrows the choice to books.
  world.opens(WindowName::SELECT_EQUIP_PANEL, SelectEquipVo{.tabList = {ItemType::BOOK}, .siftDress = true});
}};
