/*
 * Makes three hundred lords from seeds and lets them live on in random steps. `gather` comes
 * first, since `step` rolls among those it has made and `store` numbers them by their place.
 * `live` turns time into steps, a step brings `Moment::lives` to one lord, and `climb` answers
 * with goods and now and then a level. A lord whose hashes still match the seeded ones isn't
 * stored, but made again.
 */
#include "standin/Lords.h"

#include <algorithm>
#include <random>
#include <set>

#include "game/core/StringTool.h"
#include "game/tables/City.h"
#include "game/tables/TypeCodes.h"
#include "standin/Features.h"
#include "standin/features/Alliances.h"
#include "standin/features/Army.h"
#include "standin/features/Bag.h"
#include "standin/features/City.h"

namespace standin {
namespace {
// Nobody can enter the first two any more, so that their ids never meet a new player's.
struct Home {
  uint32_t server, firstId;
};
// The order counts: a lord's place, 0 to 299, gives his seed and his number in the file, so moving
// a row or changing `livingInEach` hands stored states to other lords.
constexpr Home homes[] = {{4, 1}, {14, 1}, {23, 1001}};
constexpr uint32_t livingInEach = 100, highest = 110;

using Dice = std::mt19937;
int below(Dice& dice, int count) { return static_cast<int>(dice() % static_cast<uint32_t>(count)); }
template <class T, size_t N>
const T& any(Dice& dice, const T (&choice)[N]) {
  return choice[below(dice, N)];
}

std::string nameOf(Dice& dice) {
  constexpr const char* families[] = {"赵", "钱", "孙", "李", "周",   "吴",   "郑",   "王",   "冯",   "陈",   "沈",  "韩", "杨",
                                      "朱", "秦", "许", "何", "吕",   "张",   "曹",   "严",   "魏",   "姜",   "谢",  "苏", "潘",
                                      "彭", "马", "袁", "柳", "诸葛", "司马", "欧阳", "夏侯", "上官", "公孙", "慕容"};
  constexpr const char* given[] = {"云飞", "无忌", "破军", "长风", "天行", "子墨", "青山", "凌霄",
                                   "定国", "安邦", "怀瑾", "逐鹿", "惊鸿", "若水", "承志", "啸林",
                                   "逸尘", "牧野", "望舒", "知秋", "问天", "小虎", "不败", "如龙"};
  constexpr const char* places[] = {"江东", "西凉", "河北", "荆州", "幽州", "汝南", "常山", "琅琊"};
  constexpr const char* titles[] = {"将军", "太守", "先生", "霸王"};
  const std::string family = any(dice, families);
  return below(dice, 5) ? family + any(dice, given) : any(dice, places) + family + any(dice, titles);
}

// At level 40 a building gets 35 to 40, as up to 40 / 8 = 5 levels are taken off, and 1 at the
// least. What is skipped keeps the level it had.
void build(Player& lord, Dice& dice) {
  const int lev = static_cast<int>(lord.record.lev);
  for (Building& building : lord.state<City>().buildings) {
    if (building.id == BuildId::HALL || (building.id == BuildId::ALLIANCE && lev < 20)) continue;
    building.lev = std::max(1, lev - below(dice, 1 + lev / 8));
  }
}

// The higher the lord, the better his heroes, and what they wear.
void muster(Player& lord, Dice& dice) {
  // At level 50 the quality is 2 + 50 / 22 = 4, and heroes and equipment are of 3 or 4; from 66 on
  // it is 5.
  const int lev = static_cast<int>(lord.record.lev), quality = std::min(5, 2 + lev / 22);
  std::vector<const BaseGoodsItem*> heroes, equipment, chips;
  for (const BaseGoodsItem& kind : goodsData.rows()) {
    if (kind.goodsType == ItemType::TREASURECHIP) chips.push_back(&kind);
    if (kind.quality > quality || kind.quality < quality - 1) continue;
    if (kind.goodsType == ItemType::HERO && kind.baseArmyType) heroes.push_back(&kind);
    if (kind.goodsType >= ItemType::WEAPON && kind.goodsType <= ItemType::RIDE) equipment.push_back(&kind);
  }
  std::ranges::shuffle(heroes, dice);
  Bag& bag = lord.state<Bag>();
  std::vector<Army::Place>& places = lord.state<Army>().places;
  for (size_t i = 0; i < openPlaces(lord); ++i) {
    // Place 0 gets no hero here, so place i takes hero i - 1. At level 40 he has reached 21 to 40,
    // never more than his lord.
    if (i && i <= heroes.size()) {
      const uint32_t reached = 1 + static_cast<uint32_t>(below(dice, lev) + lev) / 2;
      places[i].cardId = bag.put(*heroes[i - 1], 1, reached).front().id;
    }
    if (i > 2 || lev < 10) continue;
    places[i].worn.clear();
    std::set<int> worn;
    // Tries, not pieces: one that draws a type already worn, or one that `canWear` denies, adds
    // nothing.
    for (int tries = 0; tries < 2 + lev / 10; ++tries) {
      const BaseGoodsItem& piece = *equipment[static_cast<size_t>(below(dice, static_cast<int>(equipment.size())))];
      if (canWear(lord, piece.goodsType) && worn.insert(piece.goodsType).second)
        places[i].worn.push_back({bag.put(piece, 1, static_cast<uint32_t>(1 + below(dice, lev))).front().id});
    }
  }
  for (int i = 0; i < 3 && !chips.empty(); ++i)
    addItem(lord, chips[static_cast<size_t>(below(dice, static_cast<int>(chips.size())))]->baseId, 1);
}

void furnish(Player& lord, Dice& dice) {
  U10000& record = lord.record;
  record.portrait = 1 + static_cast<uint32_t>(below(dice, 2));
  // From 2 to 2 + 108 * 100 / 100 = 110. The second draw scales down the first, so low levels are
  // more common.
  record.lev = 2 + static_cast<uint32_t>(below(dice, highest - 1) * (20 + below(dice, 81)) / 100);
  lord.lord.vipLev = std::max(0, below(dice, 12) - 5);
  build(lord, dice);
  muster(lord, dice);
  // This can bring `Moment::raised`, so it comes before the shares: limits that a feature moves
  // then would otherwise be read too early.
  lord.tellChanges();
  // 10 to 89 percent, in 64 bits, as a whole above some 48 million would overflow 32.
  const auto share = [&](uint32_t whole) { return static_cast<uint32_t>(uint64_t{whole} * (10 + dice() % 80) / 100); };
  record.coin = share(record.coinMax), record.food = share(record.foodMax), record.troops = share(record.troopsMax);
  record.honor = share(record.lev * record.lev * 4), record.feat = share(record.lev * 40);
  record.gold = share(record.lev * 100);
}

// Trade, harvest and training; now and then, about once a day, a level.
void climb(Player& lord) {
  Realm& realm = lord.realm;
  lord.gain({GoodsType::COIN, lord.record.coinMax / 20});
  lord.gain({GoodsType::FOOD, lord.record.foodMax / 20});
  lord.gain({GoodsType::BARRACK, lord.record.troopsMax / 20});
  lord.gain({GoodsType::MEDAL, realm.roll(1 + lord.record.lev)});
  constexpr uint32_t stepsALevel = 64;
  if (realm.roll(stepsALevel) || lord.record.lev >= highest) return;
  // Raised first, as it is the limit below: a hero at 40 under a lord at 40 follows him to 41.
  const uint32_t lev = ++lord.record.lev;
  for (Item& hero : lord.state<Bag>().items(Package::heroes)) hero.lev = std::min(hero.lev + 1, lev);
  for (Building& building : lord.state<City>().buildings) {
    if (building.id != BuildId::HALL && building.lev)
      building.lev = std::min(building.lev + 1, static_cast<int>(lord.record.lev));
  }
}

// The longest names, and the largest amounts that anybody will see.
void enlarge(Realm& realm) {
  constexpr uint32_t most = 4'000'000'000;
  const char* const names[] = {"上官惊鸿大将军", "WWWWWWWWWWWWWW"};
  size_t index = 0;
  for (Player* lord : realm.everybody()) {
    lord->record.name = names[index++ % std::size(names)];
    lord->record.fight = most;
    lord->heap(most);
  }
  for (Clan& clan : realm.state<Clans>().all) {
    clan.name = "天下第一大联盟";
    clan.given = clan.coin = clan.feat = clan.troops = clan.mate = most;
    for (ClanMember& member : clan.members) member.given = member.contribution = most;
  }
}
}  // namespace

Lords::Lords(Realm& realm) : pace(realm.settings.pace), realm_(realm) {}

void Lords::gather(std::map<uint32_t, Keep> changed) {
  std::set<std::string> names;
  for (const Home& home : homes) {
    for (uint32_t i = 0; i < livingInEach; ++i) {
      const auto index = static_cast<uint32_t>(all_.size());
      const auto kept = changed.extract(firstOwner + index);
      // The same seed must lead to the same lord each time, since unchanged ones aren't stored:
      // one draw more or less in `nameOf` or `furnish` changes whoever is made from then on.
      Dice dice(index + 1);
      // Drawn for stored lords too. Without their names in the set, a later lord who once drew the
      // same one wouldn't draw again, and his dice would give him other goods as well.
      std::string name = nameOf(dice);
      while (!names.insert(name).second) name = nameOf(dice);
      Player& lord =
          *all_.emplace_back(std::make_unique<Player>(realm_, home.firstId + i, kept ? std::move(kept.mapped()) : Keep()));
      // He is never settled, so `hasChanged` stays true and `store` writes him each time;
      // otherwise he would be gone from the file. The handle still counts as full after its Keep
      // was moved out.
      if (kept) continue;
      lord.record.player = {home.firstId + i, "dev", home.server};
      lord.record.name = std::move(name);
      furnish(lord, dice);
      // Last, so that the hashes are those of the finished lord.
      lord.keep.settle();
    }
  }
}

std::vector<U10090MergeList> Lords::merged() {
  std::vector<U10090MergeList> servers;
  for (const Home& home : homes) servers.push_back({"dev", home.server});
  return servers;
}

void Lords::live(int64_t seconds) {
  constexpr int64_t most = 4000;  // the console may move the clock by years
  // At a pace of 5, 30 seconds add 150: two steps, and 30 left for the next call. What is beyond
  // 4000 steps is dropped by the remainder, not made up for later.
  lived_ += seconds * pace;
  for (int64_t steps = std::min(lived_ / 60, most); steps > 0; --steps) step();
  lived_ %= 60;
}

void Lords::step() {
  Player& lord = *all_[realm_.roll(static_cast<uint32_t>(all_.size()))];
  bring(Moment::lives, lord);
  lord.tellChanges();
}

void Lords::store(std::string& file) {
  for (uint32_t i = 0; i < all_.size(); ++i) {
    if (all_[i]->keep.hasChanged()) all_[i]->keep.store(firstOwner + i, file);
  }
}

std::vector<Player*> ranked(Realm& realm, Figure by) {
  std::vector<Player*> all = realm.everybody();
  // Stable, so equals stay in the order of `everybody`: players before the other lords.
  std::ranges::stable_sort(all, std::greater(), [by](const Player* player) { return player->record.*by; });
  return all;
}

std::vector<Player*> around(Player& player, size_t count, Figure by) {
  std::vector<Player*> others = player.realm.everybody();
  std::erase(others, &player);
  // In 64 bits with a sign: 5 against 8 is 3 apart, where 32 bits without one would wrap around.
  const auto distance = [&](const Player* other) { return std::abs(int64_t{other->record.*by} - player.record.*by); };
  std::ranges::stable_sort(others, {}, distance);
  others.resize(std::min(count, others.size()));
  return others;
}

void features::lords() {
  at(Moment::lives, climb);
  command("pace", "N: steps a minute in the lives of the other lords", [](Realm& realm, std::istream& words) -> std::string {
    uint32_t pace = 0;
    if (!(words >> pace)) return "a number is needed";
    realm.lords().pace = pace;
    return std::to_string(pace) + " a minute";
  });
  command("lords", "[N]: the strongest of all", [](Realm& realm, std::istream& words) {
    size_t count = 10;
    // Without a number the count stays 10; a word that isn't one makes it 0.
    words >> count;
    std::vector<Player*> all = ranked(realm);
    all.resize(std::min(count, all.size()));
    std::string list;
    for (const Player* lord : all) {
      const U10000& is = lord->record;
      list += StringTool::changeTxt("{0}{1} \"{2}\" level {3}, server {4}, {5} strong", list.empty() ? "" : "; ", is.player.id,
                                    is.name, is.lev, is.player.srvId, is.fight);
    }
    return list;
  });
  command("enlarge", "everybody's name and purse, as far as they can grow", [](Realm& realm, std::istream&) {
    enlarge(realm);
    return "the largest there can be";
  });
  command("live", "[N]: as many steps at once", [](Realm& realm, std::istream& words) {
    uint32_t steps = 1;
    words >> steps;
    for (uint32_t i = 0; i < std::min(steps, 10000u); ++i) realm.lords().step();
    return "lived";
  });
}
}  // namespace standin
