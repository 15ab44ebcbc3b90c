#pragma once
#include "standin/Realm.h"
#include "standin/battle/Battle.h"

namespace standin {

// A boss whom the whole realm fights, and what each lord has done to him. The world's and the festival's are alike in this.
struct BossEvent {
  uint32_t number = 0;  // counts the events: what a lord has done in an earlier one is past
  uint32_t open = 0, type = 1, allHp = 0, nowHp = 0, topDmg = 0;
  ServerTime ends;
  PlayerId last, top;  // who dealt the final blow, and the hardest
  void wire(auto& io) { io.u32(number, open, type, allHp, nowHp, topDmg, ends).part(last).part(top); }

  ServerTime lived;             // up to when the others have fought
  size_t turn = 0;              // whose turn it is among them
  std::vector<Player*> struck;  // in this second, and
  std::vector<Player*> news;    // in the one before: who watches hears of them

  void begin(Realm& realm, uint32_t kind, uint32_t seconds, uint32_t hp);
  std::string nameOf(const PlayerId& player, Realm& realm) const;
};

struct BossDeeds {
  uint32_t event = 0, cnt = 0, dmg = 0, topDmg = 0;
  void wire(auto& io) { io.u32(event, cnt, dmg, topDmg); }
};

// Of the event that runs, or of the last one.
template <class Deeds>
Deeds& deedsOf(Player& player, const BossEvent& event) {
  Deeds& deeds = player.state<Deeds>();
  if (deeds.event != event.number) deeds = Deeds(), deeds.event = event.number;
  return deeds;
}

// Who has hurt him, the most first.
template <class Deeds>
std::vector<Player*> fightersOf(Realm& realm, const BossEvent& event) {
  const auto dmg = [](Player* lord) { return lord->state<Deeds>().dmg; };
  std::vector<Player*> all = realm.everybody();
  std::erase_if(all, [&](Player* lord) { return lord->state<Deeds>().event != event.number || !dmg(lord); });
  std::ranges::stable_sort(all, std::greater(), dmg);
  return all;
}

// The first ten, and the player himself.
template <class Record, class Deeds>
std::vector<Record> rankingOf(Player& player, const BossEvent& event) {
  std::vector<Record> list;
  uint32_t place = 0;
  for (Player* lord : fightersOf<Deeds>(player.realm, event)) {
    ++place;
    if (place > 10 && lord != &player) continue;
    const Deeds& deeds = lord->state<Deeds>();
    Record record;
    record.player = lord->record.player, record.name = lord->record.name;
    record.cnt = deeds.cnt, record.dmg = deeds.dmg, record.topDmg = deeds.topDmg, record.idx = place <= 255 ? place : 0;
    list.push_back(std::move(record));
  }
  return list;
}

// One entry for each kind of goods.
void addUp(std::vector<RewardTuple>& gain, const std::vector<RewardTuple>& won);

void strike(Player& player, BossEvent& event, BossDeeds& deeds, uint32_t dmg);
uint32_t powerOf(const Player& lord);  // what an attack of one whom nobody plays does
std::vector<Player*> nextFighters(Realm& realm, BossEvent& event, size_t count);
uint32_t dealtBy(const Fight& fight);  // by the attacker's whole army

// Who stands against whoever attacks, and where.
struct BossArmy {
  int battleType = 0;
  uint32_t type = 1, scene = 1;
  std::string name, leader;
};
BattleOrder bossBattle(Player& player, const BossArmy& boss, uint32_t attack = 100);  // in percent of his own

}  // namespace standin
