#pragma once
#include "game/tables/Table.h"
#include "game/tables/Texts.h"

// What the server doesn't say of a fighting unit: its kind, how it attacks, its skills and bonds.

struct UnitRow {
  int32_t heroId = 0;  // a hero card's base id, or another unit's
  std::string name;
  int32_t unitType = 0;  // 1 fights, 7 an alliance's figure, 8 a boss
  int32_t devote = 0, showSize = 0, showType = 0;
  int32_t baseArmyType = 0;  // troops 1 to 7
  int32_t advArmyId = 0, level = 0, quality = 0, strength = 0, attack = 0, defense = 0;
  std::string skillTalk, attackTalk;  // "{line,chance in percent}"
  int32_t blockType = 0, barType = 0, beAttackType = 0, barColor = 0;
  int32_t restrainArmyType = 0;  // the troops that it beats, 0 for none
  int32_t goodsBaseID = 0;
  std::string headAssetsId;
  int32_t cardAssetsId = 0;
  void wire(auto& io) {
    io.i32(heroId).str(name).i32(unitType, devote, showSize, showType, baseArmyType, advArmyId, level, quality, strength, attack,
                                 defense);
    io.str(skillTalk, attackTalk)
        .i32(blockType, barType, beAttackType, barColor, restrainArmyType, goodsBaseID)
        .str(headAssetsId)
        .i32(cardAssetsId);
  }
};
extern Table<&UnitRow::heroId> unitData;

struct AtkRow {
  int32_t heroId = 0, armyType = 0;       // one row for each kind of troops that the hero can lead
  int32_t attackType = 0, moveRange = 0;  // attackType: the cells it hits
  int32_t furySkill = 0;
  IdText skills;
  std::string assetsId;  // its figure
  int32_t moveSound = 0;
  std::string iconResource;  // its head
  int32_t cardId = 0;
  void wire(auto& io) {
    io.i32(heroId, armyType, attackType, moveRange, furySkill).str(skills, assetsId).i32(moveSound).str(iconResource).i32(cardId);
  }
  std::vector<int32_t> skillListAll() const;  // the fury skill last
};
extern Table<&AtkRow::heroId, &AtkRow::armyType> atkData;

struct SkillRow {
  int32_t id = 0;
  std::string name;
  int32_t skill_type = 0;  // 1 fury, 2 passive, 3 added effect, 4 plain attack, 5 counter, 6 double hit
  int32_t fury = 0, target = 0, effect_type = 0;
  std::string res_effect1, res_effect2, res_effect3, res_effect4, res_effect5;  // on the caster, -, on each target, -, below each
  std::string skill_desc, res_sound1, res_sound2;
  std::string rotationType;  // how effects follow the unit: 1 mirrored, 2 turned
  void wire(auto& io) {
    io.i32(id)
        .str(name)
        .i32(skill_type, fury, target, effect_type)
        .str(res_effect1, res_effect2, res_effect3, res_effect4, res_effect5);
    io.str(skill_desc, res_sound1, res_sound2, rotationType);
  }
};
extern Table<&SkillRow::id> skillData;

struct BuffRow {
  int32_t id = 0;
  int32_t buffType = 0;  // its icon, 1 to 7; none for 0
  std::string effectId;  // what loops on the unit
  void wire(auto& io) { io.i32(id, buffType).str(effectId); }
};
extern Table<&BuffRow::id> buffData;

// The unit that a defensive building puts into the army at each of its levels.
struct UnitBuildRow {
  int32_t buildId = 0, buildLevel = 0, heroId = 0;
  void wire(auto& io) { io.i32(buildId, buildLevel, heroId); }
};
extern Table<&UnitBuildRow::buildId, &UnitBuildRow::buildLevel> unitBuild;

// Bonds: skills that a hero gains beside other heroes, or with a piece of equipment.
struct UnionHeroRow {
  int32_t heroId = 0, index = 0;
  IdText unionList;  // the other heroes
  std::string skillName, skillDesc;
  void wire(auto& io) { io.i32(heroId, index).str(unionList, skillName, skillDesc); }
};
extern RowList<UnionHeroRow> unionHero;

struct UnionEqmRow {
  int32_t heroId = 0, equipId = 0, index = 0;
  std::string skillName, skillDesc;
  void wire(auto& io) { io.i32(heroId, equipId, index).str(skillName, skillDesc); }
};
extern Table<&UnionEqmRow::heroId, &UnionEqmRow::equipId> unionEqm;
