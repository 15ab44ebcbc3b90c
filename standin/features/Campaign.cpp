/*
 * Runs the campaign: which stages are open, how often each may be attacked today, what victories
 * yield and which star boxes are emptied. An attack passes the checks in faultOf, then fightFor
 * builds the battle and hands it a settle step that books food and loot and calls back to record
 * the result. Sweeping skips the battle screen and books the same things directly. Campaign holds
 * the saved state; a stage is in its list only once it is open, so a failed find means locked.
 */
#include "standin/features/Campaign.h"

#include "game/protocol/BattleStart.h"
#include "game/protocol/Campaign.h"
#include "game/tables/BattleCodes.h"
#include "game/tables/TypeCodes.h"
#include "game/tables/Vip.h"
#include "standin/Daily.h"
#include "standin/Features.h"
#include "standin/features/Bag.h"
#include "standin/features/Exploration.h"
#include "standin/features/Quests.h"

namespace standin {
namespace {
constexpr uint32_t starsToSweep = 3;
constexpr uint32_t attackFood = 250;
constexpr int furyLesson = 102;  // the stage that teaches it
enum State { OPEN = 1, PASSED };

// One opened stage. star is the best result so far, attacks counts today's attempts and refills
// how often more were bought today.
struct Stage {
  int32_t id = 0;
  uint32_t state = OPEN, star = 0;
  Daily attacks, refills;
  void wire(auto& io) { attacks.wire(io.i32(id).u32(state, star)), refills.wire(io); }
};

// Chapter, type and star number together name one box; the comparison is what finds it among the
// emptied ones.
struct Box {
  int32_t chapter = 0, type = 0, star = 0;
  bool operator==(const Box&) const = default;
  void wire(auto& io) { io.i32(chapter, type, star); }
};

struct Campaign {
  static constexpr const char* part = "campaign";
  // A new player has just the table's first stage; the others are added by advance.
  std::vector<Stage> stages{{.id = levelData.rows().front().stepId}};
  std::vector<Box> emptied;

