/*
 * Improves the pieces in the equipment package: strengthening and refining for gear, swallowing
 * for treasures, and polishing with its acceptance and transfer. Each deal makes its checks first,
 * then takes payment or material, changes the piece, and reports it with changeItem; an empty
 * Refusal means success. Chance comes from nextDice, and forge level and EQUIP_LEV_MAX limit the
 * levels. A polish only proposes attributes in extra, and accept moves them to polishAttr.
 */
#include <random>
#include <set>

#include "game/core/StringTool.h"
#include "game/goods/Polish.h"
#include "game/goods/TreasureGrowth.h"
#include "game/protocol/Growth.h"
#include "game/tables/City.h"
#include "game/tables/Growth.h"
#include "game/tables/TypeCodes.h"
#include "game/window/SystemOpen.h"
#include "standin/Features.h"
#include "standin/features/Army.h"
#include "standin/features/City.h"
#include "standin/features/Quests.h"

// Equipment is strengthened, refined and polished; treasures swallow others.
namespace standin {
namespace {
constexpr const char* notOwned = "您没有这件装备";
constexpr int transferPrice = 10;      // polishing essence
constexpr size_t blowsAtOnce = 5;      // the button names the price of one
constexpr uint32_t mayBeDeclined = 4;  // named first among the extra values of every polish but a piece's first

struct Anvil {
  static constexpr const char* part = "anvil";
  uint32_t struck = 0;
  void wire(auto& io) { io.u32(struck); }
};
// The counter rises before each use, so every call gets another seed: player 2 begins with 2 *
// 7919 + 1 = 15839. Whoever needs several throws for one deed keeps the generator, as polish does.
std::mt19937 nextDice(Player& player) { return std::mt19937(player.record.player.id * 7919 + ++player.state<Anvil>().struck); }

Item* owned(Player& player, uint32_t id) { return player.state<Bag>().find(Package::equipment, id); }
int highestLevel(Player& player) { return std::min(buildingLevel(player, BuildId::FORGE), GoodsRule::EQUIP_LEV_MAX); }

// Each once, and none that is still needed.
template <class Named>
Refusal mayBeConsumed(Player& player, uint32_t for_, const std::vector<Named>& pieces, auto suits) {
  // Starting with the piece to be improved keeps it from being its own material, and insert fails
  // for an id named twice. Nothing is consumed here, so the caller can still refuse without loss.
  std::set<uint32_t> ids{for_};
  for (const Named& piece : pieces) {
    const Item* item = owned(player, piece.eqmId);
    if (!item || !suits(*item) || !ids.insert(piece.eqmId).second) return notOwned;
    if (player.state<Army>().wears(piece.eqmId)) return "已穿戴的装备不能作为材料";
  }
  return {};
}

// Now and then a hit counts twice or three times.
Refusal strengthen(Player& player, Item* equip, uint32_t& ratio) {
  if (!equip || kindOf(*equip).isTreasure()) return notOwned;
  const int level = static_cast<int>(equip->lev);
  const EquipUpRow* step = equipUp.find(kindOf(*equip).goodsType, static_cast<int>(equip->quality), level);
  if (!step) return "装备已经是最高级了";
  if (buildingLevel(player, BuildId::FORGE) < step->buildLevNeed) return "锻造所等级不足";
  if (const Refusal refusal = player.pay({{GoodsType::COIN, step->needCoin}})) return refusal;
  // 0 to 5 count three times, 6 to 23 twice, the other 76 once.
  const auto luck = nextDice(player)() % 100;
  // Cut off at the highest level: a triple hit at level 38 with a limit of 40 adds two.
  ratio = std::min(luck < 6 ? 3 : luck < 24 ? 2 : 1, highestLevel(player) - level);
  equip->lev += ratio;
  return {};
}

void strengthenOnce(Player& player, const P10112& ask) {
  U10112 reply{.eqmId = ask.eqmId};
  Item* equip = owned(player, ask.eqmId);
  const Refusal refusal = strengthen(player, equip, reply.ratio);
  // strengthen refuses a null piece, so without a refusal equip may be read.
  if (!refusal) changeItem(player, Package::equipment, *equip);
  reply.ret = !refusal, reply.msg = refusal ? refusal.text() : "强化成功";
  player.tellChanges();
  player.send(reply);
  if (reply.ret) did(player, Deed::strengthen);
}

void strengthenFully(Player& player, const P10113& ask) {
  U10113 reply{.eqmId = ask.eqmId};
  Item* equip = owned(player, ask.eqmId);
  Refusal refusal;
  const uint32_t coin = player.record.coin;
  // Ends after five blows or at the first refusal. One blow that succeeded makes the whole a
  // success, and the refusal's text is shown only when there was none.
  for (uint32_t ratio = 0; reply.ratioList.size() < blowsAtOnce && !(refusal = strengthen(player, equip, ratio));)
    reply.ratioList.push_back({ratio});
  reply.ret = !reply.ratioList.empty();
  // What was spent is the difference between the silver before the first blow and now, whatever
  // each blow cost.
  reply.msg = reply.ret ? StringTool::changeTxt("强化{0}次成功，花费{1}白银", reply.ratioList.size(), coin - player.record.coin)
                        : refusal.text();
  if (reply.ret) changeItem(player, Package::equipment, *equip), reply.newLev = equip->lev;
  player.tellChanges();
  player.send(reply);
  if (reply.ret) did(player, Deed::strengthen);
}

// Copies and silver are spent also when it fails.
Refusal refine(Player& player, const P10120& ask) {
  const Item* equip = owned(player, ask.eqmId);
  if (!equip || kindOf(*equip).isTreasure()) return notOwned;
  const EquipReRow* step =
      equipRe.find(kindOf(*equip).goodsType, static_cast<int>(equip->quality), static_cast<int>(equip->extLev));
  if (!step) return "装备精炼等级已经最高级了";
  // Exactly as many copies as the step asks for, neither fewer nor more.
  if (static_cast<int>(ask.List1.size()) != step->needEquipNum) return "精炼材料不足";
  const auto isCopy = [baseId = equip->baseId](const Item& item) { return item.baseId == baseId; };
  if (const Refusal refusal = mayBeConsumed(player, ask.eqmId, ask.List1, isCopy)) return refusal;
  if (const Refusal refusal = player.pay({{GoodsType::COIN, step->needCoin}})) return refusal;
  for (const P10120List1& copy : ask.List1) dropItem(player, Package::equipment, copy.eqmId);
  // With percent = 30 the throws 0 to 29 succeed and 30 to 99 fail.
  if (static_cast<int>(nextDice(player)() % 100) >= step->percent) return "精炼失败，请再接再厉";
  // Looked up again, because dropItem has meanwhile changed the bag into which the earlier pointer
  // points.
  Item& refined = *owned(player, ask.eqmId);
  ++refined.extLev;
  changeItem(player, Package::equipment, refined);
  return {};
}

Refusal swallow(Player& player, const P10124& ask) {
  const Item* treasure = owned(player, ask.id);
  if (!treasure || !kindOf(*treasure).isTreasure() || ask.UseGem.empty()) return notOwned;
  const int highest = highestLevel(player);
  if (static_cast<int>(treasure->lev) >= highest) return "秘宝等级已达锻造所的上限";
  const auto isTreasure = [](const Item& item) { return kindOf(item).isTreasure(); };
  if (const Refusal refusal = mayBeConsumed(player, ask.id, ask.UseGem, isTreasure)) return refusal;
  int exp = 0;
  // All experience is summed while the pieces still exist; only then are they dropped.
  for (const P10124UseGem& gem : ask.UseGem) exp += TreasureGrowth::expOf(itemVo(*owned(player, gem.eqmId)));
  for (const P10124UseGem& gem : ask.UseGem) dropItem(player, Package::equipment, gem.eqmId);

  Item& fed = *owned(player, ask.id);
  const GoodsItemVo vo = itemVo(fed);
  // In a treasure hasSoul holds the experience gathered towards the next level, so it goes in here
  // and comes back out as grown.exp.
  TreasureGrowth grown = TreasureGrowth{vo.lev(), static_cast<int>(fed.hasSoul)}.after(vo, exp);
  // At the limit the experience stops one short of the next level: if that needs 500, 499 remain.
  if (grown.level > highest) grown = {highest, std::max(0, TreasureGrowth::expNeed(vo, highest) - 1)};  // the rest is lost
  fed.lev = grown.level, fed.hasSoul = grown.exp;
  changeItem(player, Package::equipment, fed);
  return {};
}

Refusal mayPolish(const Player& player, int code) {
  return static_cast<int>(player.record.lev) < systemOpen.iconOpenLev(code) ? "主城等级不足" : "";
}

// Better pieces get more attributes, dearer ways more stars; with all stars they add up to the highest score.
Refusal polish(Player& player, const P10130& ask) {
  Item* equip = owned(player, ask.eqmId);
  const PolishDataConfig* way = polishData.find(static_cast<int>(ask.polishType));
  if (!equip || !way) return notOwned;
  if (const Refusal refusal = mayPolish(player, SystemOpenType::POLISH)) return refusal;
  if (const Refusal refusal =
          player.pay({{GoodsType::PSTONE, way->pStone}, {GoodsType::COIN, way->coin}, {GoodsType::GOLD, way->gold}}))
    return refusal;
  std::mt19937 dice = nextDice(player);
  std::vector<uint32_t> types{PolishType::HEALTH, PolishType::ATTACK, PolishType::DEFENCE, PolishType::CRITICAL,
                              PolishType::BLOCK};
  std::ranges::shuffle(types, dice);
  // Quality 3 gives three different attributes; quality 0 still gives one, and above 5 it stays at
  // five.
  types.resize(std::clamp<size_t>(equip->quality, 1, types.size()));
  // The highest score is divided evenly: 1000 points for four attributes make 250 each.
  const double share = polishStars.row(static_cast<int>(equip->quality), 1).max_point / static_cast<double>(types.size());
  const bool isFirst = equip->polishAttr.empty() && equip->extra.empty();
  // A proposal that wasn't accepted gives way to the new one, while polishAttr stays untouched.
  // isFirst has to be read before this.
  equip->extra.clear();
  if (!isFirst) equip->extra.push_back({.name = mayBeDeclined});
  for (const uint32_t type : types) {
    // Way 1 gives 2 to 6 stars, way 3 gives 6 to 10.
    const uint32_t star = 2 * ask.polishType + dice() % 5;  // up to 10
    // With a share of 250, 6 stars and a weight of 2 the value is 250 * 6 / 10 / 2 = 75. Small
    // results are raised to 1 below.
    const auto value = static_cast<uint32_t>(share * star / 10 / PolishUtils::weight(type));
    equip->extra.push_back({100 + type, std::max(1u, value), "p_attr"});
    equip->extra.push_back({100 + type, star, "p_star"});
  }
  changeItem(player, Package::equipment, *equip);
  did(player, Deed::polish);
  return {};
}

Refusal accept(Player& player, const P10131& ask) {
  Item* equip = owned(player, ask.eqmId);
  // setExtra sorts the raw values into readyPolishVo. For a missing piece it isn't called, so the
  // one test for emptiness covers that case too.
  GoodsItemVo rolled;
  if (equip) rolled.setExtra(equip->extra);
  if (rolled.readyPolishVo.empty()) return "没有可以替换的属性";
  equip->polishAttr = rolled.readyPolishVo;
  equip->extra.clear();
  changeItem(player, Package::equipment, *equip);
  return {};
}

Refusal transfer(Player& player, const P10132& ask) {
  Item *from = owned(player, ask.sEqmId), *to = owned(player, ask.tEqmId);
  if (!from || !to || from == to || kindOf(*from).goodsType != kindOf(*to).goodsType) return notOwned;
  if (from->polishAttr.empty()) return "洗炼属性为空，无法转移";
  if (const Refusal refusal = mayPolish(player, SystemOpenType::REPLACE)) return refusal;
  if (const Refusal refusal = player.pay({{GoodsType::PSTONE, transferPrice}})) return refusal;
  // The attributes move: the source is left without any, and those the target had are overwritten.
  // Both pieces therefore have to be reported.
  to->polishAttr = std::exchange(from->polishAttr, {});
  for (const Item* item : {from, to}) changeItem(player, Package::equipment, *item);
  return {};
}

// What has changed is known before the answer is heard.
template <class Reply, class Ask>
void answers(Refusal (*deal)(Player&, const Ask&), const char* done) {
  // The handler outlives this call, so deal and done are captured by value. Ask follows from deal,
  // only Reply has to be named.
  on<Ask>([deal, done](Player& player, const Ask& ask) {
    const Refusal refusal = deal(player, ask);
    player.tellChanges();
    player.answer<Reply>(refusal, done);
  });
}
}  // namespace

void features::promote() {
  // These two register directly because their replies carry hits and levels that answers doesn't
  // fill in.
  on<P10112>(strengthenOnce);
  on<P10113>(strengthenFully);
  answers<U10120>(refine, "精炼成功");
  answers<U10124>(swallow, "吞噬成功");
  answers<U10130>(polish, "洗炼成功");
  answers<U10131>(accept, "属性替换成功");
  answers<U10132>(transfer, "属性转移成功");
}

}  // namespace standin
