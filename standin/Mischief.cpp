/*
 * Spoils requests on demand and notes what was ordered and refused. `meddles` sees a request
 * first; where it returns true, the request is dealt with. What to do stands in `Mischief::next`,
 * set by the console or by `chance`, and is used up by one request. Delayed frames wait in `late`
 * until `answerLate`, run at `Moment::second`, hands them to the link. Neither state has a `wire`,
 * so all this ends with the server.
 */
#include "standin/Mischief.h"

#include "game/protocol/FramePrinter.h"
#include "standin/Features.h"

// A server as the client fears it.
namespace standin {
namespace {

struct Late {
  ServerTime until;
  std::string frame;
};

struct Mischief {
  static constexpr const char* part = "mischief";
  std::string next;  // what becomes of the next request
  uint32_t seconds = 0;
  uint32_t ret = 0;  // of a refusal
  std::string reason;
  uint32_t oneIn = 0;      // of so many something happens to one, by chance
  std::vector<Late> late;  // behind one that is, all wait: a server deals with a player's requests in order
  std::string orders;      // that have come since somebody asked for them
  std::string inFull;      // with what they say
};

struct Refusals {
  static constexpr const char* part = "refusals";
  std::string told;  // since somebody asked for them
};

// Answered by news that can't say no.
constexpr uint16_t neverRefused[] = {9921, 10813, 11605, 11606, 11803, 12910, 12920};

void chance(Player& player, Mischief& mischief) {
  if (!mischief.oneIn || player.realm.roll(mischief.oneIn)) return;
  constexpr const char* all[] = {"refuse", "drop", "delay"};
  constexpr uint32_t noes[] = {0, 2, 255};
  mischief.next = all[player.realm.roll(3)], mischief.seconds = 1 + player.realm.roll(12);
  mischief.ret = noes[player.realm.roll(3)], mischief.reason = "请稍后再试";
}

void answerLate(Player& player) {
  // Taken out whole first: a frame not yet due goes back into the list, in the old order, and
  // whatever `answer` sets off can add to it without upsetting this loop. One that falls due while
  // he is away is dropped.
  std::vector<Late> waiting = std::exchange(player.state<Mischief>().late, {});
  for (Late& late : waiting) {
    if (late.until > player.realm.now()) player.state<Mischief>().late.push_back(std::move(late));
    else if (player.link) player.link->answer(late.frame);
  }
}
}  // namespace

bool meddles(Player& player, const AnyMessage& request, std::string_view frame) {
  Mischief& mischief = player.state<Mischief>();
  // It takes the last one's time, so that nothing overtakes. That holds for mere questions too,
  // and these requests neither use up `next` nor show among the orders.
  if (!mischief.late.empty()) return mischief.late.push_back({mischief.late.back().until, std::string(frame)}), true;
  const Command* reply = CommandCollector::find('U', request.commandId());
  const auto refusal = reply ? reply->make() : nullptr;
  // A trial on a reply made just for this: `refuse` tells whether its kind can say no at all. The
  // real reason is written over it below.
  const bool refusable = refusal && refusal->refuse(0, "");
  if (!refusable && std::ranges::find(neverRefused, request.commandId()) == std::end(neverRefused)) return false;  // it only asks
  const std::string id = (mischief.orders.empty() ? "" : " ") + std::to_string(request.commandId());
  mischief.orders += id, mischief.inFull += id + toJson(*CommandCollector::decode('P', frame).message);
  // What the console has set goes before chance, and is emptied on the next line so that it
  // strikes once.
  if (mischief.next.empty()) chance(player, mischief);
  const std::string what = std::exchange(mischief.next, "");
  if (what == "refuse" && refusable) {
    refusal->refuse(mischief.ret, mischief.reason);
    player.link->sendFrame(CommandCollector::encode(*refusal));
  }
  if (what == "delay") mischief.late.push_back({{player.realm.now().seconds + mischief.seconds}, std::string(frame)});
  // For `drop` this is all there is: true, and nothing sent.
  return !what.empty();
}

std::function<void(const std::string&)>& overheard() {
  // Empty until somebody puts a function in; calling an empty one throws, so look before the call.
  static std::function<void(const std::string&)> ear;
  return ear;
}

void Player::noteRefusal(uint16_t command, const std::string& why) const {
  std::string& all = realm.state<Refusals>().told;
  all += (all.empty() ? "" : "; ") + std::to_string(command) + " " + why;
}

void features::mischief() {
  // What came over an old link isn't answered over a new one.
  at(Moment::entering, [](Player& player) { player.state<Mischief>().late.clear(); });
  at(Moment::second, answerLate);
  command("next", "answer|refuse [TEXT]|drop|delay SECONDS: what becomes of the next request that can be refused",
          [](Player& player, std::istream& words) -> std::string {
            Mischief& mischief = player.state<Mischief>();
            std::string what;
            words >> what;
            if (what == "answer") return mischief.next.clear(), "as ever";
            if (what != "refuse" && what != "drop" && what != "delay") return "answer, refuse, drop or delay";
            if (what == "delay" && !(words >> mischief.seconds)) return "seconds are needed";
            // Cleared first, since `getline` leaves an old reason, perhaps one of `chance`, when
            // nothing follows.
            mischief.reason.clear(), mischief.ret = 0;
            std::getline(words >> std::ws, mischief.reason);
            if (mischief.reason.empty()) mischief.reason = "请稍后再试";
            mischief.next = what;
            return "the next request: " + what;
          });
  command("orders", "[in full]: what has been asked for since the last time, but for mere questions",
          [](Player& player, std::istream& words) {
            Mischief& mischief = player.state<Mischief>();
            // Both start anew, whichever is shown.
            const std::string orders = std::exchange(mischief.orders, ""), inFull = std::exchange(mischief.inFull, "");
            std::string how;
            return orders.empty() ? "none" : words >> how ? inFull : orders;
          });
  command("refusals", "what the server has said no to since the last time", [](Player& player, std::istream&) {
    const std::string told = std::exchange(player.realm.state<Refusals>().told, "");
    return told.empty() ? "none" : told;
  });
  command("hostile", "N: of so many requests one is refused, lost or late; 0 ends it", [](Player& player, std::istream& words) {
    uint32_t oneIn = 0;
    words >> oneIn;
    player.state<Mischief>().oneIn = oneIn;
    return oneIn ? "one in " + std::to_string(oneIn) : std::string("friendly");
  });
}
}  // namespace standin
