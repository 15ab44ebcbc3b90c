#pragma once
#include "features/login/LoginDataManager.h"
#include "features/login/LoginMaintainManager.h"
#include "features/login/LoginManager.h"
#include "features/login/LoginRegionalManager.h"
#include "features/login/LoginSharedObject.h"

// The login pages, as the start-up and the login sequence see them.
struct LoginFacade {
  static void init();  // once, at start-up: from then on the pages hear their messages

  static inline LoginSharedObject sharedObject;
  static inline LoginDataManager dataManager;
  static inline LoginRegionalManager regionalManager;
  static inline LoginMaintainManager maintainManager;
  static inline LoginManager loginManager;
};
