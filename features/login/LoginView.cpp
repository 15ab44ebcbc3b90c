/*
 * Connects the login form to the login manager and to the list of remembered accounts. Picking an
 * account fills the fields, or logs in at once if it is the device's own. The password field
 * leaves the screen while the list is open, so showHistory, addInfo and removeInfo have to agree
 * on when it may be there.
 */
#include "features/login/LoginView.h"

#include "features/login/LoginFacade.h"
#include "features/login/LoginMsg.h"

LoginView::LoginView() {
  ui.btnLogin.onClick = [this] { login(); };
  ui.btnEnter.onClick = [] { LoginFacade::loginManager.enterWithoutAccount(); };
  ui.btnRegist.onClick = [] { App::gameBus.sendMsg(LoginMsg::SHOW_LOGIN_REGISTER_VIEW); };
  ui.scrollBtn.onClick = [this] { showHistory(true); };
  ui.scrollPanel.onClose = [this] { showHistory(false); };
  ui.history.onTap = [this](const LoginSharedVo& account) { onScrollBackHandler(account); };
  ui.nameTxt->onEnter = [this] { ui.pwdTxt->focus(); };
  ui.pwdTxt->onEnter = [this] { login(); };
}

void LoginView::open() {
  LoginForm::open();
  const LoginInfoVo& info = LoginFacade::dataManager.loginInfo;
  // A device account has the device id for its name, which isn't shown as something typed.
  ui.nameTxt->setText(info.isDevice() ? "" : info.useName());
  ui.pwdTxt->setText(info.usePwd);
}

void LoginView::login() { LoginFacade::loginManager.loginGame(ui.nameTxt->text(), ui.pwdTxt->text()); }

void LoginView::addInfo() {
  if (!ui.nameTxt->parent()) add(ui.nameTxt);
  // The password field stays off under an open list, even when the inputs are called back.
  if (!ui.pwdTxt->parent() && !ui.scrollPanel.visible()) add(ui.pwdTxt);
}

void LoginView::removeInfo() {
  ui.nameTxt->removeFromParent();
  ui.pwdTxt->removeFromParent();
}

void LoginView::showHistory(bool show) {
  ui.scrollPanel.setVisible(show);
  // The panel is already hidden here; addInfo would otherwise leave the password field out.
  if (!show) return addInfo();
  ui.pwdTxt->removeFromParent();
  // Read anew at each opening, so accounts added since then are listed.
  ui.history.setDataSource(LoginFacade::sharedObject.getHistoryAccount());
}

void LoginView::onScrollBackHandler(const LoginSharedVo& account) {
  showHistory(false);
  if (account.isDevice()) return LoginFacade::loginManager.directionLogin();  // there is no password to wait for
  LoginInfoVo& info = LoginFacade::dataManager.loginInfo;                     // the page shows it again when he comes back
  info.setUseName(account.useName);
  info.usePwd = account.usePwd();
  ui.nameTxt->setText(account.useName);
  ui.pwdTxt->setText(info.usePwd);
}
