#pragma once
#include "game/core/GameDataManager.h"

class ChatHandle : public ISocketHandler {
 public:
  void registerCmd() override;
};
