#include "features/ladder/Ladder.h"

#include <algorithm>
#include <set>

#include "features/hud/MainFacade.h"
#include "game/core/GameManager.h"
#include "game/goods/ClientTools.h"
#include "game/socket/GameSocketManager.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/Message.h"
#include "game/window/LoadingWindow.h"

namespace {
constexpr Milliseconds patience = 10000;
}

const U12200& Ladder::run() const {
  static const U12200 none;
  return state_.run ? *state_.run : none;
}

const U12202& Ladder::lineUp() const {
  static const U12202 none;
  return state_.lineUp ? *state_.lineUp : none;
}

int Ladder::highest() const { return is.gates.rows().empty() ? 1 : is.gates.rows().back().id; }

// Far below his best gate he may always fight; nearer he sweeps, once he has begun to.
bool Ladder::mayFight() const { return state_.run && (!run().state || !last() || last() <= best() - eliteDistance); }

std::map<int, int64_t> Ladder::owed() const {
  std::map<int, int64_t> sums;
  for (const GateRow& gate : is.gates.rows()) {
    const auto collected = state_.collected.find(gate.id);
    const bool pays = gate.id <= last() && (collected == state_.collected.end() || !collected->second);
    for (const RewardTuple& reward : gate.rewardStr.list()) sums[static_cast<int>(reward.type)] += pays ? reward.val1 : 0;
  }
  return sums;
}

bool Ladder::hasReward() const {
  return std::ranges::any_of(owed(), [](const auto& sum) { return sum.second > 0; });
}

// The tower counts what its line-up tells of; the gates, what comes first in their table.
std::vector<int> Ladder::counted() const {
  if (is.kind == LadderKind::CLIMBTOWER) return {is.prizes.begin(), is.prizes.end()};
  std::vector<int> kinds;
  for (const GateRow& gate : is.gates.rows()) {
    for (const RewardTuple& reward : gate.rewardStr.list()) {
      const int kind = static_cast<int>(reward.type);
      if (std::ranges::find(kinds, kind) == kinds.end()) kinds.push_back(kind);
      if (kinds.size() == is.prizes.size()) return kinds;
    }
  }
  return kinds;
}

int Ladder::hpPer(uint32_t cardId) const {
  const auto log = state_.log.find(cardId);
  return log == state_.log.end() ? 100 : static_cast<int>(std::min(log->second.hpPer, 100u));
}

bool Ladder::isDead(uint32_t cardId) const {
  const auto log = state_.log.find(cardId);
  return log != state_.log.end() && log->second.isDie;
}

bool Ladder::serves(int32_t cardId) const {
  return std::ranges::find(lineUp().army, static_cast<uint32_t>(cardId), &U12202Army::cardId) != lineUp().army.end();
}

std::string Ladder::rankTips() const { return reward().idx ? std::to_string(reward().idx) : "未上榜"; }

void Ladder::take(const U12200& run) {
  state_.run = run;
  for (const U12200List& gate : run.list) state_.collected[static_cast<int>(gate.id)] = gate.isGet;
  App::gameBus.sendMsg(LadderMsg::STATE, is.kind);
  App::gameBus.sendMsg(MainIconMsg::CHANGE_ICON_NUM, is.icon, resets());
}

void Ladder::take(const U12201& log) {
  state_.log.clear();
  for (const U12201ArmyLog& entry : log.armyLog) state_.log[entry.cardId] = entry;
  state_.logged = true;
  App::gameBus.sendMsg(LadderMsg::LINE_UP, is.kind);
}

void Ladder::take(const U12202& lineUp) {
  state_.lineUp = lineUp;
  App::gameBus.sendMsg(LadderMsg::LINE_UP, is.kind);
}

// Of the tower only the ranks that have changed need come.
void Ladder::take(const U11109& ranking) {
  std::vector<U11109RankList> ranks = ranking.rankList;
  if (is.kind == LadderKind::CLIMBTOWER) {
    std::set<uint32_t> told;
    for (const U11109RankList& rank : ranks) told.insert(rank.idx);
    std::ranges::copy_if(state_.ranking, std::back_inserter(ranks), [&](const auto& old) { return !told.contains(old.idx); });
  }
  std::ranges::stable_sort(ranks, {}, &U11109RankList::idx);
  state_.ranking = std::move(ranks);
  App::gameBus.sendMsg(LadderMsg::RANKING, is.kind);
}

void Ladder::take(const U11121& reward) {
  state_.reward = reward;
  App::gameBus.sendMsg(LadderMsg::REWARD, is.kind);
}

void Ladder::claimed() {
  state_.reward.isGet = 1;
  App::gameBus.sendMsg(LadderMsg::REWARD, is.kind);
}

void Ladder::opened() { askState(), askLineUp(), askReward(); }

void Ladder::askAll() {
  if (!state_.run || !state_.lineUp) opened();
}

bool Ladder::takesOrders() const {
  if (isSweeping()) Message::show("当前正在扫荡中，请稍候继续...");
  return !isSweeping();
}

void Ladder::sweep(int gate) {
  sweepsTo_ = std::max(gate, 0);
  accepted_ = true;
  goOn();
}

void Ladder::stopSweep() {
  const bool swept = std::exchange(sweepsTo_, 0);
  App::timer.clearTimer({this, &Ladder::paced});
  paces_ = false;
  if (swept) App::gameBus.sendMsg(LadderMsg::SWEEP, is.kind);
}

// The next step goes out when the one before has been accepted, and a second after it.
void Ladder::goOn() {
  if (!isSweeping() || !accepted_ || paces_) return;
  if (!ClientTools::canBuy(stepFood, GoodsType::FOOD)) return stopSweep();
  if (last() >= sweepsTo_ || !canSweep()) {
    Message::show("您需要闯关至更高关卡，才可以扫荡更多。");
    return stopSweep();
  }
  step(SWEEP, current());  // or it is still on its way
  accepted_ = false, paces_ = true;
  App::timer.doOnce(pace, {this, &Ladder::paced});
  App::gameBus.sendMsg(LadderMsg::SWEEP, is.kind);
}

void Ladder::paced() {
  paces_ = false;
  goOn();
}

void Ladder::fight() {
  if (goesToFight_ || !ClientTools::canBuy(stepFood, GoodsType::FOOD) || !step(FIGHT, current())) return;
  goesToFight_ = true;
  LoadingWindow::open("正在前往闯关...");
  App::timer.doOnce(patience, {this, &Ladder::noBattle});
}

void Ladder::stepped(int type) {
  if (type != SWEEP) return;  // the battle's own messages follow
  accepted_ = true;
  goOn();
}

void Ladder::stepFailed(int type) { type == SWEEP ? stopSweep() : noBattle(); }

void Ladder::battleBegins() {
  goesToFight_ = false;
  App::timer.clearTimer({this, &Ladder::noBattle});
}

void Ladder::noBattle() {
  if (!goesToFight_) return;
  battleBegins();
  LoadingWindow::close();
}

void Ladder::dispose() {
  stopSweep(), noBattle();
  state_ = {};
}
