#include "features/battle/controls/BattleBottomView.h"

#include "features/battle/BattleFacade.h"
#include "features/battle/BattleMsg.h"
#include "game/window/SystemOpen.h"

namespace {
void skip(BitmapButton& button) {
  const BattleDataManager& battle = BattleFacade::dataManager;
  if (!battle.isBattle) return;
  // Who skips a replay before its result is known is shown none: it would always read as a defeat.
  if (battle.isReplay()) return battle.isResultKnown ? BattleUtils::endReplay() : BattleUtils::goBack();
  const auto& canSkip = BattleKinds::current().canSkip;
  if (!canSkip || canSkip(*battle.u10510)) BattleFacade::skip.send({}, &button);
}
}  // namespace

BattleBottomView::BattleBottomView() {
  ui_.skipCombatBtn.onClick = [this] { skip(ui_.skipCombatBtn); };
  ui_.infoToggle.onChange = [](bool on) { BattleFacade::dataManager.setBattleInfoSwitch(on); };
  ui_.autoToggle.onChange = [](bool on) { BattleFacade::dataManager.isAutoSkill = on; };
  App::gameBus.registerMsg(BattleMsg::ATTACK_SET_END, {this, &BattleBottomView::showFightInfo});
  App::gameBus.registerMsg(BattleUiMsg::SCENE_PLAYS, {this, &BattleBottomView::sceneChange});
}

// Who can't switch the names off yet sees them.
void BattleBottomView::update() {
  BattleDataManager& battle = BattleFacade::dataManager;
  const bool canSwitchInfo = systemOpen.isOpen(SystemOpenType::BATTLE_INFO);
  ui_.infoToggle.setVisible(canSwitchInfo);
  ui_.autoToggle.setVisible(systemOpen.isOpen(SystemOpenType::AUTO_SKILL));
  ui_.infoToggle.setSelected(battle.battleInfoSwitch() || !canSwitchInfo);
  ui_.autoToggle.showSelected(battle.isAutoSkill);
  sceneChange(false);
  clear();
}

void BattleBottomView::showFightInfo() {
  App::socket.send(P10516());
  ui_.skipCombatBtn.setVisible(true);
}
