#include "game/goods/GoodsUtils.h"

#include "game/goods/ArmyVo.h"
#include "game/tables/Growth.h"
#include "game/tables/Reborn.h"
#include "game/tables/TypeCodes.h"

namespace {
uint32_t number(int32_t value) { return static_cast<uint32_t>(value); }

std::vector<RewardTuple> ofHero(const GoodsItemVo& hero) {
  std::vector<RewardTuple> back = rebornCard.row(hero.quality, hero.lev()).expCard();
  if (const auto* advance = hero.extLev > 0 ? rebornAdvance.find(hero.quality, hero.extLev) : nullptr)
    back.push_back({GoodsType::ADVANCE, number(advance->advance)});
  if (const auto* stars = hero.starLev > 0 ? rebornUpstar.find(hero.quality, hero.starLev) : nullptr) {
    back.push_back({GoodsType::GODSOUL, number(stars->godSoul)});
    back.push_back({GoodsType::ITEM, number(hero.baseId), 1, number(stars->cardNum)});
  }
  if (const auto* troop = hero.subTroop() != hero.baseArmyType ? rebornTroop.find(hero.subTroop()) : nullptr)
    back.push_back({GoodsType::ADVANCE, number(troop->advance)});
  return back;
}

// A refined piece has swallowed others like itself.
std::vector<RewardTuple> ofEquip(const GoodsItemVo& equip) {
  std::vector<RewardTuple> back;
  if (equip.isTreasure()) back = rebornTreasure.row(equip.quality, equip.lev()).expEquip();
  else if (const auto* strength = rebornStrength.find(equip.quality, equip.lev()))
    back.push_back({GoodsType::COIN, number(strength->coin)});
  if (const auto* refined = equip.extLev > 0 ? rebornReEqm.find(equip.quality, equip.extLev) : nullptr) {
    back.push_back({GoodsType::COIN, number(refined->coin)});
    back.push_back({GoodsType::ITEM, number(equip.baseId), 1, number(refined->equipNum)});
  }
  return back;
}
}  // namespace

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
  card->stored.attr = unit.attr();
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

std::vector<RewardTuple> GoodsUtils::getTroopRewardList(const GoodsItemVo& hero) {
  const RebornTroopRow* troop =
      hero.isCard() && hero.subTroop() != hero.baseArmyType ? rebornTroop.find(hero.subTroop()) : nullptr;
  if (!troop) return {};
  return {{GoodsType::ADVANCE, static_cast<uint32_t>(troop->advance)}};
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

std::vector<RewardTuple> GoodsUtils::getRebornRewardList(const GoodsItemVo& item) {
  return item.isCard() ? ofHero(item) : ofEquip(item);
}
