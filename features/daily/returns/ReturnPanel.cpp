#include "features/daily/returns/ReturnPanel.h"

#include "game/core/GameManager.h"
#include "game/window/GotoWindow.h"
#include "game/window/Unfinished.h"
#include "game/window/WindowManager.h"

ReturnUnfinishedItem::ReturnUnfinishedItem() {
  left_.setShrink(true);
  go_.onClick = [this] { GotoWindow::openWindow(data<UnfinishedVo>().returnPageID); };
}

void ReturnUnfinishedItem::update() {
  const auto& row = data<UnfinishedVo>();
  left_.setHtml(Html::markup(row.desc1));
  desc_.setText(row.desc);
}

ReturnCanGetItem::ReturnCanGetItem() {
  icon_.onClick = [this] { GotoWindow::openWindow(data<ReturnTomorrowRewardVo>().returnPageID); };
  shine_.moveTo(78, 64);
}

void ReturnCanGetItem::update() {
  const auto& tile = data<ReturnTomorrowRewardVo>();
  above_.setText(tile.modelName);
  below_.setText(tile.desc);
  icon_.setImageTexture(tile.icon);
  icon_.setName(tile.icon);
  shine_.show(true);
}

// The ground covers the screen; what counts stands in its middle, which every screen shows whole.
ReturnPanel::ReturnPanel()
    : BaseWindow({.close = true, .type = WindowType::NON, .w = GameManager::viewRect.w, .h = GameManager::viewRect.h}) {
  const Rect& view = GameManager::viewRect;
  content().add(Ref<BitmapButton>(closeBtn()));
  ground_.setScale(std::max(view.w / ground_.width(), view.h / ground_.height()));
  ground_.moveTo((view.w - ground_.width()) / 2, (view.h - ground_.height()) / 2);
  middle_.moveTo(std::floor((view.w - ReturnPanelUI::width) / 2), std::floor((view.h - ReturnPanelUI::height) / 2));
  ui_.woman.setY(view.h - middle_.y() - ui_.woman.height());
  ui_.leave.onClick = [] { App::gameBus.sendMsg(Unfinished::LEAVE_GAME); };
  ui_.stay.onClick = [this] { WindowManager::closeWindow(windowName()); };
  eachSecond({this, &ReturnPanel::showRows});
}

void ReturnPanel::open() { ui_.tiles.setDataSource(ReturnsFacade::tomorrow()); }

void ReturnPanel::showRows() {
  const auto rows = ReturnsFacade::unfinished();
  ui_.rows.setDataSource(rows);
  ui_.notice.setVisible(!rows.empty());
}
