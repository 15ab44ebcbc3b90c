/*
 * Carries the login exchange over the game socket, then goes on applying level, fight, VIP and
 * time messages. Each accepted answer leads to the next request: U1100 asks for the roles, U1101
 * creates a role or enters with the first, U1105 asks for the roles again, and U1110 asks for the
 * player. A timer watches over the wait until U10000 brings the record. The results go into the
 * shared systemVo, playerVo and ServerClock, which later handlers and submit read.
 */
#include "features/login/InitSocketCmd.h"

#include "features/login/LoginMsg.h"
#include "features/login/SocketFacade.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/core/ServerClock.h"
#include "game/platform/AneFace.h"
#include "game/platform/PlatformConsts.h"
#include "game/platform/SdkFacade.h"
#include "game/protocol/Login.h"
#include "game/protocol/Player.h"
#include "game/protocol/Vip.h"
#include "game/socket/GameSocketManager.h"
#include "game/sound/GameSoundManager.h"
#include "game/ui/GetAssetsManager.h"
#include "game/window/LoadingWindow.h"
#include "game/window/LoginAlert.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Common.h"

namespace {
constexpr Milliseconds patience = 15000;  // with each answer on the way into the game

SystemVo& systemVo() { return GameManager::systemVo; }
PlayerVo& playerVo() { return GameManager::playerVo; }

// A refusal leads back to the login page.
template <class Reply>
bool accepted(const Reply& reply) {
  // A ret of 0 is a refusal. The caller must stop on false, because the way back to the login page
  // has already been taken.
  if (reply.ret == 0) SocketFacade::socketAlert.backLoginPage(reply.msg);
  return reply.ret != 0;
}

// A plain function, so that awaitAnswer and answered name the same handler when they set and clear
// the timer.
void giveUp() { SocketFacade::socketAlert.backLoginPage(); }

template <class Request>
void ask(const Request& request) {
  // Only requests on the way into the game go through here; P10090 and P1199 are sent directly,
  // without timer or loading window.
  InitSocketCmd::awaitAnswer();
  LoadingWindow::open();
  App::socket.send(request);
}

// Requests that say which device they come from.
template <class Request>
Request fromDevice() {
  Request request;
  request.deviceId = AneFace::getDeviceId();
  request.device = AneFace::getDeviceName();
  request.clientVer = systemVo().clientVersion;
  return request;
}

// Runs again after U1105, so that a new role is entered by the same path as an old one.
void askRoles() {
  P1101 request;
  request.account = systemVo().account;
  request.platform = systemVo().platform();
  request.platformMedia = PlatformConsts::platformMedia;
  ask(request);
}

// Sent without asking the player anything; if the record then arrives without a name, onPlayer
// opens the creation view.
void createRole() {
  auto request = fromDevice<P1105>();
  request.nickname = systemVo().nickName;
  request.client = SystemVo::clientType;
  request.platMedia = PlatformConsts::platformMedia;
  ask(request);
}

void enter(const U1101RoleList& role) {
  auto request = fromDevice<P1110>();
  request.player = role.player;
  ask(request);
}

void tick() { ++ServerClock::now.seconds; }

// The server's time replaces the local count, and tick carries it on by one second every 1000 ms
// until the next time message.
void setClock(ServerTime time) {
  ServerClock::now = time;
  App::timer.doLoop(1000, tick);
}

void onAccount(const U1011& reply) {
  if (!accepted(reply)) return;
  setClock(reply.ts);  // what comes with the role is told by it
  systemVo().ts = static_cast<int32_t>(reply.ts.seconds);
  systemVo().account = reply.account;
  SdkFacade::sdkArgs = reply.extra;
}

void onReady(const U1100& reply) {
  if (accepted(reply)) askRoles();
}

void onRoles(const U1101& reply) {
  if (!accepted(reply)) return;
  systemVo().account = reply.account;
  // Further roles in the list are ignored. With an empty list, the answer to createRole leads back
  // here with the new role.
  reply.roleList.empty() ? createRole() : enter(reply.roleList.front());
}

void onRoleCreated(const U1105& reply) {
  if (accepted(reply)) askRoles();
}

void onEntered(const U1110& reply) {
  if (!accepted(reply)) return;
  App::socket.loggedIn();
  LoginAlert::close();
  App::isLoginWindow = false;
  // The timer set here is the last one on the way in; onPlayer clears it.
  ask(P10000());
  App::socket.send(P10090());
  App::gameBus.sendMsg(LoginMsg::CLOSE_LOGIN_BG_VIEW);  // and the pages before it
}

void onPlayer(const U10000& record) {
  InitSocketCmd::answered();
  LoadingWindow::close();
  // The record's platform and zone replace those set at login. This and the concat below must come
  // before submit, which reads zoneId and the player's values.
  systemVo().setPlatform(record.player.platform);
  systemVo().zoneId = static_cast<int32_t>(record.player.srvId);
  playerVo().concat(record);
  if (record.name.empty()) {
    GameSoundManager::getInstance().playBgSound();
    WindowManager::openWindow(WindowName::CREATION_ROLE_VIEW);  // which starts the game itself
  } else {
    WindowManager::closeWindow(WindowName::CREATION_ROLE_VIEW);  // the name was taken, but the answer lost on its way
    App::gameBus.sendMsg(GameEvent::GAME_START);
  }
  InitSocketCmd::submit("enterServer");
  SdkFacade::sdkCalls->showFloatButton();
  AneFace::pubStatisticsLogin(systemVo().account, systemVo().regionalName, PlatformConsts::isChannelUser());
}

void onLevel(const U10001& message) {
  LoadingWindow::close();
  // Compared before concat overwrites the old level. A message that repeats the known level causes
  // neither CITY_UPGRADE nor a second "levelUp" report.
  if (static_cast<int32_t>(message.lev) == playerVo()->level) return;
  playerVo().concat(message);
  App::gameBus.sendMsg(GameEvent::CITY_UPGRADE);
  InitSocketCmd::submit("levelUp");
}

void onFight(const U10003& message) {
  // The difference needs the old value, so it is taken before concat: from 1200 to 1500 it shows
  // 300. At level 1 nothing is shown.
  if (playerVo()->level > 1) GetAssetsManager::showFight(message.fight - playerVo()->fight);
  playerVo().concat(message);
}

void onVip(const U11400& message) {
  // Gives the two values the names under which the player's record keeps them; in U10001 the name
  // lev stands for the player's own level.
  struct {
    uint32_t vipLev, chargeMoGold;
  } const values{message.lev, message.gold};
  playerVo().concat(values);
}

// Serves U1198 and U1199 alike, and answers both with a P1199 that carries the same time back.
void onTime(const U1198& message) {
  setClock(message.time);
  App::socket.send(P1199{.time = message.time});
}
}  // namespace

