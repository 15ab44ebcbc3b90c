#pragma once
#include "game/login/LoginDataManager.h"
#include "game/login/LoginMaintainManager.h"
#include "game/login/LoginManager.h"
#include "game/login/LoginRegionalManager.h"
#include "game/login/LoginSharedObject.h"

// The login pages, as the start-up and the login sequence see them.
struct LoginFacade {
  static void init();  // once, at start-up: from then on the pages hear their messages

  static inline LoginSharedObject sharedObject;
  static inline LoginDataManager dataManager;
  static inline LoginRegionalManager regionalManager;
  static inline LoginMaintainManager maintainManager;
  static inline LoginManager loginManager;
};
