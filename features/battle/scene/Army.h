#pragma once
#include <deque>

#include "features/battle/FieldUnit.h"
#include "features/battle/scene/ArmyEffects.h"
#include "features/battle/scene/ArmyFigures.h"
#include "features/battle/scene/ArmyInfoBar.h"
#include "features/battle/scene/BattleBuffIconContainer.h"
#include "features/battle/scene/BattleUniqueSkill.h"

// A unit of the battle in its cell, with all that plays on it.
class Army : public FieldUnit {
 public:
  explicit Army(const Ref<ArmyVo>& record);

  void showRecord() override;
  void setDead(bool dead) override;
  void leave(bool wiped) override;
  void setToOrder(int number) override;
  void setDarken(bool dark) override;
  void setInfoSwitch(bool show) override;
  void showTalk(const std::string& line, Milliseconds time) override;

  void movePath(const std::vector<TileVo>& road) override;
  void dirTo(TileVo cell) override;
  void attack() override { figures_.setState(StateType::ATTACK); }
  void beAttack(int attackerId, const U10521TargetList& hit) override;
  void storyAction(StateType state, Milliseconds frame) override { figures_.setState(state, frame); }
  void playUniqueSkill(const SkillRow& skill, Callback<> complete) override;
  void playBuffEffect(int buffId) override;
  bool playSkillEffect(const SkillRow& skill, SkillEffect kind) override;

  void step(Milliseconds passed) override;
  void dispose() override;
  Rect area() const override;                          // its cell, whatever flies about it
  const Ref<Sprite>& signs() const { return signs_; }  // lie above all units and go where this one goes
  const char* kind() const override { return "Army"; }

 private:
  void place(Point at);
  void walk(Milliseconds passed);
  void showHp();
  void showMcNum();
  void hitPlayed();
  void silence();
  void gone();

  Image& tile_;
  Sprite& effectDownLayer_ = add(make<Sprite>());
  ArmyFigures& figures_ = add(make<ArmyFigures>(*armyVo()));
  Sprite& effectUpLayer_ = add(make<Sprite>());
  const Ref<Sprite> signs_ = make<Sprite>();
  Ref<ArmyInfoBar> infoBar_;  // none over an alliance's figure
  BattleBuffIconContainer& buffIcons_ = signs_->add(make<BattleBuffIconContainer>());
  ArmyEffects effects_{effectDownLayer_, effectUpLayer_};
  Ref<Sprite> talk_;
  Ref<BattleUniqueSkill> uniqueSkill_;
  std::deque<TileVo> road_;  // still to walk
  bool falls_ = false;
};