void InitSocketCmd::registerCmd() {
  GameSocketManager& socket = App::socket;
  socket.addCMD<U1011>(onAccount);
  socket.addCMD<U1100>(onReady);
  socket.addCMD<U1101>(onRoles);
  socket.addCMD<U1105>(onRoleCreated);
  socket.addCMD<U1110>(onEntered);
  socket.addCMD<U1198>(onTime);
  socket.addCMD<U1199>(onTime);
  socket.addCMD<U9910>([](const U9910& notice) { SocketFacade::socketAlert.serverCloseConnect(notice); });
  socket.addCMD<U10000>(onPlayer);
  socket.addCMD<U10001>(onLevel);
  socket.addCMD<U10002>([](const U10002& message) { playerVo().concat(message); });
  socket.addCMD<U10003>(onFight);
  socket.addCMD<U10090>([](const U10090& message) { systemVo().isMerge = message.isMerge != 0; });
  socket.addCMD<U11400>(onVip);
}

void InitSocketCmd::awaitAnswer() { App::timer.doOnce(patience, giveUp); }
void InitSocketCmd::answered() { App::timer.clearTimer(giveUp); }

// Reports playerVo and systemVo as they stand at the call, so new values have to be merged first,
// as onLevel does.
void InitSocketCmd::submit(const std::string& occasion) {
  const PlayerVo::Values& player = *playerVo();
  SdkFacade::sdkCalls->submitExtendData(occasion, {.serverId = systemVo().zoneId,
                                                   .serverName = systemVo().regionalName,
                                                   .roleId = player.playerID,
                                                   .roleName = player.playerName,
                                                   .grade = player.level,
                                                   .balance = player.goldNum,
                                                   .vipLev = player.vipLev});
}
