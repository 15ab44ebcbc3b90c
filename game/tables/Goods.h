#pragma once
#include "game/tables/Table.h"

// A campaign stage where an item drops, and the item shown beside it.
struct GoodsDropVo {
  int32_t customsId = 0, goodsBaseId = 0;
  bool operator==(const GoodsDropVo&) const = default;
};

// What the item table says of a kind of item: a hero card, soul, piece of equipment or chip.
struct BaseGoodsItem {
  int32_t baseId = 0;
  std::string name;
  int32_t goodsType = 0, quality = 0;  // ItemType, QualityType
  int32_t baseHeroid = 0, baseArmyType = 0;
  int32_t cardSrcID = 0;  // its picture, 0 for none
  int32_t sortIndex = 0;
  std::string describe, funSource, dropSource;
  void wire(auto& io) {
    io.i32(baseId)
        .str(name)
        .i32(goodsType, quality, baseHeroid, baseArmyType, cardSrcID, sortIndex)
        .str(describe, funSource, dropSource);
  }

  bool isCard() const { return goodsType < 3; }
  bool isEquip() const { return goodsType >= 3; }
  bool isPiece() const { return goodsType == 2 || goodsType >= 9; }  // souls and chips: several make a card or equipment
  bool isTreasure() const { return goodsType >= 5 && goodsType <= 7; }
  std::vector<GoodsDropVo> dropList() const;
};

class GoodsData : public Table<&BaseGoodsItem::baseId> {
 public:
  using Table::Table;
  // The base ids of all hero cards, and of all equipment and chips, in file order.
  const std::vector<int32_t>& heroSortArr() { return ready(), heroSortArr_; }
  const std::vector<int32_t>& equipSortArr() { return ready(), equipSortArr_; }

 protected:
  void index() override;

 private:
  std::vector<int32_t> heroSortArr_, equipSortArr_;
};
extern GoodsData goodsData;
