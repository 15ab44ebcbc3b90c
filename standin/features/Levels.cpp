/*
 * Raises a hero's level by using up other heroes from the bag. feast checks the request, works out
 * the level reached and takes the coins; devour answers, removes the eaten and writes the new
 * level. Nothing is removed or raised unless feast ends without a refusal.
 */
#include <set>

#include "game/goods/HeroLevels.h"
#include "game/protocol/Growth.h"
#include "game/tables/City.h"
#include "game/tables/Growth.h"
#include "game/tables/TypeCodes.h"
#include "standin/Features.h"
#include "standin/features/Bag.h"
#include "standin/features/City.h"
#include "standin/features/Mansion.h"
#include "standin/features/Quests.h"

// A hero devours others and gains levels, as many as the mansion allows.
namespace standin {
namespace {

struct Feast {
  Refusal refusal;
  HeroLevel reached;
  std::vector<uint32_t> devoured;
};

Feast feast(Player& player, const P10110& ask) {
  Bag& bag = player.state<Bag>();
  const Item* hero = bag.find(Package::heroes, ask.id);
  if (!hero) return {"您没有这个武将"};
  // The hall's level is the limit: with a hall of 12, a hero of level 12 can't eat any more.
  const int highest = std::min(buildingLevel(player, BuildId::HERO_HALL), GoodsRule::HERO_LEV_MAX);
  const int quality = static_cast<int>(hero->quality), lev = static_cast<int>(hero->lev);
  if (lev >= highest) return {"武将等级已达当前武将府的上限"};
  std::set<uint32_t> devoured;
  int exp = 0;
  for (const P10110UseCard& card : ask.UseCard) {
    if (card.cardId == ask.id) return {"武将不能吞噬自己"};
    // Has to stand before the lookup below, whose result is used without a check for a missing
    // card.
    if (const Refusal refusal = isFree(player, card.cardId)) return {refusal};
    // A card named twice is eaten once and counts once.
    if (!devoured.insert(card.cardId).second) continue;
    const Item& food = *bag.find(Package::heroes, card.cardId);
    exp += HeroLevels::worth(static_cast<int>(food.quality), static_cast<int>(food.lev));
  }
  if (devoured.empty()) return {"请选择吞噬武将"};
  const HeroLevel reached = HeroLevels::after(quality, {lev, static_cast<int>(hero->hasSoul)}, exp, highest);
  // Paying comes last, so that no refusal can follow once the coins are gone.
  const Refusal unpaid = player.pay({{GoodsType::COIN, HeroLevels::price(quality, lev, reached.lev)}});
  return {unpaid, reached, {devoured.begin(), devoured.end()}};
}

void devour(Player& player, const P10110& ask) {
  const Feast done = feast(player, ask);
  player.answer<U10110>(done.refusal, "武将升级成功");
  if (done.refusal) return;
  dropItems(player, Package::heroes, done.devoured);
  player.tellChanges();
  // Looked up only now, after the others have left the bag. hasSoul carries the experience beyond
  // the level, and feast starts from it next time.
  Item& hero = *player.state<Bag>().find(Package::heroes, ask.id);
  hero.lev = done.reached.lev, hero.hasSoul = done.reached.exp;
  changeItem(player, Package::heroes, Item(hero));
  did(player, Deed::train);
}
}  // namespace

void features::levels() { on<P10110>(devour); }

}  // namespace standin