  // The pointer leads into the vector and may be invalid once a stage has been added.
  Stage* find(int id) {
    const auto found = std::ranges::find(stages, id, &Stage::id);
    return found == stages.end() ? nullptr : &*found;
  }
  void wire(auto& io) { io.list(stages, emptied); }
};

U10400LevelList told(Player& player, const Stage& stage) {
  return {static_cast<uint32_t>(stage.id), stage.state, stage.star, stage.attacks.done(player.realm)};
}

// The same entries go out as U10400 when the client asks for the list and as U10405 when something
// has changed.
template <class List>
void tellStages(Player& player, const std::vector<int>& ids = {}) {  // none: all of them
  List message;
  for (const Stage& stage : player.state<Campaign>().stages) {
    if (ids.empty() || std::ranges::find(ids, stage.id) != ids.end()) message.levelList.push_back(told(player, stage));
  }
  player.send(message);
}

void tellRefills(Player& player) {
  U10402 message;
  for (const Stage& stage : player.state<Campaign>().stages)
    message.list.push_back({static_cast<uint32_t>(stage.id), stage.refills.done(player.realm)});
  player.send(message);
}

void tellBoxes(Player& player) {
  U10401 message;
  for (const Box& box : player.state<Campaign>().emptied) {
    // Emptied boxes are grouped by chapter and type: (1, 1, 5), (1, 1, 10) and (1, 2, 5) give two
    // entries, the first with two stars listed.
    const auto chapter = std::ranges::find_if(message.list, [&](const U10401List& entry) {
      return entry.id == static_cast<uint32_t>(box.chapter) && entry.type == static_cast<uint32_t>(box.type);
    });
    U10401List& entry = chapter != message.list.end() ? *chapter : message.list.emplace_back();
    entry.id = box.chapter, entry.type = box.type;
    entry.rewards.push_back({static_cast<uint32_t>(box.star)});
  }
  player.send(message);
}

// What a victory yields besides silver and food.
std::vector<WideRewardTuple> dropsOf(const LevelRow& row, uint32_t seed) {
  // The same row and seed give the same drops. fightFor relies on this: it announces the spoils
  // before the battle and rolls them again when it is won.
  std::mt19937 dice(seed);
  std::vector<WideRewardTuple> drops;
  for (const RewardTuple& reward : row.passRewards.list()) {
    // Silver is skipped before the dice are thrown; each other reward has a chance of 45 in 100.
    if (reward.type != GoodsType::COIN && dice() % 100 < 45)
      drops.push_back({reward.type, reward.val1, reward.val2, reward.val3});
  }
  return drops;
}

std::vector<WideRewardTuple> loot(Player& player, const LevelRow& row, uint32_t seed) {
  const std::vector<WideRewardTuple> drops = dropsOf(row, seed);
  for (const WideRewardTuple& drop : drops) receive(player, {drop});
  return drops;
}

// The food for an attack must be there beforehand, even if victory would bring in more.
Refusal unready(Player& player) {
  if (player.record.food < attackFood) return "您的粮草不足";
  if (player.record.troops < ownArmy(player).troops()) return "当前兵力不足，无法出战";
  return {};
}

// A null stage is one not opened yet. That check must stay first, as the next line reads the
// stage.
Refusal faultOf(Player& player, const Stage* stage) {
  if (!stage) return "此关卡尚未开启";
  if (stage->attacks.done(player.realm) >= static_cast<uint32_t>(levelData.row(stage->id).dayCnt)) return "今日挑战次数已用完";
  return unready(player);
}

// The stage is passed, and opens those behind it.
std::vector<int> advance(Player& player, const LevelRow& row, uint32_t star) {
  Campaign& campaign = player.state<Campaign>();
  Stage& stage = *campaign.find(row.stepId);
  // Written before the loop, because push_back below may move the stages and leave this reference
  // dangling. A poorer result doesn't lower the stars.
  stage.state = PASSED, stage.star = std::max(stage.star, star);
  std::vector<int> changed{row.stepId};
  for (const int next : row.actStr.list()) {
    // A stage passed again finds its followers already open, and they must not be listed twice.
    if (campaign.find(next)) continue;
    campaign.stages.push_back({.id = next});
    changed.push_back(next);
  }
  return changed;
}

void settle(Player& player, const LevelRow& row, const U10530& result) {
  // A defeat uses up an attempt too. The count is raised before the stages are told, so the client
  // gets the new number.
  player.state<Campaign>().find(row.stepId)->attacks.doAgain(player.realm);
  tellStages<U10405>(player, result.ret ? advance(player, row, result.start) : std::vector{row.stepId});
}

Refusal attack(Player& player, int id) {
  const Stage* stage = player.state<Campaign>().find(id);
  if (const Refusal fault = faultOf(player, stage)) return fault;
  const LevelRow& row = levelData.row(id);
  // The story is told only until the stage has been passed. The lambda may hold the row by
  // reference because it belongs to the table, not to this call.
  return fightFor(
      player, row, [&row](Player& winner, const U10530& result) { settle(winner, row, result); },
      stage->state == OPEN ? campaignStory(id) : std::map<int, U10522>());
}

// The fight is fought all the same: it decides how many soldiers fall.
U10509ResultList sweepOnce(Player& player, Stage& stage, uint32_t seed) {
  const LevelRow& row = levelData.row(stage.id);
  // Runs the whole fight at once with today's army. The outcome isn't asked for: the rewards below
  // are given in any case, and the stars reported are those won earlier.
  Fight fight(ownArmy(player).units, campaignArmy(row).units, seed);
  while (fight.next()) continue;
  uint32_t lost = 0;
  for (const Troops& unit : fight.units()) {
    if (unit.is.group == ATTACK_SIDE) lost += unit.is.hpMax - unit.is.hp;
  }
  player.gain({GoodsType::BARRACK, -static_cast<int64_t>(lost)}), player.gain({GoodsType::FOOD, -int64_t{attackFood}});
  stage.attacks.doAgain(player.realm);
  did(player, Deed::battle);
  const int64_t coin = player.gain({GoodsType::COIN, row.coin});
  player.gain({GoodsType::FOOD, row.food});
  return {static_cast<int32_t>(stage.star), static_cast<int32_t>(coin), static_cast<int32_t>(lost), loot(player, row, seed)};
}

// As often as there are attempts, food and soldiers for it.
U10509 sweep(Player& player, const P10509& ask) {
  constexpr uint32_t all = 2;
  U10509 reply;
  Stage* stage = player.state<Campaign>().find(static_cast<int>(ask.levelId));
  Refusal fault = stage && stage->star < starsToSweep ? "三星通关后才可扫荡" : faultOf(player, stage);
  while (!fault) {
    // Rounds within the same second would otherwise have the same seed, and so the same drops.
    const auto seed = player.realm.now().seconds + static_cast<uint32_t>(reply.resultList.size());
    reply.resultList.push_back(sweepOnce(player, *stage, seed));
    if (ask.type != all) break;
    fault = faultOf(player, stage);
  }
  reply.ret = !reply.resultList.empty();
  if (!reply.ret) reply.msg = fault.text();
  if (reply.ret) tellStages<U10405>(player, {stage->id});
  return reply;
}

// Sets today's attempts back to zero for gold. The price rises with each purchase of the day: 20,
// 40, 60 and so on. The VIP level limits the number, which is kept for each stage by itself.
Refusal refill(Player& player, int id) {
  Stage* stage = player.state<Campaign>().find(id);
  if (!stage) return "此关卡尚未开启";
  const uint32_t bought = stage->refills.done(player.realm);
  if (bought >= static_cast<uint32_t>(vipData.count(VipFunctionType::MATCH_BUY_CNT, player.lord.vipLev)))
    return "今日购买次数已用完";
  if (const Refusal poor = player.pay({{GoodsType::GOLD, 20 + 20 * bought}})) return poor;
  stage->refills.doAgain(player.realm);
  stage->attacks = {};
  tellStages<U10405>(player, {id});
  tellRefills(player);
  return {};
}

Refusal openBox(Player& player, const P10410& ask) {
  const Box box{static_cast<int32_t>(ask.id), static_cast<int32_t>(ask.type), static_cast<int32_t>(ask.star)};
  const ChapterRewardRow* row = chapterReward.find(box.chapter, box.type, box.star);
  if (!row) return "没有这个宝箱";
  Campaign& campaign = player.state<Campaign>();
  if (std::ranges::find(campaign.emptied, box) != campaign.emptied.end()) return "您已领取过该奖励";
  // Adds up the best stars on the opened stages of this chapter and type; stages of another type
  // in the same chapter don't count.
  uint32_t star = 0;
  for (const Stage& stage : campaign.stages) {
    const LevelRow& level = levelData.row(stage.id);
    if (level.chapterId == box.chapter && level.type == box.type) star += stage.star;
  }
  if (star < ask.star) return "星数不足，无法领取";
  // Noted for good: nothing resets this list with the day, so each box can be emptied once.
  campaign.emptied.push_back(box);
  receive(player, row->reward.list());
  tellBoxes(player);
  return {};
}
}  // namespace

// An open stage is not enough, and one that isn't in the list counts as not passed.
bool hasPassed(Player& player, int stageId) {
  const Stage* stage = player.state<Campaign>().find(stageId);
  return stage && stage->state == PASSED;
}

Refusal fightFor(Player& player, const LevelRow& stage, Over over, std::map<int, U10522> stories) {
  if (const Refusal fault = unready(player)) return fault;
  const uint32_t seed = player.realm.now().seconds;
  BattleOrder order{.type = BattleType::PVE,
                    .sceneId = static_cast<uint32_t>(stage.sceneId),
                    .levelId = static_cast<uint32_t>(stage.stepId),
                    .seed = seed};
  order.attacker = ownArmy(player), order.defender = campaignArmy(stage);
  order.coin = static_cast<uint32_t>(stage.coin);
  // The lesson comes back at each attempt on this stage until it is passed.
  order.teachesFury = stage.stepId == furyLesson && !hasPassed(player, furyLesson);
  // The seed is the one the settle step uses for loot, so what is shown as spoils is what the
  // winner receives.
  order.stories = std::move(stories), order.spoils = dropsOf(stage, seed);
  // stage is held by reference until the battle is settled, so callers must pass a row that lives
  // that long, such as one from the table. Food is taken here and not at the start.
  order.settle = [&stage, seed, over = std::move(over)](Player& fighter, U10530& result) {
    fighter.gain({GoodsType::FOOD, -int64_t{attackFood}});
    if (result.ret) {
      // Reports what gain returned, which need not be the full amount in the row.
      result.coin = fighter.gain({GoodsType::COIN, stage.coin}), result.food = fighter.gain({GoodsType::FOOD, stage.food});
      result.dropList = loot(fighter, stage, seed);
    }
    // Comes after the loot is booked and before the deed is counted, so the callback sees the
    // filled result.
    over(fighter, result);
    did(fighter, Deed::battle);
  };
  startBattle(player, std::move(order));
  return {};
}

// Summed afresh from the best result of each stage, so a weaker repeat takes nothing away.
uint32_t campaignStars(Player& player) {
  uint32_t sum = 0;
  for (const Stage& stage : player.state<Campaign>().stages) sum += stage.star;
  return sum;
}

void features::campaign() {
  on<P10400>([](Player& player) { tellStages<U10400>(player); });
  on<P10401>(tellBoxes);
  on<P10402>(tellRefills);
  on<P10505>([](Player& player, const P10505& ask) {
    const int id = static_cast<int>(ask.levelId);
    // Hidden stages share the message but have their own rules, so they don't go through the daily
    // attempts kept here.
    player.answer<U10505>(levelData.row(id).isHide ? attackHidden(player, id) : attack(player, id));
  });
  on<P10509>([](Player& player, const P10509& ask) { player.send(sweep(player, ask)); });
  on<P10410>([](Player& player, const P10410& ask) { player.answer<U10410>(openBox(player, ask)); });
  on<P10411>([](Player& player, const P10411& ask) { player.answer<U10411>(refill(player, static_cast<int>(ask.id))); });
  // Attempts and refills both count by the day, so both lists are out of date when a new one
  // begins.
  at(Moment::day, [](Player& player) { tellStages<U10405>(player), tellRefills(player); });
  command("conquer", "STAGE [STARS]: all stages up to this one are passed, with so many stars (3)",
          [](Player& player, std::istream& words) -> std::string {
            int last = 0;
            // Stays 3 if the command names no stars.
            uint32_t star = 3;
            words >> last >> star;
            Campaign& campaign = player.state<Campaign>();
            // Goes by index because advance adds to the vector, which would invalidate iterators.
            // The size is read anew each turn, so stages opened on the way are reached as well.
            for (size_t i = 0; i < campaign.stages.size(); ++i) {  // passing one opens the next
              if (campaign.stages[i].id <= last) advance(player, levelData.row(campaign.stages[i].id), std::min(star, 3u));
            }
            tellStages<U10405>(player);
            return "passed";
          });
  command("assaults", "N: so many are left today on each stage", [](Player& player, std::istream& words) {
    uint32_t left = 0;
    words >> left;
    for (Stage& stage : player.state<Campaign>().stages) {
      const auto most = static_cast<uint32_t>(levelData.row(stage.id).dayCnt);
      // Stores the attempts made, not those left: with 10 a day and 4 wanted, 6 are noted as done.
      // Asking for more than the daily number notes 0.
      stage.attacks = {player.realm.today(), most - std::min(left, most)};
    }
    tellStages<U10405>(player);
    return "so be it";
  });
}

}  // namespace standin
