/*
 * Answers the players' requests about the alliance war: they look at it, enter its map, march,
 * call for an attack and give troops. fighterOf decides who counts as taking part, and the moves
 * themselves go through stand and depart, which keep the cities' queues right. The actions return
 * a Refusal, empty when all went well, that becomes the answer. When a player enters the game,
 * resumeWar has to come before the look for his fighter, since it may muster the armies anew.
 */
#include "standin/features/War.h"

#include <algorithm>

#include "game/core/StringTool.h"
#include "game/tables/Alliance.h"
#include "game/tables/TypeCodes.h"
#include "standin/Features.h"
#include "standin/features/Technology.h"
#include "standin/features/WarField.h"

// What a player asks of the alliance war.
namespace standin {
namespace {
constexpr uint32_t silence = 15;  // seconds that a player on the road may say nothing
constexpr size_t listed = 50;
constexpr const char* notThere = "主公，您不在联盟战中。";

U13001 alliancesOf(Realm& realm) {
  U13001 reply;
  for (const U13000Sign& sign : summaryOf(realm).sign) {
    // summaryOf has left out the alliances that it couldn't find, so this lookup succeeds.
    const Clan& clan = *realm.state<Clans>().find(sign.clan);
    reply.clanList.push_back({.clan = sign.clan,
                              .name = sign.name,
                              .leaderName = sign.leaderName,
                              .bLev = clan.buildings.front().lev,
                              .honor = std::min(honorOf(realm, clan) / 2, 65535u),
                              .realm = sideOf(realm, sign.clan),
                              .troops = sign.troops,
                              .troopsMax = sign.troopsMax});
  }
  return reply;
}

WarFighter* fighterOf(Player& player) {
  // Null outside a war, for who hasn't joined, and for who no longer serves; callers needn't tell
  // these apart.
  WarFighter* fighter = annalsOf(player.realm).runs ? player.realm.state<War>().find(player.record.player) : nullptr;
  return fighter && serves(*fighter) ? fighter : nullptr;
}

Refusal enterMap(Player& player) {
  Realm& realm = player.realm;
  if (!annalsOf(realm).runs) return "联盟战尚未开始，请主公耐心等候";
  WarFighter* fighter = fighterOf(player);
  if (!fighter) {
    const Clan* clan = clanOf(player);
    if (!clan) return "主公，请先加入联盟。";
    if (!sideOf(realm, clan->id)) return "主公，您的联盟没有报名参加本次联盟战";
    // fighterOf found nobody, yet he is on the war's list: he joined, but the place he has there
    // no longer serves.
    if (realm.state<War>().find(player.record.player)) return "主公已为别的联盟出战，请等待下一次联盟战";
    if (player.record.fight < powerNeeded) return StringTool::changeTxt("主公，战斗力达到{0}才能参战", powerNeeded);
    if (ownArmy(player).units.empty()) return "请先在部队面板上阵武将";
    fighter = &join(realm, player, *clan);
  }
  // No city means that he stands nowhere yet or is on the road; stand also puts him in a queue if
  // he has troops.
  if (!fighter->is.cityId) stand(realm, *fighter, fighter->at);
  fighter->watches = true;
  tellOwn(player, realm.state<War>(), *fighter);
  return {};
}

enum MoveType { onwards = 1, into };

Refusal mayMarch(Realm& realm, const WarFighter& fighter, uint32_t reached, const P13011& ask) {
  // He may only walk into the city that he was heading for; another target means that the client's
  // route is out of date.
  if (ask.moveType == into) return fighter.marches() && ask.toCityId == reached ? "" : "行军路线已经失效，请重新出发";
  if (ask.moveType != onwards) return "未知的行军方式";
  const Clan* clan = realm.state<Clans>().find(fighter.is.clan);
  if (!fighter.is.troops && (!clan || !clan->troops)) return "主公，部队已无兵力，请先为联盟兵营募兵";
  return mayLeave(realm.state<War>(), fighter, reached, ask.toCityId);
}

// While he marches he has reached the next city when he speaks again; if he can't go on, he stays there.
Refusal march(Player& player, const P13011& ask) {
  WarFighter* fighter = fighterOf(player);
  if (!fighter) return notThere;
  War& war = player.realm.state<War>();
  const bool wasMarching = fighter->marches();
  // Taken before depart changes both fields. From 3 he asks for 5: at is 3, heading is 5. When he
  // next asks for 8, 5 is reached and becomes at, with 8 as the heading.
  const uint32_t reached = wasMarching ? fighter->heading : fighter->at;
  const Refusal refusal = mayMarch(player.realm, *fighter, reached, ask);
  if (!refusal && ask.moveType == onwards) {
    depart(war, *fighter, reached, ask.toCityId);
    // If he says nothing until then, the war's clock puts him back where he set out.
    fighter->due = {war.now.seconds + silence};
  } else if (wasMarching) {
    // Reached both by walking into the city and by a refused march, so a refusal doesn't leave him
    // on the road.
    stand(player.realm, *fighter, reached);
  }
  tellOwn(player, war, *fighter);
  return refusal;
}

Refusal rally(Player& player, const std::string& name) {
  Realm& realm = player.realm;
  War& war = realm.state<War>();
  const WarFighter* fighter = fighterOf(player);
  Clan* clan = clanOf(player);
  const WarCity* city = war.cityNamed(name);
  if (!fighter || !clan) return notThere;
  if (clan->find(player.record.player)->post < ClanMember::deputy) return "主公，只有联盟盟主或副盟主才能号召攻城喔";
  if (!city) return "没有这座城池";
  // Lords whom nobody plays follow this goal through goalOf, until the three minutes are over and
  // they choose anew.
  war.goals[clan->id] = {city->id, {war.now.seconds + 180}};
  const char* call = city->holder == fighter->is.realm ? "{0}号召全军驰援{1}！" : "{0}号召全军攻打{1}！";
  cry(realm, fighter->is.realm, StringTool::changeTxt(call, player.record.name, name));
  return {};
}

// From his own barracks to those of his alliance.
Refusal giveTroops(Player& player, uint32_t troops) {
  Clan* clan = clanOf(player);
  if (!clan) return "主公，请先加入联盟。";
  if (!troops) return "请选择捐赠数量";
  // Added in 64 bits, since a huge number could wrap round in 32 and slip under the capacity.
  if (uint64_t{clan->troops} + troops > capacity(*clan, AllianceBuildType::BARRACK)) return "兵力已达上限";
  // The last of the checks, so that he pays only when the gift goes through.
  if (const Refusal refusal = player.pay({{GoodsType::BARRACK, troops}})) return refusal;
  clan->troops += troops;
  countGift(player, troops);
  tellStores(player.realm, *clan);
  return {};
}

// As far as the player's own place, or he would seem to stand at the list's end.
template <class Record>
std::vector<Record> upTo(const std::vector<Record>& all, auto isOwn) {
  const auto own = std::ranges::find_if(all, isOwn);
  // At place 71 he gets 71 entries, at place 10 the usual 50; a list of 30 is given whole.
  const size_t reaches = own == all.end() ? 0 : static_cast<size_t>(own - all.begin()) + 1;
  return {all.begin(), all.begin() + static_cast<std::ptrdiff_t>(std::min(all.size(), std::max(listed, reaches)))};
}

// While a war runs the deeds are reckoned anew; endWar leaves the final ones in the annals.
WarDeeds latest(Realm& realm) { return annalsOf(realm).runs ? deedsOf(realm, realm.state<War>()) : annalsOf(realm).last; }

}  // namespace

U13000 summaryOf(Realm& realm) {
  const WarAnnals& annals = annalsOf(realm);
  U13000 summary{.status = annals.runs, .ts = annals.runs ? annals.ends : nextWar(realm.now()), .lastWinRealm = annals.winner};
  // During a war the alliances are already divided, and attackers come first; before it there is
  // only the list of who signed.
  std::vector<ClanId> clans = annals.runs ? annals.sides[attackers] : annals.sign;
  if (annals.runs) clans.insert(clans.end(), annals.sides[defenders].begin(), annals.sides[defenders].end());
  for (const ClanId& id : clans) {
    const Clan* clan = realm.state<Clans>().find(id);
    const Player* leader = clan ? realm.find(clan->head().player) : nullptr;
    if (!leader) continue;  // dissolved since
    summary.sign.push_back({.clan = id, .name = clan->name, .leaderName = leader->record.name, .troops = clan->troops});
    summary.sign.back().troopsMax = capacity(*clan, AllianceBuildType::BARRACK);
  }
  return summary;
}

// His army stays, in the city that he has reached.
void leaveMap(Realm& realm, WarFighter& fighter) {
  fighter.watches = false;
  // at is still the city that he left last, not the one that he is heading for, so a march from 3
  // to 5 ends in 3.
  if (fighter.marches()) stand(realm, fighter, fighter.at);
}

WarFighter* War::find(const PlayerId& player) {
  const auto found = std::ranges::find(fighters, player, [](const WarFighter& fighter) { return fighter.is.player; });
  return found == fighters.end() ? nullptr : &*found;
}

WarCity* War::cityNamed(const std::string& name) {
  const auto found = std::ranges::find(cities, name, [](const auto& entry) { return entry.second.is->name; });
  return found == cities.end() ? nullptr : &found->second;
}

// Goes by the table, not by the holder, so a lost base is still found. The map must have been
// mustered, for the search expects a hit.
const WarCity& War::baseOf(uint32_t side) const {
  return std::ranges::find_if(cities, [side](const auto& entry) { return entry.second.is->isBaseOf(static_cast<int>(side)); })
      ->second;
}

bool isAtWar(Player& lord) { return fighterOf(lord); }

std::shared_ptr<BattleRecord> clashRecord(Player& player, uint32_t id) {
  War& war = player.realm.state<War>();
  // Looks on the list itself, not through fighterOf, so fights can still be seen after the war
  // until they are forgotten.
  const WarFighter* fighter = war.find(player.record.player);
  const auto found = std::ranges::find(war.clashes, id, [](const WarMemory& clash) { return clash.id; });
  if (found == war.clashes.end() || !fighter) return nullptr;
  auto record = std::make_shared<BattleRecord>(fightOut(found->order));
  // ret 1 is the attacker's victory. If his side won and ret is 1, he attacked, which gives false;
  // if his side lost and ret is 1, he defended, which gives true.
  record->defended = (found->winner == fighter->is.realm) != (record->result.ret == 1);  // the side of whoever looks on
  return record;
}

void features::allianceWar() {
  on<P13000>([](Player& player) { player.send(summaryOf(player.realm)); });
  on<P13001>([](Player& player) { player.send(alliancesOf(player.realm)); });
  on<P13002>([](Player& player) {
    annalsOf(player.realm).runs ? tellFighters(player, player.realm.state<War>()) : player.send(U13002());
  });
  on<P13003>([](Player& player) {
    annalsOf(player.realm).runs ? tellCities(player, player.realm.state<War>()) : player.send(U13003());
  });
  on<P13009>([](Player& player) { player.answer<U13009>(signUp(player), "报名成功，祝主公旗开得胜！"); });
  on<P13010>([](Player& player) { player.answer<U13010>(enterMap(player)); });
  on<P13011>([](Player& player, const P13011& ask) { player.answer<U13011>(march(player, ask)); });
  on<P13012>([](Player& player) {
    if (WarFighter* fighter = fighterOf(player)) leaveMap(player.realm, *fighter);
    player.answer<U13012>({});
  });
  on<P13013>([](Player& player, const P13013& ask) { player.answer<U13013>(rally(player, ask.cityName)); });
  on<P13020>([](Player& player, const P13020& ask) { player.answer<U13020>(giveTroops(player, ask.troops), "捐献成功"); });
  on<P13022>([](Player& player, const P13022& ask) {
    const Refusal refusal = useStratagem(player, ask);
    if (const WarFighter* fighter = refusal ? nullptr : fighterOf(player)) tellOwn(player, player.realm.state<War>(), *fighter);
    player.answer<U13022>(refusal, "计谋施展成功");
  });
  on<P13050>([](Player& player) {
    U13050 honours{.roleList = latest(player.realm).honours};
    // Three places go out: missing ones are filled with empty entries, further ones are cut off.
    honours.roleList.resize(3);
    player.send(honours);
  });
  on<P13051>([](Player& player) {
    const PlayerId& self = player.record.player;
    player.send(U13051{.roleList = upTo(latest(player.realm).lords, [&](const auto& is) { return is.player == self; })});
  });
  on<P13052>([](Player& player) {
    const Clan* own = clanOf(player);
    player.send(U13052{.clanList = upTo(latest(player.realm).clans, [&](const auto& is) { return own && is.clan == own->id; })});
  });
  at(Moment::entering, [](Player& player) {
    resumeWar(player.realm);
    // Whoever comes back has to enter the map again before he counts as watching it.
    if (WarFighter* fighter = fighterOf(player)) leaveMap(player.realm, *fighter);
  });
}
}  // namespace standin
