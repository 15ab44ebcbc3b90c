/*
 * Works out a lord's quest list from his state whenever it is needed, sends it, and moves him on
 * when he claims a reward. Progress has two sources: counters that did() keeps, and plain readings
 * of city, army, campaign and clan. listOf() decides which quests show and how far they are;
 * claim() judges by it, tell() stores and sends it, and tellNews() compares a fresh one with the
 * stored one before sending. Change the state first and tell afterwards.
 */
#include "standin/features/Quests.h"

#include "game/protocol/Task.h"
#include "game/tables/Tasks.h"
#include "standin/Features.h"
#include "standin/features/Alliances.h"
#include "standin/features/Army.h"
#include "standin/features/Campaign.h"
#include "standin/features/City.h"

// One main quest at a time, and the daily ones beside it.
namespace standin {
namespace {
constexpr int mainType = 1, dailyType = 2, dailyLevel = 3;
constexpr uint32_t wholeLife = 0;

// How often he has done what can be counted, on one day or in his whole life.
struct Count {
  // Day 0 marks the lifelong counter; another value names the day it belongs to.
  uint32_t day = wholeLife, deed = 0, times = 0;
  void wire(auto& io) { io.u32(day, deed, times); }
};

struct Quests {
  static constexpr const char* part = "quests";
  int32_t main = 1;               // 0: all are done
  uint32_t active = 0, over = 0;  // what the guide says before and after it has been played
  std::vector<Count> counts;
  std::vector<Count> claimed;  // of today: its deed is the quest's id

