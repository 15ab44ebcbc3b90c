#pragma once
#include "features/story/DialogueManager.h"
#include "features/story/MutualMasker.h"
#include "game/card/HeadImage.h"
#include "game/ui/UITools.h"
#include "game/window/BaseWindow.h"

// Only the lit hero can be touched: the lesson ends when his skill has gone, or when the battle goes on without it.
class DialogueBattleView : public BaseSprite {
 public:
  explicit DialogueBattleView(BattleLesson lesson);
  void dispose() override;
  const char* kind() const override { return "DialogueBattleView"; }

 private:
  void buildContent();
  void explain();
  void look();

  const BattleLesson lesson_;
  MutualMasker& masker_ = add(make<MutualMasker>());
  Sprite& content_ = add(make<Sprite>());
  Image& pointer_ = add(UITools::createImage("common/task/freeSkill"));
  Tween pop_;
};
