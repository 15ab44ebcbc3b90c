/*
 * Works through a queue of server messages as a state machine. next() takes messages until one of
 * them needs time; that one leaves a state behind, and a callback, a bus message or a timer later
 * leads back to next(). An attack message runs through its own loop of steps: playStep, perhaps a
 * walk, act, settle, settled, and playStep again. Callbacks check state_ before they act, so one
 * that arrives late or twice doesn't push the playback on. The battle's shared timer drives the
 * pauses and the time limits.
 */
#include "features/battle/play/BattlePlayManager.h"

#include <algorithm>

#include "features/battle/BattleFacade.h"
#include "game/core/ServerClock.h"

namespace {
constexpr Milliseconds betweenSteps = 100, longestWalk = 5000, longestPause = 3000, longestLesson = 60000;

TimerManager& timer() { return BattleFacade::dataManager.timer; }

// Darkens the units of one side whose id isn't in the list and lights up those that are in it; the
// other side stays as it was. An empty list darkens the whole side.
void darken(BelongType side, const auto& lit) {
  for (const auto& [id, unit] : BattleFacade::armyData.allArmies()) {
    if (unit->armyVo()->belongType != side) continue;
    unit->setDarken(std::ranges::find(lit, static_cast<uint32_t>(id), &U10526Idx::id) == lit.end());
  }
}

// From here on the units are as the server says, whatever was shown before.
void attackEndUpdate(const U10521& attacks) {
  for (const U10521Units& state : attacks.units) {
    // Drops are announced before the unit is looked up, so they appear even when the unit is no
    // longer there.
    for (const U10521Drop& drop : state.drop)
      App::gameBus.sendMsg(BattleLayerMsg::UPDATE_DROP_ITEM, drop, TileVo{state.x, state.y});
    const Ref<FieldUnit> unit = BattleFacade::armyData.getOneArmy(static_cast<int>(state.id));
    if (!unit) continue;
    unit->armyVo()->concat(state);
    unit->showRecord();
    unit->setDead(state.isDie);
  }
}
}  // namespace

void BattlePlayManager::registerEvent() {
  App::gameBus.registerMsg(BattleMsg::SERVER_ATTACK_LIST, {this, &BattlePlayManager::addOneAtkQueue});
  App::gameBus.registerMsg(BattleMsg::ATTACK_SET_END, {this, &BattlePlayManager::begin});
  App::gameBus.registerMsg(BattleMsg::MOVE_END, {this, &BattlePlayManager::moveEnd});
  App::gameBus.registerMsg(BattleMsg::BEATTACK_SKILL_PLAY_COMPLETE, {&skills_, &BattleSkillPlay::hitEffectEnded});
  App::gameBus.registerMsg(BattleMsg::GUIDE_SKILL_COMPLETE, {this, &BattlePlayManager::endLesson});
}

void BattlePlayManager::addOneAtkQueue(const PlayMessage& message) {
  if (!BattleFacade::dataManager.isBattle) return;
  atkList_.push_back(message);
  // In any other state the message just waits: while something plays, next() gets to it later, and
  // while STOPPED it stays queued until begin().
  if (state_ == State::IDLE) next();
}

void BattlePlayManager::begin() {
  // A repeated ATTACK_SET_END must not call next() in the middle of a step, which would start a
  // second message beside the first.
  if (state_ != State::STOPPED) return;
  timer().start();
  next();
  // The result may have become known while the state was still STOPPED, when awaitLast() does
  // nothing, so it is asked again here.
  awaitLast();
}

void BattlePlayManager::awaitLast() {
  const BattleDataManager& battle = BattleFacade::dataManager;
  if (state_ == State::STOPPED || !battle.isReplay() || !battle.isResultKnown) return;
  timer().doOnce(longestPause, {this, &BattlePlayManager::endReplay});
}

void BattlePlayManager::endReplay() {
  if (state_ == State::IDLE) BattleUtils::endReplay();
}

void BattlePlayManager::clear() {
  state_ = State::STOPPED;
  atkList_.clear(), u10521_.reset();
  playIdx_ = 0;
  timer().clearAllTimer(), timer().stop();
  skills_.clear();
}

void BattlePlayManager::next() {
  // Set before the loop, because a play() that takes time puts its own state in place of it.
  state_ = State::IDLE;
  while (!atkList_.empty()) {
    const PlayMessage message = std::move(atkList_.front());
    atkList_.pop_front();
    // Messages without duration are handled in this same call: with a round, a lighting and an
    // attack queued, the first two are done at once and the attack leaves the loop.
    if (std::visit([this](const auto& of) { return play(of); }, message)) return;
  }
  // Tells the server's index when the queue has run dry, and the exchange makes sure that it is
  // told once. If attacks 4 and 5 were queued together, just 5 is reported. Zero means that there
  // is nothing to tell.
  if (const int played = std::exchange(playIdx_, 0)) App::gameBus.sendMsg(BattleMsg::ONE_STEP_END, played);
}

bool BattlePlayManager::play(const U10513& round) {
  App::gameBus.sendMsg(BattleUiMsg::SET_ROUND_TXT, static_cast<int>(round.round));
  return false;
}

