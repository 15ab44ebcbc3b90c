#pragma once
#include "game/tables/Attributes.h"

// The lord's own stars, lit one after the other. Each makes him stronger; some raise his quality, and so give him another card.
struct StarDataRow {
  int32_t id = 0;
  std::string name;
  int32_t starCost = 0, coinCost = 0;  // stars of the campaign, silver
  std::string addType;                 // "1" to "5", as starAttributes
  int32_t addValue = 0;
  int32_t upQualityM = 0, upQualityW = 0;  // the card that a man, a woman becomes
  void wire(auto& io) { io.i32(id).str(name).i32(starCost, coinCost).str(addType).i32(addValue, upQualityM, upQualityW); }
  bool isQualityStep() const { return upQualityM || upQualityW; }
};
extern Table<&StarDataRow::id> starData;

struct StarAttribute {
  const char* label;
  GoodsAttrVo::Member member;
};
inline constexpr StarAttribute starAttributes[] = {{"兵力", &GoodsAttrVo::hpMax},
                                                   {"攻击", &GoodsAttrVo::atk},
                                                   {"防御", &GoodsAttrVo::def},
                                                   {"格挡", &GoodsAttrVo::blockpoint},
                                                   {"暴击", &GoodsAttrVo::critpoint}};
inline const StarAttribute* starAttribute(const StarDataRow& star) {  // null when it names none
  for (size_t i = 0; i < std::size(starAttributes); ++i)
    if (star.addType == std::to_string(i + 1)) return &starAttributes[i];
  return nullptr;
}
