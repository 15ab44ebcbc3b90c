#pragma once
#include "game/goods/GoodsItemVo.h"
#include "game/ui/UITools.h"

// Lines of what something is now and what it will be: "攻 击：120  ->  135".
class GrowthRows : public Sprite {
 public:
  struct Row {
    std::string name, before, after;
  };
  static constexpr float width = 380, height = 152, pitch = 25;
  explicit GrowthRows(Point at) { moveTo(at.x, at.y); }

  // The level and each attribute that the piece has. Without a next level all of them are the highest.
  static std::vector<Row> of(int level, const GoodsAttrVo& now, const std::optional<GoodsAttrVo>& next);
  void show(const std::vector<Row>& rows);
  const char* kind() const override { return "GrowthRows"; }
};
