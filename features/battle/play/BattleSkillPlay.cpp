/*
 * Plays a single attack against the battle timer and calls complete_ when it is over. play()
 * stores the attack and goes to strike(), by way of the cut-in for a fury skill; strike() starts
 * the actor's motion and sets three timers, for the flash, the landing of the hits and the latest
 * possible end. Effects report back through hitEffectEnded(), and checkEnd() ends the attack once
 * the hits have landed and playing_ is back at zero. Targets are looked up by id in each phase, so
 * those that have gone are passed over.
 */
#include "features/battle/play/BattleSkillPlay.h"

#include "features/battle/BattleFacade.h"
#include "game/sound/GameSoundManager.h"
#include "runtime/core/Random.h"

namespace {
constexpr int plainAttack = 99999, furySkill = 1;
constexpr Milliseconds flashAt = 300, landAt = 500, longestHit = 3000, longestCutIn = 6000, talkTime = 1200;

TimerManager& timer() { return BattleFacade::dataManager.timer; }

// Groups of a line and its chance; the first that wins is said.
std::string talkOf(const ArmyVo& unit, const SkillRow* skill) {
  const UnitRow& kind = unit.petConfig();
  for (const auto& group : braceGroups(skill && skill->id != plainAttack ? kind.skillTalk : kind.attackTalk)) {
    // The chance is a percentage: 25 wins when the random number is below 0.25. A later group gets
    // its turn when the earlier ones have failed, so of two groups with 50 each the second is said
    // about a quarter of the time.
    if (group.size() > 1 && Random::unit() < toNumber(group[1]) / 100.0) return group[0];
  }
  return {};
}
}  // namespace

void BattleSkillPlay::play(const Ref<FieldUnit>& actor, const U10521AtkPlay& attack, Callback<> complete) {
  actor_ = actor, attack_ = attack, complete_ = std::move(complete);
  playing_ = 0, landed_ = false;
  const SkillRow& skill = skillData.row(static_cast<int>(attack.skill));
  if (skill.skill_type != furySkill || attack.mod == AttackType::PASSIVE_SKILL) return strike();
  // strike() is both the callback of the cut-in and its time limit, so a cut-in that doesn't
  // report back holds the battle up for six seconds at most.
  timer().doOnce(longestCutIn, {this, &BattleSkillPlay::strike});
  actor->playUniqueSkill(skill, {this, &BattleSkillPlay::strike});
}

void BattleSkillPlay::strike() {
  timer().clearTimer({this, &BattleSkillPlay::strike});
  // Empty after clear(): a cut-in that finishes later must not strike any more.
  if (!complete_) return;
  const Ref<FieldUnit> actor = actor_.lock();
  // Ends instead of just returning, so that whoever waits for complete_ can go on without the
  // actor.
  if (!actor) return end();
  actor->attack();
  const SkillRow* skill = skillData.find(static_cast<int>(attack_.skill));
  if (const std::string line = talkOf(*actor->armyVo(), skill); !line.empty()) actor->showTalk(line, talkTime);
  faceTargets();
  timer().doOnce(flashAt, {this, &BattleSkillPlay::flash});
  timer().doOnce(landAt, {this, &BattleSkillPlay::land});
  timer().doOnce(longestHit, {this, &BattleSkillPlay::end});
}

void BattleSkillPlay::forEachTarget(auto&& act) const {
  for (const U10521TargetList& hit : attack_.targetList) {
    if (const Ref<FieldUnit> target = BattleFacade::armyData.getOneArmy(static_cast<int>(hit.targetId))) act(*target, hit);
  }
}

void BattleSkillPlay::faceTargets() {
  // strike() has just locked the actor, so it is there.
  FieldUnit& actor = *actor_.get();
  const SkillRow& skill = skillData.row(static_cast<int>(attack_.skill));
  GameSoundManager::getInstance().playTempSound(skill.res_sound1);
  bool first = true;
  forEachTarget([&](FieldUnit& target, const U10521TargetList&) {
    // The actor turns to the first target that is found, and its fury changes and its hand goes up
    // once, however many targets there are. If none is found, none of this happens.
    if (std::exchange(first, false)) {
      actor.dirTo(target.cell());
      actor.armyVo()->changeFury(attack_.selfFury);
      actor.playSkillEffect(skill, FieldUnit::RAISE_HAND);
    }
    target.dirTo(actor.cell());
  });
}

void BattleSkillPlay::flash() {
  const SkillRow& skill = skillData.row(static_cast<int>(attack_.skill));
  GameSoundManager::getInstance().playTempSound(skill.res_sound2);  // once, however many are hit
  const auto show = [&](FieldUnit& unit) {
    ++playing_;  // first, for it may end at once
    if (!unit.playSkillEffect(skill, FieldUnit::HIT)) --playing_;
  };
  const Ref<FieldUnit> actor = actor_.lock();
  // A passive skill shows its hit effect on the actor as well, and that one is counted and waited
  // for like the others.
  if (actor && attack_.mod == AttackType::PASSIVE_SKILL) show(*actor);
  forEachTarget([&](FieldUnit& target, const U10521TargetList&) { show(target); });
}

void BattleSkillPlay::land() {
  // Without this flag an effect that is over before 500 ms would end the attack before the damage
  // is shown.
  landed_ = true;
  forEachTarget([&](FieldUnit& target, const U10521TargetList& hit) {
    target.beAttack(static_cast<int>(attack_.id), hit);
    target.playSkillEffect(skillData.row(static_cast<int>(attack_.skill)), FieldUnit::DOWN);
  });
  checkEnd();
}

void BattleSkillPlay::hitEffectEnded() {
  // The message may come when no effect is being counted; the count must not fall below zero, or
  // checkEnd() would wait for the time limit.
  if (playing_ > 0) --playing_;
  checkEnd();
}

void BattleSkillPlay::checkEnd() {
  if (landed_ && !playing_) end();
}

void BattleSkillPlay::end() {
  timer().clearTimer({this, &BattleSkillPlay::end});
  // complete_ is emptied before it is called, because the call may lead to the next play(), which
  // stores a new one.
  std::exchange(complete_, {})();
}
