/*
 * Carries the alliance's board and the support that members call for on it. callForSupport() puts
 * a notice on the board and keeps its id in the caller's Support; lend() finds the caller by that
 * id, takes the troops from the lender and adds a copy of the hero to the caller's list. Each
 * change of that list is followed by renewArmy(), since the helpers belong to his army. Lords whom
 * nobody plays talk, call and lend through the same functions, driven by the moments at the end.
 */
#include <algorithm>

#include "game/core/StringTool.h"
#include "game/tables/City.h"
#include "game/tables/TypeCodes.h"
#include "game/tables/Vip.h"
#include "standin/Daily.h"
#include "standin/Features.h"
#include "standin/features/Alliances.h"
#include "standin/features/Army.h"
#include "standin/features/City.h"
#include "standin/features/Typed.h"

// What allies say to each other, and the heroes whom they lend.
namespace standin {
namespace {
constexpr uint32_t callEvery = 1800;  // seconds
constexpr uint32_t helpAfter = 8;     // seconds until an ally answers whom nobody plays
constexpr uint32_t troopsAContribution = 1000;

struct Support {
  static constexpr const char* part = "support";
  // Copies with the figures of the moment of lending. What the lender does with his hero
  // afterwards doesn't change them.
  std::vector<U11500Boost> lent;  // to him
  ServerTime next;                // when he may call again
  // 0 means that he has no open call. The id outlives the notice itself, so allies can still
  // answer when it is no longer on the board.
  uint32_t entry = 0;             // his call on the board
  Daily cleared;                  // waits that he has ended
  void wire(auto& io) { cleared.wire(io.list(lent).u32(next, entry)); }

