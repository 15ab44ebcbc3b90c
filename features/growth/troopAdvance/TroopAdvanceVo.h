#pragma once
#include "features/growth/GrowthCosts.h"
#include "game/goods/GoodsItemVo.h"
#include "game/tables/Growth.h"

// Troops that a hero's may rise to. Without a row it stands for those he has, when there are none higher.
struct TroopAdvanceVo {
  Ref<GoodsItemVo> heroVo;
  const TroopAdvanceRow* configs = nullptr;

  static std::vector<TroopAdvanceVo> troopsList(const Ref<GoodsItemVo>& hero);  // never empty

  bool isHighest() const { return !configs; }
  int advanceType() const { return configs ? configs->advanceType : heroVo->subTroop(); }
  GrowthPrice price() const;
  int attackType() const;
  Html getContent(const GoodsAttrVo& gain) const;
  GoodsAttrVo estimate() const;  // what he gains, by the tables alone
};
