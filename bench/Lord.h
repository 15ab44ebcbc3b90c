/*
 * Plays a lord's day request by request and books, feature by feature, what it gained and cost
 * him. playDay() logs him in at four hours, and visit() then walks the features in a fixed order.
 * earn() compares his Holdings before and after a feature, while grow() spends in between and
 * keeps its own entry. They share the one lord in realm, talk through link_ and add to today_, so
 * a link has to be made before the first request.
 */
#pragma once
#include <array>
#include <map>
#include <memory>

#include "game/protocol/Achievement.h"
#include "game/protocol/Activity.h"
#include "game/protocol/Alliance.h"
#include "game/protocol/Arsenal.h"
#include "game/protocol/BattleStart.h"
#include "game/protocol/Building.h"
#include "game/protocol/Campaign.h"
#include "game/protocol/Daily.h"
#include "game/protocol/GateLadder.h"
#include "game/protocol/Growth.h"
#include "game/protocol/RankLadder.h"
#include "game/protocol/Shop.h"
#include "game/protocol/SideAdventures.h"
#include "game/protocol/Task.h"
#include "game/protocol/TreasurePlunder.h"
#include "game/protocol/Welfare.h"
#include "game/tables/Activity.h"
#include "game/tables/City.h"
#include "game/tables/Daily.h"
#include "game/tables/Tasks.h"
#include "game/tables/TypeCodes.h"
#include "sample/tables/DailyGoals.h"
#include "sample/tables/SampleTables.h"
#include "sample/tables/World.h"
#include "standin/Feature.h"
#include "standin/Lords.h"
#include "standin/features/Army.h"
#include "standin/features/Campaign.h"
#include "standin/features/City.h"
#include "standin/features/Ladders.h"
#include "standin/features/RankLadder.h"

