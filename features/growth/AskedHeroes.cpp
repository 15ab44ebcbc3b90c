#include "features/growth/AskedHeroes.h"

#include "features/growth/HeroCopy.h"
#include "features/growth/HeroPreview.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/goods/BagManager.h"

namespace {
bool hasGrownSince(const GoodsItemVo& before) {
  const Ref<GoodsItemVo> now = bagManager.heroDic.get(before.id);
  return now && (HeroStage::of(*now) != HeroStage::of(before) || now->hadExp != before.hadExp);
}
}  // namespace

// An answer that never came must not shift those behind it.
void AskedHeroes::add(const GoodsItemVo& hero) {
  App::gameBus.registerMsg(GameEvent::CONNECTION_LOST, {this, &AskedHeroes::clear});
  std::erase_if(asked_, [](const Asked& asked) { return !asked.reply; });
  asked_.push_back({HeroCopy::keep(hero), {}});
  asked_.back().reply.begin();
}

// The bag follows the answer: who has grown in it already gets none any more.
Ref<GoodsItemVo> AskedHeroes::answered() {
  while (asked_.size() > 1 && hasGrownSince(*asked_.front().before)) asked_.pop_front();
  if (asked_.empty()) return nullptr;
  const Ref<GoodsItemVo> before = asked_.front().before;
  asked_.pop_front();
  return before;
}
