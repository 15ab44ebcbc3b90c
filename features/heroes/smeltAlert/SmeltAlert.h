#pragma once
#include <string>

#include "runtime/core/Callback.h"
#include "runtime/text/Html.h"

// What WindowName::HEROHOME_REFINING_ALERT_VIEW and FORGING_REFINING_ALERT_VIEW are opened with: the yield of what has been
// chosen.
struct SmeltAlert {
  int coin = 0, extra = 0;
  std::string extraIcon;  // a texture's name
  Html note;              // what gives the extra
  std::string question;   // asked before precious things go; empty: they don't
  Callback<> callback;    // when the player agrees
};
