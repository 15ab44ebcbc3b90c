/*
 * Runs the activities in turns of running and resting, and adds up what each player has earned
 * from them. turnPage ends and begins the courses that are due, each run under a new subId, and
 * tells those who are playing. Recharges, claims and spending are measured against that subId, so
 * a new run starts from nothing without old entries being deleted. tellProgress and claim both ask
 * totals, earned and claimOf, so what is shown and what is paid out follow the same sums.
 */
#include "standin/features/Activities.h"

#include <chrono>

#include "game/core/StringTool.h"
#include "standin/Daily.h"
#include "standin/Features.h"
#include "standin/Lords.h"
#include "standin/features/ActivityKinds.h"
#include "standin/features/Alliances.h"
#include "standin/features/Bag.h"
#include "standin/features/Mail.h"

// The activities: which run, how far each player has come with them, and what he claims.
namespace standin {
namespace {
// One course for each kind. They start at rest with a beginning time of now, so the first turnPage
// sets them all going.
struct Calendar {
  static constexpr const char* part = "activities";
  uint32_t lastId = 0;
  std::vector<Course> courses;
  explicit Calendar(Realm& realm) {
    for (const ActivityKind& kind : activityKinds())
      courses.push_back({.subType = kind.subType, .group = kind.group, .from = realm.now()});
  }
  void wire(auto& io) { io.u32(lastId).list(courses); }
};

// after holds the calendar's lastId at the time of paying, and a run counts the recharge when
// after is not below its subId. Paid with lastId 7, it counts for runs 7 and 5 but not for run 8,
// which began later.
struct Recharge {
  uint32_t day = 0, diamonds = 0;
  uint32_t after = 0;  // the last run that had begun by then
  void wire(auto& io) { io.u32(day, diamonds, after); }
};
struct ClaimMade {
  uint32_t subId = 0, id = 0, day = 0;  // day: of what begins anew each morning
  uint32_t count = 0;
  void wire(auto& io) { io.u32(subId, id, day, count); }
};
struct Deeds {
  static constexpr const char* part = "activityDeeds";
  std::vector<Recharge> recharges;
  std::vector<ClaimMade> claims;
  // told is the spending total at the last tellProgress; the tick compares with it to see whether
  // the client is behind.
  uint32_t lossRun = 0, spentBefore = 0, told = 0;  // diamonds spent until that run began
  void wire(auto& io) { io.list(recharges, claims).u32(lossRun, spentBefore, told); }
};

std::string dateOf(ServerTime time) {
  using namespace std::chrono;
  const year_month_day date{sys_days(days(Days::of(time)))};
  return StringTool::changeTxt("{0}月{1}日", static_cast<int>(static_cast<unsigned>(date.month())),
                               static_cast<int>(static_cast<unsigned>(date.day())));
}

U12801ActSubList described(const Course& course) {
  const ActivityKind& kind = *activityKind(course.subType);
  U12801ActSubList sub{.subId = course.subId,
                       .type = course.group,
                       .subType = course.subType,
                       .eTime = course.until.seconds,
                       .titleRes = kind.titleRes,
                       .timeDesc = dateOf(course.from) + " 至 " + dateOf(course.until),
                       .contDesc = kind.desc,
                       .isMail = kind.isMail};
  // Rewards are numbered from 1 by their place among the tiers; the client names one by this
  // number as rewardId, and claim takes 1 off again.
  for (const ActivityTier& tier : kind.tiers)
    sub.reward.push_back({.id = static_cast<uint32_t>(sub.reward.size()) + 1,
                          .maxNum = tier.most,
                          .contDesc = tier.desc,
                          .gain = tier.gain.list(),
                          .gainDesc = tier.gift.list()});
  return sub;
}

void tellGroups(Player& player) {
  U12800 groups{.actList = {{.id = 1,
                             .type = ActivityType::OPENTYPE,
                             .labelRes = "common/main/mainIcon/icon_Activity",
                             .titleRes = "activitys/activity_title"},
                            {.id = 2,
                             .type = ActivityType::NORMALTYPE,
                             .labelRes = "common/main/mainIcon/icon_Festival",
                             .titleRes = "activitys/activity_title2"}}};
  // The comparison serves as index: NORMALTYPE goes to the second group, any other to the first.
  // Resting courses have subId 0 and are left out.
  for (const Course& course : player.realm.state<Calendar>().courses)
    if (course.subId) groups.actList[course.group == ActivityType::NORMALTYPE].list.push_back({course.subId});
  player.send(groups);
}

void tellAll(Player& player) {
  U12801 all;
  for (const Course& course : player.realm.state<Calendar>().courses)
    if (course.subId) all.actSubList.push_back(described(course));
  player.send(all);
}

// The first call for a run notes what has been spent so far and gives 0; later calls give the
// difference. With 500 spent at the first call and 620 now, the loss is 120.
uint32_t lossOf(Player& player, const Course& course) {
  Deeds& deeds = player.state<Deeds>();
  const uint32_t spent = player.state<Spending>().diamonds;
  if (std::exchange(deeds.lossRun, course.subId) != course.subId) deeds.spentBefore = spent;
  return spent - deeds.spentBefore;
}

U12802 totals(Player& player) {
  U12802 state;
  const auto total = running(player.realm, ActivityType::TOTAL_CHARGE),
             single = running(player.realm, ActivityType::SINGLE_CHARGE);
  uint32_t today = 0;
  for (const auto& [day, diamonds, after] : player.state<Deeds>().recharges) {
    // today goes up only on recharges of this day, so just the first of them counts: 60 and then
    // 300 today leave firstCharge at 60.
    if (day == player.realm.today() && !today++) state.firstCharge = diamonds;
    if (total && after >= total->subId) state.totalCharge += diamonds;
    if (single && after >= single->subId) state.singleCharge = std::max(state.singleCharge, diamonds);
  }
  if (const Course* loss = running(player.realm, ActivityType::TOTAL_LOSS)) state.totalLoss = lossOf(player, *loss);
  return state;
}

// How often a reward has been earned.
uint32_t earned(Player& player, const Course& course, size_t index, const U12802& sums) {
  const auto& tiers = activityKind(course.subType)->tiers;
  const ActivityTier& tier = tiers[index];
  switch (course.subType) {
    case ActivityType::UPLEV: return player.record.lev >= tier.need;
    case ActivityType::DAILY_FIRST_CHARGE: return sums.firstCharge >= tier.need;
    case ActivityType::TOTAL_CHARGE: return sums.totalCharge >= tier.need;
    case ActivityType::TOTAL_LOSS: return sums.totalLoss >= tier.need;
    case ActivityType::SINGLE_CHARGE: {
      // A recharge counts only for the highest tier it reaches, so the tiers must rise. With needs
      // of 100 and 500, three recharges of 300 count for the first tier alone, and if its most is
      // 2 they earn it twice.
      const uint32_t next = index + 1 < tiers.size() ? tiers[index + 1].need : UINT32_MAX;
      const auto counts = [&](const Recharge& paid) {
        return paid.after >= course.subId && paid.diamonds >= tier.need && paid.diamonds < next;
      };
      return std::min(tier.most, static_cast<uint32_t>(std::ranges::count_if(player.state<Deeds>().recharges, counts)));
    }
    default: return 0;
  }
}

// Makes an entry with count 0 when there is none, even if the caller only wants to look. The first
// recharge of the day is kept by date, so it can be claimed again tomorrow; the others have day 0
// and last for the run. The reference points into a vector and may not outlive the next call.
ClaimMade& claimOf(Player& player, const Course& course, uint32_t id) {
  auto& claims = player.state<Deeds>().claims;
  const uint32_t today = course.subType == ActivityType::DAILY_FIRST_CHARGE ? player.realm.today() : 0;
  const auto same = [&](const ClaimMade& made) { return made.subId == course.subId && made.id == id && made.day == today; };
  const auto found = std::ranges::find_if(claims, same);
  return found == claims.end() ? claims.emplace_back(course.subId, id, today, 0) : *found;
}

void tellProgress(Player& player) {
  U12802 state = totals(player);
  for (const Course& course : player.realm.state<Calendar>().courses) {
    if (!course.subId) continue;
    for (size_t i = 0; i < activityKind(course.subType)->tiers.size(); ++i) {
      const auto id = static_cast<uint32_t>(i) + 1;
      if (const uint32_t num = earned(player, course, i, state))
        state.reward.push_back({id, course.subType, num, claimOf(player, course, id).count});
    }
  }
  player.state<Deeds>().told = player.state<Spending>().diamonds;
  player.send(state);
}

Refusal claim(Player& player, const P12805& ask, std::vector<RewardTuple>& rewards) {
  const auto& courses = player.realm.state<Calendar>().courses;
  const auto course = std::ranges::find(courses, ask.subId, &Course::subId);
  // A resting course has subId 0 as well, so a request for 0 would find it if it were not turned
  // away first.
  if (!ask.subId || course == courses.end()) return "该活动已经结束";
  const ActivityKind& kind = *activityKind(course->subType);
  if (!ask.rewardId || ask.rewardId > kind.tiers.size()) return "没有这项奖励";
  if (kind.isMail) return "奖励将在活动结束后通过邮件发放";
  const uint32_t num = earned(player, *course, ask.rewardId - 1, totals(player));
  ClaimMade& made = claimOf(player, *course, ask.rewardId);
  if (!num) return "尚未达成领取条件";
  // Some rewards can be earned more than once: with num 2 and count 1, one more claim goes
  // through.
  if (made.count >= num) return "该奖励已经领取过了";
  const ActivityTier& tier = kind.tiers[ask.rewardId - 1];
  rewards = tier.gain.list();
  // A tier without a fixed gain gives one of its gifts by lot, so it must have at least one.
  if (rewards.empty()) {
    const auto gifts = tier.gift.list();
    rewards = {gifts[player.realm.roll(static_cast<uint32_t>(gifts.size()))]};
  }
  ++made.count;
  receive(player, rewards);
  return {};
}

// What has ended makes the whole list new, what begins is only added.
void tellNews(Realm& realm, const std::vector<const Course*>& begun, bool ended) {
  if (begun.empty() && !ended) return;
  U12803 some;
  for (const Course* course : begun) some.actSubList.push_back(described(*course));
  for (Player* player : realm.playing()) {
    tellGroups(*player);
    ended ? tellAll(*player) : player->send(some);
    // For a new TOTAL_LOSS run this also sets the starting point of the player's spending, by way
    // of lossOf.
    tellProgress(*player);
  }
}

void begin(Calendar& calendar, Course& course, ServerTime now) {
  course.subId = ++calendar.lastId;
  course.from = now, course.until = {now.seconds + activityKind(course.subType)->days * Days::length};
}

// What comes by mail: to the strongest lords, or to the lords of the highest alliances, whose leaders have more of it.
void sendPrizes(Realm& realm, const Course& course) {
  const auto send = [](Player* lord, const ActivityTier& tier, const RewardText& prize) {
    if (lord)
      deliver(*lord, "活动排行奖励", StringTool::changeTxt("恭喜主公荣登{0}，特发奖励，请笑纳！", tier.desc), prize.list());
  };
  size_t place = 0;
  if (course.subType == ActivityType::FIGHT_RANK) {
    const std::vector<Player*> lords = ranked(realm);
    for (const ActivityTier& tier : activityKind(course.subType)->tiers) {
      // place runs on from tier to tier, and need is the last place of a tier: needs of 1, 3 and
      // 10 give the first lord tier 1, the next two tier 2 and places 4 to 10 tier 3.
      for (; place < std::min<size_t>(tier.need, lords.size()); ++place) send(lords[place], tier, tier.gain);
    }
  }
  if (course.subType != ActivityType::ALLIANCE) return;
  // A copy, since sorting must not change the realm's own order. Clans go by the level of their
  // first building, then by honour, and ties keep the order they had. Each tier then takes one
  // clan.
  std::vector<Clan> clans = realm.state<Clans>().all;
  std::ranges::stable_sort(clans, std::greater(),
                           [&](const Clan& clan) { return std::pair(clan.buildings.front().lev, honorOf(realm, clan)); });
  for (const ActivityTier& tier : activityKind(course.subType)->tiers) {
    if (place == clans.size()) return;
    const Clan& clan = clans[place++];
    for (const ClanMember& member : clan.members)
      send(realm.find(member.player), tier, member.post == ClanMember::leader ? tier.gain : tier.gift);
  }
}

void end(Realm& realm, Course& course) {
  sendPrizes(realm, course);
  course.subId = 0;
  // While it rests, from is the time of the next beginning.
  course.from = {realm.now().seconds + activityKind(course.subType)->rest * Days::length};
}

void turnPage(Realm& realm) {
  Calendar& calendar = realm.state<Calendar>();
  const ServerTime now = realm.now();
  std::vector<const Course*> begun;
  bool ended = false;
  for (Course& course : calendar.courses) {
    // Ending comes before beginning, so a kind with no days of rest starts its next run in the
    // same pass.
    if (course.subId && course.until <= now) end(realm, course), ended = true;
    if (!course.subId && course.from <= now) begin(calendar, course, now), begun.push_back(&course);
  }
  tellNews(realm, begun, ended);
}

std::string arrange(Realm& realm, std::istream& words) {
  std::string which, what;
  uint32_t group = 0;
  words >> which >> what >> group;
  if (what != "begin" && what != "end") throw std::invalid_argument("a kind or all, then begin or end");
  // What is due happens first, so that the command acts on the courses as they now are.
  turnPage(realm);
  Calendar& calendar = realm.state<Calendar>();
  std::vector<const Course*> begun;
  bool ended = false;
  for (Course& course : calendar.courses) {
    if (which != "all" && which != std::to_string(course.subType)) continue;
    if (what == "end") {
      if (course.subId) end(realm, course), ended = true;
    } else {
      if (group) course.group = group;
      begin(calendar, course, realm.now()), begun.push_back(&course);
    }
  }
  tellNews(realm, begun, ended);
  return std::to_string(std::ranges::count_if(calendar.courses, [](const Course& course) { return course.subId != 0; })) + " run";
}
}  // namespace

const Course* running(Realm& realm, uint32_t subType) {
  const auto& courses = realm.state<Calendar>().courses;
  const auto found = std::ranges::find(courses, subType, &Course::subType);
  return found == courses.end() || !found->subId ? nullptr : &*found;
}

void charged(Player& player, uint32_t diamonds) {
  player.state<Deeds>().recharges.push_back({player.realm.today(), diamonds, player.realm.state<Calendar>().lastId});
  tellProgress(player);
}

void features::activities() {
  on<P12800>([](Player& player) { turnPage(player.realm), tellGroups(player); });
  on<P12801>([](Player& player) { tellAll(player), tellProgress(player); });
  on<P12802>(tellProgress);
  on<P12805>([](Player& player, const P12805& ask) {
    U12805 reply{.subId = ask.subId};
    const Refusal refusal = claim(player, ask, reply.rewardList);
    reply.ret = !refusal, reply.msg = refusal ? refusal.text() : "领取成功";
    player.send(reply);
    if (!refusal) tellProgress(player);
  });
  at(Moment::day, tellProgress);
  at(Moment::raised, tellProgress);
  at(Moment::second, [](Player& player) {
    turnPage(player.realm);
    // Diamonds spent are noticed here: progress is sent again only when the total differs from the
    // one last told.
    if (player.state<Deeds>().told != player.state<Spending>().diamonds) tellProgress(player);
  });
  command("activity", "KIND|all begin|end [GROUP]: 1 welfare, 2 activities", arrange);
}
}  // namespace standin
