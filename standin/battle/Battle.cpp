/*
 * Runs a player's fight step by step with the client. startBattle sends the header and stores the
 * Battle; lineUp may move the attackers until begin creates the Fight; then each batch goes out
 * when the client reports the one before as played. Every turn passes through write, which puts
 * its frames into the record, whether they are sent, skipped over or fought out without a player.
 * end takes the battle out of the player's state, settles it and keeps the record. Without a
 * running battle, requests to begin or go on lead to the replay.
 */
#include "standin/battle/Battle.h"

#include <algorithm>

#include "game/tables/BattleCodes.h"
#include "game/tables/TypeCodes.h"
#include "standin/Features.h"
#include "standin/battle/Records.h"
#include "standin/features/Army.h"
#include "standin/features/Quests.h"

namespace standin {
class Battle;
namespace {
constexpr uint32_t lessonTime = 15;  // seconds

// One battle at a time, and only while its player is there.
struct Battles {
  static constexpr const char* part = "battle";
  // Shared, because a battle removes itself from here while one of its methods runs; the handler's
  // copy keeps it alive until that returns.
  std::shared_ptr<Battle> running;
};

// A template, because the messages have types of their own with the same field names.
template <class To>
void copyUnit(const U10510AtkUnits& from, To& to) {
  to.id = from.id, to.group = from.group, to.type = from.type, to.baseId = from.baseId, to.name = from.name;
  to.lev = from.lev, to.subTroop = from.subTroop, to.hpMax = from.hpMax, to.hp = from.hp, to.atk = from.atk;
  to.move = from.move, to.fury = from.fury, to.show = from.show, to.posIdx = from.posIdx, to.x = from.x, to.y = from.y;
}

bool isSoldier(const U10510AtkUnits& unit) { return unit.type == UnitType::FIGHT; }

std::vector<U10510DefElems> buildingsOf(const BattleArmy& army) {
  std::vector<U10510DefElems> buildings;
  for (const U10510AtkUnits& unit : army.units) {
    if (isSoldier(unit)) continue;
    U10510DefElems& entry = buildings.emplace_back();
    entry.id = unit.id, entry.group = unit.group, entry.type = unit.type, entry.baseId = unit.baseId, entry.name = unit.name;
    entry.hpMax = unit.hpMax, entry.hp = unit.hp, entry.posIdx = unit.posIdx, entry.x = unit.x, entry.y = unit.y;
  }
  return buildings;
}

// Soldiers and buildings go into separate lists. Attackers are copied whole, while defenders have
// another type and are filled field by field.
U10510 headerOf(const BattleOrder& order) {
  U10510 header{.type = static_cast<uint32_t>(order.type), .round = 1, .sceneId = order.sceneId, .levelId = order.levelId};
  header.coin = order.coin, header.honorWin = order.honorWin, header.honorLose = order.honorLose;
  header.attacker.push_back({order.attacker.name, order.attacker.clanName});
  header.defender.push_back({order.defender.name, order.defender.clanName});
  header.atkElems = buildingsOf(order.attacker), header.defElems = buildingsOf(order.defender);
  std::ranges::copy_if(order.attacker.units, std::back_inserter(header.atkUnits), isSoldier);
  for (const U10510AtkUnits& unit : order.defender.units) {
    if (!isSoldier(unit)) continue;
    U10510DefUnits& entry = header.defUnits.emplace_back();
    copyUnit(unit, entry);
    entry.def = unit.def, entry.extLev = unit.extLev, entry.starLev = unit.starLev, entry.boostType = unit.boostType;
    entry.critpoint = unit.critpoint, entry.blockpoint = unit.blockpoint;
  }
  return header;
}

template <class Message>
BattleFrame frameOf(const Message& message) {
  // A message that can't be encoded becomes an empty frame.
  return {CommandCollector::encode(message).value_or("")};
}
}  // namespace

// The fight as it is told to the client: each batch once the one before has been played.
class Battle {
 public:
  // order_ is declared before record_ and so is filled first; the header is read from the member,
  // not from the moved argument.
  explicit Battle(BattleOrder order) : order_(std::move(order)), record_{headerOf(order_)} {}

