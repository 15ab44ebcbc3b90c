#pragma once
#include "game/core/GameDataManager.h"

// The player's options. The server keeps them: there is no music and no sound until it has told them, nor after log-off.
struct SettingVo {
  bool music = false, sound = false, mail = false, friends = false;  // the last two: from strangers
};

struct SettingDataManager : IDataManager {
  SettingVo settingVo;
  void apply();  // to what sounds
  void dispose() override { settingVo = {}, apply(); }
};

struct SettingFacade {
  static void init();
  static inline SettingDataManager dataManager;
  static void send9997();    // as they are now
  static void changeUser();  // back to the login page, for another account
};