  uint32_t troops() const {
    uint32_t sum = 0;
    for (const U11500Boost& hero : lent) sum += hero.hpMax;
    return sum;
  }
};

const BuildDonateRow& roomOf(Player& lord) { return buildDonate.row(buildingLevel(lord, BuildId::ALLIANCE)); }

std::string figuresOf(Player& lord) {
  const Support& support = lord.state<Support>();
  const BuildDonateRow& room = roomOf(lord);
  // A group in braces at the end of the notice: a room for 3 heroes and 5000 troops with one hero
  // of 1200 gives {donate,3,5000,1,1200}. lend() finds it again by its opening brace.
  return StringTool::changeTxt("{donate,{0},{1},{2},{3}}", room.maxNum, room.maxUp, support.lent.size(), support.troops());
}

void tellSupport(Player& lord) {
  const Support& support = lord.state<Support>();
  U10835 news;
  news.nextDonated = support.next;
  news.maxNum = static_cast<uint32_t>(roomOf(lord).maxNum), news.maxHp = static_cast<uint32_t>(roomOf(lord).maxUp);
  news.nowNum = static_cast<uint32_t>(support.lent.size()), news.nowHp = support.troops();
  for (const U11500Boost& hero : support.lent) {
    U10835ItemList item{
        .idx = hero.idx, .baseId = hero.baseId, .lev = hero.lev, .quality = hero.quality, .subTroop = hero.subTroop};
    item.hpMax = hero.hpMax, item.atk = hero.atk, item.def = hero.def;
    news.itemList.push_back(std::move(item));
  }
  lord.send(news);
}

U11500Boost lentAs(const GoodsItemVo& hero, uint32_t idx) {
  const GoodsAttrVo attr = hero.attr();
  U11500Boost boost{.idx = idx, .baseId = static_cast<uint32_t>(hero.baseId), .name = hero.name};
  boost.lev = static_cast<uint32_t>(hero.lev()), boost.extLev = static_cast<uint32_t>(hero.extLev);
  boost.starLev = static_cast<uint32_t>(hero.starLev), boost.quality = static_cast<uint32_t>(hero.quality);
  boost.subTroop = static_cast<uint32_t>(hero.subTroop()), boost.fight = static_cast<uint32_t>(hero.fight());
  boost.hpMax = static_cast<uint32_t>(attr.hpMax), boost.atk = static_cast<uint32_t>(attr.atk);
  boost.def = static_cast<uint32_t>(attr.def);
  boost.critpoint = static_cast<uint32_t>(attr.critpoint), boost.blockpoint = static_cast<uint32_t>(attr.blockpoint);
  return boost;
}

// Whoever has called with this entry, even if later ones have pushed it off the board.
Player* callerOf(Realm& realm, const Clan& clan, uint32_t entry) {
  for (const ClanMember& member : clan.members) {
    Player* lord = realm.find(member.player);
    // An entry of 0 must match nobody, or it would find the first lord without a call.
    if (entry && lord && lord->state<Support>().entry == entry) return lord;
  }
  return nullptr;
}

Refusal lend(Player& lord, uint32_t entryId, uint32_t heroId) {
  Clan* clan = clanOf(lord);
  if (!clan) return "主公，请先加入联盟。";
  // Looked up among the lender's own alliance, so a call from another alliance counts as ended.
  Player* asker = callerOf(lord.realm, *clan, entryId);
  if (!asker) return "该求援已经结束";
  if (asker == &lord) return "不能支援自己";
  const Item* card = lord.state<Bag>().find(Package::heroes, heroId);
  if (!card || kindOf(*card).goodsType == ItemType::PLAYER) return "您没有这个武将";
  // The hero as he stands in the lender's army, not the bare card, so the troops to be paid
  // include what mustered() adds.
  const GoodsItemVo hero = mustered(lord, *card);
  const uint32_t troops = static_cast<uint32_t>(hero.attr().hpMax);
  Support& support = asker->state<Support>();
  const BuildDonateRow& room = roomOf(*asker);
  if (support.lent.size() >= static_cast<size_t>(room.maxNum)) return "对方的援军已满";
  // With a limit of 5000 and 4600 already lent, a hero with 400 troops still fits and one with 500
  // doesn't.
  if (support.troops() + troops > static_cast<uint32_t>(room.maxUp)) return "超过对方可接受的兵力";
  // The last check, so a refusal costs nothing. Everything after it must go through, as the troops
  // are gone.
  if (const Refusal poor = lord.pay({{GoodsType::BARRACK, troops}})) return poor;

  // Numbers start at 1 and follow the order of lending; the size is read before the hero is added.
  support.lent.push_back(lentAs(hero, static_cast<uint32_t>(support.lent.size()) + 1));
  ClanMember& self = *clan->find(lord.record.player);
  // One point for each full thousand of all that he has ever lent, so remainders aren't lost:
  // after 700, another 500 gives 1200 / 1000 - 700 / 1000 = 1. The old sum is needed here, so
  // donate may be raised only afterwards.
  const uint32_t earned = (self.donate + troops) / troopsAContribution - self.donate / troopsAContribution;
  self.given += earned, self.contribution += earned, clan->given += earned;
  self.donate += troops, clan->find(asker->record.player)->donated += troops;
  lord.send(U10850{.donateVal = self.contribution});
  tellStores(lord.realm, *clan);
  if (const auto entry = std::ranges::find(clan->board, entryId, &U10805Mq::id); entry != clan->board.end()) {
    // Keeps the words up to the first brace and writes the new figures after them. This works
    // because callForSupport() takes the braces out of the caller's own words.
    entry->msg = entry->msg.substr(0, entry->msg.find('{')) + figuresOf(*asker);
    tell(lord.realm, *clan, U10805{.mq = {*entry}});
  }
  tellMembers(lord.realm, *clan, {lord.record.player, asker->record.player});
  asker->send(U10838{.player = lord.record.player, .name = lord.record.name, .itemList = {{card->baseId}}});
  tellSupport(*asker);
  renewArmy(*asker);
  return {};
}

std::string withoutGroups(std::string words) {
  // Braces mark groups in these texts. A typed one would be read as such, and would also cut the
  // notice short in lend().
  std::erase_if(words, [](char letter) { return letter == '{' || letter == '}'; });
  return words;
}

uint32_t mostCleared(const Player& player) {
  return static_cast<uint32_t>(vipData.count(VipFunctionType::CLAN_CLEAN_CD, player.lord.vipLev));
}

Refusal endWaitFor(Player& player) {
  Support& support = player.state<Support>();
  const uint32_t done = support.cleared.done(player.realm);
  if (support.next <= player.realm.now()) return "当前没有求援冷却";
  if (done >= mostCleared(player)) return "今日购买次数已用完";
  // The price rises with each purchase of the day: 20, 40, 60 and so on. done is read before it is
  // counted up, and the news below adds the 1.
  if (const Refusal poor = player.pay({{GoodsType::GOLD, 20 + 20 * int64_t{done}}})) return poor;
  support.cleared.doAgain(player.realm);
  endWait(player);
  player.send(U10840{.dayBuyCnt = done + 1, .dayMaxCnt = mostCleared(player)});
  return {};
}

void tellOnline(Player& player) {
  U10841 news;
  if (const Clan* clan = clanOf(player)) {
    for (const ClanMember& member : clan->members) {
      const Player* lord = player.realm.find(member.player);
      // A lord who is played is online while he has a link. The others only seem so: those whose
      // id divides by 5 are shown as away, the rest as here.
      const bool here = lord && (lord->isPlayed() ? lord->link != nullptr : member.player.id % 5 != 0);
      news.members.push_back({member.player, here});
    }
  }
  player.send(news);
}

void second(Player& player) {
  const Support& support = player.state<Support>();
  // Acts when the clock's seconds divide by 8, so the first help can come sooner than 8 seconds
  // after the call. It stops once the wait is over, even if there is still room.
  if (support.entry && support.next > player.realm.now() && player.realm.now().seconds % helpAfter == 0) helpOnce(player);
}

void live(Player& lord) {
  static constexpr const char* talk[] = {"今晚一起打联盟战！[鼓掌]",     "大家多捐点物资，议事厅该升级了",
                                         "谁有多余的兵？支援一下[可怜]", "新来的盟友记得每天领俸禄[微笑]",
                                         "刚打下虎牢关，痛快！[呲牙]",   "盟主威武[呲牙]"};
  Clan* clan = clanOf(lord);
  // Talk and calls are worth making only if somebody who plays belongs to the alliance.
  const bool heard =
      clan && std::ranges::any_of(lord.realm.playing(), [&](const Player* player) { return clan->find(player->record.player); });
  if (!heard) return;
  if (!lord.realm.roll(3)) put(lord, *clan, talks, talk[lord.realm.roll(std::size(talk))]);
  if (!lord.realm.roll(8)) callForSupport(lord, "我需要支援");
}
}  // namespace

const std::vector<U11500Boost>& helpersOf(Player& lord) { return lord.state<Support>().lent; }

void dismissHelpers(Player& lord) {
  Support& support = lord.state<Support>();
  if (support.lent.empty() && !support.entry) return;
  // Setting entry to 0 closes the call, so lend() finds no caller for it any more. The notice
  // itself is not taken off here.
  support.lent.clear(), support.entry = 0, support.next = {};
  renewArmy(lord);
}

void endWait(Player& lord) {
  lord.state<Support>().next = {};
  tellSupport(lord);
}

Refusal writeOnBoard(Player& lord, const std::string& words, bool typed) {
  Clan* clan = clanOf(lord);
  if (!clan) return "主公，请先加入联盟。";
  // Length and braces are checked for typed words alone. Lines made by the program go on the board
  // as they are, because their groups must survive.
  if (typed && (words.empty() || isTooLong(words, longestLine))) return tooLong;
  put(lord, *clan, talks, typed ? withoutGroups(words) : words);
  return {};
}

Refusal callForSupport(Player& lord, const std::string& words) {
  Clan* clan = clanOf(lord);
  Support& support = lord.state<Support>();
  if (!clan) return "主公，请先加入联盟。";
  if (isTooLong(words, longestLine)) return tooLong;
  if (!roomOf(lord).maxNum) return "请先重建联盟大厅";
  if (support.next > lord.realm.now()) return "求援冷却中，请稍后再试";
  // The old notice goes before the new one comes, so a lord has one call on the board at a time.
  takeOff(lord.realm, *clan, support.entry);
  support.lent.clear();  // those of the last call have gone home
  put(lord, *clan, notice, withoutGroups(words) + figuresOf(lord));
  // The notice just put is the last on the board, so its id is read at once, before anything else
  // can be added.
  support.entry = clan->board.back().id, support.next = {lord.realm.now().seconds + callEvery};
  tellSupport(lord);
  renewArmy(lord);
  return {};
}

bool helpOnce(Player& lord) {
  Clan* clan = clanOf(lord);
  if (!clan) return false;
  // Goes through copies, because lend() changes members and bags on the way. A false refusal means
  // success, so the first hero who is accepted ends the search, and one call brings one helper.
  for (const ClanMember& member : std::vector(clan->members)) {
    Player* ally = lord.realm.find(member.player);
    if (!ally || ally->isPlayed()) continue;
    for (const Item& hero : std::vector(ally->state<Bag>().items(Package::heroes))) {
      if (!lend(*ally, lord.state<Support>().entry, hero.id)) return true;
    }
  }
  return false;
}

void features::allianceBoard() {
  on<P10805>([](Player& player) {
    U10805 board;
    if (const Clan* clan = clanOf(player)) board.mq = clan->board;
    player.send(board);
  });
  on<P10841>(tellOnline), on<P10835>(tellSupport);
  on<P10836>([](Player& player, const P10836& ask) {
    const Refusal fault = callForSupport(player, ask.msg);
    player.send(U10836{.ret = !fault, .nextDonate = player.state<Support>().next, .msg = fault ? fault.text() : "已向盟友求援"});
  });
  on<P10837>([](Player& player, const P10837& ask) {
    // An empty list goes on as hero 0, and lend() decides about it like any other id. Further
    // heroes in the list are ignored.
    const uint32_t hero = ask.ItemList.empty() ? 0 : ask.ItemList.front().id;
    player.answer<U10837>(lend(player, ask.mqId, hero), "支援成功");
  });
  on<P10839>([](Player& player) { player.answer<U10839>(endWaitFor(player), "求援冷却已清除"); });
  on<P10840>([](Player& player) {
    player.send(U10840{.dayBuyCnt = player.state<Support>().cleared.done(player.realm), .dayMaxCnt = mostCleared(player)});
  });
  at(Moment::second, second), at(Moment::lives, live);
}
}  // namespace standin
