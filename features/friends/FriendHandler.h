#pragma once
#include "game/core/GameDataManager.h"

class FriendHandler : public ISocketHandler {
 public:
  void registerCmd() override;
};
