/*
 * Turns chips into equipment, and equipment into coins and PSTONE or back to level 1. The bag
 * holds the pieces and tells the client what has changed, and the army is asked whether a piece is
 * worn before it may be smelted or reborn. Both of these return a Refusal, empty on success, from
 * which the handler makes its answer.
 */
#include <set>

#include "game/goods/GoodsUtils.h"
#include "game/protocol/Growth.h"
#include "game/tables/Growth.h"
#include "game/tables/TypeCodes.h"
#include "standin/Features.h"
#include "standin/features/Army.h"

// Equipment is made of chips, melted down, or begins anew.
namespace standin {
namespace {
constexpr int64_t rebornPrice = 450;  // diamonds

void combine(Player& player, const P10122& ask) {
  const auto& recipes = equipCombine.rows();
  const auto recipe = std::ranges::find(recipes, static_cast<int32_t>(ask.index), &EquipCombineRow::index);
  const bool made = recipe != recipes.end() && assemble(player, recipe->chip_id, recipe->num, recipe->eqm_id);
  U10122 reply;
  reply.msg = made ? "装备合成成功" : "您的装备碎片不足";
  if (made) reply.ret = 1, reply.baseId = recipe->eqm_id;
  player.send(reply);
}

// A piece that nobody wears.
Refusal isSpare(Player& player, uint32_t id) {
  if (!player.state<Bag>().find(Package::equipment, id)) return "您没有这件装备";
  return player.state<Army>().wears(id) ? "已穿戴的装备不能这样做" : "";
}

Refusal smelt(Player& player, const P10117& ask) {
  // A set, so that an id sent twice is paid for once. All ids are checked before the first piece
  // goes, so one bad id leaves the bag as it was.
  std::set<uint32_t> pieces;
  for (const P10117EqmList1& piece : ask.EqmList1) {
    if (const Refusal refusal = isSpare(player, piece.eqmId)) return refusal;
    pieces.insert(piece.eqmId);
  }
  for (const uint32_t id : pieces) {
    const Item& piece = *player.state<Bag>().find(Package::equipment, id);
    const EquipSaleRow& worth =
        equipSale.row(kindOf(piece).goodsType, static_cast<int>(piece.quality), static_cast<int>(piece.lev));
    // Paid before the drop, since piece refers into the bag and dangles once it is erased.
    player.gain({GoodsType::COIN, worth.saleCoin});
    player.gain({GoodsType::PSTONE, worth.salePstone});
    dropItem(player, Package::equipment, id);
  }
  return {};
}

Refusal reborn(Player& player, const P10142& ask) {
  if (const Refusal refusal = isSpare(player, ask.eqmId)) return refusal;
  // Last of the checks, so that a refusal costs nothing.
  if (const Refusal refusal = player.pay({{GoodsType::GOLD, rebornPrice}})) return refusal;
  Item& piece = *player.state<Bag>().find(Package::equipment, ask.eqmId);
  // Worked out while the piece still has its levels, which the next line resets.
  const std::vector<RewardTuple> back = GoodsUtils::getRebornRewardList(itemVo(piece));
  piece.lev = 1, piece.extLev = piece.hasSoul = 0;
  changeItem(player, Package::equipment, Item(piece));
  receive(player, back);
  return {};
}
}  // namespace

void features::armoury() {
  on<P10122>(combine);
  on<P10117>([](Player& player, const P10117& ask) { player.answer<U10117>(smelt(player, ask), "炼化成功"); });
  on<P10142>([](Player& player, const P10142& ask) { player.answer<U10142>(reborn(player, ask), "重练成功"); });
}

}  // namespace standin
