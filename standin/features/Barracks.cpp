/*
 * Fills a lord's troops in two ways: at once, when he asks and pays, and minute by minute in
 * exchange for food. Both share the Barracks state, which holds the day's free recruitments and
 * the time up to which training is reckoned.
 */
#include "game/protocol/Building.h"
#include "game/protocol/Welfare.h"
#include "game/tables/City.h"
#include "game/tables/TypeCodes.h"
#include "standin/Daily.h"
#include "standin/Features.h"
#include "standin/features/City.h"

namespace standin {
namespace {
constexpr uint32_t freeADay = 3;  // of the smallest recruitment

struct Barracks {
  static constexpr const char* part = "barracks";
  Daily free;
  ServerTime trained;  // until when
  explicit Barracks(Player& owner) : trained(owner.realm.now()) {}
  void wire(auto& io) { free.wire(io), io.u32(trained); }
};

uint32_t freeLeft(Player& player) { return freeADay - std::min(freeADay, player.state<Barracks>().free.done(player.realm)); }

void tellFree(Player& player) {
  U11200 message;
  message.troopFreeCnt.push_back({1, freeLeft(player)});
  player.send(message);
}

Refusal recruit(Player& player, const P10323& ask) {
  const U10000& lord = player.record;
  if (ask.type < 1 || ask.type > 3) return "未知的招募方式";
  if (lord.troops >= lord.troopsMax) return "您的兵力已达上限，无法招募更多兵力！";
  // Full troops were refused above, so the subtraction for type 3 can't wrap.
  const uint32_t troops = ask.type == 1 ? lord.troopsMax / 10 : ask.type == 2 ? lord.troopsMax / 2 : lord.troopsMax - lord.troops;
  // Only type 1 can be free. Otherwise one coin buys ten soldiers, rounded up: 101 cost 11.
  if (ask.type == 1 && freeLeft(player)) {
    player.state<Barracks>().free.doAgain(player.realm);
    tellFree(player);
  } else if (const Refusal refusal = player.pay({{GoodsType::COIN, (troops + 9) / 10}})) {
    return refusal;
  }
  player.gain({GoodsType::BARRACK, troops});
  return {};
}

// Every minute new soldiers come, and eat; also while their lord was away.
void train(Player& player) {
  ServerTime& trained = player.state<Barracks>().trained;
  const int64_t minutes = (player.realm.now() - trained) / 60;
  if (minutes <= 0) return;
  // Only whole minutes are booked: after 150 seconds this moves on by 120, and 30 remain for a
  // later call. It moves even when nothing can be trained, so idle minutes aren't saved up.
  trained.seconds += static_cast<uint32_t>(minutes * 60);
  const BuildOutRow& row = buildOut.row(BuildId::BARRACK, buildingLevel(player, BuildId::BARRACK));
  const int64_t room = int64_t{player.record.troopsMax} - player.record.troops, food = player.record.food;
  const int64_t eaten = int64_t{60} * row.timeConsume;
  // Rounded up: 25 free places at 10 a minute need 3 minutes. Without consumption food sets no
  // limit, which also avoids dividing by zero.
  const int64_t needed = (room + row.timeOut - 1) / std::max(1, row.timeOut), fed = eaten ? food / eaten : minutes;
  const int64_t worked = std::max<int64_t>(0, std::min({minutes, needed, fed}));
  player.gain({GoodsType::BARRACK, worked * row.timeOut});
  player.gain({GoodsType::FOOD, -worked * eaten});
}
}  // namespace

void features::barracks() {
  on<P10323>([](Player& player, const P10323& ask) { player.answer<U10323>(recruit(player, ask)); });
  on<P11200>(tellFree);
  at(Moment::day, tellFree);
  at(Moment::second, train);
}
}  // namespace standin
