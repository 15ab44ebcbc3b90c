#pragma once
#include <map>
#include <vector>

#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/goods/GoodsItemVo.h"
#include "game/tables/Growth.h"

class BitmapButton;

// The server's answers, with the hero as he was.
namespace UpStarMsg {
inline constexpr Msg<Ref<GoodsItemVo>> UPSTAR_SUCCEED{"up_starupstar_succeed"};
inline constexpr Msg<Ref<GoodsItemVo>> UPSTAR_LOSE{"up_starupstar_lose"};
}  // namespace UpStarMsg

// The hero who is to gain a star, and the copies of him that he takes for it.
class UpStarDataManager : public DataManager<UpStarDataManager> {
 public:
  using Heroes = std::vector<Ref<GoodsItemVo>>;

  void setTargetVo(const GoodsItemVo& hero) { targetId_ = hero.id; }
  Ref<GoodsItemVo> targetVo() const;                                  // null once the player has lost him
  static const CardUpstarRow* upStarConfig(const GoodsItemVo& hero);  // what his next star takes; null for the highest
  static int nextStar(const GoodsItemVo& hero);

  Heroes getHeroList() const;                  // his copies that could be taken, the strongest first
  Ref<GoodsItemVo> gulpHero(int place) const;  // null: nobody, or somebody whom the player has lost
  void setGulpHero(int place, const GoodsItemVo& hero) { gulpHeroDic_[place] = hero.id; }
  bool isInGulpHeroDic(int32_t id) const;
  void autoFill();  // every place anew, with those who were never raised

  int targetGulpIndex = 0;  // the place that the player fills himself
  bool openUpdate = true;   // false: he comes back from that, and finds the places as they were

 private:
  int32_t targetId_ = 0;
  std::map<int, int32_t> gulpHeroDic_;  // ids by place
};

struct UpStarFacade {
  static void init();
  static inline UpStarDataManager dataManager;
  static void raise(const GoodsItemVo& hero, const UpStarDataManager::Heroes& taken, BitmapButton& button);
  static bool isRaising();  // the server hasn't answered yet
};
