#include <iterator>
#include <map>
#include <sstream>

#include "game/core/StringTool.h"
#include "game/tables/Battle.h"
#include "game/tables/Goods.h"
#include "game/tables/SkillDeeds.h"
#include "game/tables/TypeCodes.h"
#include "sample/tables/Curves.h"
#include "sample/tables/Fill.h"
#include "sample/tables/World.h"

using StringTool::changeTxt;

namespace {
enum SkillType { fury = 1, passive, effect, plain, counter, doubleHit };

struct TroopSkill {
  const char* name;
  int type;
  const char* desc;
};
// What troops can do at first, and what they learn each time they rise.
constexpr TroopSkill troopSkills[Curves::families][4] = {
    {{"反击", counter, "受到普通攻击时，30%几率反击"},
     {"破甲", effect, "攻击时20%几率使目标防御下降"},
     {"重斩", passive, "普通攻击伤害提高15%"},
     {"神刀护体", passive, "受到的伤害降低12%"}},
    {{"突刺", effect, "攻击时伤及目标身后一格"},
     {"拒马", passive, "受到骑兵的伤害降低20%"},
     {"贯穿", effect, "攻击时20%几率无视格挡"},
     {"银枪破阵", passive, "对前排敌军伤害提高18%"}},
    {{"连射", doubleHit, "攻击时25%几率再次射击"},
     {"精准", passive, "暴击几率提高10%"},
     {"火矢", effect, "攻击时25%几率灼烧目标"},
     {"流星箭雨", passive, "对后排敌军伤害提高18%"}},
    {{"冲锋", effect, "移动后攻击伤害提高15%"},
     {"游击", passive, "攻击后25%几率闪避下次攻击"},
     {"践踏", effect, "攻击时20%几率使目标无法移动"},
     {"铁骑无双", passive, "击败敌军后攻击提高15%"}},
    {{"计谋", effect, "攻击无视目标20%防御"},
     {"蛊惑", effect, "攻击时20%几率使目标攻击下降"},
     {"灼烧", effect, "攻击时25%几率灼烧目标"},
     {"奇门遁甲", passive, "策略伤害提高18%"}},
    {{"救护", passive, "每回合为兵力最少的友军恢复兵力"},
     {"固本", passive, "友军防御提高8%"},
     {"清心", effect, "治疗时解除目标的不利状态"},
     {"回天仙术", passive, "治疗效果提高20%"}},
    {{"轰击", effect, "攻击波及目标四周"},
     {"碎石", effect, "攻击时20%几率使目标防御下降"},
     {"燃油", effect, "攻击时25%几率灼烧目标"},
     {"霹雳神火", passive, "对建筑与器械伤害提高30%"}},
};
constexpr int areas[] = {11, 51, 22, 12, 61, 21, 62}, ranges[] = {3, 3, 2, 5, 2, 2, 1};  // by family
constexpr int beaten[] = {0, 3, 4, 2, 1, 0, 0, 0};

constexpr int blades = 1, bows = 3;
constexpr int plainAttack = plainAttackOf(blades);
constexpr int lordSkill(int step) { return 1910 + step; }  // from his second card on
constexpr int troopSkill(int family, int tier) { return 100 * family + tier + 1; }
constexpr int furySkill(int card) {
  if (card >= World::lordMan) return card < World::lordWoman ? 1901 : 1902;
  return card < World::recruits ? card - 9000 : plainAttack;
}

// What a skill is seen and heard as follows from what it says, else from who does it.
std::string elementOf(int family, const std::string& told) {
  constexpr std::pair<const char*, const char*> words[] = {{"雷", "thunder"},  {"毒", "poison"},  {"火", "fire"},
                                                           {"灼", "fire"},     {"投石", "stone"}, {"恢复", "healing"},
                                                           {"治疗", "healing"}};
  constexpr const char* usual[] = {"steel", "steel", "arrow", "charge", "spell", "healing", "stone"};
  for (const auto& [word, element] : words)
    if (told.find(word) != std::string::npos) return element;
  return usual[family - 1];
}

void stage(SkillRow& row, int family) {
  const std::string element = "skill_" + elementOf(family, row.name + row.skill_desc);
  const bool great = row.skill_type == fury;
  row.res_effect3 = element + (great ? "_fury" : row.skill_type == plain ? "_blow" : "_skill");
  row.res_sound1 = great ? "fury" : "attack", row.res_sound2 = element;
  if (great) row.res_effect1 = element + "_gathering", row.res_effect5 = element + "_shaken";
}

SkillRow skill(int id, int family, const char* name, int type, std::string desc) {
  SkillRow row;
  row.id = id, row.name = name, row.skill_type = type, row.skill_desc = std::move(desc), row.rotationType = "1";
  stage(row, family);
  return row;
}

// The line tells what the server does.
std::string deed(int whom, int leaves, const char* how) {
  constexpr const char* met[] = {"", "一名敌军", "一排敌军", "一列敌军", "一片敌军", "全体敌军", "兵力最少的友军", "全体友军"};
  constexpr const char* left[] = {"",         "攻击提升", "攻击下降", "暴击提升", "防御提升", "防御下降",
                                  "格挡提升", "闪避提升", "持续灼烧", "中毒",     "无法移动"};
  std::string line = changeTxt(how, met[whom]);
  if (SkillTarget::heals(whom)) line += "，恢复兵力";
  return leaves ? line + "，使其" + left[leaves] : line;
}

SkillRow furyRow(int card, int family, const char* name, int whom, int leaves, const char* how) {
  SkillRow row = skill(furySkill(card), family, name, fury, deed(whom, leaves, how));
  row.fury = 100, row.target = whom, row.effect_type = leaves;
  return row;
}

void fillSkills() {
  using namespace SkillTarget;
  std::vector<SkillRow> rows{furyRow(World::lordMan, blades, "义军突进", COLUMN, BuffId::NONE, "率义军突击{0}"),
                             furyRow(World::lordWoman, bows, "凤鸣箭雨", RANK, BuffId::NONE, "箭如雨下，覆盖{0}")};
  for (const World::Hero& hero : World::heroes())
    rows.push_back(furyRow(World::heroId(hero), hero.troop, hero.fury, hero.whom, hero.leaves, hero.how));
  for (int family = 1; family <= Curves::families; ++family) {
    if (family == blades || plainAttackOf(family) != plainAttack)
      rows.push_back(skill(plainAttackOf(family), family, "普攻", plain, "普通攻击"));
    for (int tier = 0; tier < 4; ++tier) {
      const TroopSkill& troop = troopSkills[family - 1][tier];
      rows.push_back(skill(troopSkill(family, tier), family, troop.name, troop.type, troop.desc));
    }
  }
  rows.push_back(skill(harmOf(BuffId::BURNING), blades, "灼烧", effect, "每回合损失兵力"));
  rows.push_back(skill(harmOf(BuffId::POISONED), blades, "中毒", effect, "每回合损失兵力"));
  rows.push_back(skill(lordSkill(1), blades, "义勇当先", passive, "普通攻击伤害提高8%"));
  rows.push_back(skill(lordSkill(2), blades, "仁德服众", passive, "己方全体防御提高8%"));
  rows.push_back(skill(lordSkill(3), blades, "天命所归", passive, "己方全体攻击提高10%"));
  rows.push_back(skill(Curves::advanceSkill(3), blades, "沉着", passive, "受到的暴击伤害降低15%"));
  rows.push_back(skill(Curves::advanceSkill(6), blades, "坚毅", passive, "兵力低于一半时防御提高20%"));
  rows.push_back(skill(Curves::advanceSkill(9), blades, "威震", effect, "战斗开始时使敌军怒气降低10点"));
  skillData.fill(std::move(rows));
}

void fillBuffs() {  // the first seven bear the number of their icon
  buffData.fill({{1, 1, "boost"},
                 {2, 2, "decline"},
                 {3, 3, "boost"},
                 {4, 4, "boost"},
                 {5, 5, "decline"},
                 {6, 6, "boost"},
                 {7, 7, "breeze"},
                 {8, 0, "burning"},
                 {9, 0, "poisoned"},
                 {10, 0, "bound"}});
}

// Who has something to say when he strikes, and when he lets his fury go.
struct Cry {
  const char *hero, *strikes, *rages;
};
constexpr Cry cries[] = {
    {"张角", "苍天已死！", "黄天当立！"},    {"吕布", "鼠辈受死！", "谁能挡我！"},     {"颜良", "来将通名！", "看刀！"},
    {"高顺", "陷阵之志！", "有死无生！"},    {"文丑", "还我兄长！", "挡我者死！"},     {"曹仁", "守住阵脚！", "一步不退！"},
    {"许褚", "再战三百合！", "痛快！"},      {"曹操", "随我破敌！", "宁我负人！"},     {"甘宁", "铃响人到！", "百骑足矣！"},
    {"张任", "老臣不事二主！", "放箭！"},    {"张郃", "看我变阵！", "破！"},           {"司马懿", "尽在掌握。", "天命在我！"},
    {"关羽", "土鸡瓦犬！", "看我青龙刀！"},  {"张飞", "燕人在此！", "谁敢决一死战？"}, {"华雄", "谁敢应战？", "取你首级！"},
    {"潘凤", "吾有上将之勇！", "看吾大斧！"}};

void speak(UnitRow& unit) {
  const auto cry = std::ranges::find(cries, unit.name, &Cry::hero);
  if (cry == std::end(cries)) return;
  unit.attackTalk = changeTxt("{{0},35}", cry->strikes);
  unit.skillTalk = changeTxt("{{0},60}", cry->rages);
}

// A watchtower, which an alliance's hall puts beside the army.
constexpr int watchtower = 1, towerUnit = 18001;

UnitRow towerRow() {
  UnitRow tower;
  tower.heroId = towerUnit, tower.name = "箭楼", tower.unitType = UnitType::ALLIANCE, tower.quality = 3;
  return tower;
}

// Who leads an army that everybody fights together. No card shows him, and so he has no fury skill.
struct Boss {
  const char* name;
  int family;
  const char* pictures;
};
constexpr Boss bosses[] = {{"董卓", ArmyType::RIDE, "army_411"},
                           {"孟获", ArmyType::KNIFE, "army_111"},
                           {"年兽", ArmyType::MACHINE, "army_beast_1"},
                           {"妖兽", ArmyType::MACHINE, "army_beast_2"},
                           {"魔兽", ArmyType::MACHINE, "army_beast_3"}};

void addBosses(std::vector<UnitRow>& units, std::vector<AtkRow>& attacks) {
  int id = towerUnit;
  for (const Boss& boss : bosses) {
    UnitRow unit;
    unit.heroId = ++id, unit.name = boss.name, unit.unitType = UnitType::BOSS, unit.baseArmyType = boss.family, unit.quality = 5;
    units.push_back(unit);
    const int family = boss.family - 1;
    attacks.push_back({.heroId = id,
                       .armyType = boss.family,
                       .attackType = areas[family],
                       .moveRange = ranges[family],
                       .furySkill = plainAttackOf(boss.family),
                       .assetsId = boss.pictures});
  }
}

// Every card that can stand in an army, with each kind of troops it may rise to.
void fillUnits() {
  std::vector<UnitRow> units;
  std::vector<AtkRow> attacks;
  for (const BaseGoodsItem& card : goodsData.rows()) {
    if (card.goodsType > ItemType::HERO) continue;
    const int family = card.baseArmyType, step = card.goodsType == ItemType::PLAYER ? card.baseId % 100 : 0;
    UnitRow unit;
    unit.heroId = unit.goodsBaseID = card.baseId;
    unit.name = card.name;
    unit.unitType = 1;
    unit.baseArmyType = family;
    unit.quality = card.quality;
    unit.restrainArmyType = beaten[family];
    unit.headAssetsId = changeTxt("head_{0}", card.cardSrcID);
    unit.cardAssetsId = card.cardSrcID;
    speak(unit);
    units.push_back(unit);
    for (const int kind : Curves::troopKinds) {
      std::vector<int> skills;
      for (int tier = 0; tier <= Curves::tier(kind); ++tier) skills.push_back(troopSkill(family, tier));
      if (step) skills.push_back(lordSkill(step));
      const int troop = Curves::troopId(family, kind);
      attacks.push_back({card.baseId, troop, areas[family - 1], ranges[family - 1], furySkill(card.baseHeroid), joined(skills),
                         changeTxt("army_{0}", troop), 0, unit.headAssetsId, card.baseId});
    }
  }
  units.push_back(towerRow());
  attacks.push_back({.heroId = towerUnit, .assetsId = "army_tower"});
  addBosses(units, attacks);
  unitData.fill(std::move(units));
  atkData.fill(std::move(attacks));
  std::vector<UnitBuildRow> towers;
  for (int level = 1; level <= Curves::levels; ++level) towers.push_back({watchtower, level, towerUnit});
  unitBuild.fill(std::move(towers));
}

// Names whom it needs, and what it brings.
std::string bondWords(const std::vector<std::string>& others, std::string_view desc) {
  constexpr std::string_view comma = "，";
  std::string names;
  for (const std::string& name : others) names += (names.empty() ? "" : "、") + name;
  const size_t end = desc.rfind(comma);
  return changeTxt("与{0}一同上阵，{1}", names, std::string(end == desc.npos ? desc : desc.substr(end + comma.size())));
}

void fillBonds() {
  std::vector<UnionHeroRow> heroes;
  std::map<int, int> count;
  for (const World::Bond& bond : World::bonds()) {
    std::istringstream words(bond.heroes);
    const std::vector<std::string> all(std::istream_iterator<std::string>(words), {});
    for (const std::string& hero : all) {
      std::vector<std::string> others = all;
      std::erase(others, hero);
      std::vector<int> ids;
      for (const std::string& other : others) ids.push_back(World::heroId(other));
      const int id = World::heroId(hero);
      heroes.push_back({id, ++count[id], joined(ids), bond.name, bondWords(others, bond.desc)});
    }
  }
  constexpr const char* allies[][3] = {
      {"刘备", "仁者相惜", "兵力提高8%"}, {"孙权", "江东同盟", "防御提高8%"}, {"曹操", "煮酒论英雄", "攻击提高10%"}};
  for (const int lord : {World::lordMan, World::lordWoman}) {
    for (int step = 1; step <= 3; ++step) {  // a bond more with each of their cards
      for (int i = 0; i < step; ++i)
        heroes.push_back({lord + step, i + 1, std::to_string(World::heroId(allies[i][0])), allies[i][1],
                          bondWords({allies[i][0]}, allies[i][2])});
    }
  }
  unionHero.fill(std::move(heroes));

  std::vector<UnionEqmRow> equips;
  count.clear();
  for (const World::Equip& equip : World::equips()) {
    if (!equip.owner) continue;
    const int id = World::heroId(equip.owner);
    equips.push_back({id, World::equipId(equip), ++count[id], equip.bond, equip.bondDesc});
  }
  unionEqm.fill(std::move(equips));
}
}  // namespace

void tables::fillBattle() {
  fillSkills();
  fillBuffs();
  fillUnits();
  fillBonds();
}
