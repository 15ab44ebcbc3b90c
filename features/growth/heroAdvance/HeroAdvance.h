#pragma once
#include <string>
#include <vector>

#include "features/growth/GrowthCosts.h"
#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/goods/GoodsItemVo.h"

class BitmapButton;

// The server's answers to an advance. They say nothing of whom it was; the message brings the hero as he was before.
namespace HeroAdvanceMsg {
inline constexpr Msg<Ref<GoodsItemVo>> ADVANCE_SUCCESS{"hero_advanceadvance_succees"};
inline constexpr Msg<Ref<GoodsItemVo>> ADVANCE_LOSE{"hero_advanceadvance_lose"};
}  // namespace HeroAdvanceMsg

class HeroAdvanceDataManager : public DataManager<HeroAdvanceDataManager> {
 public:
  int32_t currentChooseHero = 0;                                          // his id
  Ref<GoodsItemVo> heroVo() const;                                        // as the bag has him; null when he is gone
  static Ref<GoodsItemVo> nextLevHeroVo(const GoodsItemVo& hero);         // an estimate, until the server says it better
  static GrowthPrice heroConsume(const GoodsItemVo& hero);                // of his next advance
  static std::vector<std::string> getSkillList(const GoodsItemVo& hero);  // what his last advance has taught him
};

struct HeroAdvanceFacade {
  static void init();
  static inline HeroAdvanceDataManager dataManager;
  static void advance(const GoodsItemVo& hero, BitmapButton& button);
  static constexpr const char* hint = "可通过武将府炼化紫、橙武将或奇货铺购买获得进阶令";
};
