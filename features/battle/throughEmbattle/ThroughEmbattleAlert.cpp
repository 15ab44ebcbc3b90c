#include "features/battle/throughEmbattle/ThroughEmbattleAlert.h"

#include "features/ladder/Ladder.h"
#include "game/sound/GameSoundManager.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Contests.h"

ThroughEmbattleAlert::ThroughEmbattleAlert() : BaseWindow({.close = false, .type = WindowType::NON, .w = frameW, .h = frameH}) {
  setTitleImage("throughEmbattleAlert/title_alert");
  content().add(UITools::createTxt("(如果要添加新武将，请先在部队面板上阵)", {.x = 42, .y = 218, .w = frameW - 84, .h = 28},
                                   Style::note.in(ColorUtils::GREEN)));
  showClose();
  BitmapButton& take =
      content().add(UITools::createBitmapButton("throughEmbattleAlert/btn_init", {.x = (frameW - 150) / 2, .y = 280}));
  take.setName("import");
  take.onClick = [&take] { LadderFacade::current().importTroops(&take); };  // it closes once the line-up is there
}

void ThroughEmbattleAlert::open() { words_.setHtml(LadderFacade::current().is.greeting); }

void ThroughEmbattleAlert::onCloseHandler() {
  BaseWindow::onCloseHandler();
  WindowManager::closeWindow(WindowName::THROUGH_EMBATTLE_PANEL);
  GameSoundManager::getInstance().playBgSound();
  WindowManager::openWindow(LadderFacade::current().is.panel);
}
