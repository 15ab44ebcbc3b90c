#include <set>

#include "game/core/StringTool.h"
#include "game/goods/HeroesManager.h"
#include "game/tables/Administrative.h"
#include "game/tables/Adventures.h"
#include "game/tables/Attributes.h"
#include "game/tables/Battle.h"
#include "game/tables/BattleCodes.h"
#include "game/tables/Campaign.h"
#include "game/tables/City.h"
#include "game/tables/Daily.h"
#include "game/tables/Growth.h"
#include "game/tables/Reborn.h"
#include "game/tables/StarData.h"
#include "game/tables/Story.h"
#include "game/tables/Tasks.h"
#include "game/tables/TypeCodes.h"
#include "sample/Catalogue.h"
#include "sample/Particles.h"
#include "sample/Sounds.h"
#include "sample/tables/SampleTables.h"
#include "sample/tables/World.h"

using StringTool::changeTxt;

namespace {
class References {
 public:
  std::vector<std::string> broken;
  std::set<std::string> files, names, shapes;  // all pictures: their files, their names, and the names of those for particles

  References() {
    for (const FilePicture& picture : catalogue()) {
      files.insert(picture.file), names.insert(picture.name);
      if (picture.file == "res/mainScene") shapes.insert(picture.name);
    }
  }

