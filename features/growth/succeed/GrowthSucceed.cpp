/*
 * Binds each of the two success windows to its name, so that the window manager can open it by
 * that name later.
 */
#include "features/growth/succeed/GrowthSucceed.h"

#include "features/growth/succeed/HeroAdvanceSucceedView.h"
#include "features/growth/succeed/HeroUpQualitySucceedView.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Growth.h"

void GrowthSucceedFacade::init() {
  WindowManager::bind<HeroAdvanceSucceedView>(WindowName::HEROADVANCE_SUCCEED_VIEW);
  WindowManager::bind<HeroUpQualitySucceedView>(WindowName::HERO_UP_QUALITY_SUCCESS_VIEW);
}
