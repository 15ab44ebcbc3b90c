#pragma once
#include "features/forging/Forging.h"
#include "game/core/GameBus.h"
#include "game/goods/TreasureGrowth.h"

namespace SwallowMsg {
inline constexpr Msg<> UPDATE_SWALLOW_LIST{"SwallowMsgupdate_swallow_list"};
}

// The treasures that the one being improved shall swallow: eight slots, the filled ones first.
class SwallowDataManager : public DataManager<SwallowDataManager> {
 public:
  using List = std::vector<Ref<GoodsItemVo>>;
  static constexpr size_t slots = 8;

  // Only the filled slots. What was put on, is gone or is to be improved itself has left them.
  const List& selectList();
  void setSelectList(List list);  // the first eight
  void removeOneItemVo(const GoodsItemVo& item);
  void autoSelect();
  List getAutoUpGradeList(const GoodsItemVo& target, int cap) const;  // plain ones, as many as bring it up to its cap
  void strengthenSuccess();

 private:
  List selectList_;
};

struct SwallowSelectDataManager {
  ForgingDataManager::List getAllTreasuresList() const;  // all that may be swallowed, the weakest first
};

struct SwallowFacade {
  static inline SwallowDataManager dataManager;
  static inline SwallowSelectDataManager selectDataManager;
};
