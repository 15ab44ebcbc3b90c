#pragma once
#include "runtime/core/Callback.h"

// From the host's settings to the first loading.
namespace GameInitLoader {
void afterLoadHostXml(Callback<> startGame);
}
