/*
 * Shows a player where he stands in each chain of goals and pays out the finished steps. listOf
 * works the current steps out anew from the claims and the progress; tell sends them all and keeps
 * a copy, and tellNews sends only what differs from that copy. A claim goes through the same list,
 * so a step that is not yet reached cannot be claimed.
 */
#include <algorithm>

#include "game/protocol/Achievement.h"
#include "game/tables/Daily.h"
#include "sample/tables/DailyGoals.h"
#include "standin/Features.h"
#include "standin/features/Bag.h"
#include "standin/features/Quests.h"

// Goals in chains: of each only the step that the player has reached is told.
namespace standin {
namespace {
struct Claimed {
  uint32_t id = 0;
  void wire(auto& io) { io.u32(id); }
};
struct Achievements {
  static constexpr const char* part = "achievements";
  std::vector<Claimed> claimed;
  bool has(int id) const { return std::ranges::find(claimed, static_cast<uint32_t>(id), &Claimed::id) != claimed.end(); }
  void wire(auto& io) { io.list(claimed); }
};

// What the client knows.
struct Told {
  static constexpr const char* part = "achievementsTold";
  std::vector<U10700List> list;
};

std::vector<U10700List> listOf(Player& player) {
  const Achievements& state = player.state<Achievements>();
  std::vector<U10700List> list;
  const auto& rows = achievementData.rows();
  for (const AchievementConfig& first : rows) {
    const auto leadsHere = [&first](const AchievementConfig& row) { return row.next() == first.id; };
    // A row to which no other leads is the first of its chain.
    if (std::ranges::any_of(rows, leadsHere)) continue;
    // Claimed steps are passed over until one is unclaimed or the last: in a chain 1, 2, 3 with 1
    // claimed, 2 is told. When all are claimed the last stays, with its claimed flag set.
    const AchievementConfig* step = &first;
    while (state.has(step->id) && step->next()) step = &achievementData.row(step->next());
    const uint32_t progress = progressOf(player, achievementGoal(step->id));
    list.push_back(
        {static_cast<uint32_t>(step->id), progress >= static_cast<uint32_t>(step->successNum), state.has(step->id), progress});
  }
  return list;
}

void tell(Player& player) {
  player.state<Told>().list = listOf(player);
  player.send(U10700{.cnt = static_cast<uint32_t>(player.state<Achievements>().claimed.size()),
                     .maxCnt = static_cast<uint32_t>(achievementData.rows().size()),
                     .list = player.state<Told>().list});
}

void tellNews(Player& player) {
  std::vector<U10700List>& told = player.state<Told>().list;
  if (told.empty()) return;  // he hasn't asked yet
  std::vector<U10700List> now = listOf(player);
  U10701 news{.cnt = static_cast<uint32_t>(player.state<Achievements>().claimed.size())};
  // listOf goes through the rows in the same order each time and gives one entry per chain, so
  // equal places in both lists mean the same chain.
  for (size_t i = 0; i < now.size(); ++i) {
    const U10700List &one = now[i], &before = told[i];
    if (one.id != before.id || one.isFinish != before.isFinish || one.isGet != before.isGet || one.progress != before.progress)
      news.list.push_back(one);
  }
  told = std::move(now);
  if (!news.list.empty()) player.send(news);
}

Refusal claim(Player& player, uint32_t id) {
  const auto list = listOf(player);
  const auto one = std::ranges::find(list, id, &U10700List::id);
  if (one == list.end()) return "没有这项成就";
  if (one->isGet) return "您已领取过该奖励";
  if (!one->isFinish) return "成就尚未达成";
  // Once recorded as claimed, the step gives way to the next one in listOf, which tellNews then
  // sends after the reply.
  player.state<Achievements>().claimed.push_back({id});
  receive(player, achievementData.row(static_cast<int>(id)).reward.list());
  return {};
}
}  // namespace

void features::achievements() {
  on<P10700>(tell);
  on<P10710>([](Player& player, const P10710& ask) {
    const Refusal refusal = claim(player, ask.id);
    player.send(U10710{.ret = !refusal, .id = ask.id, .msg = refusal ? refusal.text() : "领取成功"});
    tellNews(player);
  });
  for (const Moment moment : {Moment::deed, Moment::raised, Moment::second}) at(moment, tellNews);
}
}  // namespace standin
