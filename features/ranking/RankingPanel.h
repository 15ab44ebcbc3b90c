#pragma once
#include "game/window/TabWindow.h"

struct RankingPanel : TabWindow {
  RankingPanel();
};
