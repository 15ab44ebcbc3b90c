#pragma once
#include "game/protocol/BattlePlay.h"
#include "runtime/display/Sprite.h"

// What a hit has done, popping up over who took it: signs, and the number beneath them. It goes after a second.
class BattleHarmEffect : public Sprite {
 public:
  BattleHarmEffect(const U10521TargetList& hit, bool restrains);
  const char* kind() const override { return "BattleHarmEffect"; }

 private:
  void addLabel(const char* picture);
  void addNumber(int change);
  void addPiece(const Ref<Sprite>& piece);
};
