#pragma once
#include "game/window/Alert.h"

// Which questions the player doesn't want to see again before the next login.
namespace NotTipsManager {
void setNoTips(Alert::NotTips type, bool silent);
bool getNoTips(Alert::NotTips type);
}  // namespace NotTipsManager
