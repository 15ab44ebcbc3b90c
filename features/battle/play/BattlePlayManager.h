#pragma once
#include <deque>

#include "features/battle/BattleMsg.h"
#include "features/battle/play/BattleSkillPlay.h"
#include "features/battle/play/BattleStoryManager.h"

// Plays back what the server sends, one thing after the other, and tells it how far. Whatever a step waits for, it goes on after
// a while without it.
class BattlePlayManager : public Object {
 public:
  void registerEvent();
  void addOneAtkQueue(const PlayMessage& message);
  void awaitLast();  // the result of a replay is known: it ends when nothing more comes
  void clear();

 private:
  enum class State { STOPPED, IDLE, WALKING, STRIKING, SETTLING, STORY, LESSON };
  void begin();
  void next();
  void playStep();
  void act();
  void settle();
  void settled();
  void moveEnd(const Ref<ArmyVo>& unit);
  void struck();
  void storyTold();
  void endLesson();
  void endReplay();
  Ref<FieldUnit> actor() const;

  // True when it takes time.
  bool play(const U10513& round);
  bool play(const U10521& attacks);
  bool play(const U10522& story);
  bool play(const U10523& lesson);
  bool play(const U10526& own);
  bool play(const U10527& enemies);
  bool play(const U10529& turn);

  State state_ = State::STOPPED;
  std::deque<PlayMessage> atkList_;
  std::optional<U10521> u10521_;  // being played
  size_t step_ = 0;               // of it
  int playIdx_ = 0;               // played and not yet told
  BattleSkillPlay skills_;
  BattleStoryManager story_;
};
inline BattlePlayManager battlePlayManager;