  explicit Quests(Player& owner);
  void wire(auto& io) { io.i32(main).u32(active, over).list(counts, claimed); }
};

// Where new lords begin; the roads that need no guide set it to 0.
struct FirstQuest {
  static constexpr const char* part = "firstQuest";
  int32_t id = 1;
};

// What the client knows.
struct Told {
  static constexpr const char* part = "questsTold";
  U11300 list;
};

Quests::Quests(Player& owner) : main(owner.realm.state<FirstQuest>().id) {}

uint32_t countOf(const std::vector<Count>& counts, uint32_t day, uint32_t deed) {
  const auto found = std::ranges::find_if(counts, [&](const Count& count) { return count.day == day && count.deed == deed; });
  return found == counts.end() ? 0 : found->times;
}

uint32_t progressOf(Player& player, const TaskRow& row) {
  return standin::progressOf(player, questGoal(row.id), row.type == dailyType ? Since::midnight : Since::birth);
}

U11300TaskList told(Player& player, const TaskRow& row) {
  // Capped at the goal, so that equality means finished: goal 3 with 5 done gives 3 and isFinish,
  // with 2 done it gives 2 and no isFinish.
  const auto goal = static_cast<uint32_t>(row.finish_progress), now = std::min(goal, progressOf(player, row));
  return {.id = static_cast<uint32_t>(row.id), .isActive = 1, .isFinish = now == goal, .progress = now};
}

// Who is in the city sees his quests by themselves.
bool needsWayHome(const TaskRow& row) { return row.post_actionList.list().size() > 1; }

U11300 listOf(Player& player) {
  const Quests& quests = player.state<Quests>();
  U11300 list;
  for (const TaskRow& row : taskData.rows()) {
    const bool daily = row.type == dailyType && player.record.lev >= dailyLevel;
    // A main row passes only if it is the current one, so with main at 0 the dailies stand alone;
    // a row of another type must be daily and open at his level.
    if (row.type == mainType ? row.id != quests.main : !daily) continue;
    if (daily && countOf(quests.claimed, player.realm.today(), static_cast<uint32_t>(row.id))) continue;
    list.taskList.push_back(told(player, row));
    if (daily) continue;
    U11300TaskList& main = list.taskList.back();
    main.isActive = quests.active || !row.is_need_active;
    main.isFinish &= main.isActive;  // first he hears what it is about
    // A finished quest with no more than one entry in post_actionList counts as over at once;
    // otherwise the flag set by P11303 decides.
    main.isOver = quests.over || (main.isFinish && !needsWayHome(row));
  }
  return list;
}

void tell(Player& player) {
  player.state<Told>().list = listOf(player);
  player.send(player.state<Told>().list);
}

// The mark also parts the ids: 12 finished and 40 open give "12!40 ".
std::string finishedIn(const U11300& list) {
  std::string ids;
  for (const U11300TaskList& task : list.taskList) ids += std::to_string(task.id) + (task.isFinish ? "!" : " ");
  return ids;
}

// A list shows the reward that waits to whoever is doing something else: what is no news by itself waits with it.
void tellNews(Player& player) {
  const U11300 &now = listOf(player), &before = player.state<Told>().list;
  const bool rewardWaits = std::ranges::any_of(now.taskList, [&](const U11300TaskList& task) {
    return task.isFinish && static_cast<int>(task.id) == player.state<Quests>().main;
  });
  const auto frame = [](const U11300& list) { return CommandCollector::encode(list); };
  // While the main reward waits, a daily going from 1 to 2 of 3 sends nothing; one that becomes
  // finished, appears or leaves does. Otherwise the encoded lists are compared whole, so a single
  // step is enough.
  if (rewardWaits ? finishedIn(now) != finishedIn(before) : frame(now) != frame(before)) tell(player);
}

// Both flags belong to the quest just left; kept, they would make the next one active and over
// from the start.
void begin(Quests& quests, int task) { quests.main = task, quests.active = quests.over = 0; }

// Looks the quest up in a fresh list, so a main quest whose turn it is not, or a daily already
// claimed today, is refused as unknown before anything is given.
Refusal claim(Player& player, const P11301& ask) {
  const U11300 list = listOf(player);
  const auto task = std::ranges::find(list.taskList, ask.id, &U11300TaskList::id);
  if (task == list.taskList.end()) return "没有这个任务";
  if (!task->isFinish) return "任务尚未完成";
  const TaskRow& row = taskData.row(static_cast<int>(ask.id));
  receive(player, row.rewardList.list());
  Quests& quests = player.state<Quests>();
  if (row.type == dailyType) return quests.claimed.push_back({player.realm.today(), ask.id, 1}), Refusal();
  // Only the first follower is taken; no follower gives 0, the end of the main quests.
  const auto next = row.next_idList.list();
  begin(quests, next.empty() ? 0 : next.front());
  return {};
}
}  // namespace

uint32_t progressOf(Player& player, const QuestGoal& goal, Since since) {
  switch (goal.deed) {
    case Deed::building: return static_cast<uint32_t>(buildingLevel(player, goal.what));
    case Deed::heroes: return static_cast<uint32_t>(std::ranges::count_if(armyOf(player).army, &U11500Army::cardId));
    case Deed::stage: return hasPassed(player, goal.what);
    case Deed::stars: return campaignStars(player);
    case Deed::ally: return clanOf(player) != nullptr;
    case Deed::prestige: return player.record.honor;
    default:
      return countOf(player.state<Quests>().counts, since == Since::midnight ? player.realm.today() : wholeLife,
                     static_cast<uint32_t>(goal.deed));
  }
}

// A deed has up to two counters, one for life and one for today; those of other days are dropped
// first. A third harvest that is today's first turns the life counter from 2 to 3 and adds one for
// today at 1. Counting comes before tellNews(), which would otherwise compare the old progress.
void did(Player& player, Deed deed) {
  std::vector<Count>& counts = player.state<Quests>().counts;
  const uint32_t today = player.realm.today(), what = static_cast<uint32_t>(deed);
  std::erase_if(counts, [today](const Count& count) { return count.day != wholeLife && count.day != today; });
  for (const uint32_t day : {wholeLife, today}) {
    const auto found = std::ranges::find_if(counts, [&](const Count& count) { return count.day == day && count.deed == what; });
    found == counts.end() ? counts.push_back({day, what, 1}) : void(++found->times);
  }
  tellNews(player);
  bring(Moment::deed, player);
}

void features::quests() {
  on<P11300>(tell);
  on<P11301>([](Player& player, const P11301& ask) {
    player.answer<U11301>(claim(player, ask), "领取成功");
    tell(player);
  });
  on<P11302>([](Player& player, const P11302& ask) {
    Quests& quests = player.state<Quests>();
    if (static_cast<int>(ask.id) == quests.main) quests.active = 1;
    player.send(U11302{.ret = 1});
    tell(player);
  });
  on<P11303>([](Player& player, const P11303& ask) {
    const U11300 list = listOf(player);
    const auto task = std::ranges::find(list.taskList, ask.id, &U11300TaskList::id);
    if (task != list.taskList.end() && task->isFinish) player.state<Quests>().over = 1;
    player.send(U11303{.ret = 1});
    tell(player);
  });
  at(Moment::raised, tellNews);
  // Sent without comparing: with the new day the daily counts and claims start afresh.
  at(Moment::day, tell);
  command("did",
          "DEED [N]: as if the lord had just done it so often: harvest, draw, battle, dress, train, strengthen, fight, build…",
          [](Player& player, std::istream& words) -> std::string {
            // The position in this array is cast to Deed, so it must follow the enum's order
            // exactly.
            constexpr const char* deeds[] = {
                "building", "heroes",  "stage",     "harvest", "draw",     "battle",   "dress", "train",  "strengthen", "fight",
                "build",    "affair",  "salary",    "talk",    "befriend", "prestige", "stars", "light",  "research",   "ally",
                "explore",  "plunder", "challenge", "snatch",  "gate",     "storey",   "tale",  "beauty", "polish"};
            std::string name;
            int times = 1;
            words >> name >> times;
            const auto deed = std::ranges::find(deeds, name);
            if (deed == std::end(deeds)) return "no such deed";
            for (int i = 0; i < std::clamp(times, 1, 999); ++i) did(player, static_cast<Deed>(deed - deeds));
            return "done";
          });
  command("quest", "N: the main quest of the lords here and of those to come; 0: none", [](Realm& realm, std::istream& words) {
    int32_t id = 0;
    // 0 skips the table, as it stands for no main quest. A missing number or an unknown id throws
    // before any state is changed.
    if (!(words >> id) || (id && !taskData.find(id))) throw std::invalid_argument("a quest is needed, or 0");
    realm.state<FirstQuest>().id = id;
    for (Player* player : realm.playing()) begin(player->state<Quests>(), id), tell(*player);
    return id ? taskData.row(id).title : std::string("none");
  });
}

}  // namespace standin
