/*
 * Plays one scripted moment: startPlay opens the dialogue lines, moves the units, then starts the
 * effects. Who reports the end depends on the lines. If at least one can be spoken, the dialogue
 * holds the callback and complete_ stays empty; otherwise complete_ holds it and goOn() calls it,
 * either from a timer or when a scene finishes early. The counter story_ keeps a scene from an
 * earlier moment from ending a later one.
 */
#include "features/battle/play/BattleStoryManager.h"

#include "features/battle/BattleFacade.h"
#include "features/battle/BattleMsg.h"
#include "features/battle/grid/Grid.h"
#include "features/story/DialogueManager.h"
#include "features/story/GameStoryManager.h"
#include "game/assets/Asset.h"
#include "game/assets/HeadAssetManager.h"
#include "game/effects/AnimationPlayer.h"
#include "game/effects/BaseEffect.h"
#include "game/tables/Story.h"

namespace {
constexpr Milliseconds unitTime = 1500, readingTime = 2000, readingTimeOnAuto = 1500;

bool talk(const U10522StoryTalkPlay& said, const Callback<>& complete) {
  const Ref<ArmyVo> speaker = BattleFacade::armyData.getOneArmyVo(static_cast<int>(said.id));
  const StoryTalkRow* line = storyTalk.find(static_cast<int>(said.talkId));
  // False tells startPlay that nobody will call complete for this line. Were it counted as spoken,
  // the battle would wait for a dialogue that was never opened.
  if (!speaker || !line) return false;
  DialogueManager::open({.assets = std::to_string(speaker->atkConfig().cardId),
                         .name = speaker->name,
                         .content = line->msg,
                         .dir = speaker->belongType == ATTACK_SIDE ? DialogueDir::LEFT : DialogueDir::RIGHT,
                         .callBack = complete,
                         .delay = BattleFacade::dataManager.isAutoSkill ? readingTimeOnAuto : readingTime});
  return true;
}

std::optional<StateType> poseOf(uint32_t action) {
  switch (action) {
    case 1: return StateType::ATTACK;
    case 2: return StateType::DEFENSE;
    case 4: return StateType::RUN;
    case 5: return StateType::BEATTACK;
    // Other actions, 3 among them, have no pose: the unit turns and does nothing more.
    default: return {};
  }
}

void pose(FieldUnit& unit, const U10522StoryUnitPlay& play) {
  // Here the last two subtypes are the column and row of the cell to look at, and the turn comes
  // before the action.
  unit.dirTo({static_cast<int>(play.playSubType4), static_cast<int>(play.playSubType5)});
  if (const auto state = poseOf(play.playSubType1)) unit.storyAction(*state, play.playSubType3);
}

void moveUnits(const U10522StoryUnitPlay& play) {
  enum { ADD = 1, REMOVE, ACT };
  enum { WIPE = 1, FADE };
  for (const U10522UnitPlay& told : play.unitPlay) {
    // Sent before the lookup below, which is there for units that leave or act; a unit that is
    // added needs nothing further here.
    if (play.playType == ADD) App::gameBus.sendMsg(BattleMsg::ADD_ELEMENT, make<ArmyVo>(told));
    const Ref<FieldUnit> unit = BattleFacade::armyData.getOneArmy(static_cast<int>(told.id));
    if (!unit) continue;
    // Subtype 1 calls leave(true) and 2 calls leave(false); with another subtype the unit stays.
    if (play.playType == REMOVE && (play.playSubType1 == WIPE || play.playSubType1 == FADE))
      unit->leave(play.playSubType1 == WIPE);
    if (play.playType == ACT) pose(*unit, play);
  }
}

void showOnField(const StoryViewEffRow& row) {
  const Ref<Sprite> field = BattleFacade::dataManager.elementLayer.lock();
  // The layer is held weakly, and without it there is nothing to put the effect on.
  if (!field || row.effRes.empty()) return;
  BaseEffect& effect =
      field->add(make<BaseEffect>(Asset::url + "effect/" + row.effRes + Asset::SUFFIX, HeadAssetManager::instance(),
                                  BmpMovieClip::Play{.delay = row.speed, .repeat = row.repeat}));
  // The row holds a cell, not pixels: {2, 1} has its box at (222, 333) and its centre at (296,
  // 370).
  const Point at = Grid::centre({row.x, row.y});
  effect.moveTo(at.x, at.y);
  AnimationPlayer::add(effect);
}
}  // namespace

// Whoever skips its lines needn't wait any longer.
void BattleStoryManager::playScene(int id) {
  App::gameBus.sendMsg(BattleUiMsg::SCENE_PLAYS, true);
  GameStoryManager::play(id, {this, [this, story = story_] {
                                App::gameBus.sendMsg(BattleUiMsg::SCENE_PLAYS, false);
                                // The number was captured when the scene began. If story 3's scene
                                // ends while story 4 plays, the interface still hears that the
                                // scene is over, but story 4 isn't cut short.
                                if (story == story_) goOn();
                              }});
}

Milliseconds BattleStoryManager::playEffect(int id) {
  enum { SCENE = 1, ON_FIELD };
  const StoryEffRow& row = storyEff.row(id);
  if (row.type == SCENE) playScene(row.id);
  if (row.type == ON_FIELD) {
    for (const int32_t effect : row.actionList.list()) showOnField(storyViewEff.row(effect));
  }
  // For a scene too, this delay is the longest wait; skipping the scene can end it sooner.
  return row.delay;
}

void BattleStoryManager::goOn() {
  BattleFacade::dataManager.timer.clearTimer({this, &BattleStoryManager::goOn});
  // Emptied before the call, because the call may start the next story, which sets complete_
  // again.
  std::exchange(complete_, {})();
}

void BattleStoryManager::startPlay(const U10522& story, Callback<> complete) {
  ++story_;
  bool speaks = false;
  // The operator |= doesn't short-circuit, so every line is opened even after one has succeeded,
  // and each gets its own copy of the callback.
  for (const U10522StoryTalkPlay& said : story.storyTalkPlay) speaks |= talk(said, complete);
  complete_ = speaks ? Callback<>() : std::move(complete);
  // The longest part decides: with units to move and effects of 800 and 2400 ms the wait is 2400,
  // with units alone 1500. With neither it is 1 ms, so that complete runs from the timer and not
  // inside startPlay.
  Milliseconds wait = story.storyUnitPlay.empty() ? 1 : unitTime;
  for (const U10522StoryUnitPlay& play : story.storyUnitPlay) moveUnits(play);
  for (const U10522StoryEffectPlay& effect : story.storyEffectPlay)
    wait = std::max(wait, playEffect(static_cast<int>(effect.effId)));
  // Empty when the dialogue reports the end, or when a scene has already finished during the loop
  // above.
  if (complete_) BattleFacade::dataManager.timer.doOnce(wait, {this, &BattleStoryManager::goOn});
}
