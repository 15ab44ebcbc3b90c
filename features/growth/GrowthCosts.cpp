#include "features/growth/GrowthCosts.h"

#include <algorithm>

#include "game/goods/ClientTools.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/Message.h"

namespace {
constexpr float gap = 30, cellWidth = 140, side = 88;
}  // namespace

GrowthCosts::GrowthCosts(std::string_view cellBg)
    : cells_{makeCell(GoodsType::FOOD, cellBg), makeCell(GoodsType::COIN, cellBg), makeCell(GoodsType::ADVANCE, cellBg)} {}

GrowthCosts::Cell GrowthCosts::makeCell(int type, std::string_view bg) const {
  const auto at = make<Sprite>();
  for (const std::string& picture : {std::string(bg), GoodsType::getGoodsIconUrl(type, SizeType::LARGE)}) {
    Image& image = at->add(UITools::createImage(picture));
    image.moveTo((cellWidth - image.width()) / 2, (side - image.height()) / 2);
  }
  GameText& count = at->add(UITools::createTxt("", {.y = side + 2, .w = cellWidth, .h = 26}, Style::body.middle()));
  return {.type = type, .at = at, .count = &count};
}

void GrowthCosts::show(const GrowthPrice& price) {
  const int needs[] = {price.food, price.coin, price.jtoken};
  removeAll();
  float x = 0;
  for (size_t i = 0; i < cells_.size(); ++i) {
    Cell& cell = cells_[i];
    cell.need = needs[i];
    if (!cell.need) continue;
    cell.count->setText(std::to_string(ClientTools::held(cell.type)) + "/" + std::to_string(cell.need));
    cell.count->setColour(ClientTools::held(cell.type) < cell.need ? ColorUtils::RED : ColorUtils::GREEN);
    add(cell.at);
    cell.at->setX(x);
    x += cellWidth + gap;
  }
  setPivot(std::round((x - gap) / 2), 0);
}

int GrowthCosts::shortages() const {
  return static_cast<int>(
      std::ranges::count_if(cells_, [](const Cell& cell) { return ClientTools::held(cell.type) < cell.need; }));
}

bool GrowthCosts::canPay() const {
  const auto lacking = std::ranges::find_if(cells_, [](const Cell& cell) { return ClientTools::held(cell.type) < cell.need; });
  if (lacking == cells_.end()) return true;
  if (shortages() > 1) {
    Message::show("主公，您的进阶资源不足，可通过掠夺、征战获取白银，炼化紫、橙色武将获取进阶令。");
    return false;
  }
  if (lacking->type != GoodsType::ADVANCE) return ClientTools::canBuy(lacking->need, lacking->type);
  Message::show("主公，您没有足够的进阶令，炼化紫、橙色武将可以获取进阶令");
  return false;
}
