/*
 * Lets the lord light numbered stars one after another, paying with campaign stars, coins and, at
 * some steps, tokens. The only thing kept is how many are lit; the stars spent, the bonus and the
 * next step are worked out from the table each time. Ordinary stars add to an attribute through
 * starBonus, while a quality step turns the lord's card itself into a better one. Both replies are
 * filled by tell, which must run after the state has changed.
 */
#include "standin/features/StarPoints.h"

#include "game/goods/AttrCount.h"
#include "game/protocol/Growth.h"
#include "game/tables/StarData.h"
#include "game/tables/TypeCodes.h"
#include "standin/Features.h"
#include "standin/features/Army.h"
#include "standin/features/Campaign.h"
#include "standin/features/Quests.h"

// The lord lights his stars with those that he has won in the campaign.
namespace standin {
namespace {
struct StarPoints {
  static constexpr const char* part = "starPoints";
  int32_t lit = 0;
  void wire(auto& io) { io.i32(lit); }
};

struct Price {
  int32_t coin = 0, tokens = 0;
};
// Indexed by the quality before the rise: from quality 3 it costs 30000 coins and 30 tokens. The
// table ends at 4, so no quality step may remain for a card of a higher quality.
constexpr Price steps[] = {{}, {}, {4000, 6}, {30000, 30}, {120000, 90}};  // of a rise in quality, by the one he has

int32_t litBy(Player& player) { return player.state<StarPoints>().lit; }
// Takes for granted that the lord's own card is the first of the heroes and that there is one. It
// is a reference, so changes reach the bag.
Item& lordCard(Player& player) { return player.state<Bag>().items(Package::heroes).front(); }

// The price of all lit stars is added up again: with 20 won and stars at 3, 5 and 5 lit, 7 are
// left. Spending more than was won gives 0, not a wrapped number.
uint32_t starsLeft(Player& player) {
  uint32_t spent = 0;
  for (int32_t id = 1; id <= litBy(player); ++id) spent += static_cast<uint32_t>(starData.row(id).starCost);
  const uint32_t won = campaignStars(player);
  return won > spent ? won - spent : 0;
}

// Looks past ordinary stars to the next quality step. Ids must follow one another, as the first
// gap ends the search with null.
const StarDataRow* nextStep(Player& player) {
  for (int32_t id = litBy(player) + 1;; ++id) {
    const StarDataRow* star = starData.find(id);
    if (!star || star->isQualityStep()) return star;
  }
}

void rise(const Player& player, Item& card, const StarDataRow& step) {
  const BaseGoodsItem& kind = goodsData.row(player.record.portrait == 2 ? step.upQualityW : step.upQualityM);
  card.baseId = kind.baseId, card.quality = kind.quality;
}

GoodsAttrVo attrOf(const Item& card) { return HeroAttrCount::getHeroAttr(itemVo(card)); }

// Both replies tell the same of him.
void tell(Player& player, auto& reply) {
  // The fields are unsigned, so a negative difference is shown as 0.
  const auto count = [](int32_t value) { return static_cast<uint32_t>(std::max(0, value)); };
  reply.copyAllStar = starsLeft(player), reply.curStar = count(litBy(player));
  const GoodsAttrVo lit = starBonus(player);
  reply.starHp = lit.hpMax, reply.starAtk = lit.atk, reply.starDef = lit.def;
  reply.starBlock = lit.blockpoint, reply.starCrit = lit.critpoint;

  const StarDataRow* step = nextStep(player);
  if (!step) return;
  const Item& card = lordCard(player);
  // The rise is tried on a copy. Comparing the attributes of both cards shows what the step would
  // bring without touching the bag.
  Item risen = card;
  rise(player, risen, *step);
  const GoodsAttrVo now = attrOf(card), then = attrOf(risen);
  reply.qualHp = count(then.hpMax - now.hpMax), reply.qualAtk = count(then.atk - now.atk);
  reply.qualDef = count(then.def - now.def), reply.qualBlock = count(then.blockpoint - now.blockpoint);
  reply.qualCrit = count(then.critpoint - now.critpoint);
  const Price& price = steps[card.quality];
  reply.silverLoss = price.coin, reply.tokenLoss = price.tokens;
}

Refusal light(Player& player, const StarDataRow* star) {
  if (!star) return "主公，您的点星升品已经达到最高等级";
  if (starsLeft(player) < static_cast<uint32_t>(star->starCost)) return "您的关卡星星不足";
  // A quality step costs its own coins and the extra price. At quality 2, a step with a coinCost
  // of 1000 takes 5000 coins and 6 tokens.
  const Price extra = star->isQualityStep() ? steps[lordCard(player).quality] : Price();
  return player.pay({{GoodsType::COIN, star->coinCost + extra.coin}, {GoodsType::ADVANCE, extra.tokens}});
}

void lightNext(Player& player) {
  const StarDataRow* star = starData.find(litBy(player) + 1);
  U12001 reply;
  if (const Refusal refusal = light(player, star)) {
    reply.msg = refusal.text();
    tell(player, reply);
    return player.send(reply);
  }
  // Counted before tell, which reads the number to show the bonus, the stars left and the next
  // step as they are now.
  ++player.state<StarPoints>().lit;
  Item& card = lordCard(player);
  if (star->isQualityStep()) rise(player, card, *star);
  (star->isQualityStep() ? reply.upQuality : reply.upStar) = 1;
  tell(player, reply);
  player.send(reply);
  changeItem(player, Package::heroes, card);
  did(player, Deed::light);
}
}  // namespace

GoodsAttrVo starBonus(Player& player) {
  GoodsAttrVo sum;
  for (int32_t id = 1; id <= litBy(player); ++id) {
    const StarDataRow& star = starData.row(id);
    // Quality steps are passed over here, because their gain lies in the new card. Otherwise the
    // attribute names the member to add to: 100 and 150 for hpMax make 250.
    const StarAttribute* attribute = star.isQualityStep() ? nullptr : starAttribute(star);
    if (attribute) sum.*attribute->member += star.addValue;
  }
  return sum;
}

void features::starPoints() {
  on<P12000>([](Player& player) {
    U12000 reply;
    tell(player, reply);
    player.send(reply);
  });
  on<P12001>(lightNext);
}

}  // namespace standin
