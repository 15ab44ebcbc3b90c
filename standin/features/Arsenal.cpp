/*
 * Raises the levels of the troop technologies for GOODS and queue time, and turns them into
 * attributes for the heroes of each troop. research() changes a level; its handler then tells the
 * client and renews the army, whose strength reads the levels through technologyBonus(). salvage()
 * runs after deeds and pays for the fights added since it last looked.
 */
#include "game/protocol/Arsenal.h"

#include "game/tables/City.h"
#include "game/tables/Growth.h"
#include "game/tables/TypeCodes.h"
#include "standin/Features.h"
#include "standin/features/Army.h"
#include "standin/features/City.h"
#include "standin/features/Quests.h"
#include "standin/features/Technology.h"

// The city's troop technologies, which make every hero of a troop stronger.
namespace standin {
namespace {
constexpr uint32_t troops = 7;
// In seconds. A new step may begin while less than this is left, so research needn't wait for an
// idle queue.
constexpr int64_t fullQueue = 3 * 3600;

struct Arsenal {
  static constexpr const char* part = "arsenal";
  std::vector<U10200List> technologies;
  ResearchQueue queue;
  uint32_t salvaged = 0;  // fights whose field has been searched for materials

  // Starts at the present count, so fights from before this state was made bring nothing.
  explicit Arsenal(Player& owner) : salvaged(progressOf(owner, {Deed::fight})) {
    for (uint32_t type = 1; type <= troops; ++type) technologies.push_back({type, 0});
  }
  void wire(auto& io) { queue.wire(io.list(technologies).u32(salvaged)); }
};

void tellArsenal(Player& player) {
  const Arsenal& arsenal = player.state<Arsenal>();
  U10200 news;
  news.list = arsenal.technologies, news.queue = {arsenal.queue.told()};
  player.send(news);
}

Refusal research(Player& player, uint32_t troop) {
  Arsenal& arsenal = player.state<Arsenal>();
  if (troop < 1 || troop > troops) return "没有此兵种";
  uint32_t& lev = arsenal.technologies[troop - 1].lev;
  // The row of the present level describes the step to the next one; where there is none, the top
  // is reached.
  const TroopUpRow* step = troopUp.find(static_cast<int>(troop), static_cast<int>(lev));
  if (!step) return "该兵种科技已是最高级";
  if (arsenal.queue.left(player.realm) >= fullQueue) return "科技队列冷却中";
  if (buildingLevel(player, BuildId::ARSENAL) < step->needBuildLev) return "兵工院等级不够";
  // Payment is the last check: after it nothing can refuse, and the level rises.
  if (const Refusal refusal = player.pay({{GoodsType::GOODS, step->needFood}})) return refusal;
  ++lev;
  arsenal.queue.begin(player.realm, step->needTime);
  return {};
}

// After a fight the field lies full of broken arms.
void salvage(Player& player) {
  Arsenal& arsenal = player.state<Arsenal>();
  const uint32_t fought = progressOf(player, {Deed::fight});
  // Two new fights at level 10 bring 2 * (80 + 200) = 560 GOODS. Other deeds leave the count alone
  // and bring nothing.
  if (fought > arsenal.salvaged)
    player.gain({GoodsType::GOODS, int64_t{fought - arsenal.salvaged} * (80 + 20 * player.record.lev)});
  arsenal.salvaged = fought;
}
}  // namespace

Refusal ResearchQueue::clear(Player& player) {
  const int64_t seconds = left(player.realm);
  if (!seconds) return "队列无需加速";
  // One GOLD for each 200 seconds begun: 200 seconds cost 1, 201 cost 2.
  if (const Refusal refusal = player.pay({{GoodsType::GOLD, (seconds + 199) / 200}})) return refusal;
  busy = {};
  return {};
}

GoodsAttrVo technologyBonus(Player& player, int troop) {
  // The range is checked before troop - 1 serves as an index. Lords whom nobody plays get no
  // bonus.
  if (!player.isPlayed() || troop < 1 || troop > static_cast<int>(troops)) return {};
  const uint32_t lev = player.state<Arsenal>().technologies[static_cast<size_t>(troop) - 1].lev;
  const AttrTechRow& row = attrTech.row(troop, static_cast<int>(lev));
  // The alliance adds thousandths: 500 with 30 becomes 500 * 1030 / 1000 = 515, fractions dropped.
  // Only hp and attack are raised so.
  const auto raised = [&](int value, uint32_t tech) { return value * (1000 + allianceTechnology(player, troop, tech)) / 1000; };
  return {raised(row.hp, 1), raised(row.attack, 2), row.defense, row.critpoint, row.blockpoint};
}

void features::arsenal() {
  on<P10200>(tellArsenal);
  on<P10201>([](Player& player, const P10201& ask) {
    const Refusal refusal = research(player, ask.troop);
    player.answer<U10201>(refusal, "升级成功");
    tellArsenal(player);
    renewArmy(player);
    // Counts only research that went through, while the news above is sent after a refusal too.
    if (!refusal) did(player, Deed::research);
  });
  on<P10204>([](Player& player) {
    player.answer<U10204>(player.state<Arsenal>().queue.clear(player), "加速成功");
    tellArsenal(player);
  });
  at(Moment::deed, salvage);
  command("arsenal", "LEVEL SECONDS: of all technologies, and how long its queue still works",
          [](Player& player, std::istream& words) -> std::string {
            Arsenal& arsenal = player.state<Arsenal>();
            uint32_t lev = 0, seconds = 0;
            if (!(words >> lev >> seconds)) return "two numbers are needed";
            for (U10200List& technology : arsenal.technologies) technology.lev = lev;
            // Emptied first, so that nothing of the old wait remains.
            arsenal.queue = {};
            arsenal.queue.begin(player.realm, seconds);
            tellArsenal(player);
            renewArmy(player);
            return "done";
          });
}
}  // namespace standin
