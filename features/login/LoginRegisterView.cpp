/*
 * Runs the window for a new account: Enter leads from field to field and from the last one
 * submits, as the button does. The three texts go unchecked to the login manager. The inputs can
 * be taken off the window and put back without being rebuilt.
 */
#include "features/login/LoginRegisterView.h"

#include "features/login/LoginFacade.h"
#include "features/login/LoginForm.h"
#include "features/login/LoginMsg.h"

LoginRegisterView::LoginRegisterView() : BaseWindow({.type = WindowType::BASIC_SMALL, .w = 470, .h = 555}) {
  setTitleImage("login/userRegister");
  ui.nameTxt->setMaxChars(12);
  ui.pwdTxt->setMasked(true);
  ui.pwdTxt2->setMasked(true);
  ui.nameTxt->onEnter = [this] { ui.pwdTxt->focus(); };
  ui.pwdTxt->onEnter = [this] { ui.pwdTxt2->focus(); };
  ui.pwdTxt2->onEnter = [this] { regist(); };
  ui.registerBtn.onClick = [this] { regist(); };
}

void LoginRegisterView::open() {
  const Rect& view = GameManager::viewRect;
  // Scaled first, since the position depends on it. A window 600 high in a view 490 high shrinks
  // to 0.8 and stands 5 from the top.
  setScale(std::min(1.f, (view.h - 10) / mh()));
  moveTo(view.w - 10 - mw() * scaleX(), (view.h - mh() * scaleY()) / 2);
  showLoginPage(Ref<LoginRegisterView>(this));
}

void LoginRegisterView::regist() { LoginFacade::loginManager.regist(ui.nameTxt->text(), ui.pwdTxt->text(), ui.pwdTxt2->text()); }

void LoginRegisterView::addInfo() {
  for (const auto& input : inputs_) {
    if (!input->parent()) content().add(input);
  }
}

void LoginRegisterView::removeInfo() {
  for (const auto& input : inputs_) input->removeFromParent();
}

// Only sends the message; the window isn't removed here.
void LoginRegisterView::onCloseHandler() { App::gameBus.sendMsg(LoginMsg::SHOW_LOGIN_VIEW); }