bool BattlePlayManager::play(const U10526& own) { return darken(ATTACK_SIDE, own.idx), false; }
bool BattlePlayManager::play(const U10527& enemies) { return darken(DEFEND_SIDE, enemies.idx), false; }

bool BattlePlayManager::play(const U10529& turn) {
  App::gameBus.sendMsg(BattleUiMsg::ONE_ATK_COMPLETE, static_cast<int>(turn.id));
  return false;
}

bool BattlePlayManager::play(const U10522& story) {
  // Set before startPlay, so that storyTold() is accepted even if it is called from within it.
  state_ = State::STORY;
  playIdx_ = static_cast<int>(story.playIdx);
  story_.startPlay(story, {this, &BattlePlayManager::storyTold});
  return true;
}

void BattlePlayManager::storyTold() {
  if (state_ == State::STORY) next();
}

// The lesson may end at once, inside its first message.
bool BattlePlayManager::play(const U10523& lesson) {
  state_ = State::LESSON;
  // The time until lesson.ts in milliseconds, kept between 1 and 60000: 5 ahead gives 5000, a
  // moment already past gives 1, and 90 ahead is cut to 60000.
  const double left = 1000.0 * static_cast<double>(lesson.ts - ServerClock::now);
  timer().doOnce(std::clamp(left, 1., longestLesson.count), {this, &BattlePlayManager::endLesson});
  App::gameBus.sendMsg(BattleMsg::GUIDE_SKILL_START);
  // Still true when the lesson has ended inside the message: the nested next() has then already
  // gone on, and the outer loop must not take another message beside it.
  return true;
}

void BattlePlayManager::endLesson() {
  if (state_ != State::LESSON) return;
  timer().clearTimer({this, &BattlePlayManager::endLesson});
  App::gameBus.sendMsg(BattleMsg::GUIDE_SKILL_CLOSE);
  next();
}

bool BattlePlayManager::play(const U10521& attacks) {
  u10521_ = attacks;
  step_ = 0;
  playIdx_ = static_cast<int>(attacks.playIdx);
  playStep();
  return true;
}

// Looks the unit up anew each time, as it may have gone in the meantime; the result is then null.
// Needs u10521_ to be set and step_ to be below the number of steps.
Ref<FieldUnit> BattlePlayManager::actor() const {
  return BattleFacade::armyData.getOneArmy(static_cast<int>(u10521_->atkPlay[step_].id));
}

void BattlePlayManager::playStep() {
  if (step_ == u10521_->atkPlay.size()) {
    // Emptied before the final settle(), since settled() takes an empty u10521_ as the sign to go
    // on to the next message. An attack of two steps thus settles three times: once after each
    // step and once after the update.
    const U10521 played = *std::exchange(u10521_, std::nullopt);
    attackEndUpdate(played);
    return settle();
  }
  const U10521AtkPlay& step = u10521_->atkPlay[step_];
  const Ref<FieldUnit> unit = actor();
  if (!unit) return settle();
  if (unit->cell() == TileVo{step.x, step.y}) return act();
  state_ = State::WALKING;
  // State and time limit come before the message, because MOVE_END may be sent while START_A_PATH
  // is still being handled.
  timer().doOnce(longestWalk, {this, &BattlePlayManager::settle});
  App::gameBus.sendMsg(BattleMsg::START_A_PATH, unit, step.x, step.y);
}

void BattlePlayManager::moveEnd(const Ref<ArmyVo>& unit) {
  // MOVE_END comes for whichever unit has walked; just the one whose step is being played counts.
  if (state_ != State::WALKING || !(actor() && actor()->armyVo() == unit)) return;
  App::gameBus.sendMsg(BattleLayerMsg::ARMY_SEQUENCE_DEPTH);
  const U10521AtkPlay& step = u10521_->atkPlay[step_];
  // A unit that stopped short of its cell doesn't strike; its step is settled without a blow.
  actor()->cell() == TileVo{step.x, step.y} ? act() : settle();
}

void BattlePlayManager::act() {
  // The limit was meant for the walk. Left running, it would settle the step in the middle of the
  // strike.
  timer().clearTimer({this, &BattlePlayManager::settle});
  const U10521AtkPlay& step = u10521_->atkPlay[step_];
  const bool strikes = step.mod == AttackType::ATTACK || step.mod == AttackType::REPLY || step.mod == AttackType::PASSIVE_SKILL;
  if (!strikes || step.targetList.empty()) return settle();
  state_ = State::STRIKING;
  skills_.play(actor(), step, {this, &BattlePlayManager::struck});
}

void BattlePlayManager::struck() {
  if (state_ == State::STRIKING) settle();
}

void BattlePlayManager::settle() {
  state_ = State::SETTLING;
  timer().clearTimer({this, &BattlePlayManager::settle});
  timer().doOnce(betweenSteps, {this, &BattlePlayManager::settled});
}

void BattlePlayManager::settled() {
  if (!u10521_) return next();
  // Buffs are shown for steps without a strike too, since they also pass through here. If the
  // actor has gone they are skipped and the step still counts.
  if (const Ref<FieldUnit> unit = actor()) {
    for (const U10521SelfBuffs& buff : u10521_->atkPlay[step_].selfBuffs) unit->playBuffEffect(static_cast<int>(buff.id));
  }
  ++step_;
  playStep();
}
