#pragma once
#include <map>

#include "game/goods/GoodsItemVo.h"

// The polish of a piece that has none needs no question: it is taken once, as soon as it is there, whatever the player looks at
// by then, and whoever else may decide.
class FirstPolish : public Object {
 public:
  static bool mayDecide(const GoodsItemVo& piece);

  void ask(const GoodsItemVo& piece) { steps_[piece.id] = ASKED; }  // it is being polished
  void look(const GoodsItemVo& piece);                              // it may have been when the player went
  void takeArrived();
  void answered();
  bool isBeingTaken(const GoodsItemVo& piece) const;
  void clear() { steps_.clear(); }

 private:
  enum Step { ASKED, SENT, ANSWERED };
  std::map<int32_t, Step> steps_;  // by piece
};
