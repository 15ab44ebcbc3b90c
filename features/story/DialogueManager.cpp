/*
 * Keeps at most one speech box and one battle lesson on the stage. The speech box is reused from
 * one speech to the next, while each lesson is built anew.
 */
#include "features/story/DialogueManager.h"

#include "features/story/DialogueBattleView.h"
#include "features/story/DialogueView.h"
#include "game/ui/LayerManager.h"

namespace {
Ref<DialogueView> view;
Ref<DialogueBattleView> lessonView;

template <class View>
void drop(Ref<View>& held) {
  // The handle is emptied first, so anything that runs during the removal already finds it null.
  const Ref<View> gone = std::exchange(held, nullptr);
  if (!gone) return;
  gone->removeFromParent();
  gone->dispose();
}
}  // namespace

void DialogueManager::open(const Dialogue& dialogue) {
  if (!view) view = make<DialogueView>();
  Sprite& parent = dialogue.parent ? *dialogue.parent : *LayerManager::guideLayer;
  // A box that has closed itself has no parent and is added again here.
  if (view->parent() != &parent) parent.add(view);
  const Ref<DialogueView> shown = view;  // what it calls may drop it
  shown->open(dialogue);
}

void DialogueManager::dispose() {
  drop(view);
  drop(lessonView);
}

void DialogueManager::openBattleGuide(const BattleLesson& lesson) {
  drop(lessonView);
  lessonView = make<DialogueBattleView>(lesson);
  LayerManager::guideLayer->add(lessonView);
}

void DialogueManager::closeBattleGuide() { drop(lessonView); }
