#include "features/heroes/heroInfo/HeroInfoVo.h"

#include <algorithm>

#include "features/heroes/military/MilitaryHeroVo.h"
#include "game/core/StringTool.h"
#include "game/goods/GoodsUtils.h"
#include "game/goods/HeroesManager.h"
#include "game/tables/BattleCodes.h"
#include "game/ui/ColorUtils.h"
#include "game/ui/TextUtils.h"

using StringTool::changeTxt;

namespace {
std::string troopText(int32_t baseId, int troop, const AtkRow& attack) {
  const UnitRow* unit = unitData.find(baseId);
  if (!unit) return {};
  const std::string beaten = HeroesManager::getArmyTypeName(unit->restrainArmyType);
  return changeTxt("{0}移动距离{1}，克制{2}", HeroesManager::getArmyTypeName(troop), attack.moveRange,
                   beaten.empty() ? "无" : beaten);
}

// Those of the troops by their kind, then those learnt by advancing.
Html skillText(const AtkRow& attack, int quality, int extLev) {
  std::vector<const SkillRow*> skills;
  for (const int32_t id : attack.skillListAll()) {
    if (const SkillRow* skill = skillData.find(id)) skills.push_back(skill);
  }
  std::ranges::stable_sort(skills, {}, &SkillRow::skill_type);
  std::ranges::copy(GoodsUtils::getAdvanceSkillList(quality, extLev), std::back_inserter(skills));
  Html text;
  for (const SkillRow* skill : skills) {
    const std::string kind = std::string(BattleSkillType::getSkillTypeName(skill->skill_type)) + "：";
    text += TextUtils::getColorHtml(ColorUtils::HTML_ORANGE, kind) + skill->name + "\n" + Html::markup(skill->skill_desc) + "\n";
  }
  return text;
}

Html bondText(const std::string& name, bool works, const Html& description) {
  return StringTool::changeHtml("{0}<font color='{1}'> ({2}) </font>\n{3}\n",
                                TextUtils::getColorHtml(ColorUtils::HTML_YELLOW, name),
                                works ? ColorUtils::HTML_GREEN : "#ff403c", works ? "已激活" : "未激活", description);
}

bool works(const std::vector<ActiveUnion>& active, int index) {
  return std::ranges::find(active, static_cast<uint32_t>(index), &ActiveUnion::unionIdx) != active.end();
}

Html equipBonds(int32_t baseId, auto isWorn) {
  Html text;
  for (const UnionEqmRow* bond : unionEqm.where(&UnionEqmRow::heroId, baseId)) {
    const Html told = "装备" + goodsData.row(bond->equipId).name + "后  " + Html::markup(bond->skillDesc);
    text += bondText(bond->skillName, !bond->skillName.empty() && isWorn(*bond), told);
  }
  return text;
}

void add(std::vector<HeroInfoVo::Section>& sections, const char* title, Html content) {
  if (!content.empty()) sections.push_back({title, std::move(content)});
}
}  // namespace

HeroInfoVo::HeroInfoVo(const GoodsItemVo& hero) {
  if (const AtkRow* attack = atkData.find(hero.baseId, hero.subTroop())) {
    attackType = attack->attackType;
    troopDescribe = troopText(hero.baseId, hero.subTroop(), *attack);
    infoList.push_back({"技能描述:", skillText(*attack, hero.quality, hero.extLev)});
  }
  Html bonds;
  for (const UnionHeroRow* bond : unionHero.where(&UnionHeroRow::heroId, hero.baseId))
    bonds +=
        bondText(bond->skillName, !bond->unionList.empty() && works(hero.unionIdx(), bond->index), Html::markup(bond->skillDesc));
  add(infoList, "武将联携技能:", bonds);
  add(infoList,
      "装备联携技能:", equipBonds(hero.baseId, [&](const UnionEqmRow& bond) { return works(hero.extraEquip(), bond.index); }));
}

HeroInfoVo::HeroInfoVo(const MilitaryHeroVo& place) {
  const U11500Army& army = place.army();
  const auto baseId = static_cast<int32_t>(army.baseId);
  const Ref<GoodsItemVo> hero = place.goodsVo();
  if (const AtkRow* attack = hero ? atkData.find(baseId, hero->subTroop()) : nullptr) {
    attackType = attack->attackType;
    troopDescribe = troopText(baseId, static_cast<int>(army.subTroop), *attack);
    infoList.push_back({"技能描述", skillText(*attack, static_cast<int>(army.quality), static_cast<int>(army.extLev))});
  }
  Html bonds;
  for (const MilitarySkillVo& bond : unionCardSkillList(place))
    bonds += bondText(bond.skillName, bond.ishaveSkill, Html::markup(bond.skillContent));
  add(infoList, "武将联携技能", bonds);
  add(infoList, "装备联携技能", equipBonds(baseId, [places = place.equipList()](const UnionEqmRow& bond) {
        return std::ranges::any_of(places, [&](const MilitaryEquipVo& worn) {
          const Ref<GoodsItemVo> equip = worn.equipVo();
          return equip && equip->baseId == bond.equipId;
        });
      }));
}

std::vector<MilitarySkillVo> HeroInfoVo::unionCardSkillList(const MilitaryHeroVo& place) {
  std::vector<MilitarySkillVo> skills;
  const Ref<GoodsItemVo> hero = place.goodsVo();
  for (const UnionHeroRow* bond : unionHero.where(&UnionHeroRow::heroId, static_cast<int>(place.army().baseId))) {
    if (!bond->unionList.empty())
      skills.push_back({hero ? hero->name : "", bond->skillName, bond->skillDesc, works(place.army().unionCardIdx, bond->index)});
  }
  return skills;
}
