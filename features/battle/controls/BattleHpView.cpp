#include "features/battle/controls/BattleHpView.h"

#include "features/battle/BattleFacade.h"
#include "features/battle/BattleMsg.h"
#include "game/core/GameManager.h"

namespace {
constexpr int mostRounds = 10;

void showSum(ProgressBar& bar, const BattleArmyDataManager::Records& units) {
  int64_t now = 0, max = 0;
  for (const auto& [id, unit] : units) now += std::max<Amount>(0, unit->curHp()), max += unit->maxHp;
  bar.set(now, max);
}
}  // namespace

BattleHpView::BattleHpView() {
  setTouchable(false);
  moveTo(std::floor((GameManager::viewRect.w - ui_.background.width()) / 2), 4);
  App::gameBus.registerMsg(BattleUiMsg::HP_CHANGE, {this, &BattleHpView::changeHp});
  App::gameBus.registerMsg(BattleUiMsg::SET_ROUND_TXT, {this, &BattleHpView::setRound});
}

void BattleHpView::update() {
  ui_.selfHpBar.jumpTo(0), ui_.enemyHpBar.jumpTo(0);
  changeHp();
  const auto& header = BattleFacade::dataManager.u10510;
  ui_.selfName.setText(header && !header->attacker.empty() ? header->attacker.front().name : "");
  ui_.enemyName.setText(header && !header->defender.empty() ? header->defender.front().name : "");
  setRound(1);
}

void BattleHpView::changeHp() {
  showSum(ui_.selfHpBar, BattleFacade::armyData.selfAllDic());
  showSum(ui_.enemyHpBar, BattleFacade::armyData.enemyAllDic());
}

void BattleHpView::setRound(int round) { ui_.boutText.setText(std::to_string(round) + "/" + std::to_string(mostRounds)); }
