/*
 * Throws twelve icons of a harvested resource out from a point on the stage, then sends them one
 * after another to that resource's place on the main UI layer. They all hang on one shared sprite,
 * which leaves the layer when the flight object is destroyed, so the owner has to keep that object
 * until the last icon lands.
 */
#include "features/city/HarvestFlight.h"

#include "features/city/City.h"
#include "game/core/GameManager.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/LayerManager.h"
#include "game/ui/UITools.h"
#include "runtime/core/Random.h"
#include "runtime/motion/Tween.h"

namespace {
constexpr int count = 12;
constexpr float spread = 70;

// The middle of the resource's icon, or the corner where the resource bar belongs.
Point goalOf(int goodsType) {
  const DisplayObject* icon = LayerManager::mainUILayer->find(harvestGoal(goodsType));
  if (!icon) return {GameManager::viewRect.w - 30, goodsType == GoodsType::COIN ? 30.f : 75.f};
  const Rect box = icon->toStage().bounds(icon->area());
  return {box.x + box.w / 2, box.y + box.h / 2};
}
}  // namespace

void HarvestFlight::start(Point from, int goodsType) {
  LayerManager::mainUILayer->add(coins_);
  // Taps go through the flying icons to whatever lies below.
  coins_->setTouchable(false);
  const Point goal = goalOf(goodsType);
  for (int i = 0; i < count; ++i) {
    Image& coin = coins_->add(UITools::createImage(GoodsType::getGoodsIconUrl(goodsType)));
    coin.setPivot(coin.width() / 2, coin.height() / 2);
    coin.moveTo(from.x, from.y);
    // A random direction and a distance from 28 to 70 units.
    const double angle = Random::between(0, 2 * std::numbers::pi), way = Random::between(0.4, 1) * spread;
    const Point thrown{from.x + static_cast<float>(std::cos(angle) * way), from.y + static_cast<float>(std::sin(angle) * way)};
    // The pause holds back only the second leg: the last icon waits 0.44 seconds and lands 1.29
    // seconds after the start.
    const double pause = 0.04 * i;
    Tween::sequence({Tween::to(coin, 0.3, {.x = thrown.x, .y = thrown.y, .scale = 1.3f}).ease(Ease::outCubic),
                     Tween::to(coin, 0.55, {.x = goal.x, .y = goal.y, .scale = 0.8f}).ease(Ease::inCubic).delay(pause)})
        .onComplete({&coin, &DisplayObject::removeFromParent});
  }
}
