#pragma once
#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/goods/GoodsItemVo.h"
#include "game/protocol/Growth.h"
#include "game/tables/StarData.h"
#include "game/window/Request.h"

struct UpQualityResult {
  bool done = false;
  std::string msg;  // why not
};

namespace UpQualityMsg {
inline constexpr Msg<> HERO_CHANGED{"heroChanged"};
inline constexpr Msg<> INIT_DATA_RECEIVED{"initDataGetted"};
inline constexpr Msg<UpQualityResult> UP_QUALITY_RESULT_RECEIVED{"upQualityResultGetted"};
}  // namespace UpQualityMsg

// Which of the lord's stars are lit, and what the next one asks and gives.
class UpQualityDataManager : public DataManager<UpQualityDataManager> {
 public:
  int copyStarLevel = 0;                // campaign stars that the player holds
  int upQualityLevel = 0;               // stars that are lit: the first so many of the table
  int coinCostAdd = 0, advanceAdd = 0;  // silver and tokens that the next rise in quality costs besides
  GoodsAttrVo proTotalAddVo;            // what all lit stars add
  GoodsAttrVo nextProAddVo;             // and the next rise in quality
  Ref<GoodsItemVo> lastTargetUpHero;    // who rises, as he was before

  Ref<GoodsItemVo> targetHero();  // unless told otherwise the lord's own card
  void setTargetHero(const Ref<GoodsItemVo>& hero);
  void keepTargetHero();  // as he is now

  struct Cost {
    int stars = 0, coin = 0, tokens = 0;
  };
  const StarDataRow* nextPoint() const { return starData.find(upQualityLevel + 1); }  // null: all are lit
  Cost nextCost() const;
  int nextQualityStep() const;  // the star that raises the quality next; 0 when there is none

 private:
  Ref<GoodsItemVo> target_;
};

struct UpQualityFacade {
  static void init();
  static inline UpQualityDataManager dataManager;
  static Request<P12000, U12000> state;  // asked for again until it has come
  static Request<P12001, U12001> light;  // the next star
};
