#pragma once
#include <map>
#include <optional>
#include <vector>

#include "game/core/GameDataManager.h"
#include "game/goods/ArmyVo.h"
#include "game/protocol/BattleStart.h"

class GoodsItemVo;

// An entry of a line-up.
struct EmbattleHeroVo {
  Ref<ArmyVo> armyVo;
  BelongType belong = ATTACK_SIDE;
  bool isElement = false;         // a defensive building, not a hero
  std::optional<int> hpPer = {};  // where wounds are kept: what is left of him, in per cent
  bool isDie = false;
  uint32_t slot = 0;  // in a line-up that the server keeps
  Amount told = 0;    // his combat power, where the server names it

  Ref<GoodsItemVo> heroVo() const;  // its card; null when there is none
  std::string headAssetsScr() const;
  Amount fight() const;
};
inline auto identityOf(const EmbattleHeroVo& is) { return is.armyVo->cardId; }

// Both armies of the battle, from its header until the next one.
class EmbattleDataManager : public DataManager<EmbattleDataManager> {
 public:
  void setData(const U10510& header);
  void attackList(const U10511& lineUp);  // as the server has confirmed it

  std::vector<EmbattleHeroVo> attackHeroList() const { return entries(ATTACK_SIDE); }
  std::vector<EmbattleHeroVo> defendHeroList() const { return entries(DEFEND_SIDE); }
  Ref<ArmyVo> getArmyVo(int id) const;         // of either side; null when there is none
  std::vector<Ref<ArmyVo>> allArmyVo() const;  // the attackers first
  std::vector<Ref<ArmyVo>> attackArmyVos;      // as the editor has submitted them
  std::vector<std::string> headUrls() const;   // of all whom the editor shows

  std::string attackName() const, defendName() const;
  Amount attackFight() const, defendFight() const;

 private:
  std::vector<EmbattleHeroVo> entries(BelongType side) const;
  Amount sideFight(const std::vector<U10510Attacker>& told, BelongType side) const;
  std::vector<Ref<ArmyVo>> defenders_;
  std::map<int, EmbattleHeroVo> entries_;  // by unit id
};
