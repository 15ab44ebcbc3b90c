/*
 * Answers three requests about heroes: combine makes one from souls, smelt turns heroes into coin
 * and ADVANCE, and reborn sets one back to level 1 and returns goods for his growth. The latter
 * two first ask isFree, which wants the hero in the bag and out of the army. They give back a
 * Refusal, empty on success, from which the handlers make the answer, while combine builds its own
 * reply.
 */
#include <set>

#include "game/goods/GoodsUtils.h"
#include "game/protocol/Growth.h"
#include "game/tables/Growth.h"
#include "game/tables/TypeCodes.h"
#include "standin/Features.h"
#include "standin/features/Army.h"
#include "standin/features/Mansion.h"

// Heroes are made of souls, given up, or begin anew.
namespace standin {

Refusal isFree(Player& player, uint32_t cardId) {
  const Item* card = player.state<Bag>().find(Package::heroes, cardId);
  // A card of type PLAYER can lie among the heroes too; it is refused like one that isn't there.
  if (!card || kindOf(*card).goodsType == ItemType::PLAYER) return "您没有这个武将";
  return player.state<Army>().serves(cardId) ? "上阵武将不能这样做" : "";
}

namespace {
constexpr int64_t rebirthPrice = 950;  // diamonds

void combine(Player& player, const P10111& ask) {
  const auto& recipes = cardCombine.rows();
  const auto recipe = std::ranges::find(recipes, static_cast<int32_t>(ask.index), &CardCombineRow::index);
  const Refusal full = lacksRoom(player);
  // The order counts: assemble takes the souls, so room and recipe are settled first, and recipe
  // may be read only when it isn't end(). An unknown index gets the same words as too few souls.
  const bool made = !full && recipe != recipes.end() && assemble(player, recipe->soulBaseId, recipe->num, recipe->baseId);
  U10111 reply;
  reply.msg = made ? "武将招募成功" : full ? full.text() : "您的将魂不足";
  if (made) reply.ret = 1, reply.baseId = recipe->baseId;
  player.send(reply);
}

Refusal smelt(Player& player, const P10115& ask) {
  // All cards are checked before the first is given up, so a refusal costs nothing. The set makes
  // a card named twice count once; otherwise the second find would come after the card was
  // dropped.
  std::set<uint32_t> cards;
  for (const P10115CardList& card : ask.CardList) {
    if (const Refusal refusal = isFree(player, card.cardId)) return refusal;
    cards.insert(card.cardId);
  }
  for (const uint32_t id : cards) {
    const Item& card = *player.state<Bag>().find(Package::heroes, id);
    // Both gains are read from the card, so they must come before dropItem takes it away.
    player.gain({GoodsType::COIN, cardSale.row(static_cast<int>(card.quality), static_cast<int>(card.lev)).coin});
    player.gain({GoodsType::ADVANCE, cardAdvance.row(static_cast<int>(card.quality), static_cast<int>(card.extLev)).saleJtoken});
    dropItem(player, Package::heroes, id);
  }
  return {};
}

Refusal reborn(Player& player, const P10141& ask) {
  if (const Refusal refusal = isFree(player, ask.cardId)) return refusal;
  if (const Refusal refusal = player.pay({{GoodsType::GOLD, rebirthPrice}})) return refusal;
  Item& card = *player.state<Bag>().find(Package::heroes, ask.cardId);
  // Reckoned from the hero as he has grown, hence before the next line resets him.
  const std::vector<RewardTuple> back = GoodsUtils::getRebornRewardList(itemVo(card));
  card.lev = 1, card.extLev = card.starLev = card.subTroop = card.hasSoul = 0;
  changeItem(player, Package::heroes, Item(card));
  receive(player, back);
  return {};
}
}  // namespace

void features::mansion() {
  on<P10111>(combine);
  on<P10115>([](Player& player, const P10115& ask) { player.answer<U10115>(smelt(player, ask), "炼化成功"); });
  on<P10141>([](Player& player, const P10141& ask) { player.answer<U10141>(reborn(player, ask), "重生成功"); });
}

}  // namespace standin
