#pragma once
#include "features/login/LoginForm.h"
#include "features/login/LoginSharedObject.h"
#include "features/login/LoginViewUi.h"

// Where the player gives an account, takes a remembered one, or enters as this device.
class LoginView : public LoginForm {
 public:
  LoginView();
  void open();

  void addInfo();
  void removeInfo();

 private:
  void onScrollBackHandler(const LoginSharedVo& account);
  void login();
  void showHistory(bool show);

  LoginViewUi ui{*this};
};
