/*
 * Keeps a mailbox for each player and answers the requests to list, write, delete and claim
 * letters, to mark them read, and to show another lord's card. Whatever lands in a box passes
 * through the two-argument deliver, which numbers it, counts it as unread and tells the client.
 * Gifts stay inside their letter until claim hands them over, and remove refuses a letter that
 * still holds some. The unread count belongs to the box, not to single letters, so reading clears
 * it as a whole.
 */
#include "standin/features/Mail.h"

#include <algorithm>

#include "game/protocol/Friend.h"
#include "game/protocol/Mail.h"
#include "game/protocol/Player.h"
#include "game/tables/TypeCodes.h"
#include "standin/Features.h"
#include "standin/Lords.h"
#include "standin/Realm.h"
#include "standin/battle/Records.h"
#include "standin/features/Alliances.h"
#include "standin/features/Army.h"
#include "standin/features/RankLadder.h"
#include "standin/features/Switches.h"
#include "standin/features/Typed.h"

namespace standin {
namespace {
constexpr size_t mostMails = 100;
enum { fromPlayer = 1, fromSystem };

// lastId only grows, so the id of a deleted letter isn't given out again. The pointer from find
// points into the vector and holds only until a letter is added or erased.
struct Mailbox {
  static constexpr const char* part = "mail";
  std::vector<U10900MailList> mails;
  uint32_t lastId = 0, unread = 0;
  void wire(auto& io) { io.list(mails).u32(lastId, unread); }
  U10900MailList* find(uint32_t id) {
    const auto found = std::ranges::find(mails, id, &U10900MailList::id);
    return found == mails.end() ? nullptr : &*found;
  }
};

// U10901, the default, brings news of single letters; P10900 asks for U10900 with the whole box.
// Both carry the unread count, so an empty list is enough to refresh that alone.
template <class Message = U10901>
void tell(Player& player, const std::vector<U10900MailList>& mails) {
  Message message;
  message.newCnt = player.state<Mailbox>().unread, message.mailList = mails;
  player.send(message);
}

void deliver(Player& player, U10900MailList mail) {
  Mailbox& box = player.state<Mailbox>();
  // Id and time are set here whatever the caller left in them. They and the count must be in place
  // before tell copies them into the message.
  mail.id = ++box.lastId, mail.ts = player.realm.now();
  ++box.unread;
  box.mails.push_back(mail);
  // New letters go to the end, so the first is the oldest: the 101st pushes it out.
  if (box.mails.size() > mostMails) box.mails.erase(box.mails.begin());
  tell(player, {mail});
}

U10900MailList letter(Player& from, const std::string& title, const std::string& words) {
  const U10000& lord = from.record;
  return {.player = lord.player,
          .fromName = lord.name,
          .fromHonor = std::min(lord.honor, 65535u),
          .fromClan = clanNameOf(from),
          .type = fromPlayer,
          .title = title,
          .cont = words};
}

// One whom nobody plays writes back.
uint32_t write(Player& player, const P10910& ask) {
  // Returns 1 when the letter went out and 0 for any refusal. The addressee decides with takesMail
  // whether he hears this writer.
  Player* to = player.realm.find(ask.player);
  if (!to || ask.cont.empty() || isTooLong(ask.cont, longestLetter) || isTooLong(ask.title, longestLine) ||
      !takesMail(*to, player.record.player))
    return 0;
  deliver(*to, letter(player, ask.title, ask.cont));
  // The answer goes straight to deliver and not through write, so it can't call forth another
  // answer.
  if (!to->isPlayed()) deliver(player, letter(*to, ask.title, "主公来信已阅，改日再叙！"));
  return 1;
}

void claim(Player& player, uint32_t id) {
  U10900MailList* mail = player.state<Mailbox>().find(id);
  // A claimed letter stays in the box with an empty gain, so a second claim ends here.
  if (!mail || mail->gain.empty()) return player.answer<U10913>("没有可领取的物品");
  if (const Refusal full = lacksRoom(player, {mail->gain.begin(), mail->gain.end()})) return player.answer<U10913>(full);
  // Taking the gifts out and handing them over is one step; the letter, now empty, is then sent
  // again so that the client sees it without them.
  receive(player, std::exchange(mail->gain, {}));
  const U10900MailList emptied = *mail;
  player.answer<U10913>({}, "领取成功");
  tell(player, {emptied});
}

void remove(Player& player, uint32_t id) {
  Mailbox& box = player.state<Mailbox>();
  const U10900MailList* mail = box.find(id);
  // Decided before the erasing, because mail points into the vector that erase_if rearranges.
  const bool done = mail && mail->gain.empty();
  if (done) std::erase_if(box.mails, [id](const U10900MailList& other) { return other.id == id; });
  player.send(U10911{.ret = done, .id = id});
}

U10020 cardOf(Realm& realm, const PlayerId& id) {
  U10020 card{.player = id};
  Player* lord = realm.find(id);
  // For an unknown id the card goes out with nothing but the id filled in.
  if (!lord) return card;
  const U10000& is = lord->record;
  card.name = is.name, card.lev = is.lev, card.portrait = is.portrait, card.honor = is.honor, card.fight = is.fight;
  card.vipLev = static_cast<uint32_t>(lord->lord.vipLev);
  if (const Clan* clan = clanOf(*lord)) card.clan = clan->id, card.clanName = clan->name;
  for (const U11500Army& place : armyOf(*lord).army) card.armyNum += place.cardId != 0;
  card.armyAllNum = static_cast<uint32_t>(openPlaces(*lord));
  card.racingRank = rankOnLadder(*lord);
  countBattles(*lord, card);
  return card;
}
}  // namespace

void deliver(Player& player, const std::string& title, const std::string& words, const std::vector<RewardTuple>& gain) {
  if (!player.isPlayed()) return receive(player, gain);
  U10900MailList mail{.fromName = "系统", .type = fromSystem, .title = title, .cont = words};
  mail.gain.assign(gain.begin(), gain.end());
  // Two arguments choose the deliver in the unnamed namespace, which adds id, time and count.
  deliver(player, std::move(mail));
}

void features::mail() {
  on<P10900>([](Player& player) { tell<U10900>(player, player.state<Mailbox>().mails); });
  on<P10910>([](Player& player, const P10910& ask) { player.send(U10910{.ret = write(player, ask)}); });
  on<P10911>([](Player& player, const P10911& ask) { remove(player, ask.id); });
  on<P10912>([](Player& player) {
    player.state<Mailbox>().unread = 0;
    player.send(U10912{.ret = 1});
    tell(player, {});
  });
  on<P10913>([](Player& player, const P10913& ask) { claim(player, ask.id); });
  on<P10020>([](Player& player, const P10020& ask) { player.send(cardOf(player.realm, ask.player)); });
  command("mail", "system|player [COUNT]: so many mails come, the system's with gifts", [](Player& player, std::istream& words) {
    std::string from;
    int count = 1;
    words >> from >> count;
    // Without a number count stays 1, and more than 100 letters don't come at once. When fewer
    // lords are near than letters are wanted they take turns: with three of them, five letters
    // come from 0, 1, 2, 0, 1.
    for (int i = 0; i < std::min(count, 100); ++i) {
      if (from == "player") {
        const std::vector<Player*> near = around(player, static_cast<size_t>(count));
        deliver(player,
                letter(*near.at(static_cast<size_t>(i) % near.size()), "问候", "主公近来可好？边关风紧，愿与君共守城池。"));
      } else {
        deliver(player, "开服庆典", "感谢主公的支持，薄礼请笑纳！",
                {{GoodsType::COIN, 2000}, {GoodsType::GOLD, 50}, {GoodsType::ITEM, 20001, 1, 1}});
      }
    }
    return "delivered";
  });
}

}  // namespace standin
