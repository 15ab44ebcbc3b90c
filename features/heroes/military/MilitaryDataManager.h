#pragma once
#include <vector>

#include "features/heroes/military/MilitaryHeroVo.h"
#include "game/core/GameDataManager.h"
#include "runtime/core/Time.h"

struct U11590;

// The places of the player's army as the roster shows them, and which of them the player has chosen.
class MilitaryDataManager : public IDataManager {
 public:
  void setData();  // anew from the army that the server has told
  const std::vector<MilitaryHeroVo>& heroList() const { return heroList_; }
  int canBattleNum() const;  // places that are open, and those with a hero
  int yetBattleNum() const;

  const MilitaryHeroVo* targetTroopsVo() const;  // null while no hero serves
  Ref<GoodsItemVo> targetGoodItemVo() const;
  bool isChosen(const MilitaryHeroVo& place) const;
  void choose(int32_t heroId) { targetId_ = heroId, keepTarget(); }  // 0: the first one
  int indexOf(int32_t heroId) const;                                 // his place; 0 when he has none

  int marginIndex = 0;                 // the place, or deputy's place, that the hero picker fills
  bool isChooseVice = false;           // the roster shows the deputies; it opens as it was left, whoever plays
  void send(const GoodsItemVo& hero);  // there; the server may refuse
  void notSent() { sentId_ = 0; }

  int dayBuyCnt = 0;      // waits for allies' help that were ended today
  ServerTime nextDonate;  // when allies can be asked again; the alliance tells it
  bool canHelp() const;

  Ref<GoodsItemVo> temporaryGoodsVo;                // a hero as he would be at other levels
  bool setTemporaryGoodsVo(const U11590& preview);  // false when the player has no such hero
  void dispose() override;

 private:
  void addHelpers(int place);
  void addLocked();
  void keepTarget();

  std::vector<MilitaryHeroVo> heroList_;  // by place
  int32_t targetId_ = 0, sentId_ = 0;
};
