#pragma once
#include <map>

#include "game/protocol/BattlePlay.h"
#include "runtime/display/Shapes.h"
#include "runtime/display/Sprite.h"

// A small icon for each kind of buff that a unit bears, in a row.
class BattleBuffIconContainer : public Sprite {
 public:
  static constexpr float side = 28;
  void addOneBuff(int buffId);
  void checkBuffAll(const std::vector<U10521CBuffs>& ids);  // the others go

 private:
  void arrange();
  std::map<int, Ref<Image>> icons_;  // by buff id
};
