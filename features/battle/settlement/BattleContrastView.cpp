/*
 * Fills two panels, one for either side, from BattleFacade::embattle when it opens, and leads back
 * to the settlement window when closed.
 */
#include "features/battle/settlement/BattleContrastView.h"

#include "features/battle/BattleFacade.h"
#include "game/core/GameManager.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Battle.h"

BattleContrastView::BattleContrastView()
    : BaseWindow({.close = true, .type = WindowType::NON, .w = GameManager::viewRect.w, .h = GameManager::viewRect.h}) {
  constexpr float top = 66, edge = 30;
  const Rect& view = GameManager::viewRect;
  const auto title = UITools::createImage("battleContrast/label_TitleZRDB");
  title->moveTo((view.w - title->width()) / 2, 4);
  content().add(title);
  // Both panels shrink alike when the view less the 66 for the title is lower than a panel; they
  // never grow beyond full size.
  const float scale = std::min(1.f, (view.h - top) / EmbattleSidePanel::panelHeight);
  for (EmbattleSidePanel* panel : {&attackers_, &defenders_}) panel->setScale(scale);
  attackers_.moveTo(edge, top);
  // The width on screen is the scaled one, so the gap of 30 to the right edge holds at any scale.
  defenders_.moveTo(view.w - EmbattleSidePanel::panelWidth * scale - edge, top);
}

void BattleContrastView::open() {
  const EmbattleDataManager& data = BattleFacade::embattle;
  attackers_.grid.update(data.attackHeroList());
  attackers_.update(data.attackName(), data.attackFight());
  defenders_.grid.update(data.defendHeroList());
  defenders_.update(data.defendName(), data.defendFight());
}

void BattleContrastView::onCloseHandler() {
  BaseWindow::onCloseHandler();
  WindowManager::openWindow(WindowName::SETTLEMENT_VIEW);
}
