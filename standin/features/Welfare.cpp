#include "game/protocol/Welfare.h"

#include <chrono>

#include "game/protocol/Activity.h"
#include "game/tables/Activity.h"
#include "game/tables/TypeCodes.h"
#include "standin/Features.h"
#include "standin/features/Bag.h"

// The month's sign-in, the notice board, gift codes and invitations.
namespace standin {
namespace {
struct SignIn {
  static constexpr const char* part = "signIn";
  uint32_t month = 0, began = 0, day = 0, count = 0;  // the calendar's month; count: how often he has been here in it
  std::vector<P11212SignList> claimed;
  void wire(auto& io) { io.u32(month, began, day, count).list(claimed); }
  bool has(uint32_t times) const { return std::ranges::count(claimed, times, &P11212SignList::signTimes); }
};
struct SignedInAnyway {  // every gift is taken as it comes
  static constexpr const char* part = "signedInAnyway";
  bool taken = false;
};

void tellSignIn(Player& player) {
  const SignIn& signIn = player.state<SignIn>();
  const bool taken = player.realm.state<SignedInAnyway>().taken;
  U11201 state{.signMonth = signIn.month};
  for (uint32_t times = signIn.count; times; --times)
    state.signList.push_back({.signTimes = times, .isAward = taken || signIn.has(times)});
  player.send(state);
}

void signInToday(Player& player) {
  SignIn& signIn = player.state<SignIn>();
  const uint32_t today = player.realm.today();
  if (std::exchange(signIn.day, today) == today) return;
  using namespace std::chrono;
  const year_month_day date{sys_days(days(today))};
  const uint32_t first = today + 1 - static_cast<unsigned>(date.day());
  if (signIn.began != first) signIn = {.month = static_cast<unsigned>(date.month()), .began = first, .day = today};
  ++signIn.count;
}

Refusal claimSignIn(Player& player, const P11212& ask) {
  SignIn& signIn = player.state<SignIn>();
  for (const auto& [times] : ask.SignList) {
    if (!times || times > signIn.count) return "还未到领取的时候";
    if (signIn.has(times) || player.realm.state<SignedInAnyway>().taken) return "该奖励已经领取过了";
    signIn.claimed.push_back({times});
    receive(player, signData.row(static_cast<int>(signIn.month), static_cast<int>(times)).reward.list());
  }
  return {};
}

struct Board {
  static constexpr const char* part = "notices";
  uint32_t posted = 0;
  std::vector<U9920Boards> notices;
  explicit Board(Realm& realm) {
    const uint32_t now = realm.now().seconds;
    post(now - 3 * 86400, "致各位主公的一封信",
         "天下大势，分久必合。感谢各位主公一路相伴！新的战役、新的武将与更多活动都在路上，愿诸位早日一统山河。");
    post(now - 86400, "新服开启公告",
         "为迎接更多主公，新服现已开启。登录七日，另有名将来投，详情请见官网。<br/><br/>"
         "<a href=\"https://www.example.com/news\" target=\"_blank\">查看新服详情</a>");
    post(now - 3600, "停机维护补偿",
         "昨夜服务器临时维护，给各位主公带来不便，深表歉意。特奉上薄礼，请在下方领取。<br/>"
         "维护内容：优化战斗回放，修复部分显示问题。",
         {{GoodsType::GOLD, 100}, {GoodsType::COIN, 20000}, {GoodsType::ITEM, 15702, 1, 1}});
  }
  void post(uint32_t time, const std::string& subject, const std::string& content, const std::vector<U9920Attach>& gift = {}) {
    notices.push_back({.nid = "n" + std::to_string(++posted),
                       .vtime = time + 30 * 86400,
                       .stime = {time},
                       .subject = subject,
                       .content = content,
                       .attach = gift});
  }
  void wire(auto& io) { io.u32(posted).list(notices); }
};
struct NoticeGifts {
  static constexpr const char* part = "noticeGifts";
  std::vector<U9923NidList> taken;
  void wire(auto& io) { io.list(taken); }
};

bool claimNotice(Player& player, const std::string& nid) {
  auto& taken = player.state<NoticeGifts>().taken;
  const auto& notices = player.realm.state<Board>().notices;
  const auto notice = std::ranges::find(notices, nid, &U9920Boards::nid);
  if (notice == notices.end() || notice->attach.empty() || std::ranges::count(taken, nid, &U9923NidList::nid)) return false;
  taken.push_back({nid});
  for (const auto& [type, term, lev, num] : notice->attach) receive(player, {{type, term, lev, num}});
  return true;
}

std::string changeBoard(Realm& realm, std::istream& words) {
  std::string subject, content;
  words >> subject;
  std::getline(words >> std::ws, content);
  Board& board = realm.state<Board>();
  if (subject != "off") {
    board.post(realm.now().seconds, subject, content, {{GoodsType::GOLD, 50}});
    for (const Player* player : realm.playing()) player->send(U9920{.boards = {board.notices.back()}});
    return board.notices.back().nid;
  }
  if (board.notices.empty()) return "none is left";
  const std::string nid = board.notices.back().nid;
  board.notices.pop_back();
  U9922 gone;
  gone.nidList = {{nid}};
  for (const Player* player : realm.playing()) player->send(gone);
  return nid + " is off";
}

constexpr struct {
  const char *code, *gift;
} codes[] = {{"SANGUO666", "{1,200,0,0},{2,20000,0,0},{8,5,0,0}"}, {"FENGHUO888", "{1,300,0,0},{10,15702,1,1}"}};
struct UsedCodes {
  static constexpr const char* part = "giftCodes";
  uint32_t used = 0;  // a bit each
  void wire(auto& io) { io.u32(used); }
};
Refusal redeem(Player& player, const std::string& code) {
  const auto found = std::ranges::find_if(codes, [&](const auto& known) { return code == known.code; });
  if (found == std::end(codes)) return "激活码不存在，请核对后重新输入";
  const uint32_t bit = 1u << (found - std::begin(codes));
  uint32_t& used = player.state<UsedCodes>().used;
  if (used & bit) return "该激活码已经使用过了";
  used |= bit;
  receive(player, RewardText(found->gift).list(), &Player::reward);
  return {};
}

struct Invitations {
  static constexpr const char* part = "invitations";
  uint32_t count = 0;
  std::string by;
  void wire(auto& io) { io.u32(count).str(by); }
};
std::string codeOf(const Player& player) {
  const PlayerId& who = player.record.player;
  return "SG" + std::to_string(who.srvId * 10000 + who.id);
}

void tellInvitations(Player& player) {
  const Invitations& state = player.state<Invitations>();
  player.send(U11210{.cnt = std::min(255u, state.count), .inviteCode = codeOf(player), .last = state.by});
}

void invited(Player& player) {
  constexpr struct {
    uint32_t friends, diamonds;
  } thanks[] = {{5, 2000}, {10, 3000}, {15, 5000}, {20, 8000}};
  const uint32_t now = ++player.state<Invitations>().count;
  for (const auto& [friends, diamonds] : thanks)
    if (now == friends) player.gain({GoodsType::GOLD, diamonds});
  tellInvitations(player);
}

Refusal enterCode(Player& player, const std::string& code) {
  Invitations& own = player.state<Invitations>();
  if (!own.by.empty()) return "您已经填写过推荐人了";
  if (code == codeOf(player)) return "推荐人不能是自己";
  for (Player* inviter : player.realm.everybody()) {
    if (codeOf(*inviter) != code) continue;
    own.by = code;
    return invited(*inviter), Refusal();
  }
  return "邀请码不存在";
}
}  // namespace

void features::welfare() {
  at(Moment::entering, signInToday);
  at(Moment::day, [](Player& player) { signInToday(player), tellSignIn(player); });
  on<P11201>(tellSignIn);
  on<P11212>([](Player& player, const P11212& ask) {
    const Refusal refusal = claimSignIn(player, ask);
    player.answer<U11212>(refusal, "领取成功");
    if (!refusal) tellSignIn(player);
  });
  command("sign", "N: the lords here have come on N days of the month; 0: whoever plays has taken every gift",
          [](Realm& realm, std::istream& words) {
            uint32_t count = 0;
            if (!(words >> count) || count > 31) throw std::invalid_argument("0 to 31 days");
            realm.state<SignedInAnyway>().taken = !count;
            for (Player* player : realm.playing()) {
              if (count) player->state<SignIn>().count = count, player->state<SignIn>().claimed.clear();
              tellSignIn(*player);
            }
            return count ? std::to_string(count) + " days" : std::string("all taken");
          });

  on<P9920>([](Player& player) { player.send(U9920{.boards = player.realm.state<Board>().notices}); });
  on<P9921>([](Player& player, const P9921& ask) { player.send(U9921{.result = claimNotice(player, ask.nid)}); });
  on<P9923>([](Player& player) {
    U9923 claimed;
    claimed.nidList = player.state<NoticeGifts>().taken;
    player.send(claimed);
  });
  command("board", "SUBJECT TEXT: posts a notice with a gift; off: takes the last one down", changeBoard);

  on<P9930>([](Player& player, const P9930& ask) {
    const Refusal refusal = redeem(player, ask.code);
    player.send(U9930{.result = !refusal, .msg = refusal ? refusal.text() : "兑换成功，奖励已发放"});
  });

  on<P11210>(tellInvitations);
  on<P11211>([](Player& player, const P11211& ask) {
    const Refusal refusal = enterCode(player, ask.inviteCode);
    player.answer<U11211>(refusal, "推荐人填写成功");
    if (!refusal) tellInvitations(player);
  });
  command("invite", "N: so many friends enter the lord's code", [](Player& player, std::istream& words) {
    uint32_t friends = 0;
    words >> friends;
    while (friends--) invited(player);
    return std::to_string(player.state<Invitations>().count) + " friends";
  });
}
}  // namespace standin
