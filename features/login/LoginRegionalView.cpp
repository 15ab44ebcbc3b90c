/*
 * Shows the server lists and passes the player's choice to the login data. Tapping a group swaps
 * the server list; tapping a server stores its id and leads back. The chosen group is kept in the
 * data manager, so a page built later opens on it.
 */
#include "features/login/LoginRegionalView.h"

#include "features/login/LoginFacade.h"
#include "features/login/LoginForm.h"
#include "features/login/LoginMsg.h"

namespace {
void back() { App::gameBus.sendMsg(LoginMsg::SHOW_LOGIN_ENTER_VIEW); }

void choose(const RegionalVo& server) {
  // Stored before the message goes out, so that its hearers find the new server.
  LoginFacade::dataManager.loginInfo.setServerId(server.regionalId);
  back();
}
}  // namespace

LoginRegionalView::LoginRegionalView() {
  const Rect& view = GameManager::viewRect;
  const Point corner{(view.w - 860) / 2, (view.h - ui.h) / 2};
  moveTo(corner.x, corner.y);
  // In a view of 1136 by 640 the corner is (138, 60), so the sheet moves to (-138, -60) to cover
  // it all.
  Quad& dark = addAt(make<Quad>(view.w, view.h, 0x000000), 0);
  dark.moveTo(-corner.x, -corner.y);
  dark.setAlpha(0.5f);
  ui.groupList.onTap = [this](const LoginServerGroupVo& group) { changeGroup(group); };
  ui.recentList.onTap = choose;
  ui.serverList.onTap = choose;
  ui.backBtn.leadsBack = true;
  ui.backBtn.onClick = back;
}

void LoginRegionalView::open() {
  showLoginPage(Ref<LoginRegionalView>(this));
  const LoginDataManager& data = LoginFacade::dataManager;
  ui.groupList.setDataSource(data.serverGroupList());
  // Rows run against the index: of 5 groups, group 4 is row 0.
  const int shown = ui.groupList.length() - 1 - data.groupIndex;
  ui.groupList.setSelectedIndex(shown);
  ui.groupList.scrollToItem(shown);
  ui.recentList.setDataSource(data.latelyRegionalList());
  changeGroup({data.groupIndex});
}

void LoginRegionalView::changeGroup(const LoginServerGroupVo& group) {
  LoginFacade::dataManager.groupIndex = group.index;
  ui.serverList.setDataSource(LoginFacade::dataManager.serversOf(group.index));
}