  // `from` names a row of `table` by these key values.
  void row(const std::string& from, auto& table, const auto&... key) {
    if (table.find(key...)) return;
    broken.push_back(changeTxt("{0} -> {1}", from, table.name));
    ((broken.back() += changeTxt(" {0}", key)), ...);
  }
  void rows(const std::string& from, auto& table, const std::vector<int32_t>& ids) {
    for (const int32_t id : ids) row(from, table, id);
  }
  void rewards(const std::string& from, const std::vector<RewardTuple>& rewards) {
    for (const RewardTuple& reward : rewards) {
      if (reward.type == GoodsType::ITEM) row(from, goodsData, static_cast<int32_t>(reward.val1));
      else if (GoodsType::getRewardName(reward.type).empty())
        broken.push_back(changeTxt("{0} -> reward type {1}", from, reward.type));
    }
  }
  void picture(const std::string& from, const std::string& file) { named(from, files, file); }
  void named(const std::string& from, const std::set<std::string>& among, const std::string& name) {
    if (!among.contains(name)) broken.push_back(changeTxt("{0} -> {1}", from, name));
  }
};

std::string at(const TableFile& table, int id) { return changeTxt("{0} {1}", table.name, id); }

void checkItems(References& to) {
  for (const BaseGoodsItem& item : goodsData.rows()) {
    const std::string from = at(goodsData, item.baseId);
    for (const GoodsDropVo& drop : item.dropList()) {
      to.row(from, levelData, drop.customsId);
      to.row(from, goodsData, drop.goodsBaseId);
    }
    to.row(from, attrQuality, item.quality);
    if (item.isCard()) {
      to.row(from, atkData, item.baseHeroid, item.baseArmyType);
      to.picture(from, changeTxt("card/{0}", item.cardSrcID)), to.picture(from, changeTxt("head/head_{0}", item.cardSrcID));
    }
    if (item.goodsType == ItemType::SOUL) to.row(from, cardCombine, item.baseId);
    if (item.goodsType == ItemType::CHIP) to.row(from, equipCombine, item.baseId);
    if (item.goodsType >= ItemType::WEAPON && item.goodsType <= ItemType::RIDE) to.row(from, attrEquip, item.goodsType);
  }
  const std::vector<int32_t> offered{33000, 33010, 34000, 34010, 35000, 35010};
  to.rows("the treasures always offered", equipCombineGem, offered);
  to.rows("the portraits of a new role", goodsData, {World::lordMan, World::lordWoman});
}

void checkGrowth(References& to) {
  for (const CardCombineRow& row : cardCombine.rows())
    to.rows(at(cardCombine, row.index), goodsData, {row.baseId, row.soulBaseId});
  for (const EquipCombineRow& row : equipCombine.rows())
    to.rows(at(equipCombine, row.index), goodsData, {row.eqm_id, row.chip_id});
  for (const EquipCombineGemRow& row : equipCombineGem.rows()) {
    to.row(at(equipCombineGem, row.index), goodsData, row.eqmid);
    to.rows(at(equipCombineGem, row.index), goodsData, row.chipList.list());
  }
  for (const EquipUpRow& row : equipUp.rows()) to.row(at(equipUp, row.type), buildData, BuildId::FORGE, row.buildLevNeed);
  for (const TroopUpRow& row : troopUp.rows()) {
    to.row(at(troopUp, row.type), buildData, BuildId::ARSENAL, row.needBuildLev);
    to.row(at(troopUp, row.type), attrTech, row.type, row.lev + 1);
  }
  for (const AttrReviseRow& row : attrRevise.rows()) to.row(at(attrRevise, row.index), goodsData, row.index);
  for (const BuildRow& row : buildData.rows()) {
    const bool highest = !buildData.find(row.id, row.level + 1);
    if (row.relyBuild && !highest) to.row(at(buildData, row.id), buildData, row.relyBuild, row.relyLevel);
    to.row(at(buildData, row.id), buildPos, row.id);
  }
  for (const StarDataRow& row : starData.rows()) {
    if (row.isQualityStep()) to.rows(at(starData, row.id), goodsData, {row.upQualityM, row.upQualityW});
    if (!starAttribute(row)) to.broken.push_back(at(starData, row.id) + " -> attribute " + row.addType);
  }
  for (const RebornCardRow& row : rebornCard.rows()) to.rewards(at(rebornCard, row.lev), row.expCard());
  for (const RebornTreasureRow& row : rebornTreasure.rows()) to.rewards(at(rebornTreasure, row.lev), row.expEquip());
  for (const RebornTroopRow& row : rebornTroop.rows()) to.row(at(rebornTroop, row.troop), attrTroop, row.troop);
  for (const AdministrativeConfig& row : administrative.rows()) to.rewards(at(administrative, row.id), row.reward.list());
}

void checkBattle(References& to) {
  const auto hasCard = [](int id) { return unitData.row(id).unitType == UnitType::FIGHT; };
  for (const UnitRow& row : unitData.rows()) {
    if (hasCard(row.heroId)) to.row(at(unitData, row.heroId), goodsData, row.goodsBaseID);
  }
  for (const UnitBuildRow& row : unitBuild.rows()) to.row(at(unitBuild, row.buildId), unitData, row.heroId);
  for (const AtkRow& row : atkData.rows()) {
    if (!hasCard(row.heroId)) continue;
    const std::string from = at(atkData, row.heroId);
    to.row(from, unitData, row.heroId);
    to.row(from, goodsData, row.cardId);
    to.row(from, attrTroop, row.armyType);
    to.rows(from, skillData, row.skillListAll());
    if (HeroesManager::getArmyTypeName(row.armyType).empty())
      to.broken.push_back(changeTxt("{0} -> troops {1}", from, row.armyType));
  }
  for (const UnionHeroRow& row : unionHero.rows()) {
    to.row(at(unionHero, row.heroId), unitData, row.heroId);
    to.rows(at(unionHero, row.heroId), unitData, row.unionList.list());
  }
  for (const UnionEqmRow& row : unionEqm.rows()) {
    to.row(at(unionEqm, row.heroId), unitData, row.heroId);
    to.row(at(unionEqm, row.heroId), goodsData, row.equipId);
  }
}

// What the tables show and play by name.
void checkSenses(References& to) {
  std::set<std::string> effects, heard{""};
  for (const SoundRow& sound : sounds()) heard.insert(sound.name);
  for (const auto& [name, effect] : skillEffects()) {
    effects.insert(name);
    for (const Layer& layer : effect.layers) to.named(name, to.shapes, layer.texture);
  }
  for (const SkillRow& row : skillData.rows()) {
    const std::string from = at(skillData, row.id);
    to.named(from, effects, row.res_effect3);  // the battle waits for its end
    for (const std::string& effect : {row.res_effect1, row.res_effect5})
      if (!effect.empty()) to.named(from, effects, effect);
    to.named(from, heard, row.res_sound1), to.named(from, heard, row.res_sound2);
  }
  for (const BuffRow& row : buffData.rows()) to.picture(at(buffData, row.id), "buff/" + row.effectId);
  for (const LevelRow& row : levelData.rows()) to.picture(at(levelData, row.stepId), "map/" + std::to_string(row.sceneId));
}

void checkCampaign(References& to) {
  for (const LevelRow& row : levelData.rows()) {
    const std::string from = at(levelData, row.stepId);
    to.row(from, chapterData, row.chapterId, row.type);
    to.rows(from, levelData, row.actStr.list());
    to.rewards(from, row.passRewards.list());
    to.named(from, to.names, row.res.substr(row.res.find(':') + 1));
  }
  for (const ChapterRow& row : chapterData.rows()) {
    to.rows(at(chapterData, row.chapterId), levelData, row.chapterListId.list());
    if (row.nextChapterId) to.row(at(chapterData, row.chapterId), chapterData, row.nextChapterId, row.type);
  }
  for (const ChapterRewardRow& row : chapterReward.rows()) {
    to.row(at(chapterReward, row.star), chapterData, row.chapterId, row.type);
    to.rewards(at(chapterReward, row.star), row.reward.list());
  }
}

void checkStory(References& to) {
  for (const StoryEffRow& row : storyEff.rows()) {
    if (row.type == 1) to.rows(at(storyEff, row.id), storyViewAction, row.actionList.list());
    if (row.type == 2) to.rows(at(storyEff, row.id), storyViewEff, row.actionList.list());
  }
  for (const StoryViewActionRow& row : storyViewAction.rows()) {
    for (const auto& card : braceGroups(row.cardAction))
      to.picture(at(storyViewAction, row.id), changeTxt("card/{0}", card.at(1)));
    for (const auto& chat : braceGroups(row.chatAction)) to.row(at(storyViewAction, row.id), storyTalk, toNumber(chat.at(1)));
  }
  for (const TaskRow& row : taskData.rows()) {
    const std::string from = at(taskData, row.id);
    to.rows(from, taskData, row.next_idList.list());
    to.rewards(from, row.reward_show.list());
    for (const IdText* steps : {&row.pre_actionList, &row.task_actionList, &row.post_actionList})
      to.rows(from, taskAction, steps->list());
    if (row.task_iconType() == "build") to.row(from, buildData, toNumber(row.task_icon()), 1);
  }
  for (const TaskActionRow& row : taskAction.rows()) {
    for (const auto& speaker : braceGroups(row.pop_type))
      if (speaker.at(0) != "role") to.picture(at(taskAction, row.id), changeTxt("card/{0}", speaker.at(0)));
  }
}

void checkAdventures(References& to) {
  for (const ExplorationInfo& row : explorationData.rows()) {
    const std::string from = at(explorationData, row.idx);
    if (row.out_type == GoodsType::ITEM) to.row(from, goodsData, row.out_id);
    if (row.out_type == GoodsType::CUSTOMS) to.row(from, levelData, row.out_id);
    if (row.isFind()) to.picture(from, changeTxt("citizen/{0}", GoodsType::getImageUrl(row.out_type)));
  }
  for (const BronzeStageBeautyInfoConfig& row : beautyData.rows()) {
    to.picture(at(beautyData, row.beautyID), changeTxt("card/{0}", row.cardID));
    for (int level = 1; level <= row.levMax; ++level) to.row(at(beautyData, row.beautyID), beautyUplev, row.beautyID, level);
  }
  for (const HeroStoryConfig& row : heroStoryData.rows())
    for (const auto& hero : braceGroups(row.heroList)) to.row(at(heroStoryData, row.id), goodsData, toNumber(hero.at(0)));
  for (const HeroStoryLevelConfig& row : heroStoryLevel.rows()) to.row(at(heroStoryLevel, row.id), goodsData, row.showBaseId);
}

void checkDaily(References& to) {
  for (const DailyRewardConfig& row : affairData.rows())
    if (row.type == DailyRewardConfig::question) to.picture(at(affairData, row.id), "citizen/people_" + row.res);
  for (const VitalityBoxConfig& row : activeReward.rows()) to.rewards("box " + std::to_string(row.id), row.reward.list());
  for (const AchievementConfig& row : achievementData.rows()) {
    if (row.next()) to.row(at(achievementData, row.id), achievementData, row.next());
    to.rewards(at(achievementData, row.id), row.reward.list());
  }
}
}  // namespace

std::vector<std::string> brokenReferences() {
  References to;
  checkItems(to);
  checkGrowth(to);
  checkBattle(to);
  checkSenses(to);
  checkCampaign(to);
  checkStory(to);
  checkAdventures(to);
  checkDaily(to);
  return std::move(to.broken);
}
