#pragma once
#include "game/goods/ArmyVo.h"
#include "runtime/display/Sprite.h"

struct TileVo {
  int32_t ix = 0, iy = 0;
  bool operator==(const TileVo&) const = default;
};

// A unit on the field, as the queue, the roads and the stories see it; `Army` is the one with figures. What it starts on a clock
// of its own ends with it, and each walk, cut-in and hit effect tells its end, whatever is missing.
class FieldUnit : public Sprite {
 public:
  explicit FieldUnit(Ref<ArmyVo> record) : armyVo_(std::move(record)) {}
  const Ref<ArmyVo>& armyVo() const { return armyVo_; }
  TileVo cell() const { return {armyVo_->mapX, armyVo_->mapY}; }

  virtual void showRecord() = 0;            // it has changed: hit points, fury, buffs, and how many figures stand
  virtual void setDead(bool dead) = 0;      // the dead fade away, and leave the field
  virtual void leave(bool wiped) = 0;       // as a story wants it: wiped away from the feet up, or faded
  virtual void setToOrder(int number) = 0;  // of its turn; 0: none
  virtual void setDarken(bool dark) = 0;
  virtual void setInfoSwitch(bool show) = 0;
  virtual void showTalk(const std::string& line, Milliseconds time) = 0;

  virtual void movePath(const std::vector<TileVo>& road) = 0;  // ends with MOVE_END
  virtual void dirTo(TileVo cell) = 0;
  virtual void attack() = 0;
  virtual void beAttack(int attackerId, const U10521TargetList& hit) = 0;
  virtual void storyAction(StateType state, Milliseconds frame) = 0;
  virtual void playUniqueSkill(const SkillRow& skill, Callback<> complete) = 0;  // the cut-in
  virtual void playBuffEffect(int buffId) = 0;

  enum SkillEffect { RAISE_HAND = 1, HIT = 3, DOWN = 5 };  // on the caster, on a target, below it
  // True when a hit plays, whose end BEATTACK_SKILL_PLAY_COMPLETE tells.
  virtual bool playSkillEffect(const SkillRow& skill, SkillEffect kind) = 0;

  virtual void step(Milliseconds passed) = 0;
  virtual void dispose() = 0;

 private:
  const Ref<ArmyVo> armyVo_;
};
