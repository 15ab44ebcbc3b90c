#pragma once
#include <set>

#include "game/card/HeroCardItem.h"

// A hero who could be given up for another.
class FodderItem : public HeroCardItem {  // data: Ref<GoodsItemVo>
 public:
  static inline std::set<int32_t> marked;  // by the player, until the next list of them opens
  static const GoodsItemVo& hero(const Value& entry) { return *entry.to<Ref<GoodsItemVo>>(); }

 private:
  void update() override {
    const auto hero = data<Ref<GoodsItemVo>>();
    show(hero);
    mark(marked.contains(hero->id) ? chosen : unchosen);
  }
};

inline constexpr const char* noFodder = "您当前没有符合条件的武将";
