/*
 * Runs the player's small jobs: he accepts one of those waiting, brings it to its end by deeds or
 * by answering a question, and claims its reward. The state lives in Affairs, where now is the id
 * of the job in hand, or 0 for none, and finished says that its reward can be claimed. accept()
 * notes the count of the deed so far, look() compares it after each deed, and claim() pays out.
 * Claiming, ignoring and a wrong answer all go through end(), which deals a new job and counts the
 * old one towards the day.
 */
#include <algorithm>
#include <random>

#include "game/protocol/Daily.h"
#include "game/tables/Daily.h"
#include "game/tables/TypeCodes.h"
#include "sample/tables/DailyGoals.h"
#include "standin/Daily.h"
#include "standin/Features.h"
#include "standin/features/Bag.h"
#include "standin/features/Quests.h"

// The small jobs of the day: eight wait, and one can be in hand.
namespace standin {
namespace {
constexpr size_t choice = 8;
// The queue lengths are in seconds. From an idle queue six jobs taken at once fill it, as 6 * 1800
// = 10800 = 3 * 3600, and a seventh has to wait until some of that time has passed.
constexpr uint32_t mostADay = 30, eachTakes = 1800, fullQueue = 3 * 3600, secondsADiamond = 200;

struct Affair {
  uint32_t id = 0;
  void wire(auto& io) { io.u32(id); }
};

struct Affairs {
  static constexpr const char* part = "affairs";
  std::vector<Affair> waiting;
  uint32_t now = 0, before = 0, finished = 0;  // before: how often he had done its deed when he took it on
  // Counts the deals made so far and goes into the seed, so that each deal throws its own dice.
  uint32_t dealt = 0;
  ServerTime busy;  // the queue
  Daily done;

