/*
 * Keeps who stands in a player's army, in which cell and with what equipment, and works out how
 * strong that makes them. compose() builds the army message afresh from the places, the bag and
 * the bonuses of other features, and sets the record's fight on the way. renewArmy() sends the
 * result only if it differs from the frame last told. So code that changes a card, a worn piece or
 * a bonus has to store the change first and call renewArmy() after it.
 */
#include "standin/features/Army.h"

#include <set>

#include "game/goods/AttrCount.h"
#include "game/protocol/Army.h"
#include "game/tables/Battle.h"
#include "game/tables/City.h"
#include "game/tables/TypeCodes.h"
#include "game/window/SystemOpen.h"
#include "standin/Features.h"
#include "standin/features/Alliances.h"
#include "standin/features/Beauties.h"
#include "standin/features/City.h"
#include "standin/features/StarPoints.h"
#include "standin/features/Tales.h"
#include "standin/features/Technology.h"

namespace standin {

// He wears what lies on top.
Army::Army(Player& owner) {
  // Defence cells in the order of the places: the first stands in cell 6, the second in cell 2.
  // All eight places are made at once, and openPlaces() tells how many of them count.
  constexpr int32_t cells[] = {6, 2, 3, 7, 5, 8, 1, 4};
  for (const int32_t cell : cells) places.push_back({0, cell, {}});
  Bag& bag = owner.state<Bag>();
  const std::vector<Item>&cards = bag.items(Package::heroes), &equipment = bag.items(Package::equipment);
  // The bag's first card is the lord's, so he gets the first place, and the loop below gives him
  // the first weapon and the first armour in the bag.
  for (size_t i = 0; i < std::min<size_t>(3, cards.size()); ++i) places[i].cardId = cards[i].id;
  for (const int type : {ItemType::WEAPON, ItemType::ARMOR}) {
    const auto found = std::ranges::find_if(equipment, [type](const Item& item) { return kindOf(item).goodsType == type; });
    if (found != equipment.end()) places[0].worn.push_back({found->id});
  }
}

// Ask with a real card's id: 0 marks a free place or deputy and would match it.
bool Army::serves(uint32_t cardId) const {
  return std::ranges::find(places, cardId, &Place::cardId) != places.end() ||
         std::ranges::find(deputies, cardId, &U10102Items::id) != deputies.end();
}

bool Army::wears(uint32_t equipId) const {
  return std::ranges::any_of(places, [equipId](const Place& place) {
    return std::ranges::find(place.worn, equipId, &U10102Items::id) != place.worn.end();
  });
}

size_t openPlaces(Player& player) {
  // Bounded by the places that exist as well as by the hall's level, so that compose() can use
  // every number below the result as an index.
  const size_t open = buildHero.row(buildingLevel(player, BuildId::HERO_HALL)).num;
  return std::min(open, player.state<Army>().places.size());
}

bool canWear(const Player& player, int type) {
  const int code = type == ItemType::ARTS       ? SystemOpenType::DRESS_ORNAMENT
                   : type == ItemType::BOOK     ? SystemOpenType::DRESS_BOOK
                   : type == ItemType::TREASURE ? SystemOpenType::DRESS_TREASURE
                                                : 0;
  // Types without a code, such as weapons and armour, can be worn at any level.
  return !code || static_cast<int>(player.record.lev) >= systemOpen.iconOpenLev(code);
}

GoodsItemVo itemVo(const Item& item) {
  GoodsItemVo vo(kindOf(item));
  vo.isClone = true;
  if (!item.name.empty()) vo.name = item.name;  // the lord's own
  vo.extLev = item.extLev;
  vo.starLev = item.starLev;
  vo.stored.lev = item.lev;
  vo.stored.subTroop = item.subTroop;
  return vo;
}

namespace {
void add(GoodsAttrVo& sum, const GoodsAttrVo& more) {
  for (const auto attribute : GoodsAttrVo::all) sum.*attribute += more.*attribute;
}
}  // namespace

GoodsItemVo mustered(Player& player, const Item& card) {
  GoodsItemVo hero = itemVo(card);
  hero.name = card.name;  // the lord's is his own
  // A reference into hero, so whatever is added below ends up in the result.
  GoodsAttrVo& attr = hero.stored.attr = HeroAttrCount::getHeroAttr(hero);
  if (hero.goodsType == ItemType::PLAYER) add(attr, starBonus(player));
  const auto& places = player.state<Army>().places;
  const auto place = std::ranges::find(places, card.id, &Army::Place::cardId);
  // A card outside the army keeps its own attributes only. The lord's stars were added before
  // this, so they count wherever he is; the bonuses below need a place.
  if (place == places.end()) return hero;
  add(attr, beautyBonus(player)), add(attr, talesBonus(player, hero.baseArmyType));
  add(attr, technologyBonus(player, hero.baseArmyType)), add(attr, forgeBonus(player));
  for (const U10102Items& worn : place->worn) {
    const Item* equip = player.state<Bag>().find(Package::equipment, worn.id);
    if (!equip) continue;
    add(attr, EquipAttrCount::getEquipAttr(itemVo(*equip)));
    // Polish types count from 1 and the list from 0: type 1 raises the first attribute.
    for (const U10100PolishAttr& polish : equip->polishAttr)
      attr.*GoodsAttrVo::all.at(polish.type - 1) += static_cast<int32_t>(polish.value);
  }
  return hero;
}

namespace {
void muster(U11500Army& entry, const Item& card, const Army::Place& place, Player& player) {
  const GoodsItemVo hero = mustered(player, card);
  for (const U10102Items& id : place.worn) {
    const Item* equip = player.state<Bag>().find(Package::equipment, id.id);
    if (!equip) continue;
    entry.equip.push_back(
        {equip->id, equip->baseId, static_cast<uint32_t>(kindOf(*equip).goodsType), equip->lev, equip->extLev, equip->quality});
    // A bond belongs to a kind of hero and a kind of equipment, hence the baseIds and not the ids
    // of the single pieces.
    if (const UnionEqmRow* bond = unionEqm.find(hero.baseId, static_cast<int32_t>(equip->baseId)))
      entry.unionEqmIdx.push_back({static_cast<uint32_t>(bond->index)});
  }
  entry.cardId = card.id;
  entry.baseId = card.baseId;
  entry.name = card.name;
  entry.type = hero.goodsType;
  entry.lev = card.lev, entry.extLev = card.extLev, entry.starLev = card.starLev, entry.quality = card.quality;
  entry.troop = hero.baseArmyType;
  entry.subTroop = hero.subTroop();
  entry.fight = hero.fight();
  const GoodsAttrVo& attr = hero.stored.attr;
  entry.hpMax = attr.hpMax, entry.atk = attr.atk, entry.def = attr.def;
  entry.critpoint = attr.critpoint, entry.blockpoint = attr.blockpoint;
}

// A place that is open and free has an entry too, without an id.
void addFreePlaces(U11500Army& entry, const Player& player) {
  // Runs over consecutive ItemType numbers. It has to follow muster(), which enters the worn
  // pieces that are left out here.
  for (uint32_t type = ItemType::WEAPON; type <= ItemType::RIDE; ++type) {
    const bool worn = std::ranges::find(entry.equip, type, &U11500Equip::type) != entry.equip.end();
    if (!worn && canWear(player, static_cast<int>(type))) entry.equip.push_back({.type = type});
  }
}

// Bonds work when all whom they name stand in the army or are deputies.
void bind(Player& player, std::vector<U11500Army>& army) {
  // Kinds, not card ids, because the bonds in the table name heroes by kind.
  std::set<int> serving;
  for (const Item& card : player.state<Bag>().items(Package::heroes)) {
    if (player.state<Army>().serves(card.id)) serving.insert(static_cast<int>(card.baseId));
  }
  const auto serves = [&](int heroId) { return serving.contains(heroId); };
  for (U11500Army& entry : army) {
    for (const UnionHeroRow* bond : unionHero.where(&UnionHeroRow::heroId, static_cast<int>(entry.baseId))) {
      if (std::ranges::all_of(bond->unionList.list(), serves)) entry.unionCardIdx.push_back({static_cast<uint32_t>(bond->index)});
    }
  }
}

// Where the army's places stand in an attack. Nobody has lined up yet: as in the defence.
struct AttackLine {
  static constexpr const char* part = "attackLine";
  struct Place {
    int32_t cell = 0;
    void wire(auto& io) { io.i8(cell); }
  };
  // Either empty or one cell for each of the army's places in the same order, as keepLineUp()
  // leaves it; compose() reads both with one index.
  std::vector<Place> places;
  void wire(auto& io) { io.list(places); }
};

// Also tells the player record how strong it is.
U11500 compose(Player& player) {
  const Army& army = player.state<Army>();
  const auto& attack = player.state<AttackLine>().places;
  Bag& bag = player.state<Bag>();
  U11500 message;
  // Summed up anew below, place by place, so only open places count.
  player.record.fight = 0;
  for (size_t i = 0; i < openPlaces(player); ++i) {
    const Army::Place& place = army.places[i];
    U11500Army& entry = message.army.emplace_back();
    entry.idx = static_cast<uint32_t>(i) + 1;
    entry.defPos = place.cell;
    entry.atkPos = attack.empty() ? place.cell : attack.at(i).cell;
    // A free place finds no card, and its entry keeps just its number and cells.
    if (const Item* card = bag.find(Package::heroes, place.cardId)) {
      muster(entry, *card, place, player);
      addFreePlaces(entry, player);
    }
    player.record.fight += entry.fight;
  }
  // Comes after the loop because it looks bonds up by the baseId that muster() has filled in.
  bind(player, message.army);
  message.boost = helpersOf(player);
  return message;
}
}  // namespace

void features::army() {
  on<P11500>([](Player& player) {
    // Whoever asks gets the army even if nothing has changed: without this renewArmy() would find
    // the same frame and stay silent.
    player.state<Army>().told.clear();
    renewArmy(player);
  });
  at(Moment::raised, renewArmy);
}

U11500 armyOf(Player& player) { return compose(player); }

// A place that is still free gives way to those who fight.
void keepLineUp(Player& player, const std::vector<int32_t>& cells) {
  // Rebuilt for all places. With cells {2, 5} and cards in the first two places, these get 2 and
  // 5, and the free ones get what is left from 1 upwards: 1, 3, 4, 6 and so on.
  std::vector<AttackLine::Place>& line = player.state<AttackLine>().places;
  line.clear();
  size_t fighting = 0;
  int32_t free = 1;
  for (const Army::Place& place : player.state<Army>().places) {
    while (std::ranges::count(cells, free)) ++free;
    // A card for which no cell was given is treated like a free place.
    line.push_back({place.cardId && fighting < cells.size() ? cells[fighting++] : free++});
  }
}

void renewArmy(Player& player) {
  const std::string frame = CommandCollector::encode(compose(player)).value_or("");
  // The exchange comes first, so the frame is remembered even when no link is there to send it.
  if (std::exchange(player.state<Army>().told, frame) != frame && player.link) player.link->sendFrame(frame);
}

}  // namespace standin
