/*
 * Ranks the lords of the realm by their best run and pays the listed ones a daily reward according
 * to their place. No ranking is stored: it is worked out anew from the runs for each question, so
 * a place can change between looking and claiming. Both the table and the reward rest on ranking,
 * which keeps them in agreement.
 */
#include "standin/Features.h"
#include "standin/features/Alliances.h"
#include "standin/features/Bag.h"
#include "standin/features/Ladders.h"

// Who has come farthest on the ladders. Every day the first fifty are paid.
namespace standin {
namespace {
constexpr size_t listed = 50;

template <class Side>
std::vector<Player*> ranking(Player& player) {
  std::vector<Player*> all = player.realm.everybody();
  // Lords who have never cleared a gate are not ranked, however few they leave on the list.
  std::erase_if(all, [](Player* lord) { return !runOn<Side>(*lord).best; });
  // Who has come as far in fewer rounds stands before, then who has lost fewer troops.
  std::ranges::stable_sort(all, {}, [](Player* lord) {
    // The sort is ascending, so the complement puts the highest gate first while rounds and troops
    // still count from the fewest. Best 12 in 50 rounds stands before best 12 in 55, and both
    // before best 11 in 30.
    const LadderRun& run = runOn<Side>(*lord);
    return std::tuple(~run.best, run.bestRound, run.bestTroops);
  });
  all.resize(std::min(all.size(), listed));
  return all;
}

template <class Side>
void tellRanking(Player& player) {
  typename Side::Ranking message;
  for (Player* lord : ranking<Side>(player)) {
    const U10000& is = lord->record;
    const LadderRun& run = runOn<Side>(*lord);
    const auto idx = static_cast<uint32_t>(message.rankList.size() + 1);
    U11109RankList entry{.idx = idx, .lastIdx = idx, .player = is.player, .name = is.name};
    entry.portrait = is.portrait, entry.lev = is.lev, entry.fight = is.fight, entry.honor = is.honor;
    entry.clanName = clanNameOf(*lord);
    entry.level = run.best, entry.round = run.bestRound, entry.troops = run.bestTroops;
    message.rankList.push_back(std::move(entry));
  }
  player.send(message);
}

// An idx of 0 means not listed, and then there is no gain either; claimReward relies on it.
template <class Side>
typename Side::Reward rewardOf(Player& player) {
  const std::vector<Player*> all = ranking<Side>(player);
  const auto place = std::ranges::find(all, &player);
  typename Side::Reward reward;
  if (place == all.end()) return reward;
  reward.idx = static_cast<uint32_t>(place - all.begin() + 1);
  reward.isGet = runOn<Side>(player).rankReward.done(player.realm);
  // Can't fall below zero, as ranking never returns more than listed. The first is 49 ahead of the
  // last place and gets 59 gold and 21600 coins; the fiftieth gets 10 and 2000.
  const auto behind = static_cast<uint32_t>(listed) - reward.idx;
  reward.gain = {{GoodsType::GOLD, 10 + behind}, {GoodsType::COIN, 2000 + 400 * behind}};
  return reward;
}

template <class Side>
void tellReward(Player& player) {
  player.send(rewardOf<Side>(player));
}

template <class Side>
Refusal claimReward(Player& player) {
  const auto reward = rewardOf<Side>(player);
  if (!reward.idx) return "主公尚未上榜";
  if (reward.isGet) return "今日奖励已领取";
  // Marked as taken before the goods are handed out, so the reward sent afterwards already shows
  // isGet.
  runOn<Side>(player).rankReward.doAgain(player.realm);
  receive(player, reward.gain);
  tellReward<Side>(player);
  return {};
}
}  // namespace

void features::ladderRankings() {
  on<P11109>(tellRanking<GateSide>), on<P11110>(tellRanking<TowerSide>);
  on<P11121>(tellReward<GateSide>), on<P11123>(tellReward<TowerSide>);
  on<P11120>([](Player& player) { player.answer<U11120>(claimReward<GateSide>(player), "领取成功"); });
  on<P11122>([](Player& player) { player.answer<U11122>(claimReward<TowerSide>(player), "领取成功"); });
  at(Moment::day, [](Player& player) { tellReward<GateSide>(player), tellReward<TowerSide>(player); });
  command("climb", "gates|tower BEST LAST: the best gate ever, and the last one cleared in this run",
          [](Player& player, std::istream& words) {
            return onLadder(words, [&]<class Side>(Side) {
              LadderRun& run = runOn<Side>(player);
              words >> run.best >> run.last;
              // best is capped by the table first, then last by best, since a run can't be farther
              // than the record. BEST 10 and LAST 4 give a record of 40 rounds and 3200 troops.
              run.best = std::min(run.best, highestGate<Side>()), run.last = std::min(run.last, run.best);
              run.bestRound = run.best * 4, run.bestTroops = run.best * 320;
              run.sweeps = 0;
              tellAll<Side>(player), tellReward<Side>(player);
              return "climbed";
            });
          });
}

}  // namespace standin
