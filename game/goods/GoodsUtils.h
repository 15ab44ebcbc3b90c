#pragma once
#include "game/goods/BagManager.h"
#include "game/tables/Battle.h"

class ArmyVo;

// Records by the ids that messages, tables and windows name.
namespace GoodsUtils {
Ref<GoodsItemVo> getItemVoByBaseId(int32_t baseId);           // a new one that nobody owns; null when the table has no such item
Ref<GoodsItemVo> getOneGoodsItemVo(const ArmyVo& unit);       // the card of a battle's unit, as strong as that is
Ref<GoodsItemVo> getBagItemVoByBaseId(int32_t baseId);        // an owned one: equipment, else a hero, a soul, a chip
Ref<GoodsItemVo> getBagItemVoById(int32_t id, bool isEquip);  // an owned piece of equipment, or a hero

std::vector<RewardTuple> getTroopRewardList(const GoodsItemVo& hero);  // what comes back when his troops alone begin anew

std::vector<const SkillRow*> getHeroSkillList(const GoodsItemVo& hero);
std::vector<const SkillRow*> getHeroSkillListBy(int32_t heroId, int32_t troop);     // the fury skill last
std::vector<const SkillRow*> getAdvanceSkillList(int32_t quality, int32_t extLev);  // that heroes gain by advancing
std::vector<RewardTuple> getRebornRewardList(const GoodsItemVo& item);              // what comes back when it begins anew
}  // namespace GoodsUtils
