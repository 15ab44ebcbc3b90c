#pragma once
#include <deque>

#include "game/goods/GoodsItemVo.h"
#include "game/socket/AwaitedReply.h"

// The heroes for whom a step has been asked for, as they were. The answers name none of them, but come in the same order.
class AskedHeroes : public Object {
 public:
  void add(const GoodsItemVo& hero);
  Ref<GoodsItemVo> answered();  // whom the answer that has just come is about; null when nobody has been asked for
  void clear() { asked_.clear(); }

 private:
  struct Asked {
    Ref<GoodsItemVo> before;
    AwaitedReply reply;
  };
  std::deque<Asked> asked_;
};
