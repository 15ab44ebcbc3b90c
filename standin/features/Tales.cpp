/*
 * Runs a small loop of dungeons and collections. Each open chapter offers one dungeon, a victory
 * there may yield a hero card and draws another dungeon, and cards are handed in to activate
 * tales, which add to the attributes of heroes. Enough active tales in a chapter open the next.
 * The whole state is in Tales, and tell opens any chapter that is due before it reports, so it has
 * to run after whatever may open one.
 */
#include "standin/features/Tales.h"

#include <map>
#include <set>

#include "game/protocol/SideAdventures.h"
#include "game/tables/Adventures.h"
#include "game/tables/TypeCodes.h"
#include "standin/Daily.h"
#include "standin/Features.h"
#include "standin/battle/Battle.h"
#include "standin/features/Army.h"
#include "standin/features/Mansion.h"
#include "standin/features/Quests.h"

// The tales of famous generals: their dungeons, and achievements that hero cards are given for.
namespace standin {
namespace {
constexpr uint32_t aDay = 10, toOpenNext = 30;
constexpr int chapters = 3;

// Active tales of all chapters share one list, and activeIn sorts them out by the table. The
// chapters in open stand in order without gaps, as openChapters relies on their number to know
// which is next.
struct Tales {
  static constexpr const char* part = "tales";
  std::vector<U12700Level> open;  // with the dungeon that each chapter offers
  std::vector<U12700List> active;
  Daily fought, bought;
  void wire(auto& io) { io.list(open, active), fought.wire(io), bought.wire(io); }
};

bool isActive(Player& player, const HeroStoryConfig& tale) {
  return std::ranges::count(player.state<Tales>().active, static_cast<uint32_t>(tale.id), &U12700List::id);
}

U12700Active activeIn(Player& player, int chapter) {
  U12700Active entry{.type = static_cast<uint32_t>(chapter)};
  for (const HeroStoryConfig& tale : heroStoryData.rows())
    if (tale.type == chapter && isActive(player, tale)) entry.list.push_back({static_cast<uint32_t>(tale.id)});
  return entry;
}

// Another one than now.
void draw(Player& player, U12700Level& chapter) {
  // The dungeon now on offer is left out, so a chapter needs a second one in the table to draw
  // from. A chapter just opened has none yet.
  std::vector<uint32_t> others;
  for (const HeroStoryLevelConfig& row : heroStoryLevel.rows())
    if (row.type == static_cast<int>(chapter.type) && row.id != static_cast<int>(chapter.levelId)) others.push_back(row.id);
  chapter.levelId = others.at(player.realm.roll(static_cast<uint32_t>(others.size())));
}

// Goes on from the number of open chapters and stops at the first that isn't earned. With chapter
// 1 open and 29 of its tales active nothing happens; with 30, chapter 2 is added and gets its
// first dungeon.
void openChapters(Player& player) {
  Tales& own = player.state<Tales>();
  for (int next = static_cast<int>(own.open.size()) + 1; next <= chapters; ++next) {
    if (next > 1 && activeIn(player, next - 1).list.size() < toOpenNext) return;
    draw(player, own.open.emplace_back(U12700Level{.type = static_cast<uint32_t>(next)}));
  }
}

// One more for every two VIP levels: level 0 may buy once a day, level 5 three times.
uint32_t purchases(Player& player) { return 1 + static_cast<uint32_t>(player.lord.vipLev) / 2; }
uint32_t purchasesLeft(Player& player) {
  return purchases(player) - std::min(purchases(player), player.state<Tales>().bought.done(player.realm));
}
uint32_t left(Player& player) {
  const Tales& own = player.state<Tales>();
  // Each purchase adds another ten for the day. After 2 purchases and 25 fights, 30 - 25 = 5 are
  // left.
  const uint32_t most = aDay * (1 + own.bought.done(player.realm));
  return most - std::min(most, own.fought.done(player.realm));
}

void tell(Player& player) {
  openChapters(player);
  U12700 state{.dayCnt = left(player), .dayBuyCnt = purchasesLeft(player), .dayBuyMaxCnt = purchases(player)};
  state.level = player.state<Tales>().open;
  for (const U12700Level& chapter : state.level) state.active.push_back(activeIn(player, static_cast<int>(chapter.type)));
  player.send(state);
}

// The result points into the list of open chapters, so it mustn't be used after openChapters has
// added one. Null means that the chapter isn't open.
U12700Level* chapterOf(Player& player, uint32_t type) {
  auto& open = player.state<Tales>().open;
  const auto found = std::ranges::find(open, type, &U12700Level::type);
  return found == open.end() ? nullptr : &*found;
}

// The dungeon's own general stands first, so he stays when the list is cut to 3 + diffLev heroes.
// For type 2 and diffLev 1 that is at most 4 heroes, with 700 * 4 * 2 = 5600 and 25 + 20 = 45 as
// the last two arguments.
BattleArmy hosts(const HeroStoryLevelConfig& dungeon) {
  std::vector<const BaseGoodsItem*> heroes{&goodsData.row(dungeon.showBaseId)};
  for (const HeroStoryLevelConfig& row : heroStoryLevel.rows())
    if (row.type == dungeon.type && row.id != dungeon.id) heroes.push_back(&goodsData.row(row.showBaseId));
  heroes.resize(std::min<size_t>(heroes.size(), 3 + dungeon.diffLev));
  return enemyArmy(dungeon.name, heroes, 700.0 * dungeon.type * dungeon.type * (1 + dungeon.diffLev), 25 + 10 * dungeon.type);
}

// Whoever wins may take the general's card along, and finds another dungeon.
void settle(Player& player, const HeroStoryLevelConfig& dungeon, U10530& result) {
  // A lost fight uses up a challenge too.
  player.state<Tales>().fought.doAgain(player.realm);
  did(player, Deed::tale);
  if (result.ret) {
    result.coin = player.gain({GoodsType::COIN, dungeon.coin});
    // Only a roll of 0 withholds the card.
    if (player.realm.roll(4)) {
      const RewardTuple card{GoodsType::ITEM, static_cast<uint32_t>(dungeon.showBaseId), 1, 1};
      receive(player, {card});
      result.dropList.push_back({card});
    }
    // Drawn before tell, so that the message already shows the new dungeon. After a defeat the
    // same one stays.
    if (U12700Level* chapter = chapterOf(player, static_cast<uint32_t>(dungeon.type))) draw(player, *chapter);
  }
  tell(player);
}

Refusal fight(Player& player, const P12701& ask) {
  const U12700Level* chapter = chapterOf(player, ask.type);
  // The offer may have changed since the client last heard of it. The match also ensures that the
  // row looked up below is one that draw has picked.
  if (!chapter || chapter->levelId != ask.levelId) return "该副本已经刷新";
  if (!left(player)) return "今日挑战次数已用完";
  const HeroStoryLevelConfig& dungeon = heroStoryLevel.row(static_cast<int>(ask.levelId), static_cast<int>(ask.type));
  BattleOrder order{
      .type = BattleType::HERO_STORY, .sceneId = 1 + ask.levelId % 4, .levelId = ask.levelId, .seed = player.realm.now().seconds};
  order.attacker = ownArmy(player), order.defender = hosts(dungeon);
  order.coin = static_cast<uint32_t>(dungeon.coin);
  if (player.record.troops < order.attacker.troops()) return "当前兵力不足，无法出战";
  // The challenge is counted in settle, so the refusals above cost none.
  order.settle = [&dungeon](Player& fighter, U10530& result) { settle(fighter, dungeon, result); };
  startBattle(player, std::move(order));
  return {};
}

// The cards have to be exactly those that the tale is about, fresh and free.
Refusal mayPay(Player& player, const HeroStoryConfig& tale, const std::vector<P12702CardList>& cards) {
  // How many cards of each hero are still needed. A hero listed more than once has his numbers
  // added up.
  std::map<uint32_t, int> missing;
  for (const auto& hero : braceGroups(tale.heroList))
    missing[static_cast<uint32_t>(toNumber(hero.at(0)))] += toNumber(hero.at(1));
  std::set<uint32_t> given;
  for (const P12702CardList& card : cards) {
    if (const Refusal refusal = isFree(player, card.id)) return refusal;
    const Item& hero = *player.state<Bag>().find(Package::heroes, card.id);
    // A card given twice, or one that has been improved, is refused. A hero who isn't in the tale
    // starts at 0 and falls to -1, just as the third card does where two are needed, so surplus
    // cards are never taken.
    if (!given.insert(card.id).second || hero.lev != 1 || hero.extLev || hero.starLev || --missing[hero.baseId] < 0)
      return "武将不符合要求";
  }
  // No count is below 0 here, so one above 0 means that a card is lacking.
  return std::ranges::any_of(missing, [](const auto& hero) { return hero.second > 0; }) ? Refusal("需要集齐对应1级武将")
                                                                                        : Refusal();
}

// All checks come before the first change: until mayPay agrees, no card is dropped. The tale is
// recorded before the reply is built, because activeIn reads it from the state.
void activate(Player& player, const P12702& ask) {
  const auto& tales = heroStoryData.rows();
  const auto tale = std::ranges::find(tales, static_cast<int32_t>(ask.id), &HeroStoryConfig::id);
  if (tale == tales.end() || !chapterOf(player, static_cast<uint32_t>(tale->type)))
    return player.answer<U12702>("该篇章尚未开启");
  if (isActive(player, *tale)) return player.answer<U12702>("该奇谭成就已激活");
  if (const Refusal refusal = mayPay(player, *tale, ask.CardList)) return player.answer<U12702>(refusal);
  std::vector<uint32_t> cards;
  for (const P12702CardList& card : ask.CardList) cards.push_back(card.id);
  dropItems(player, Package::heroes, cards);
  player.state<Tales>().active.push_back({ask.id});
  player.send(U12702{.ret = 1, .active = {activeIn(player, tale->type)}, .msg = "激活成功"});
  renewArmy(player);
  // Equal rather than at least: the message that opens the next chapter is due once, with the 30th
  // tale, and not again with the 31st.
  if (activeIn(player, tale->type).list.size() == toOpenNext) tell(player);
}

void change(Player& player, const P12703& ask) {
  U12700Level* chapter = chapterOf(player, ask.type);
  if (!chapter) return player.answer<U12703>("该篇章尚未开启");
  // A refresh token is used up first; diamonds are asked for only when there is none.
  const Cost price = player.record.fToken ? Cost{GoodsType::REFRESH, 1} : Cost{GoodsType::GOLD, 20};
  if (const Refusal poor = player.pay({price})) return player.answer<U12703>(poor);
  draw(player, *chapter);
  player.tellChanges();
  player.send(U12703{.ret = 1, .level = {*chapter}, .msg = "刷新成功"});
}

void buy(Player& player) {
  U12704 reply;
  // With no purchase left, no payment is tried. Either way the reply carries the counts, read
  // after the purchase is recorded, so that its ten challenges are in them.
  Refusal refusal = purchasesLeft(player) ? player.pay({{GoodsType::GOLD, 100}}) : Refusal("今日购买次数已用完");
  if (!refusal) player.state<Tales>().bought.doAgain(player.realm);
  player.tellChanges();
  reply.ret = !refusal, reply.msg = refusal ? refusal.text() : "购买成功";
  reply.dayCnt = left(player), reply.dayBuyCnt = purchasesLeft(player);
  player.send(reply);
}
}  // namespace

GoodsAttrVo talesBonus(Player& player, int troop) {
  GoodsAttrVo sum;
  // Names in the table lead to the fields they raise. A name that isn't here makes at() throw, so
  // a new attribute type in the table needs an entry.
  const std::map<std::string_view, int32_t GoodsAttrVo::*> attributes{{"hp_max", &GoodsAttrVo::hpMax},
                                                                      {"atk", &GoodsAttrVo::atk},
                                                                      {"def", &GoodsAttrVo::def},
                                                                      {"crit", &GoodsAttrVo::critpoint},
                                                                      {"block", &GoodsAttrVo::blockpoint}};
  if (player.state<Tales>().active.empty()) return sum;
  // Bonuses of the same attribute add up: two active tales for this troop with 10 and 20 for atk
  // give 30.
  for (const HeroStoryConfig& tale : heroStoryData.rows())
    if (tale.troop == troop && isActive(player, tale)) sum.*attributes.at(tale.attrType) += tale.attrVal;
  return sum;
}

void features::tales() {
  on<P12700>(tell);
  on<P12701>([](Player& player, const P12701& ask) { player.answer<U12701>(fight(player, ask)); });
  on<P12702>(activate);
  on<P12703>(change);
  on<P12704>(buy);
  at(Moment::day, tell);
  command("tales", "N: the first N achievements are activated", [](Player& player, std::istream& words) {
    size_t wanted = 0;
    words >> wanted;
    Tales& own = player.state<Tales>();
    // This clears the open chapters and the day's counts as well; tell then opens the chapters
    // anew from the tales activated here, which is why it precedes the answer.
    own = {};
    for (const HeroStoryConfig& tale : heroStoryData.rows())
      if (own.active.size() < wanted) own.active.push_back({static_cast<uint32_t>(tale.id)});
    tell(player), renewArmy(player);
    return std::to_string(own.open.size()) + " chapters are open";
  });
  command("challenges", "N: of the tales are left today, up to 10", [](Player& player, std::istream& words) {
    uint32_t wanted = 0;
    words >> wanted;
    // The count is set backwards from the ten of a day without purchases: N = 4 records 6 fights,
    // and 10 or more records none.
    player.state<Tales>().fought = {player.realm.today(), aDay - std::min(aDay, wanted)};
    tell(player);
    return std::to_string(left(player)) + " left";
  });
}
}  // namespace standin
