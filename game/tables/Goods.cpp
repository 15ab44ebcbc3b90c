#include "game/tables/Goods.h"

#include "game/tables/Texts.h"

decltype(goodsData) goodsData{"item_data"};

std::vector<GoodsDropVo> BaseGoodsItem::dropList() const {
  std::vector<GoodsDropVo> drops;
  for (const auto& group : braceGroups(dropSource))
    drops.push_back({toNumber(group[0]), group.size() > 1 ? toNumber(group[1]) : 0});
  return drops;
}

void GoodsData::index() {
  Table::index();
  heroSortArr_.clear();
  equipSortArr_.clear();
  for (const BaseGoodsItem& item : rows_) {
    if (item.goodsType == 1) heroSortArr_.push_back(item.baseId);
    if (item.goodsType > 2) equipSortArr_.push_back(item.baseId);
  }
}
