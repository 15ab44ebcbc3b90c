/*
 * Answers requests for ranking lists, each cut to at most fifty entries. Players are ranked by one
 * figure, and the Boards state of the realm remembers who stood where, so that an entry can also
 * show an earlier place. Lists of alliances and heroes have no such memory: they are built anew
 * for each request, sorted, cut and numbered, with the same number for both places. Boards changes
 * only when somebody asks for a list of players, because turnOver runs inside tellPlayers.
 */
#include "game/protocol/Ranking.h"

#include <algorithm>

#include "standin/Features.h"
#include "standin/Lords.h"
#include "standin/features/Alliances.h"
#include "standin/features/Army.h"
#include "standin/features/War.h"

// The rankings of players, alliances and heroes, with the places of the day before.
namespace standin {
namespace {
constexpr size_t listed = 50;

// `latest` is the list as it was last asked for, `before` the last one from an earlier day. Day 0
// means that nobody has asked yet.
struct Board {
  uint32_t day = 0;
  std::vector<PlayerId> before, latest;
  void wire(auto& io) { io.u32(day).list(before, latest); }
};
struct Boards {
  static constexpr const char* part = "rankings";
  Board honor, fight, coin;
  void wire(auto& io) { honor.wire(io), fight.wire(io), coin.wire(io); }
};

// Of the day before the first one nothing is known, but that some stood a place higher.
void turnOver(Board& board, uint32_t today, std::vector<PlayerId> now) {
  if (!board.day) {
    board.latest = now;
    // With A to E in order, latest becomes B, A, C, E, D, so A, now first, is shown as having been
    // second. Writing i + 1 < size, not i < size - 1, keeps an empty list from wrapping around.
    for (size_t i = 0; i + 1 < now.size(); i += 3) std::swap(board.latest[i], board.latest[i + 1]);
  }
  // The day is replaced and compared in one step, so the lists move on only at the first request
  // of a new day. Later requests of that day just refresh latest.
  if (std::exchange(board.day, today) != today) board.before = std::move(board.latest);
  board.latest = std::move(now);
}

template <class Reply>
void tellPlayers(Player& player, Figure by, Board& board) {
  std::vector<Player*> all = ranked(player.realm, by);
  // The minimum matters: resizing to more than there are would append null pointers, which the
  // loops below follow.
  all.resize(std::min(all.size(), listed));
  std::vector<PlayerId> order;
  for (const Player* lord : all) order.push_back(lord->record.player);
  turnOver(board, player.realm.today(), order);
  Reply reply;
  for (Player* lord : all) {
    const U10000& is = lord->record;
    auto& entry = reply.rankList.emplace_back();
    entry.idx = static_cast<uint32_t>(reply.rankList.size());
    const auto before = std::ranges::find(board.before, is.player);
    // Places count from 1, so 0 is free to mean that he was not on the earlier list, for instance
    // because he stood below the fiftieth place.
    entry.lastIdx = before == board.before.end() ? 0 : static_cast<uint32_t>(before - board.before.begin() + 1);
    entry.player = is.player, entry.name = is.name, entry.lev = is.lev, entry.fight = is.fight, entry.honor = is.honor;
    // One template serves several replies; coin and food are filled in only where the entry type
    // has a coin field.
    if constexpr (requires { entry.coin; }) entry.coin = is.coin, entry.food = is.food;
    if (const Clan* clan = clanOf(*lord)) entry.clan = clan->id, entry.clanName = clan->name;
  }
  player.send(reply);
}

void tellAlliances(Player& player) {
  U11103 reply;
  for (const Clan& clan : player.realm.state<Clans>().all) {
    Player* leader = player.realm.find(clan.head().player);
    reply.rankList.push_back({.warIdx = placeInWar(player.realm, clan.id),
                              .clan = clan.id,
                              .name = clan.name,
                              .leaderName = leader ? leader->record.name : "",
                              .lev = clan.buildings.front().lev,
                              .num = static_cast<uint32_t>(clan.members.size()),
                              .honor = honorOf(player.realm, clan) / 2});
  }
  // Places can be given only after sorting and cutting. Alliances of equal honor keep the order in
  // which the state holds them.
  std::ranges::stable_sort(reply.rankList, std::greater(), &U11103RankList::honor);
  reply.rankList.resize(std::min(reply.rankList.size(), listed));
  for (uint32_t i = 0; i < reply.rankList.size(); ++i) reply.rankList[i].idx = reply.rankList[i].lastIdx = i + 1;
  player.send(reply);
}

void tellHeroes(Player& player) {
  std::vector<Player*> lords = ranked(player.realm);
  lords.resize(std::min(lords.size(), listed));
  // The asker's own heroes compete even if he is not among the first fifty lords. The cut below
  // goes by hero, so they can still drop out.
  if (std::ranges::find(lords, &player) == lords.end()) lords.push_back(&player);
  U11108 reply;
  for (Player* lord : lords) {
    for (const U11500Army& hero : armyOf(*lord).army) {
      if (!hero.cardId || !hero.type) continue;
      U11108RankList& entry = reply.rankList.emplace_back();
      entry.player = lord->record.player, entry.roleName = lord->record.name;
      entry.roleLev = lord->record.lev, entry.roleFight = lord->record.fight;
      entry.baseId = hero.baseId, entry.lev = hero.lev, entry.extLev = hero.extLev, entry.starLev = hero.starLev;
      entry.subTroop = hero.subTroop, entry.fight = hero.fight, entry.hpMax = hero.hpMax, entry.atk = hero.atk;
      entry.def = hero.def, entry.critpoint = hero.critpoint, entry.blockpoint = hero.blockpoint;
      entry.unionCardIdx = hero.unionCardIdx, entry.unionEqmIdx = hero.unionEqmIdx, entry.equip = hero.equip;
    }
  }
  std::ranges::stable_sort(reply.rankList, std::greater(), &U11108RankList::fight);
  reply.rankList.resize(std::min(reply.rankList.size(), listed));
  for (uint32_t i = 0; i < reply.rankList.size(); ++i) reply.rankList[i].idx = reply.rankList[i].lastIdx = i + 1;
  player.send(reply);
}
}  // namespace

void features::rankings() {
  on<P11101>([](Player& player) { tellPlayers<U11101>(player, &U10000::honor, player.realm.state<Boards>().honor); });
  on<P11106>([](Player& player) { tellPlayers<U11106>(player, &U10000::fight, player.realm.state<Boards>().fight); });
  on<P11107>([](Player& player) { tellPlayers<U11107>(player, &U10000::coin, player.realm.state<Boards>().coin); });
  on<P11103>(tellAlliances), on<P11108>(tellHeroes);
}

}  // namespace standin
