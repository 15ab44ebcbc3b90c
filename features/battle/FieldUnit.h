#pragma once
#include "game/goods/ArmyVo.h"
#include "runtime/display/Sprite.h"

struct TileVo {
  int32_t ix = 0, iy = 0;
  bool operator==(const TileVo&) const = default;
};

// A unit on the field, as the queue, the grid and the playback see it; `Army` is the one with figures. What it starts on a clock
// of its own ends with it, and each walk and each hit effect reports its end, whatever is missing.
class FieldUnit : public Sprite {
 public:
  explicit FieldUnit(const Ref<ArmyVo>& record) : armyVo_(record) {}
  ArmyVo& armyVo() const { return *armyVo_; }

  // Its record has changed.
  virtual void updateCurHp() = 0;
  virtual void updateMaxHp() = 0;
  virtual void updateFury() = 0;
  virtual void updateBuffEffect() = 0;
  virtual void showMcNum(float ratio) = 0;  // of its figures
  virtual void setDead(bool dead) = 0;

  virtual void setToOrder(int number) = 0;  // of its turn; 0: none
  virtual void setDarken(bool dark) = 0;
  virtual void battleInfoSwitch(bool show) = 0;
  virtual void speak(const std::string& line, Milliseconds time) = 0;

  virtual void movePath(const std::vector<TileVo>& road) = 0;  // ends with MOVE_END
  virtual void dirTo(int x, int y) = 0;
  virtual void saveAtkPlay(const U10521AtkPlay& play) = 0;
  virtual void beAttack(int attackerId, const U10521TargetList& hit) = 0;
  virtual void playHurtEffect(int attackerId, const U10521TargetList& hit) = 0;
  virtual void storyAction(StateType state, int repeat, Milliseconds frame) = 0;
  // 1 on the caster, 3 the hit, 5 below. True when a hit effect plays, whose end BEATTACK_SKILL_PLAY_COMPLETE tells.
  virtual bool playSkillEffect(int skillId, int kind) = 0;
  virtual void playBuffEffect(int buffId) = 0;

  virtual void step(Milliseconds passed) = 0;
  virtual void dispose() = 0;

 private:
  const Ref<ArmyVo> armyVo_;
};
