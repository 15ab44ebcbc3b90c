#pragma once
#include "game/core/GameManager.h"

// The player as the server tells of him; no two of his figures are alike.
struct Lord {
  std::string name = "刘备";
  PlayerId player{7};
  uint32_t lev = 20, vipLev = 0, fight = 1234, honor = 567, feat = 77;
  uint32_t gold = 100'000, coin = 50'000, coinMax = 61'000, food = 45'000, foodMax = 60'000;
  void enter() const { GameManager::playerVo.concat(*this); }
};
