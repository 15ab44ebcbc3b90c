/*
 * Changes which heroes stand in the player's army, what they wear, where they defend and who
 * serves as a deputy. Each request is first checked in full, and only then is the Army state
 * altered, so a refusal leaves it as it was. An empty Refusal means success, and the handlers at
 * the end turn it into the reply. They also call renewArmy, which has to follow the change it is
 * to take in. The preview is apart from this: it works on a copy and changes nothing.
 */
#include <set>

#include "game/core/StringTool.h"
#include "game/tables/TypeCodes.h"
#include "game/window/SystemOpen.h"
#include "standin/Features.h"
#include "standin/features/Army.h"
#include "standin/features/Quests.h"

// Who fights for the player, what his heroes wear, and who helps them as a deputy.
namespace standin {
namespace {

// Shared by send and appoint. `instead` is the card that leaves the place, so it does not count as
// a double: if card 7 serves and card 9 has the same baseId, 9 may replace 7 but may not join
// beside it. A card that already serves is refused even for its own place.
Refusal mayServe(Player& player, uint32_t cardId, uint32_t instead) {
  Bag& bag = player.state<Bag>();
  const Army& army = player.state<Army>();
  const Item* card = bag.find(Package::heroes, cardId);
  if (!card) return "您没有这个武将";
  if (army.serves(cardId)) return "该武将已经上阵了";
  for (const Item& other : bag.items(Package::heroes)) {
    if (other.baseId == card->baseId && other.id != instead && army.serves(other.id)) return "主公，已有相同武将上阵了";
  }
  return {};
}

Refusal send(Player& player, const P11502& ask) {
  // Places are numbered from 1 by the client. This check has to come before the place is looked up
  // by idx - 1.
  if (ask.idx < 1 || ask.idx > openPlaces(player)) return "该位置尚未开启";
  Army::Place& place = player.state<Army>().places[ask.idx - 1];
  // An empty place finds no card here, and then there is nobody whose leaving could be forbidden.
  const Item* before = player.state<Bag>().find(Package::heroes, place.cardId);
  if (before && kindOf(*before).goodsType == ItemType::PLAYER) return "主角不能下阵";
  if (const Refusal refusal = mayServe(player, ask.cardId, place.cardId)) return refusal;
  // Only the card changes. The equipment worn and the cell belong to the place, so the newcomer
  // takes both over.
  place.cardId = ask.cardId;
  return {};
}

// A piece that somebody else wears changes its owner.
Refusal dress(Player& player, const P11503& ask) {
  Bag& bag = player.state<Bag>();
  Army& army = player.state<Army>();
  const Item* equip = bag.find(Package::equipment, ask.eqmId);
  if (!equip || static_cast<uint32_t>(kindOf(*equip).goodsType) != ask.type) return "您没有这件装备";
  if (ask.idx < 1 || ask.idx > openPlaces(player) || !army.places[ask.idx - 1].cardId) return "该位置没有武将";
  if (!canWear(player, static_cast<int>(ask.type))) return "该装备栏尚未开启";
  // The piece is taken from every place first, the target included, so it can never be worn twice.
  for (Army::Place& place : army.places) std::erase_if(place.worn, [&](const U10102Items& worn) { return worn.id == ask.eqmId; });
  std::vector<U10102Items>& worn = army.places[ask.idx - 1].worn;
  // Makes room for the new piece: what he wears of the same type goes, and so do entries whose
  // item is no longer in the bag. Pieces of other types stay.
  std::erase_if(worn, [&](const U10102Items& old) {
    const Item* item = bag.find(Package::equipment, old.id);
    return !item || static_cast<uint32_t>(kindOf(*item).goodsType) == ask.type;
  });
  worn.push_back({ask.eqmId});
  return {};
}

Refusal defend(Player& player, const P11501& ask) {
  // Two passes: the first one refuses cells outside 1 to 12 and cells named twice, the second one
  // writes. A formation with a fault in its last entry thus changes none of the places.
  std::set<int32_t> cells;
  for (const P11501Army& hero : ask.Army) {
    if (hero.idx < 1 || hero.idx > openPlaces(player) || hero.defPos < 1 || hero.defPos > 12 || !cells.insert(hero.defPos).second)
      return "阵型有误";
  }
  for (const P11501Army& hero : ask.Army) player.state<Army>().places[hero.idx - 1].cell = hero.defPos;
  return {};
}

void tellDeputies(Player& player) {
  U12300 message;
  for (const U10102Items& deputy : player.state<Army>().deputies) {
    const Item* card = player.state<Bag>().find(Package::heroes, deputy.id);
    // The size before the push gives the number, so the deputies count from 1. A place without a
    // known card is still listed, with baseId 0, which keeps the numbers in step with the places.
    message.formation.push_back({static_cast<uint32_t>(message.formation.size()) + 1, deputy.id, card ? card->baseId : 0});
  }
  player.send(message);
}

Refusal appoint(Player& player, const P12301& ask) {
  if (ask.idx < 1 || ask.idx > 6) return "没有这个副将位";
  // Relies on the codes of the deputy places following one another from VICE_1: the third place
  // asks for VICE_1 + 2.
  const int level = systemOpen.iconOpenLev(SystemOpenType::VICE_1 + static_cast<int>(ask.idx) - 1);
  if (static_cast<int>(player.record.lev) < level) return StringTool::changeTxt("主公，需要主城等级{0}级才能上阵副将喔", level);
  U10102Items& deputy = player.state<Army>().deputies[ask.idx - 1];
  if (const Refusal refusal = mayServe(player, ask.cardId, deputy.id)) return refusal;
  deputy.id = ask.cardId;
  return {};
}

// Here idx is the id of a card in the bag, not a place. The wished levels are put on a copy, from
// which mustered works out the attributes; an unknown card gets no reply.
void preview(Player& player, const P11590& ask) {
  const Item* card = player.state<Bag>().find(Package::heroes, ask.idx);
  if (!card) return;
  Item raised = *card;
  raised.lev = ask.lev, raised.extLev = ask.extLev, raised.starLev = ask.starLev, raised.subTroop = ask.subTroop;
  const GoodsItemVo hero = mustered(player, raised);
  const GoodsAttrVo& attr = hero.stored.attr;
  U11590 reply;
  reply.idx = ask.idx, reply.lev = ask.lev, reply.extLev = ask.extLev, reply.starLev = ask.starLev, reply.subTroop = ask.subTroop;
  reply.fight = hero.fight(), reply.hpMax = attr.hpMax, reply.atk = attr.atk, reply.def = attr.def;
  reply.critpoint = attr.critpoint, reply.blockpoint = attr.blockpoint;
  player.send(reply);
}
}  // namespace

void features::roster() {
  on<P11501>([](Player& player, const P11501& ask) {
    player.answer<U11501>(defend(player, ask));
    renewArmy(player);
  });
  on<P11502>([](Player& player, const P11502& ask) {
    player.answer<U11502>(send(player, ask), "武将上阵成功");
    renewArmy(player);
    did(player, Deed::heroes);
  });
  on<P11503>([](Player& player, const P11503& ask) {  // the army first: who hears of the success looks at it
    const Refusal refusal = dress(player, ask);
    renewArmy(player);
    player.answer<U11503>(refusal, "装备穿戴成功");
    if (!refusal) did(player, Deed::dress);
  });
  on<P11590>(preview);
  on<P12300>(tellDeputies);
  on<P12301>([](Player& player, const P12301& ask) {
    const Refusal refusal = appoint(player, ask);
    player.answer<U12301>(refusal, "副将上阵成功");
    // After a refusal the deputies are as before, so neither the list nor the army has to be
    // renewed.
    if (refusal) return;
    tellDeputies(player);
    renewArmy(player);
  });
}

}  // namespace standin
