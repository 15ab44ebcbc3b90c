/*
 * Takes a client from login into the game, in steps that build on each other: logIn checks the
 * session and notes account, platform and server on the link, listRoles and makeRole work with
 * these, and enterGame ties the link to a player. The later steps trust only what stands on the
 * link, not what the client says about its account. Until logIn has succeeded they find no role
 * and refuse.
 */
#include "game/protocol/Login.h"
#include "standin/Features.h"
#include "standin/Lords.h"
#include "standin/services/Accounts.h"
#include "standin/services/GameServers.h"

namespace standin {
namespace {

template <class Reply>
void refuse(GameLink& link, const Refusal& why) {
  Reply reply;
  reply.msg = why;
  link.send(reply);
}
template <class Reply>
void accept(GameLink& link, Reply reply = {}) {
  reply.ret = 1;
  link.send(reply);
}

bool isOpen(uint32_t server) {
  // Servers count from 1, the list from 0. The bounds are tested first, so 0 or a number beyond
  // the list is simply not open.
  return server && server <= gameServers().size() && gameServers()[server - 1].state != GameServer::inMaintenance;
}

void logIn(GameLink& link, const P1011& ask) {
  const auto account = link.realm.state<Accounts>().find(ask.account, ask.session);
  if (!account) return refuse<U1011>(link, "登录已失效，请重新登录");
  // The text is switch and message in one: empty means open, anything else is shown to the client
  // as the reason.
  if (!link.realm.closed.empty()) return refuse<U1011>(link, link.realm.closed);
  if (!isOpen(ask.srvId)) return refuse<U1011>(link, "该服正在维护，请主公选择其他服务器！");
  // All checks lie behind, so a failed login leaves the link as it was. From here on the former
  // player, if there was one, is left before the link gets its new account.
  link.leave();
  link.account = *account;
  link.name = ask.account;
  link.platform = ask.platform;
  link.server = ask.srvId;
  U1011 reply;
  reply.ts = link.realm.now();
  reply.account = link.name;
  accept(link, std::move(reply));
  accept<U1100>(link);
}

// The roles of the account on the server that the client chose.
std::vector<Player*> roles(const GameLink& link) {
  // Without this, a link not logged in would match players whose account is empty.
  if (link.account.empty()) return {};
  return link.realm.players(
      [&](const Player& player) { return player.lord.account == link.account && player.record.player.srvId == link.server; });
}

void listRoles(GameLink& link) {
  if (link.account.empty()) return refuse<U1101>(link, "请先登录");
  U1101 reply;
  reply.account = link.name;
  reply.platform = link.platform;
  for (const Player* player : roles(link)) {
    reply.roleList.push_back({player->record.player, player->record.name});
  }
  accept(link, std::move(reply));
}

void makeRole(GameLink& link) {
  if (link.account.empty()) return refuse<U1105>(link, "请先登录");
  // One role for each account and server; the same account may have another on a different server.
  if (!roles(link).empty()) return refuse<U1105>(link, "主公在该服已有角色");
  Player& player = link.realm.newPlayer();
  // roles finds a player by account and srvId, so without these the new lord could not be listed
  // or entered.
  player.lord.account = link.account;
  player.record.player.platform = link.platform;
  player.record.player.srvId = link.server;
  accept<U1105>(link);
}

void enterGame(GameLink& link, const P1110& ask) {
  for (Player* player : roles(link)) {
    // Only the account's own roles are searched, so another's player id ends in the refusal below,
    // just like an unknown one.
    if (player->record.player != ask.player) continue;
    if (link.realm.lives()) link.realm.catchUp();  // before he asks for his reports
    player->enter(link);
    accept<U1110>(link);
    U1198 time;
    time.time = link.realm.now();
    return link.send(time);
  }
  refuse<U1110>(link, "角色不存在，请重新登录");
}
}  // namespace

void features::login() {
  on<P1011>(logIn);
  on<P1101>(listRoles);
  on<P1105>(makeRole);
  on<P1110>(enterGame);
  command("newcomer", "the next login makes a new lord", [](Player& player, std::istream&) {
    // With the account overwritten, roles no longer finds this lord, and makeRole is free to make
    // another. Closing the link forces the new login.
    player.lord.account = "nobody's", player.record.name.clear();
    player.link->close(0, "");
    return "left to himself";
  });
  on<P1199>([](GameLink&) {});  // the client's echo of the time
  on<P10000>([](Player& player) { player.send(player.record); });
  on<P10090>([](Player& player) { player.send(U10090{.isMerge = 1, .mergeList = Lords::merged()}); });
}
}  // namespace standin
