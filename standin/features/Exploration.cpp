#include "standin/features/Exploration.h"

#include "game/protocol/SideAdventures.h"
#include "game/tables/Adventures.h"
#include "game/tables/TypeCodes.h"
#include "game/tables/Vip.h"
#include "standin/Daily.h"
#include "standin/Features.h"
#include "standin/features/Bag.h"
#include "standin/features/Campaign.h"
#include "standin/features/Quests.h"

// What a lord comes upon in the wilds.
namespace standin {
namespace {
constexpr uint32_t aDay = 20, aPurchase = 20, mostTold = 255;

struct Exploration {
  static constexpr const char* part = "exploration";
  Daily explored, bought;
  std::vector<U11600List> finds;  // the latest last
  void wire(auto& io) { explored.wire(io), bought.wire(io), io.list(finds); }
};

// What the console wants to happen next.
struct Destiny {
  static constexpr const char* part = "destiny";
  std::vector<int> events;
};

uint32_t left(Player& player) {
  const Exploration& own = player.state<Exploration>();
  const uint32_t most = aDay + static_cast<uint32_t>(vipData.count(VipFunctionType::EXPLORATION_CNT, player.lord.vipLev)) +
                        aPurchase * own.bought.done(player.realm);
  return most - std::min(most, own.explored.done(player.realm));
}

void tell(Player& player) {
  Exploration& own = player.state<Exploration>();
  std::erase_if(own.finds, [now = player.realm.now()](const U11600List& find) {
    return now - find.ts >= explorationData.row(static_cast<int>(find.idx)).out_cd;
  });
  player.send(U11600{.cnt = std::min(mostTold, left(player)), .dayBuyNum = own.bought.done(player.realm), .list = own.finds});
}

bool mayHappen(Player& player, const ExplorationInfo& event) {
  const auto& finds = player.state<Exploration>().finds;
  if (event.isFind() && std::ranges::count(finds, static_cast<uint32_t>(event.idx), &U11600List::idx)) return false;
  const int level = static_cast<int>(player.record.lev);
  if (event.out_type == GoodsType::ITEM) return goodsData.row(event.out_id).quality <= 2 + level / 15;
  return event.out_type != GoodsType::CUSTOMS || levelData.row(event.out_id).chapterId <= 1 + level / 6;
}

const ExplorationInfo& fate(Player& player) {
  std::vector<int>& wanted = player.state<Destiny>().events;
  if (!wanted.empty()) {
    const int next = wanted.front();
    wanted.erase(wanted.begin());
    return explorationData.row(next);
  }
  std::vector<const ExplorationInfo*> events;  // the likelier, the more often
  for (const ExplorationInfo& event : explorationData.rows()) {
    if (mayHappen(player, event))
      events.insert(events.end(), event.isFind() ? 2 : event.out_type == GoodsType::ITEM ? 1 : 3, &event);
  }
  return *events.at(player.realm.roll(static_cast<uint32_t>(events.size())));
}

void explore(Player& player) {
  if (!left(player)) return player.answer<U11605>("今日探险次数已用完");
  Exploration& own = player.state<Exploration>();
  own.explored.doAgain(player.realm);
  const ExplorationInfo& event = fate(player);
  const uint32_t level = player.record.lev, crit = player.realm.roll(9) ? 1 : 2;
  U11605 reply{.ret = 1, .crit = crit, .idx = static_cast<uint32_t>(event.idx)};
  reply.coin = player.gain({GoodsType::COIN, crit * (200 + 8 * level)});
  reply.food = player.gain({GoodsType::FOOD, crit * (80 + 5 * level)});
  if (event.out_type == GoodsType::ITEM) addItem(player, event.out_id);
  if (event.isFind()) own.finds.push_back({reply.idx, player.realm.now()});
  player.tellChanges();
  player.send(reply);
  tell(player);
  did(player, Deed::explore);
}

Refusal buy(Player& player) {
  Exploration& own = player.state<Exploration>();
  const uint32_t bought = own.bought.done(player.realm);
  if (bought >= static_cast<uint32_t>(vipData.count(VipFunctionType::EXPLORATION_BUY_CNT, player.lord.vipLev)))
    return "今日购买次数已用完";
  if (left(player) + aPurchase > mostTold) return "剩余探险次数过多，请稍后再购买";
  if (const Refusal poor = player.pay({{GoodsType::GOLD, 20 + 20 * bought}})) return poor;
  own.bought.doAgain(player.realm);
  player.tellChanges();
  return {};
}
}  // namespace

Refusal attackHidden(Player& player, int stageId) {
  const auto isIt = [stageId](const U11600List& find) {
    const ExplorationInfo& event = explorationData.row(static_cast<int>(find.idx));
    return event.out_type == GoodsType::CUSTOMS && event.out_id == stageId;
  };
  const auto& finds = player.state<Exploration>().finds;
  const auto find = std::ranges::find_if(finds, isIt);
  if (find == finds.end() || player.realm.now() - find->ts >= explorationData.row(static_cast<int>(find->idx)).out_cd)
    return tell(player), "此关卡已经消失";
  return fightFor(player, levelData.row(stageId), [isIt](Player& winner, const U10530& result) {
    if (result.ret) std::erase_if(winner.state<Exploration>().finds, isIt);
    winner.tellChanges();
    tell(winner);
  });
}

void features::exploration() {
  on<P11600>(tell);
  on<P11605>(explore);
  on<P11606>([](Player& player) {
    const Refusal refusal = buy(player);
    player.answer<U11606>(refusal, "购买成功");
    if (!refusal) tell(player);
  });
  at(Moment::day, tell);
  command("explore", "EVENT…: what the next explorations come upon, by the rows of explore_data",
          [](Player& player, std::istream& words) {
            std::vector<int>& events = player.state<Destiny>().events;
            for (int event = 0; words >> event;) events.push_back(event);
            return std::to_string(events.size()) + " to come";
          });
  command("finds", "EVENT…: these wait for the player already", [](Player& player, std::istream& words) {
    auto& finds = player.state<Exploration>().finds;
    for (uint32_t event = 0; words >> event;) finds.push_back({event, player.realm.now()});
    tell(player);
    return std::to_string(finds.size()) + " finds";
  });
  command("explorations", "N: so many are left today", [](Player& player, std::istream& words) {
    uint32_t wanted = 0;
    words >> wanted;
    Exploration& own = player.state<Exploration>();
    own.explored = own.bought = {};
    own.explored = {player.realm.today(), left(player) - std::min(left(player), wanted)};
    tell(player);
    return std::to_string(left(player)) + " left";
  });
}
}  // namespace standin
