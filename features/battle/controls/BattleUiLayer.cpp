#include "features/battle/controls/BattleUiLayer.h"

#include "features/battle/BattleFacade.h"
#include "features/battle/BattleMsg.h"
#include "features/story/DialogueManager.h"

namespace {
constexpr int lessonHero = 1, enoughFury = 100;

void lessonDone() { App::gameBus.sendMsg(BattleMsg::GUIDE_SKILL_COMPLETE); }
}  // namespace

BattleUiLayer::BattleUiLayer() {
  App::gameBus.registerMsg(BattleMsg::GUIDE_SKILL_START, {this, &BattleUiLayer::openLesson});
  App::gameBus.registerMsg(BattleMsg::GUIDE_SKILL_CLOSE, &DialogueManager::closeBattleGuide);
}

void BattleUiLayer::update() {
  hpView_.update();
  bottom_.update();
  const bool isReplay = BattleFacade::dataManager.isReplay();
  actionView_.setVisible(!isReplay);
  if (!isReplay) actionView_.update();
}

void BattleUiLayer::clear() {
  bottom_.clear();
  actionView_.clear();
}

void BattleUiLayer::openLesson() {
  const std::optional<Point> hero = actionView_.visible() ? actionView_.getBattleActionPoint(lessonHero) : std::nullopt;
  if (!hero) return lessonDone();
  DialogueManager::openBattleGuide({.hero = *hero,
                                    .scale = actionView_.heroScale(),
                                    .learned = [] { return BattleFacade::dataManager.furyTotal() < enoughFury; },
                                    .complete = &lessonDone});
}