  explicit Affairs(Player& owner);
  void wire(auto& io) { done.wire(io.list(waiting).u32(now, before, finished, dealt, busy)); }
  void deal(const Player& player);
};

// One that isn't there yet.
void Affairs::deal(const Player& player) {
  std::vector<Affair> others;
  for (const DailyRewardConfig& row : affairData.rows()) {
    const auto id = static_cast<uint32_t>(row.id);
    // Jobs that already wait are left out, so the list holds no id twice. Once every row of the
    // table waits, nothing is added.
    if (std::ranges::find(waiting, id, &Affair::id) == waiting.end()) others.push_back({id});
  }
  // The seed depends on the player's id and the number of the deal alone: for id 7 the first deal
  // uses 7 * 101 + 1 = 708. The same player thus gets the same draw again from the same state.
  std::mt19937 dice(player.record.player.id * 101 + ++dealt);
  if (!others.empty()) waiting.push_back(others[dice() % others.size()]);
}

Affairs::Affairs(Player& owner) {
  for (size_t i = 0; i < choice; ++i) deal(owner);
}

const DailyRewardConfig& rowOf(uint32_t id) { return affairData.row(static_cast<int>(id)); }
bool isQuestion(uint32_t id) { return rowOf(id).type == DailyRewardConfig::question; }
const AffairGoal& goalOf(uint32_t id) { return affairGoal(static_cast<int>(id)); }

// At level 20 a job of quality 4 gives (100 + 200) * 5 = 1500 coins, 50 medals and 8 gold. Quality
// 3 and below gives no gold. The level is read at the time of the call, so the reward grows if he
// rises while the job waits.
std::vector<WideRewardTuple> rewardsOf(const Player& player, uint32_t id) {
  const auto quality = static_cast<uint32_t>(rowOf(id).quality);
  std::vector<WideRewardTuple> rewards{{{GoodsType::COIN, (100 + 10 * player.record.lev) * (quality + 1)}},
                                       {{GoodsType::MEDAL, 10 * (quality + 1)}}};
  if (quality > 3) rewards.push_back({{GoodsType::GOLD, 2 * quality}});
  return rewards;
}

uint32_t progress(Player& player) {
  const Affairs& affairs = player.state<Affairs>();
  if (!affairs.now || isQuestion(affairs.now)) return 0;
  // The deed is counted over a longer time than this job, so what had been done when he accepted
  // is taken off. With 10 before and 13 now the progress is 3, and it is capped at what the job
  // asks for.
  const uint32_t times = progressOf(player, {goalOf(affairs.now).deed}) - affairs.before;
  return std::min(times, static_cast<uint32_t>(rowOf(affairs.now).progress));
}

void tellCount(Player& player) { player.send(U11906{.dayCnt = player.state<Affairs>().done.done(player.realm)}); }

// It opens what fits at the client, and closes all else: it is only told what the player has just brought about.
void tell(Player& player) {
  const Affairs& affairs = player.state<Affairs>();
  tellCount(player);
  U11900 state{.nowId = affairs.now, .progress = progress(player), .isFinish = affairs.finished};
  // The third value says whether another job still fits: it is true while less than three hours of
  // work are left.
  state.queue.push_back({1, 1, affairs.busy - player.realm.now() < fullQueue, affairs.busy});
  for (const Affair& affair : affairs.waiting) state.list.push_back({affair.id, rewardsOf(player, affair.id)});
  player.send(state);
}

Refusal accept(Player& player, uint32_t id) {
  Affairs& affairs = player.state<Affairs>();
  if (affairs.now) return "请先处理手中的事务";
  if (affairs.done.done(player.realm) >= mostADay) return "今日的事务已全部处理完毕";
  if (std::ranges::find(affairs.waiting, id, &Affair::id) == affairs.waiting.end()) return "没有这件事务";
  const ServerTime now = player.realm.now();
  if (affairs.busy - now >= fullQueue) return "事务队列已满，请主公先加速队列";
  affairs.now = id, affairs.finished = 0;
  affairs.before = isQuestion(id) ? 0 : progressOf(player, {goalOf(id).deed});
  // Work is added to the end of a running queue, but an idle one starts from now; otherwise time
  // long past would count as already worked. With 600 seconds left a new job makes it 2400.
  affairs.busy.seconds = std::max(now, affairs.busy).seconds + eachTakes;
  return {};
}

// However it ends, another takes its place.
void end(Player& player) {
  Affairs& affairs = player.state<Affairs>();
  // Needs now to be still set, so it is cleared further down. As the old job is gone before the
  // deal, the same one can be drawn again.
  std::erase_if(affairs.waiting, [&](const Affair& affair) { return affair.id == affairs.now; });
  affairs.deal(player);
  affairs.now = affairs.finished = 0;
  affairs.done.doAgain(player.realm);
}

void ignore(Player& player) {
  // Remembered first, because end() sets now to 0 and the reply and the news still depend on it.
  const bool none = !player.state<Affairs>().now;
  if (!none) end(player);
  player.answer<U11902>(none ? "主公手中没有事务" : Refusal(), "已不予理会");
  if (!none) tell(player);
}

void answer(Player& player, uint32_t chosen) {
  Affairs& affairs = player.state<Affairs>();
  if (!affairs.now || affairs.finished || !isQuestion(affairs.now)) return player.answer<U11903>("现在没有人向主公请教");
  const bool right = static_cast<int>(chosen) == goalOf(affairs.now).answer;
  // A right answer merely marks the job as finished, and the reward waits for claim(). A wrong one
  // ends the job at once and still uses up one of the day's.
  right ? void(affairs.finished = 1) : end(player);
  player.answer<U11903>(right ? Refusal() : "众人摇头叹息，此事不了了之", "主公英明，众人心悦诚服！");
  tell(player);
}

void claim(Player& player) {
  const Affairs& affairs = player.state<Affairs>();
  if (!affairs.finished) return player.answer<U11904>("事务尚未完成");
  // Taken before end(), which clears now and with it the id that the rewards are reckoned from.
  const auto rewards = rewardsOf(player, affairs.now);
  receive(player, {rewards.begin(), rewards.end()});
  end(player);
  player.answer<U11904>({}, "领取成功");
  tell(player);
  did(player, Deed::affair);
}

void speedUp(Player& player) {
  Affairs& affairs = player.state<Affairs>();
  const int64_t left = affairs.busy - player.realm.now();
  const Refusal refusal =
      left <= 0 ? "事务队列空闲，无需加速" : player.pay({{GoodsType::GOLD, (left + secondsADiamond - 1) / secondsADiamond}});
  if (!refusal) affairs.busy = {};
  player.answer<U11905>(refusal, "清除冷却成功");
  if (!refusal) tell(player);
}

// The last step of his errand that the client heard of.
struct Told {
  static constexpr const char* part = "affairTold";
  uint32_t id = 0, progress = 0;
};

// Steps are told while the battle still shows at the client, which then opens nothing.
void look(Player& player) {
  Affairs& affairs = player.state<Affairs>();
  if (!affairs.now || affairs.finished || isQuestion(affairs.now)) return;
  const uint32_t now = progress(player);
  Told& told = player.state<Told>();
  // What was told counts for the same job only; a new one starts from 0. So a deed that brings no
  // progress sends nothing.
  const uint32_t before = told.id == affairs.now ? told.progress : 0;
  told = {affairs.now, now};
  if (now == before) return;
  affairs.finished = now >= static_cast<uint32_t>(rowOf(affairs.now).progress);
  tell(player);
}
}  // namespace

void features::affairs() {
  on<P11900>(tell);
  on<P11901>([](Player& player, const P11901& ask) {
    const Refusal refusal = accept(player, ask.id);
    player.answer<U11901>(refusal);
    if (!refusal) tell(player);
  });
  on<P11902>(ignore);
  on<P11903>([](Player& player, const P11903& ask) { answer(player, ask.choseItem); });
  on<P11904>(claim);
  on<P11905>(speedUp);
  on<P11906>(tellCount);
  at(Moment::deed, look);
  at(Moment::day, tellCount);
  command("affairs", "N [ID…]: so many are done today, and these wait", [](Player& player, std::istream& words) -> std::string {
    Affairs& affairs = player.state<Affairs>();
    uint32_t done = 0;
    if (!(words >> done)) return "a number is needed";
    affairs.done = {player.realm.today(), std::min(done, mostADay)};
    std::vector<Affair> waiting;
    // Reading stops at the first word that is no number, and ids without a row are skipped. If
    // none is left, both the waiting jobs and the one in hand stay as they were.
    for (uint32_t id = 0; words >> id;)
      if (affairData.find(static_cast<int>(id))) waiting.push_back({id});
    if (!waiting.empty()) affairs.waiting = waiting, affairs.now = affairs.finished = 0;
    return tell(player), "told";
  });
}
}  // namespace standin
