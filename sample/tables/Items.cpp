#include <algorithm>
#include <map>

#include "game/core/StringTool.h"
#include "game/tables/Campaign.h"
#include "game/tables/Goods.h"
#include "game/tables/Growth.h"
#include "game/tables/TypeCodes.h"
#include "sample/tables/Fill.h"
#include "sample/tables/World.h"

using StringTool::changeTxt;

namespace {
constexpr int chipsByQuality[] = {0, 5, 10, 20, 30, 50};

bool isTreasure(const World::Equip& equip) { return equip.type >= ItemType::ARTS && equip.type <= ItemType::TREASURE; }

// The stages that drop each item: "{101,41000},{102,41000}".
std::map<int, std::string> sources() {
  std::map<int, std::string> found;
  for (const LevelRow& stage : levelData.rows()) {
    for (const RewardTuple& reward : stage.passRewards.list()) {
      if (reward.type != GoodsType::ITEM) continue;
      std::string& text = found[static_cast<int>(reward.val1)];
      text += changeTxt(text.empty() ? "{{0},{1}}" : ",{{0},{1}}", stage.stepId, reward.val1);
    }
  }
  return found;
}

void add(std::vector<BaseGoodsItem>& items, BaseGoodsItem item) {
  item.sortIndex = static_cast<int32_t>(items.size()) + 1;
  items.push_back(std::move(item));
}

void addLords(std::vector<BaseGoodsItem>& items) {
  constexpr int spear = 2, bow = 3;
  for (const auto& [first, troop, text] : {std::tuple{World::lordMan, spear, "乱世之中揭竿而起的少年英雄，志在匡扶天下。"},
                                           std::tuple{World::lordWoman, bow, "不让须眉的巾帼英雄，弓马娴熟，心怀苍生。"}}) {
    for (int i = 0; i < static_cast<int>(std::size(World::lordQualities)); ++i) {
      add(items, {.baseId = first + i,
                  .name = "主公",
                  .goodsType = ItemType::PLAYER,
                  .quality = World::lordQualities[i],
                  .baseHeroid = first + i,
                  .baseArmyType = troop,
                  .cardSrcID = first + i,
                  .describe = text});
    }
  }
}

// Who is shown to those who invite friends. Nobody owns him, and the codex doesn't know him.
void addGuest(std::vector<BaseGoodsItem>& items) {
  const int picture = World::heroId("赵云");
  add(items, {.baseId = 11701,
              .name = "赵云",
              .goodsType = ItemType::PLAYER,
              .quality = 5,
              .baseHeroid = picture,
              .baseArmyType = 4,
              .cardSrcID = picture,
              .describe = "广邀天下豪杰，子龙愿为主公前驱。"});
}

void addHeroes(std::vector<BaseGoodsItem>& items, std::map<int, std::string>& drops) {
  for (const World::Hero& hero : World::heroes()) {
    const int id = World::heroId(hero);
    add(items, {.baseId = id,
                .name = hero.name,
                .goodsType = ItemType::HERO,
                .quality = hero.quality,
                .baseHeroid = id,
                .baseArmyType = hero.troop,
                .cardSrcID = id,
                .describe = hero.describe,
                .dropSource = drops[World::soulOf(id)]});
  }
  constexpr std::pair<const char*, int> recruits[] = {{"乡勇教头", 1}, {"百战老兵", 3}, {"中军校尉", 4}, {"沙场宿将", 5}};
  for (int i = 0; i < 4; ++i) {
    const int id = World::recruits + i;
    add(items, {.baseId = id,
                .name = recruits[i].first,
                .goodsType = ItemType::HERO,
                .quality = 2 + i,
                .baseHeroid = id,
                .baseArmyType = recruits[i].second,
                .cardSrcID = id,
                .describe = "身经操练的老行伍，供其他武将吞噬后可获得大量经验。"});
  }
  for (const World::Hero& hero : World::heroes()) {
    const int id = World::heroId(hero), soul = World::soulOf(id);
    add(items, {.baseId = soul,
                .name = changeTxt("{0}将魂", hero.name),
                .goodsType = ItemType::SOUL,
                .quality = hero.quality,
                .baseHeroid = id,
                .baseArmyType = hero.troop,
                .cardSrcID = id,
                .describe = changeTxt("集齐{0}个将魂，可在武将府招募武将{1}。", chipsByQuality[hero.quality], hero.name),
                .dropSource = drops[soul]});
  }
}

void addEquips(std::vector<BaseGoodsItem>& items, std::map<int, std::string>& drops) {
  for (const World::Equip& equip : World::equips()) {
    const int id = World::equipId(equip);
    add(items, {.baseId = id,
                .name = equip.name,
                .goodsType = equip.type,
                .quality = equip.quality,
                .cardSrcID = id,
                .describe = equip.describe,
                .dropSource = drops[World::chipOf(id)]});
  }
  // Given for coming back: they can't be won or forged.
  add(items, {.baseId = 31059,
              .name = "御赐宝刀",
              .goodsType = ItemType::WEAPON,
              .quality = 4,
              .cardSrcID = 31080,
              .describe = "天子亲赐的宝刀，刀身映着北斗七星。"});
  add(items, {.baseId = 32054,
              .name = "御赐金甲",
              .goodsType = ItemType::ARMOR,
              .quality = 4,
              .cardSrcID = 32060,
              .describe = "天子亲赐的金锁甲，寻常刀箭难伤分毫。"});
  for (int i = 0; i < 2; ++i) {
    add(items, {.baseId = 36000 + i,
                .name = i ? "鎏金宝匣" : "青铜宝匣",
                .goodsType = ItemType::TREASURE,
                .quality = 3 + i,
                .cardSrcID = 36000 + i,
                .describe = "匣中灵气充盈，供其他秘宝吞噬后可获得大量经验。"});
  }
}

// A treasure is put together from different pieces, one of each; other equipment from many of one kind.
void addChips(std::vector<BaseGoodsItem>& items, std::map<int, std::string>& drops) {
  constexpr const char* places[] = {"甲", "乙", "丙", "丁", "戊"};
  std::vector<EquipCombineRow> recipes;
  std::vector<EquipCombineGemRow> treasures;
  for (const World::Equip& equip : World::equips()) {
    const int id = World::equipId(equip), chip = World::chipOf(id);
    BaseGoodsItem item{.baseId = chip,
                       .name = changeTxt("{0}碎片", equip.name),
                       .goodsType = ItemType::CHIP,
                       .quality = equip.quality,
                       .cardSrcID = id};
    if (!isTreasure(equip)) {
      const int count = chipsByQuality[equip.quality];
      item.describe = changeTxt("集齐{0}个碎片，可在锻造所合成{1}。", count, equip.name);
      item.dropSource = drops[chip];
      add(items, item);
      recipes.push_back({static_cast<int32_t>(recipes.size()) + 1, id, 1, chip, count});
      continue;
    }
    item.goodsType = ItemType::TREASURECHIP;
    item.describe = changeTxt("集齐各片，可在夺宝中合成{0}。", equip.name);
    std::vector<int> chips;
    for (int i = 0; i < std::max(3, equip.quality); ++i) {
      item.baseId = chip + 1 + i;
      item.name = changeTxt("{0}碎片·{1}", equip.name, places[i]);
      add(items, item);
      chips.push_back(item.baseId);
    }
    treasures.push_back({static_cast<int32_t>(treasures.size()) + 1, equip.type, id, joined(chips)});
  }
  equipCombine.fill(std::move(recipes));
  equipCombineGem.fill(std::move(treasures));
}

void fillSouls() {
  std::vector<CardCombineRow> recipes;
  for (const World::Hero& hero : World::heroes()) {
    const int id = World::heroId(hero);
    recipes.push_back({static_cast<int32_t>(recipes.size()) + 1, id, 1, World::soulOf(id), chipsByQuality[hero.quality]});
  }
  cardCombine.fill(std::move(recipes));
}
}  // namespace

void tables::fillItems() {
  std::vector<BaseGoodsItem> items;
  std::map<int, std::string> drops = sources();
  addLords(items);
  addHeroes(items, drops);
  addGuest(items);
  addEquips(items, drops);
  addChips(items, drops);
  goodsData.fill(std::move(items));
  fillSouls();
}
