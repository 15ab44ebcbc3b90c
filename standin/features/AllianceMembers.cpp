#include <algorithm>

#include "game/core/StringTool.h"
#include "game/tables/Alliance.h"
#include "game/tables/TypeCodes.h"
#include "standin/Features.h"
#include "standin/features/Technology.h"
#include "standin/features/Typed.h"

// Who belongs to which alliance, who leads it, and on what terms others come in.
namespace standin {
namespace {
constexpr int64_t price = 10000;  // silver
constexpr size_t mostDeputies = 2, mostListed = 12;
constexpr uint32_t answerTime = 5;  // seconds that leaders take whom nobody plays

// The alliances that want a player who is in none.
struct Invitations {
  static constexpr const char* part = "clanInvitations";
  struct From {
    ClanId clan;
    U10805Mq entry;
    void wire(auto& io) { io.part(clan, entry); }
  };
  std::vector<From> all;
  void wire(auto& io) { io.list(all); }
};

void tellOwn(Player& player) {
  U10800 summary;
  if (Clan* clan = clanOf(player))
    summary.clan = clan->id, summary.name = clan->name, summary.post = clan->find(player.record.player)->post;
  player.send(summary);
  U10805 invitations;
  for (const auto& from : player.state<Invitations>().all) invitations.mq.push_back(from.entry);
  if (!summary.clan && !invitations.mq.empty()) player.send(invitations);
}

void describe(Player& player, const P10830& ask) {
  U10830 details;
  Clan* clan = player.realm.state<Clans>().find(ask.clan);
  if (!clan) return player.send(details);
  details.clan = clan->id, details.name = clan->name, details.desc = clan->desc;
  details.applyType = clan->applyType, details.condHonor = clan->condHonor;
  details.honor = std::min(honorOf(player.realm, *clan), 65535u);
  details.totalDonate = clan->given, details.coin = clan->coin, details.feat = clan->feat, details.troops = clan->troops;
  for (const ClanMember& member : clan->members) {
    Player* lord = player.realm.find(member.player);
    if (!lord) continue;
    const U10801Members is = recordOf(*lord, member);
    details.members.push_back({is.player, is.name, is.post, is.lev, is.honor, is.donate, is.donated, member.contribution});
  }
  player.send(details);
}

template <class Reply>
void list(Player& player, auto fits) {
  Reply reply;
  for (const Clan& clan : player.realm.state<Clans>().all) {
    if (reply.clanList.size() == mostListed || !fits(clan)) continue;
    Player* leader = player.realm.find(clan.head().player);
    reply.clanList.push_back({.clan = clan.id,
                              .name = clan.name,
                              .lev = clan.buildings.front().lev,
                              .leaderName = leader ? leader->record.name : "",
                              .applyType = clan.applyType,
                              .memberNum = static_cast<uint32_t>(clan.members.size()),
                              .honor = honorOf(player.realm, clan)});
  }
  player.send(reply);
}

void create(Player& player, const P10810& ask) {
  const auto fault = [&]() -> Refusal {
    const auto& all = player.realm.state<Clans>().all;
    if (clanOf(player)) return "您已经有联盟了";
    if (!canBeName(ask.name) || StringTool::getStringBytesLength(ask.name) > 14 || ask.applyType > 2) return "联盟名称不合规范";
    if (isTooLong(ask.desc, longestLine)) return tooLong;
    if (std::ranges::find(all, ask.name, &Clan::name) != all.end()) return "该联盟名称已被使用";
    return player.pay({{GoodsType::COIN, price}});
  }();
  player.answer<U10810>(fault, "创建联盟成功");
  if (!fault) found(player, ask);
}

Refusal mayEnter(Player& lord, const Clan* clan) {
  if (clanOf(lord)) return "您已经有联盟了";
  if (!clan) return "没有此联盟";
  if (clan->members.size() >= Clan::mostMembers) return "该联盟人数已满";
  return {};
}

void join(Player& player, const P10815& ask) {
  Clan* clan = player.realm.state<Clans>().find(ask.clan);
  Refusal fault = mayEnter(player, clan);
  if (!fault && clan->applyType == 2) fault = "该联盟拒绝所有申请";
  if (!fault && player.record.honor < clan->condHonor) fault = "您的声望没有达到该联盟的要求";
  if (!fault && std::ranges::any_of(clan->board, [&](const U10805Mq& entry) {
        return entry.type == asksToJoin && entry.player == player.record.player;
      }))
    fault = "您已经申请过了，请耐心等待";
  player.answer<U10815>(fault, !fault && clan->applyType ? "申请已提交，请等待盟主同意" : "加入联盟成功");
  if (!fault) apply(player, *clan);
}

// Of who asks to come in, or of one whom an alliance wants.
Refusal settle(Player& player, const P10809& ask) {
  const bool accepts = ask.actionId == 1;
  if (ask.mqType == invites) {
    auto& invitations = player.state<Invitations>().all;
    const auto found = std::ranges::find(invitations, ask.mqId, [](const auto& from) { return from.entry.id; });
    if (found == invitations.end()) return "该邀请已经失效";
    Clan* clan = player.realm.state<Clans>().find(found->clan);
    player.send(U10806{.delList = {{ask.mqId}}});
    invitations.erase(found);
    if (!accepts) return {};
    if (const Refusal fault = mayEnter(player, clan)) return fault;
    invitations.clear();
    enter(player, *clan);
    return {};
  }
  Clan* clan = clanOf(player);
  if (!clan || clan->find(player.record.player)->post < ClanMember::deputy) return "只有副盟主或盟主才能处理申请";
  const auto entry = std::ranges::find(clan->board, ask.mqId, &U10805Mq::id);
  if (entry == clan->board.end() || entry->type != asksToJoin) return "该申请已经失效";
  Player* lord = player.realm.find(entry->player);
  takeOff(player.realm, *clan, ask.mqId);
  if (!accepts) return {};
  if (!lord || clanOf(*lord)) return "对方已经加入了其他联盟";
  if (clan->members.size() >= Clan::mostMembers) return "联盟人数已满";
  enter(*lord, *clan);
  return {};
}

void quit(Player& player) {
  const bool belongs = clanOf(player);
  player.answer<U10812>(belongs ? "" : "您没有加入联盟", "您已退出联盟");
  if (belongs) leave(player, "离开了联盟");
}

// What only he can do who stands higher than whom it is about.
Refusal mayRule(Player& player, const PlayerId& whom, uint32_t post) {
  Clan* clan = clanOf(player);
  const ClanMember *self = clan ? clan->find(player.record.player) : nullptr, *other = clan ? clan->find(whom) : nullptr;
  if (!self || !other || whom == player.record.player) return "对方不是您的盟友";
  return self->post < post || self->post <= other->post ? "您没有这个权限" : "";
}

Refusal crown(Player& player, const P10820& ask) {
  if (const Refusal fault = mayRule(player, ask.player, ClanMember::leader)) return fault;
  Clan& clan = *clanOf(player);
  clan.find(player.record.player)->post = ClanMember::member;
  clan.find(ask.player)->post = ClanMember::leader;
  tellMembers(player.realm, clan, {player.record.player, ask.player});
  return {};
}

Refusal appoint(Player& player, const P10821& ask) {
  if (const Refusal fault = mayRule(player, ask.player, ClanMember::leader)) return fault;
  Clan& clan = *clanOf(player);
  ClanMember& other = *clan.find(ask.player);
  const bool serves = other.post == ClanMember::deputy;
  if (!serves &&
      std::ranges::count(clan.members, uint32_t{ClanMember::deputy}, &ClanMember::post) >= static_cast<int64_t>(mostDeputies))
    return "副盟主人数已满";
  other.post = serves ? ClanMember::member : ClanMember::deputy;
  tellMembers(player.realm, clan, {ask.player});
  return {};
}

void expel(Player& player, const P10825& ask) {
  const Refusal fault = mayRule(player, ask.player, ClanMember::deputy);
  player.answer<U10825>(fault, "已将该成员移出联盟");
  Player* lord = player.realm.find(ask.player);
  if (!fault && lord) leave(*lord, "被移出了联盟");
}

void setTerms(Player& player, const P10813& ask) {
  Clan* clan = clanOf(player);
  if (!clan) return;
  if (clan->find(player.record.player)->post >= ClanMember::deputy && ask.applyType <= 2 &&
      !isTooLong(ask.desc, longestManifesto))
    clan->applyType = ask.applyType, clan->desc = ask.desc, clan->condHonor = ask.condHonor;
  tell(player.realm, *clan, U10813{.applyType = clan->applyType, .desc = clan->desc, .condHonor = clan->condHonor});
}

void askIn(Player& player, const P10816& ask) {
  Clan* clan = clanOf(player);
  Player* lord = player.realm.find(ask.player);
  Refusal fault;
  if (!clan || clan->find(player.record.player)->post < ClanMember::deputy) fault = "您没有这个权限";
  if (!fault && !lord) fault = "没有此玩家";
  if (!fault && clanOf(*lord)) fault = "对方已经有联盟了";
  if (!fault && clan->members.size() >= Clan::mostMembers) fault = "联盟人数已满";
  player.answer<U10816>(fault, "邀请已发出");
  if (!fault) invite(*lord, player);
}

void rank(Player& player) {
  U10860 ranking;
  if (const Clan* clan = clanOf(player)) {
    for (const ClanMember& member : clan->members) {
      const Player* lord = player.realm.find(member.player);
      if (!lord) continue;
      const U10000& is = lord->record;
      ranking.rankList.push_back({is.player, is.name, is.lev, is.fight, is.honor, clan->id, clan->name, member.given});
    }
  }
  player.send(ranking);
}

// Leaders whom nobody plays take in who asks.
void second(Player& player) {
  if (!player.state<Membership>().asks) return;
  for (Clan& clan : player.realm.state<Clans>().all) {
    const auto entry = std::ranges::find_if(clan.board, [&](const U10805Mq& one) {
      return one.type == asksToJoin && one.player == player.record.player && player.realm.now() - one.ts >= answerTime;
    });
    const Player* leader = player.realm.find(clan.head().player);
    if (entry != clan.board.end() && leader && !leader->isPlayed()) return enter(player, clan);
  }
}

void live(Player& lord) {
  Realm& realm = lord.realm;
  Clan* clan = clanOf(lord);
  if (!clan) {
    std::vector<Clan>& all = realm.state<Clans>().all;
    if (lord.record.lev < 10 || all.empty() || realm.roll(4)) return;
    Clan& wanted = all[realm.roll(static_cast<uint32_t>(all.size()))];
    if (!mayEnter(lord, &wanted) && wanted.applyType < 2 && lord.record.honor >= wanted.condHonor) apply(lord, wanted);
    return;
  }
  if (realm.roll(3)) return;
  const uint32_t gift = 10 + realm.roll(lord.record.lev);
  if (clan->coin + gift > capacity(*clan, AllianceBuildType::STORAGE) / 2) return;  // the rest is for the players' gifts
  ClanMember& self = *clan->find(lord.record.player);
  self.given += gift, self.contribution += gift;
  clan->given += gift, clan->coin += gift;
  tellStores(realm, *clan);
}
}  // namespace

void apply(Player& lord, Clan& clan) {
  const Player* leader = lord.realm.find(clan.head().player);
  const bool seen = lord.isPlayed() || (leader && leader->isPlayed());  // among themselves they agree at once
  if (!clan.applyType || !seen) return enter(lord, clan);
  if (lord.isPlayed()) lord.state<Membership>().asks = 1;
  put(lord, clan, asksToJoin, "申请加入联盟");
}

void invite(Player& lord, Player& by) {
  Clan& clan = *clanOf(by);
  if (!lord.isPlayed()) return enter(lord, clan);
  const U10805Mq entry{.id = ++lord.realm.state<Clans>().lastEntry,
                       .player = by.record.player,
                       .name = by.record.name,
                       .type = invites,
                       .msg = StringTool::changeTxt("邀请您加入联盟{clan,#ffc900,{0},{1}}", clan.id.id, clan.name),
                       .ts = lord.realm.now()};
  lord.state<Invitations>().all.push_back({clan.id, entry});
  lord.send(U10805{.mq = {entry}});
}

void features::alliances() {
  on<P10800>(tellOwn), on<P10830>(describe);
  on<P10831>([](Player& player, const P10831& ask) {
    list<U10831>(player,
                 [&](const Clan& clan) { return !ask.clanName.empty() && clan.name.find(ask.clanName) != clan.name.npos; });
  });
  on<P10832>([](Player& player, const P10832& ask) {
    list<U10832>(player, [&](const Clan& clan) {
      return clan.applyType < 2 && clan.condHonor <= ask.honor && clan.members.size() < Clan::mostMembers;
    });
  });
  on<P10810>(create), on<P10815>(join), on<P10812>(quit), on<P10813>(setTerms), on<P10816>(askIn), on<P10825>(expel);
  on<P10809>([](Player& player, const P10809& ask) { player.answer<U10809>(settle(player, ask), "处理成功"); });
  on<P10820>([](Player& player, const P10820& ask) { player.answer<U10820>(crown(player, ask), "盟主已移交"); });
  on<P10821>([](Player& player, const P10821& ask) { player.answer<U10821>(appoint(player, ask), "职位已变更"); });
  on<P10860>(rank);
  at(Moment::second, second), at(Moment::lives, live);
  at(Moment::raised, [](Player& player) {
    if (Clan* clan = player.isPlayed() ? clanOf(player) : nullptr) tellMembers(player.realm, *clan, {player.record.player});
  });
}
}  // namespace standin