  void lineUp(Player& player, const P10511& wanted) {
    // Once the fight exists it has its own units, and moving those of the order would change
    // nothing in it.
    if (fight_) return;
    U10511 answer;
    std::vector<int32_t> cells;
    for (U10510AtkUnits& unit : order_.attacker.units) {
      const auto place = std::ranges::find(wanted.List, unit.id, &P10511List::id);
      // Units that the client doesn't name keep their place; a place out of range is pulled in, 15
      // to 12.
      if (place != wanted.List.end()) unit.posIdx = std::clamp(place->posIdx, 1, 12);
      const Cell start = startOf(ATTACK_SIDE, unit.posIdx);
      unit.x = start.x, unit.y = start.y;
      copyUnit(unit, answer.list.emplace_back());
      // Lent heroes are left out of what is kept for the player.
      if (!unit.boostType) cells.push_back(unit.posIdx);
    }
    // An empty list only asks for the line-up and must not overwrite the kept one.
    if (!wanted.List.empty()) keepLineUp(player, cells);
    // The header was made before the move; a replay needs the places as they are now.
    record_.header = headerOf(order_);
    record_.lineUp = answer;
    player.send(answer);
  }

  void begin(Player& player) {
    if (fight_) return;
    fight_.emplace(order_.attacker.units, order_.defender.units, order_.seed);
    fight_->isLed = true;
    goOn(player);
  }

  void played(Player& player, uint32_t index) {
    // Only the report on the newest batch counts. With playIdx_ at 7, a repeated 6 is dropped, so
    // no batch is sent too early.
    if (!fight_ || index != playIdx_) return;
    player.send(U10528{.atkFury = static_cast<uint32_t>(std::max(0, fight_->pool(ATTACK_SIDE)))});
    goOn(player);
  }

  void arm(Player& player, uint32_t unit) {
    const auto own = std::ranges::find(order_.attacker.units, unit, &U10510AtkUnits::id);
    // The unit must be among the attackers, so the client can't arm one of the enemy's.
    if (fight_ && own != order_.attacker.units.end() && fight_->arm(unit))
      player.send(U10519{.unitId = unit, .fury = Fight::furyCost});
  }

  void skip(Player& player) {
    if (!fight_) return;
    fight_->isLed = false;  // his heroes know how to go on
    while (const auto turn = fight_->next()) write(*turn);
    end(player);
  }

  BattleRecord fightOut() {
    fight_.emplace(order_.attacker.units, order_.defender.units, order_.seed);
    while (const auto turn = fight_->next()) write(*turn);
    keepResults();
    // Leaves the battle without its record, so it can be fought out only once.
    return std::move(record_);
  }

  // An early end is no defeat.
  void giveUp(Player& player) {
    player.state<Battles>().running.reset();
    player.send(U10530{.ret = 2});
  }

 private:
  void goOn(Player& player) {
    // A story for the coming round goes out before the first turn of that round, as a batch of its
    // own; the fight moves on when the client reports it as played.
    if (const auto story = order_.stories.find(fight_->round() + 1); story != order_.stories.end() && fight_->newRoundNext()) {
      U10522 told = story->second;
      // Erased, or the next report would find the same story again and the fight would never go
      // on.
      order_.stories.erase(story);
      told.playIdx = ++playIdx_;
      return tell(player, {frameOf(told)});
    }
    // Looked up before next(), which plays the turn; the lesson is sent ahead of that turn's
    // frames, and only once.
    const bool teaches = order_.teachesFury && fight_->pool(ATTACK_SIDE) >= Fight::furyCost;
    const auto turn = fight_->next();
    if (!turn) return end(player);
    if (teaches) player.send(U10523{.ts = {player.realm.now().seconds + lessonTime}}), order_.teachesFury = false;
    tell(player, write(*turn));
  }

  void tell(Player& player, const std::vector<BattleFrame>& frames) {
    for (const BattleFrame& frame : frames)
      if (player.link) player.link->sendFrame(frame.bytes);
  }

  // Lit are those whose turn is still to come in this round.
  const std::vector<BattleFrame>& write(const Turn& turn) {
    // The reference returned points into the record and holds only until the next batch is added.
    std::vector<BattleFrame>& frames = record_.batches.emplace_back().frames;
    // round_ starts at 0, so the first turn announces its round too; later ones do so only when
    // the number changes.
    if (std::exchange(round_, turn.round) != turn.round)
      frames.push_back(frameOf(U10513{.round = static_cast<uint32_t>(turn.round)}));
    U10526 own;
    U10527 enemies;
    for (const uint32_t id : fight_->waiting()) {
      const bool isOwn = std::ranges::find(order_.attacker.units, id, &U10510AtkUnits::id) != order_.attacker.units.end();
      (isOwn ? own.idx : enemies.idx).push_back({id});
    }
    frames.insert(frames.end(), {frameOf(own), frameOf(enemies), frameOf(U10529{.id = turn.unit})});
    U10521 attacks;
    attacks.playIdx = ++playIdx_, attacks.atkPlay = turn.steps, attacks.units = turn.changed;
    // The spoils hang on the first unit in the list that dies in this turn, and only if the
    // attackers have won.
    const auto last = std::ranges::find(attacks.units, 1u, &U10521Units::isDie);
    if (fight_->won() && last != attacks.units.end()) last->drop = order_.spoils;
    frames.push_back(frameOf(attacks));
    // The closing moment has its own index. If the last blow is 12, the moment is 13, and the
    // result comes only after 13 is reported.
    if (fight_->over()) frames.push_back(frameOf(moment()));
    return frames;
  }

