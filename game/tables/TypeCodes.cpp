/*
 * Maps type codes to the labels and icon names shown to the player. Goods go through one table
 * with a fallback entry, and items can take their own name from goodsData. Item kinds and
 * qualities index small arrays behind a range check.
 */
#include "game/tables/TypeCodes.h"

#include <algorithm>
#include <iterator>

#include "game/tables/Goods.h"

namespace {
struct Kind {
  int type;
  const char *name, *icon;
};
// Searched from the top, so the first entry counts if a code stands twice.
constexpr Kind kinds[] = {
    {GoodsType::GOLD, "钻石", "gold"},
    {GoodsType::COIN, "白银", "coin"},
    {GoodsType::FOOD, "粮草", "food"},
    {GoodsType::GOODS, "材料", "goods"},
    {GoodsType::BARRACK, "兵力", "barracks"},
    {GoodsType::EXP, "经验", "exp"},
    {GoodsType::MEDAL, "声望", "medal"},
    {GoodsType::WILL, "点将令", "will"},
    {GoodsType::ITEM, "卡牌", "food"},
    {GoodsType::REFRESH, "刷新令", "refresh"},
    {GoodsType::ADVANCE, "进阶令", "advance"},
    {GoodsType::FEAT, "功勋值", "feat"},
    {GoodsType::PSTONE, "洗炼精魂", "append"},
    {GoodsType::GODSOUL, "神魂", "godSoul"},
    {GoodsType::CHALLENGE, "挑战令", "challenge"},
    {GoodsType::JEWEL, "珠宝", "gem"},
    {GoodsType::RMB, "RMB", "morey"},
    {GoodsType::COPY_STAR, "征战星", "copy_star"},
    {50, "", "contri"},
    {101, "银库", "food"},
    {102, "粮仓", "food"},
    {GoodsType::MATERIALS, "联盟物资", "materials"},
    {GoodsType::MATE, "联盟百炼钢", "mate"},
    {GoodsType::CONTRIBUTE, "联盟功勋", "contri"},
    {GoodsType::CONTRI, "联盟贡献", "contri"},
    {GoodsType::FIGHT, "", "fight"},
};

// Never fails: an unlisted type gets an empty name and the food icon. Both possible results are
// static, so the reference stays valid.
const Kind& kindOf(int type) {
  static constexpr Kind unknown{0, "", "food"};
  const Kind* found = std::ranges::find(kinds, type, &Kind::type);
  return found == std::end(kinds) ? unknown : *found;
}
}  // namespace

std::string GoodsType::getGoodsIconUrl(int type, std::string_view size) {
  const std::string folder = "common/goods/";
  if (type == RMB) return folder + kindOf(type).icon;  // drawn in one size only
  // For COIN and a size of "big" this gives "common/goods/big_coin".
  return folder + std::string(size) + "_" + kindOf(type).icon;
}

const char* GoodsType::getImageUrl(int type) { return type == CUSTOMS ? "people_403" : "people_400"; }

std::string GoodsType::getRewardName(int type, int baseId) {
  // An item with id 0, or one that goodsData doesn't have, falls through to the general label of
  // its type.
  if (type == ITEM && baseId) {
    if (const BaseGoodsItem* item = goodsData.find(baseId)) return item->name;
  }
  return kindOf(type).name;
}

const char* ItemType::getDescByGoodsType(int type) {
  static constexpr const char* names[] = {"武将卡", "武将卡", "将魂", "武器",     "防具",        "饰品",
                                          "兵书",   "宝物",   "坐骑", "装备碎片", "装备秘宝碎片"};
  // The type is the index itself, without an offset, so the names must stay in the order of the
  // codes. A new code at the end needs both a name and a wider check.
  return type >= PLAYER && type <= TREASURECHIP ? names[type] : "";
}

const char* QualityType::getByQuality(int quality) {
  static constexpr const char* names[] = {"白", "绿", "蓝", "紫", "橙"};
  // Qualities count from 1 and the array from 0: quality 4 reads names[3], "紫".
  return quality >= WHITE_QUALITY && quality <= ORANGE_QUALITY ? names[quality - 1] : "";
}
