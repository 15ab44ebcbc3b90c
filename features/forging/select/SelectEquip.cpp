#include "features/forging/select/SelectEquip.h"

#include "features/forging/select/SelectEquipPanel.h"
#include "features/forging/select/SwallowSelectPanel.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Forging.h"

void SelectEquipFacade::init() {
  WindowManager::bind<SelectEquipPanel>(WindowName::SELECT_EQUIP_PANEL);
  WindowManager::bind<SwallowSelectPanel>(WindowName::SWALLOW_SELECTED_PANEL);
}