namespace standin {

// What a lord has, and what of it has come and gone.
struct Holdings : std::array<int64_t, 14> {
  enum { diamonds, silver, food, soldiers, orders, tokens, merits, stones, souls, materials, prestige, heroes, pieces, shards };
  static constexpr const char* names[] = {"diamonds", "silver", "food",      "soldiers", "orders", "tokens", "merits",
                                          "stones",   "souls",  "materials", "prestige", "heroes", "pieces", "shards"};
  // The braces zero the counters, so a feature named for the first time in a Ledger starts from
  // nothing.
  Holdings() : array{} {}
  explicit Holdings(Player& lord) {
    const U10000& is = lord.record;
    const auto count = [&](Package package) {
      int64_t sum = 0;
      for (const Item& item : lord.state<Bag>().items(package)) sum += item.num;
      return sum;
    };
    // The order must match the enum and names. The first eleven come from the record, the last
    // three are summed over the bag, where a stack of 5 counts as 5.
    static_cast<array&>(*this) = {is.gold,
                                  is.coin,
                                  is.food,
                                  is.troops,
                                  is.will,
                                  is.jToken,
                                  is.feat,
                                  is.pStone,
                                  is.mStone,
                                  is.mate,
                                  is.honor,
                                  count(Package::heroes),
                                  count(Package::equipment),
                                  count(Package::souls) + count(Package::chips)};
  }
  // With sign -1 it turns a later state into a difference: 500 silver now less 800 before gives
  // -300.
  void add(const Holdings& more, int64_t sign = 1) {
    for (size_t i = 0; i < size(); ++i) (*this)[i] += sign * more[i];
  }
};
using Ledger = std::map<std::string, Holdings>;  // by feature

// Somebody who visits his city four times a day and takes every road to what he can have. He pays no money.
class BenchLord {
  // Called by the initialiser of realm, so the clock is held and tables and features are in place
  // before the Realm is built.
  static Settings prepared() {
    Clock::hold();
    fillTables();
    enlistFeatures();
    return {.pace = 20, .began = {1'750'000'000}};
  }

 public:
  Realm realm{prepared()};
  Player& lord = realm.newPlayer();

  BenchLord() {
    lord.lord.account = "bench";
    lord.record.player.platform = "dev", lord.record.player.srvId = 23;
    lord.record.name = "刘备", lord.record.portrait = 1;
  }

  Ledger playDay() {
    today_.clear();
    for (const int hour : {8, 12, 18, 21}) {
      // Whatever the passing hours and the login itself change is booked here, apart from what he
      // does afterwards.
      earn("barracks", [&] {
        command(realm, "hour " + std::to_string(hour));
        link_ = std::make_unique<GameLink>(realm);
        lord.enter(*link_);
        realm.turn();
      });
      visit();
    }
    return today_;
  }

  // The first visible normal stage in table order that he hasn't passed, or row 1210 when none is
  // left. conquer() compares addresses, so this must return the table's row and not a copy.
  const LevelRow& nextStage() {
    for (const LevelRow& row : levelData.rows())
      if (row.type == MatchStepType::NORMAL && !row.isHide && !hasPassed(lord, row.stepId)) return row;
    return levelData.row(1210);
  }

 private:
  // grow() stands outside earn(), since it books for itself; inside, its spending would be counted
  // twice.
  void visit() {
    earn("city", [&] { say(P10320{.id = BuildId::FARM}), say(P10320{.id = BuildId::MARKET}); });
    earn("barracks", [&] {
      for (int i = 0; i < 3; ++i) say(P10323{.type = 1});
    });
    earn("campaign", [&] { conquer(), sweep(); });
    grow();
    earn("quests", [&] { claimQuests(); });
    earn("welfare", [&] { claimWelfare(); });
    earn("alliance", [&] { serveAlliance(); });
    grow();
    earn("exploration", [&] { repeat(20, P11605()); });
    earn("affairs", [&] { advise(); });
    earn("rank ladder", [&] { climbRanks(); });
    earn("gates", [&] { climb<GateSide, P12206, P12204, P12207, P12208>(); });
    earn("tower", [&] { climb<TowerSide, P12506, P12504, P12507, P12508>(); });
    earn("plunder", [&] { plunder(); });
    earn("snatching", [&] { snatch(); });
    earn("tales", [&] { tell(); });
    earn("beauties", [&] {
      for (uint32_t id = 1; id <= 8; ++id) say(P12910{.id = id}), fight();
    });
    grow();
    earn("draws", [&] {
      say(P10611{.idx = 1});
      for (int i = 0; i < 30 && lord.record.will; ++i) say(P10611{.idx = 0});
    });
    grow();
  }

  // Books the net change, so costs lower the figure: 900 silver before and 1200 after add 300.
  // Calls with the same name add up over the day's four visits.
  template <class Play>
  void earn(const char* feature, const Play& play) {
    const Holdings before(lord);
    play();
    Holdings after(lord);
    after.add(before, -1);
    today_[feature].add(after);
  }
  // Callers read the lord's record right after this, so they rely on the answer being worked out
  // within the call.
  template <class Request>
  void say(const Request& request) {
    link_->answer(*CommandCollector::encode(request));
    lord.tellChanges();
  }
  void repeat(int times, const auto& request) {
    while (times--) say(request);
  }
  // Must follow the request that opens a battle. It ends by filling up the army, so the next fight
  // doesn't start with the losses of this one.
  void fight() {
    say(P10511()), say(P10516()), say(P10518());
    recruit();
  }
  void recruit() {
    constexpr uint32_t all = 3;
    if (lord.record.troops < ownArmy(lord).troops()) say(P10323{.type = all});
  }

  // He asks for each row whether or not it is due; what the realm grants shows in the difference
  // that earn() takes.
  void claimQuests() {
    for (const TaskRow& row : taskData.rows()) {
      const auto id = static_cast<uint32_t>(row.id);
      say(P11302{.id = id}), say(P11301{.id = id});
    }
    for (const AchievementConfig& row : achievementData.rows()) say(P10710{.id = static_cast<uint32_t>(row.id)});
    for (const ChapterRewardRow& row : chapterReward.rows()) {
      P10410 box;
      box.id = row.chapterId, box.type = row.type, box.star = row.star;
      say(box);
    }
  }
  void claimWelfare() {
    for (uint32_t id = 1; id <= 4; ++id) say(P12102{.rewardId = id});
    say(P12101{.eventId = 101}), say(P12101{.eventId = 102});
    say(P11203());
    for (uint32_t day = 1; day <= 7; ++day) say(P11206{.day = day, .extra = 1});
    for (uint32_t day = 1; day <= 31; ++day) say(P11212{.SignList = {{day}}});
    for (uint32_t run = 1; run <= 30; ++run)
      for (uint32_t reward = 1; reward <= 5; ++reward) say(P12805{.subId = run, .rewardId = reward});
    say(P12814{.subType = ActivityType::TURNPLATE, .openNum = 1});
  }
  void serveAlliance() {
    if (lord.record.lev < 16) return;
    for (uint32_t id = 1; id <= 20; ++id) say(P10815{.clan = {id, "dev", 23}});
    say(P10356());
  }
  void advise() {
    for (const DailyRewardConfig& row : affairData.rows()) {
      if (lord.record.lev < 20 || row.type != DailyRewardConfig::question) continue;
      say(P11901{.id = static_cast<uint32_t>(row.id)});
      say(P11903{.choseItem = static_cast<uint32_t>(affairGoal(row.id).answer)});
      say(P11904());
    }
  }
  void climbRanks() {
    say(P11706());
    if (lord.record.lev < 14) return;
    say(P11701());
    for (int tries = 0; tries < 10; ++tries) {
      const uint32_t own = rankOnLadder(lord);
      for (const auto& rival : realm.lords().all()) {
        const uint32_t place = rankOnLadder(*rival);
        // Goes for the rival three places ahead, 47 from place 50, and for the first from places 1
        // to 3. Adding to place avoids an unsigned own - 3, which would wrap there. His own place
        // is read anew for each try, as a win may move it.
        if (place + 3 != own && !(own <= 3 && place == 1)) continue;
        say(P11710{.player = rival->record.player}), fight();
        break;
      }
    }
  }
  // Serves both climbs: Side tells whose run is read, and Step also decides the level needed, 22
  // or 40. With a best of 12, gates 1 to 12 are swept and 13 onwards are fought.
  template <class Side, class Reset, class Import, class Step, class Collect>
  void climb() {
    if (lord.record.lev < (std::is_same_v<Step, P12207> ? 22u : 40u)) return;
    constexpr uint32_t fight = 1, sweep = 2;
    // Collects before the reset, so the gains of the last run are asked for before a new one
    // begins.
    say(Import()), say(Collect()), say(Reset());
    for (uint32_t gate = 1; gate <= 60; ++gate) {
      const int64_t food = lord.record.food;
      Step step;
      const bool sweeps = gate <= runOn<Side>(lord).best;
      step.type = sweeps ? sweep : fight, step.id = gate;
      say(step);
      // The constant named fight hides the method, hence this->.
      if (!sweeps) this->fight();
      // Unchanged food is taken as a refused step, and a last gate behind this one as a lost
      // fight; either ends the climb.
      if (lord.record.food == food || runOn<Side>(lord).last < gate) break;
    }
    say(Collect());
  }
  void plunder() {
    if (lord.record.lev < 15) return;
    say(P10508{.flag = 1});
    int fights = 0;
    for (const Player* rival : around(lord, 200)) {
      P10506 ask;
      ask.player = rival->record.player;
      const int64_t food = lord.record.food;
      // Picks rivals below seven tenths of his own strength without dividing: at 1000 of his own,
      // 699 passes and 700 doesn't. An attempt that leaves the food unchanged doesn't count
      // towards the ten.
      if (10 * rival->record.fight < 7 * lord.record.fight && fights < 10) say(ask), fight(), fights += lord.record.food != food;
    }
  }
  void snatch() {
    if (lord.record.lev < 30) return;
    for (const Player* rival : around(lord, 8)) {
      P11805 ask;
      ask.player = rival->record.player, ask.chipId = 43001 + 10 * realm.roll(5) + realm.roll(3);
      say(ask), fight();
    }
  }
  void tell() {
    if (lord.record.lev < 34) return;
    say(P12700());
    for (uint32_t level = 1; level <= 12; ++level) say(P12701{.type = 1, .levelId = level}), fight();
  }

  // Ends after two defeats in all, not two in a row, since a win doesn't reset lost. A stage
  // counts as lost when it is still the next one after the fight.
  void conquer() {
    for (int lost = 0; lost < 2;) {
      const LevelRow& stage = nextStage();
      say(P10505{.levelId = static_cast<uint32_t>(stage.stepId)}), fight();
      if (&nextStage() == &stage) ++lost;
    }
  }
  void sweep() {  // what is farthest, as long as a third of the food is left
    const auto& all = levelData.rows();
    // Unlike nextStage() this doesn't look at the type, so passed stages of other types are swept
    // too. Each row is asked for at most once a visit.
    for (auto row = all.rbegin(); row != all.rend() && lord.record.food > lord.record.foodMax / 3; ++row)
      if (!row->isHide && hasPassed(lord, row->stepId)) {
        say(P10509{.levelId = static_cast<uint32_t>(row->stepId), .type = 2});
        recruit();
      }
  }

  // What he has goes into the city, and what is left into heroes and their arms.
  void grow() {
    const Holdings before(lord);
    // Another round follows as long as the last one raised his level: if it went from 12 to 13,
    // the buildings are tried again at 13.
    for (uint32_t level = 0; level != lord.record.lev;) {
      level = lord.record.lev;
      for (const int id : {BuildId::HALL, BuildId::STORAGE, BuildId::HERO_HALL, BuildId::FORGE, BuildId::MARKET, BuildId::FARM,
                           BuildId::BARRACK, BuildId::ARSENAL})
        say(P10306{.id = static_cast<uint32_t>(id)});
    }
    say(P10321());
    // Muster comes first, so the better cards have their places before train() gives away those
    // that serve nowhere.
    muster(), train(), equip();
    for (uint32_t troop = 1; troop <= 5; ++troop) repeat(2, P10201{.troop = troop});
    repeat(3, P12001());
    Holdings after(lord);
    after.add(before, -1);
    today_["(growth)"].add(after);
  }
  std::vector<Item> heroes() { return lord.state<Bag>().items(Package::heroes); }
  // Fills places from the second on with better cards; requests count places from 1, hence the +
  // 1. As the cards are sorted, the first that isn't better ends the search: against a 3, cards of
  // 5 and 4 are tried and a 3 is not. A card that still doesn't serve after the request gives way
  // to the next.
  void muster() {
    std::vector<Item> best = heroes();
    std::ranges::stable_sort(best, std::greater(), &Item::quality);
    for (size_t place = 1; place < openPlaces(lord); ++place) {
      const Item* now = lord.state<Bag>().find(Package::heroes, lord.state<Army>().places[place].cardId);
      const uint32_t quality = now ? now->quality : 0;
      for (const Item& card : best) {
        if (card.quality <= quality) break;
        if (card.baseId >= World::recruits || lord.state<Army>().serves(card.id)) continue;
        say(P11502{.idx = static_cast<uint32_t>(place) + 1, .cardId = card.id});
        if (lord.state<Army>().serves(card.id)) break;
      }
    }
  }
  void train() {
    // Runs from the last open place down to index 1: with five open, 4, 3, 2, 1. The heroes are
    // read anew for each place, so cards used up by one meal aren't offered in the next.
    for (size_t place = openPlaces(lord); place-- > 1;) {
      P10110 meal{.id = lord.state<Army>().places[place].cardId};
      for (const Item& card : heroes())
        if (!lord.state<Army>().serves(card.id) && kindOf(card).goodsType == ItemType::HERO && meal.UseCard.size() < 5)
          meal.UseCard.push_back({card.id});
      if (meal.id && !meal.UseCard.empty()) say(meal);
    }
  }
  // Fills empty slots only and never swaps a worn piece for a better one. The sorted list is a
  // snapshot, but wears() asks the live army, so a piece just given to one hero is passed over for
  // the next.
  void equip() {
    std::vector<Item> best = lord.state<Bag>().items(Package::equipment);
    std::ranges::stable_sort(best, std::greater(), &Item::quality);
    for (size_t place = 0; place < openPlaces(lord); ++place) {
      for (uint32_t type = ItemType::WEAPON; type <= ItemType::RIDE; ++type) {
        const auto piece = std::ranges::find_if(best, [&](const Item& item) {
          return kindOf(item).goodsType == static_cast<int>(type) && !lord.state<Army>().wears(item.id);
        });
        const auto& worn = lord.state<Army>().places[place].worn;
        const bool has = std::ranges::any_of(worn, [&](const U10102Items& one) {
          const Item* item = lord.state<Bag>().find(Package::equipment, one.id);
          return item && kindOf(*item).goodsType == static_cast<int>(type);
        });
        if (piece != best.end() && !has) say(P11503{.idx = static_cast<uint32_t>(place) + 1, .type = type, .eqmId = piece->id});
      }
      // Walks over a copy, because a request may change the worn list during the loop.
      for (const U10102Items& piece : std::vector(lord.state<Army>().places[place].worn))
        if (lord.record.coin > lord.record.coinMax / 3) say(P10112{.eqmId = piece.id});
    }
  }

  // Declared after realm, so it is destroyed before the realm it was made with.
  std::unique_ptr<GameLink> link_;
  Ledger today_;
};

}  // namespace standin
