#include "features/activity/pages/ActivityShowViews.h"

#include "features/city/City.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Alliance.h"
#include "game/window/names/Daily.h"

void ActivityShowView::panelRefresh() {
  const ActivitySubVo* sub = ActivityFacade::dataManager.getActivitySubVo(ActivityType::SHOW);
  if (!sub) return;
  ui_.setTitle(sub->data.titleRes);
  text_.setHtml(sub->contDesc());
  scroll_.scrollToPosition(std::min(scroll_.scrollPosition(), scroll_.maxScrollPosition()));
}

ActivityTroopGiveView::ActivityTroopGiveView() {
  ui_.setTexts(ActivityText::time("永久"), ActivityText::desc(" 感谢各位主公的支持，游戏中每日登录可在") +
                                               ActivityText::heading("兵营") + "进行" + ActivityText::heading("3次免费募兵") +
                                               "， 将士严阵以待等待主公您的指挥！赶快去吧~");
  gotoBtn_.onClick = [] { WindowManager::openWindow(WindowName::BARRACK_PANEL, {}, WindowName::ACTIVITY_PANEL); };
}

void ActivityTroopGiveView::panelRefresh() {
  UITools::setTexture(building_, CityFacade::dataManager.getBuildVo(BuildId::BARRACK).buildConfig().resUrl());
  building_.moveTo(365 - building_.width() / 2, 284 - building_.height() / 2);
}
