#pragma once
#include "game/ui/UITools.h"

// What the event is, when it is, who may come and what it brings. As high as its words.
Ref<GameText> worldBossHelpText(float width = 295);
