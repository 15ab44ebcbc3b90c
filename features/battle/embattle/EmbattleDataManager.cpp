#include "features/battle/embattle/EmbattleDataManager.h"

#include <algorithm>

#include "features/battle/BattleFacade.h"
#include "game/assets/Asset.h"
#include "game/core/GameManager.h"
#include "game/goods/GoodsUtils.h"

Ref<GoodsItemVo> EmbattleHeroVo::heroVo() const { return armyVo ? GoodsUtils::getOneGoodsItemVo(*armyVo) : nullptr; }

std::string EmbattleHeroVo::headAssetsScr() const {
  const Ref<GoodsItemVo> hero = heroVo();
  if (!hero || !hero->cardSrcID) return {};
  return Asset::url + "head/head_" + std::to_string(hero->cardSrcID) + Asset::SUFFIX;
}

Amount EmbattleHeroVo::fight() const {
  if (told) return told;
  return armyVo ? static_cast<Amount>(armyVo->attr().fight()) : 0;
}

void EmbattleDataManager::setData(const U10510& header) {
  attackArmyVos.clear(), defenders_.clear(), entries_.clear();
  const auto take = [this](const auto& records, BelongType side, bool isElement) {
    for (const auto& record : records) {
      if constexpr (requires { record.show; }) {
        if (record.show != 1) continue;
      }
      const Ref<ArmyVo> unit = make<ArmyVo>(record);
      (side == ATTACK_SIDE ? attackArmyVos : defenders_).push_back(unit);
      entries_[unit->id] = {unit, side, isElement};
    }
  };
  take(header.defUnits, DEFEND_SIDE, false);
  take(header.atkUnits, ATTACK_SIDE, false);
  take(header.atkElems, ATTACK_SIDE, true);
  take(header.defElems, DEFEND_SIDE, true);
}

void EmbattleDataManager::attackList(const U10511& lineUp) {
  for (const U10511List& record : lineUp.list) {
    const auto entry = entries_.find(static_cast<int>(record.id));
    if (entry != entries_.end() && entry->second.belong == ATTACK_SIDE) entry->second.armyVo->concat(record);
  }
}

Ref<ArmyVo> EmbattleDataManager::getArmyVo(int id) const {
  const auto entry = entries_.find(id);
  return entry == entries_.end() ? nullptr : entry->second.armyVo;
}

std::vector<Ref<ArmyVo>> EmbattleDataManager::allArmyVo() const {
  std::vector<Ref<ArmyVo>> all = attackArmyVos;
  all.insert(all.end(), defenders_.begin(), defenders_.end());
  return all;
}

std::vector<EmbattleHeroVo> EmbattleDataManager::entries(BelongType side) const {
  std::vector<EmbattleHeroVo> found;
  for (const auto& [id, entry] : entries_) {
    if (entry.belong == side) found.push_back(entry);
  }
  return found;
}

std::vector<std::string> EmbattleDataManager::headUrls() const {
  std::vector<std::string> heads;
  for (const auto& [id, entry] : entries_) {
    if (const std::string head = entry.headAssetsScr(); !head.empty()) heads.push_back(head);
  }
  return heads;
}

std::string EmbattleDataManager::attackName() const {
  const auto& header = BattleFacade::dataManager.u10510;
  const std::string name = header && !header->attacker.empty() ? header->attacker.front().name : "";
  return name.empty() ? GameManager::playerVo->playerName : name;
}

std::string EmbattleDataManager::defendName() const {
  const auto& header = BattleFacade::dataManager.u10510;
  return header && !header->defender.empty() ? header->defender.front().name : "";
}

Amount EmbattleDataManager::sideFight(const std::vector<U10510Attacker>& told, BelongType side) const {
  if (!told.empty() && told.front().fight) return told.front().fight;
  Amount sum = 0;
  for (const EmbattleHeroVo& entry : entries(side)) sum += entry.fight();
  return sum;
}

Amount EmbattleDataManager::attackFight() const {
  const auto& header = BattleFacade::dataManager.u10510;
  return header ? sideFight(header->attacker, ATTACK_SIDE) : 0;
}

Amount EmbattleDataManager::defendFight() const {
  const auto& header = BattleFacade::dataManager.u10510;
  return header ? sideFight(header->defender, DEFEND_SIDE) : 0;
}
