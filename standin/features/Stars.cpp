/*
 * Raises a hero by one star in exchange for other cards of the same baseId and god souls. mayRise
 * does more than check: its last step takes the payment, so after it succeeds rise has to go
 * through with the change. It then drops the cards and raises the hero.
 */
#include <set>

#include "game/protocol/Growth.h"
#include "game/tables/Growth.h"
#include "game/tables/TypeCodes.h"
#include "standin/Features.h"
#include "standin/features/Bag.h"
#include "standin/features/Mansion.h"

// A hero takes copies of himself and god souls, and gains a star.
namespace standin {
namespace {

Refusal mayRise(Player& player, const P10140& ask) {
  const Item* hero = player.state<Bag>().find(Package::heroes, ask.cardId);
  if (!hero) return "您没有这个武将";
  const CardUpstarRow* step = cardUpstar.find(static_cast<int>(hero->quality), static_cast<int>(hero->starLev));
  if (!step || hero->starLev >= GoodsRule::HERO_UPSTAR_MAX) return "该武将无法继续升星";
  if (static_cast<int>(hero->lev) < step->lev) return "武将等级不足";
  std::set<uint32_t> copies;
  for (const P10140UseGem& copy : ask.UseGem) {
    if (copy.eqmId == ask.cardId) return "武将不能吞噬自己";
    // Comes before the baseId is compared, because that line follows the pointer from find and
    // needs a card that is in the bag.
    if (const Refusal refusal = isFree(player, copy.eqmId)) return refusal;
    if (player.state<Bag>().find(Package::heroes, copy.eqmId)->baseId != hero->baseId) return "升星需要同名武将";
    copies.insert(copy.eqmId);
  }
  // The second comparison catches cards named twice. If 2 are needed, 5, 6, 6 gives two different
  // ids but three entries and is refused.
  if (static_cast<int>(copies.size()) != step->expendCard || copies.size() != ask.UseGem.size()) return "吞噬武将数量不符";
  return player.pay({{GoodsType::GODSOUL, step->expendStone}});
}

void rise(Player& player, const P10140& ask) {
  const Refusal refusal = mayRise(player, ask);
  player.answer<U10140>(refusal, "武将升星成功");
  if (refusal) return;
  std::vector<uint32_t> copies;
  for (const P10140UseGem& copy : ask.UseGem) copies.push_back(copy.eqmId);
  dropItems(player, Package::heroes, copies);
  player.tellChanges();
  // Looked up only after the drop, since a pointer into the bag need not outlive the removal of
  // other cards.
  Item& hero = *player.state<Bag>().find(Package::heroes, ask.cardId);
  ++hero.starLev;
  changeItem(player, Package::heroes, Item(hero));
}
}  // namespace

void features::stars() { on<P10140>(rise); }

}  // namespace standin
