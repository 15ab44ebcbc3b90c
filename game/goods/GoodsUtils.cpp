#include "game/goods/GoodsUtils.h"

#include "game/goods/ArmyVo.h"
#include "game/tables/Growth.h"

Ref<GoodsItemVo> GoodsUtils::getItemVoByBaseId(int32_t baseId) {
  const BaseGoodsItem* row = goodsData.find(baseId);
  return row ? make<GoodsItemVo>(*row) : nullptr;
}

Ref<GoodsItemVo> GoodsUtils::getOneGoodsItemVo(const ArmyVo& unit) {
  const Ref<GoodsItemVo> card = getItemVoByBaseId(unit.petConfig().goodsBaseID);
  if (!card) return nullptr;
  card->id = unit.id, card->name = unit.name, card->extLev = unit.extLevel, card->starLev = unit.starLev;
  card->moveRange = unit.atkConfig().moveRange;
  card->isClone = true;
  card->stored.lev = unit.level, card->stored.subTroop = unit.subTroop;
  card->stored.attr = {.hpMax = unit.maxHp, .atk = unit.atk, .def = unit.def, .critpoint = unit.critpoint, .blockpoint = unit.blockpoint};
  return card;
}

Ref<GoodsItemVo> GoodsUtils::getBagItemVoByBaseId(int32_t baseId) {
  for (const GoodsStore* store :
       {&bagManager.equipDic, &bagManager.heroDic, &bagManager.heroGhostDic, &bagManager.equipChipDic}) {
    if (Ref<GoodsItemVo> item = store->getByBaseId(baseId)) return item;
  }
  return nullptr;
}

Ref<GoodsItemVo> GoodsUtils::getBagItemVoById(int32_t id, bool isEquip) {
  return (isEquip ? bagManager.equipDic : bagManager.heroDic).get(id);
}

std::vector<const SkillRow*> GoodsUtils::getHeroSkillList(const GoodsItemVo& hero) {
  return getHeroSkillListBy(hero.baseHeroid, hero.subTroop());
}

std::vector<const SkillRow*> GoodsUtils::getHeroSkillListBy(int32_t heroId, int32_t troop) {
  std::vector<const SkillRow*> skills;
  const AtkRow* attack = atkData.find(heroId, troop);
  if (!attack) return skills;
  for (const int32_t id : attack->skillListAll()) {
    if (const SkillRow* skill = skillData.find(id)) skills.push_back(skill);
  }
  return skills;
}

std::vector<const SkillRow*> GoodsUtils::getAdvanceSkillList(int32_t quality, int32_t extLev) {
  std::vector<const SkillRow*> skills;
  for (const CardAdvanceRow* advance : cardAdvance.where(&CardAdvanceRow::quality, quality)) {
    if (advance->lev > extLev) continue;
    for (const int32_t id : advance->skillAppend.list()) {
      if (const SkillRow* skill = skillData.find(id)) skills.push_back(skill);
    }
  }
  return skills;
}
