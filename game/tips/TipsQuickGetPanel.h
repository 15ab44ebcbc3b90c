#pragma once
#include "game/tables/Goods.h"
#include "game/ui/UITools.h"

// The campaign stages where an item drops, to go there.
class TipsQuickGetPanel : public Sprite {
 public:
  explicit TipsQuickGetPanel(const BaseGoodsItem& item);
  Action<> onBack;
  const char* kind() const override { return "TipsQuickGetPanel"; }
};
