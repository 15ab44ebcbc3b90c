#include "features/growth/AskedHeroes.h"

#include "features/growth/HeroCopy.h"

// An answer that never came must not shift those behind it.
void AskedHeroes::add(const GoodsItemVo& hero) {
  std::erase_if(asked_, [](const Asked& asked) { return !asked.reply; });
  asked_.push_back({HeroCopy::keep(hero), {}});
  asked_.back().reply.begin();
}

Ref<GoodsItemVo> AskedHeroes::answered() {
  if (asked_.empty()) return nullptr;
  const Ref<GoodsItemVo> before = asked_.front().before;
  asked_.pop_front();
  return before;
}
