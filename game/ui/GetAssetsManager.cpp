#include "game/ui/GetAssetsManager.h"

#include "game/core/GameManager.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/LayerManager.h"
#include "game/ui/UITools.h"
#include "runtime/motion/Tween.h"

namespace {
constexpr float lower = 20, rise = 200;  // the first entry sets out its own height and a bit below the middle
constexpr Seconds riseTime = 1, popTime = 0.5;
constexpr double popPitch = 0.3;

struct Gain {
  int type;
  Amount amount;
};

class GetAssetsItem : public Sprite {
 public:
  explicit GetAssetsItem(const Gain& gain) {
    Image& plate = add(UITools::createImage("common/bg_getAssets"));
    Image& icon = add(UITools::createImage(GoodsType::getGoodsIconUrl(gain.type, SizeType::MEDIUM)));
    GameText& number = add(UITools::createAutoTxt((gain.amount > 0 ? "+" : "") + std::to_string(gain.amount), {.w = 10, .h = 34},
                                                  Style::title.brush(), Grow::Across));
    const float left = (plate.width() - icon.width() - 8 - number.width()) / 2;
    icon.moveTo(left, (plate.height() - icon.height()) / 2);
    number.moveTo(left + icon.width() + 8, (plate.height() - 34) / 2);
    setPivot(plate.width() / 2, plate.height() / 2);
  }
};

Ref<Sprite> column;

void pop() {
  for (size_t i = 0; i < column->count(); ++i) {
    DisplayObject& item = column->child(i);
    Tween::to(item, popTime, {.scale = 1.5f, .alpha = 0})
        .delay(popPitch * static_cast<double>(i))
        .onComplete({&item, &DisplayObject::removeFromParent});
  }
}

void show(const std::vector<Gain>& gains) {
  if (gains.empty()) return;
  if (column) column->removeFromParent();
  column = make<Sprite>();
  column->setTouchable(false);
  float first = 0, down = 0;  // where the first and the next one go
  for (const Gain& gain : gains) {
    if (gain.type == GoodsType::ITEM || gain.amount == 0) continue;
    const auto item = make<GetAssetsItem>(gain);
    if (!column->count()) first = down = item->height() + lower;
    item->placeAt(0, down);
    down += item->height();
    column->add(item);
  }
  const Rect& view = GameManager::viewRect;
  column->moveTo(std::floor((view.w - column->width()) / 2), std::floor((view.h - column->height()) / 2));
  LayerManager::messageLayer->add(column);
  const float end = std::max(column->y() - rise, -first);  // many stay on the screen
  Tween::to(*column, riseTime, {.y = end}).onComplete({column.get(), [] { pop(); }});
}
}  // namespace

void GetAssetsManager::showGetAssetsEffect(const std::vector<RewardTuple>& rewards) {
  std::vector<Gain> gains;
  for (const RewardTuple& reward : rewards) gains.push_back({static_cast<int>(reward.type), reward.val1});
  show(gains);
}

void GetAssetsManager::showFight(Amount change) { show({{GoodsType::FIGHT, change}}); }