  // Nobody moves, so that one sees the last blow, and what has fallen.
  U10522 moment() {
    U10522 story;
    story.playIdx = ++playIdx_;
    story.storyUnitPlay.emplace_back();
    return story;
  }

  // As that side has fared.
  U10530 resultOf(uint32_t group) const {
    // won() speaks for the attackers, so the defenders' result is its opposite.
    U10530 result{.ret = fight_->won() == (group == ATTACK_SIDE)};
    uint32_t fallen = 0, lost = 0;
    for (const Troops& unit : fight_->units()) {
      if (!unit.fights()) continue;
      (unit.is.group == ATTACK_SIDE ? result.atkUnits : result.defUnits)
          .push_back({unit.is.id, unit.is.boostType, unit.is.extLev, unit.dealt});
      // lost is unsigned and wraps below zero here, which the sum below undoes: 120 left of 300
      // gives -120 + 300 = 180, and useTroops becomes -180.
      if (unit.is.group == group) fallen += !unit.stands(), lost -= unit.is.hp;
    }
    for (const U10510AtkUnits& unit : (group == ATTACK_SIDE ? order_.attacker : order_.defender).units) {
      if (isSoldier(unit)) lost += unit.hp;
    }
    // The winner gets 3 if nobody fell, 2 for one fallen and 1 for two or more.
    if (result.ret) result.start = 3 - std::min(2u, fallen);
    result.useTroops = -static_cast<int32_t>(lost);
    return result;
  }

  void keepResults() { record_.result = resultOf(ATTACK_SIDE), record_.defence = resultOf(DEFEND_SIDE); }

  void end(Player& player) {
    // Also keeps this battle alive to the end of the method, when nobody else holds it.
    const auto self = std::exchange(player.state<Battles>().running, nullptr);  // settling may start the next
    keepResults();
    // The number is zero or negative, so this gain takes the lost troops away.
    player.gain({GoodsType::BARRACK, record_.result.useTroops});
    if (order_.fought) order_.fought(player, *fight_);
    if (order_.settle) order_.settle(player, record_.result);
    did(player, Deed::fight);
    player.send(record_.result);
    keepRecord(player, record_);
    // Comes last, so whatever it sends reaches the client after the result.
    if (order_.told) order_.told(player);
  }

  BattleOrder order_;
  BattleRecord record_;
  // Empty until the battle begins; the methods tell by it whether lining up is still allowed.
  std::optional<Fight> fight_;
  uint32_t playIdx_ = 0;
  int round_ = 0;
};

void startBattle(Player& player, BattleOrder order) {
  // Before the order is moved away in the next line. A battle still running is replaced without a
  // result.
  player.send(headerOf(order));
  player.state<Battles>().running = std::make_shared<Battle>(std::move(order));
}

BattleRecord fightOut(BattleOrder order) { return Battle(std::move(order)).fightOut(); }

void features::battle() {
  on<P10511>([](Player& player, const P10511& ask) {
    if (const auto battle = player.state<Battles>().running) battle->lineUp(player, ask);
  });
  on<P10516>([](Player& player) {
    player.send(U10516());
    const auto battle = player.state<Battles>().running;
    battle ? battle->begin(player) : beginReplay(player);
  });
  on<P10518>([](Player& player) {
    const auto battle = player.state<Battles>().running;
    // The answer goes first, ahead of the result that skip sends.
    player.answer<U10518>(battle ? Refusal() : "战斗已经结束");
    if (battle) battle->skip(player);
  });
  on<P10519>([](Player& player, const P10519& ask) {
    if (const auto battle = player.state<Battles>().running) battle->arm(player, ask.unitId);
  });
  on<P10525>([](Player& player, const P10525& ask) {
    const auto battle = player.state<Battles>().running;
    battle ? battle->played(player, ask.playIdx) : goOnWithReplay(player, ask.playIdx);
  });
  on<P10530>([](Player& player) {
    const auto battle = player.state<Battles>().running;
    battle ? battle->giveUp(player) : player.send(U10530{.ret = 2});
  });
  // A battle left over from an earlier visit is dropped unsettled.
  at(Moment::entering, [](Player& player) { player.state<Battles>().running.reset(); });
}

}  // namespace standin
