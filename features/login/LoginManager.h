#pragma once
#include "features/login/AccountService.h"

// The way from the arrival at the login pages to a session: over the account service, or by the publisher's SDK.
class LoginManager : public Object {
 public:
  void registerEvent();
  void loginGame(const std::string& name, const std::string& password);
  void directionLogin();       // as this device
  void enterWithoutAccount();  // likewise, but who would not find his city again is told before he begins
  void regist(const std::string& name, const std::string& password, const std::string& again);
  void sdkLoginSuccess(const std::string& account, const std::string& sessionID, const std::string& nickName = "",
                       const std::string& accPlatBind = "", const std::string& extraPlat = "");

 private:
  void gotoLoginView();
  void commonLogin();
  void login();
  void sdkLogin();
  AccountService::Answer begin(const std::string& name, const std::string& password);
  void loginComplete(const AccountReply& reply);

  Ref<Object> running_;  // the last login; an answer to one before it comes too late
};
