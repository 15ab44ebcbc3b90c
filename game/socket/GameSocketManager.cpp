/*
 * Keeps the client's link to the game server: it picks an address, connects, logs in and passes
 * arriving messages to the handlers of their command. conn() starts an attempt, and an I/O error
 * leads through tryAgain back to it until the attempts are used up. The count goes back to zero on
 * loggedIn(), closeSocket() or giving up, but not when a connection is merely made. A connection
 * closed by the server is just reported through onClosed; nothing here reconnects by itself then.
 */
#include "game/socket/GameSocketManager.h"

#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/platform/AneFace.h"
#include "game/platform/PlatformConsts.h"
#include "game/protocol/Login.h"
#include "game/socket/GameSocket.h"
#include "game/socket/TraceSocket.h"

namespace {
constexpr const char* className = "GameSocketManager";

P1011 loginRequest() {
  const SystemVo& system = GameManager::systemVo;
  P1011 request;
  request.clientType = system.clientType;
  request.platform = system.platform();
  request.srvId = system.zoneId;
  request.account = system.account;
  request.accPlat = system.accPlatBind;
  request.mediaPlat = PlatformConsts::platformMedia;
  request.session = system.sessionId;
  request.extra = system.extraPlat;
  request.deviceId = AneFace::getDeviceId();
  request.device = AneFace::getDeviceName();
  request.clientVer = system.clientVersion;
  return request;
}
}  // namespace

// Never deleted, so it outlives whatever else may still use it at exit.
GameSocketManager& App::socket = *new GameSocketManager;

GameSocketManager::GameSocketManager() : link_(make<GameSocket>()) {
  link_->onConnect = {this, &GameSocketManager::connected};
  // Comes also after a broken message stream, not just when connecting fails.
  link_->onIoError = {this, &GameSocketManager::tryAgain};
  link_->onSecurityError = {this, &GameSocketManager::refused};
  link_->onClose = {this, &GameSocketManager::closed};
  link_->receivedHandle = {this, &GameSocketManager::dispatch};
}

// Defined here, where GameSocket is a complete type; the header merely declares it.
GameSocketManager::~GameSocketManager() = default;

bool GameSocketManager::isSocketConnected() const { return link_->isSocketConnected(); }
std::string GameSocketManager::remoteAddress() const { return link_->remoteAddress(); }
bool GameSocketManager::sendFrame(const std::optional<std::string>& frame) { return link_->send(frame); }

void GameSocketManager::conn() {
  // A retry from the timer that falls into this time is dropped and not counted, so conn() has to
  // be called again once the flag is cleared.
  if (isAlert) return traceSocket(className, "游戏已有弹出窗口提示，不执行连接Socket，激活时自会弹出提示");
  if (isSocketConnected()) return;
  // Reached when the tenth connection was made but lost before the login: connected() leaves the
  // count at 10.
  if (connectCount_ >= CONNECT_COUNT) return giveUp();
  ++connectCount_;
  // Must follow the increment, as the choice depends on the number of the attempt, beginning with
  // 1.
  chooseAddress();
  const SystemVo& system = GameManager::systemVo;
  traceSocket(className, "开始检测是否连接Socket, 第", connectCount_, "次检测，状态：", isSocketConnected());
  traceSocket(className, "开始第", connectCount_, "次连接Socket", system.serverIp, system.serverPort);
  link_->connect(system.serverIp, static_cast<uint16_t>(system.serverPort));
  onConnecting();
}

// Later attempts stay with what the one before has tried, or with what the enter screen sets meanwhile.
void GameSocketManager::chooseAddress() {
  const auto [host, ip1, remembered] = addresses();
  std::string& serverIp = GameManager::systemVo.serverIp;
  if (connectCount_ == 1) serverIp = host;
  // With a remembered address the attempts go host, remembered, remembered; without one they go
  // host, ip1, and the third leaves serverIp as it is.
  if (connectCount_ == 2) serverIp = remembered.empty() ? ip1 : remembered;
  if (connectCount_ == 3 && !remembered.empty()) serverIp = remembered;
}

void GameSocketManager::closeSocket() {
  // A retry still waiting in the timer would otherwise open the connection again after it was
  // closed on purpose.
  App::timer.clearTimer({this, &GameSocketManager::conn});
  connectCount_ = 0;
  link_->close();
  // The link's close() calls nobody back, so the listeners must be told here.
  App::gameBus.sendMsg(GameEvent::CONNECTION_LOST);
}

void GameSocketManager::connected() {
  traceSocket(className, "网络连接成功:", connectCount_);
  // Goes out raw, without the framing and the budget of send(), and has to precede the login
  // request.
  link_->writeUTFBytes(greeting);
  send(loginRequest());
  traceSocket(className, "连接成功，并向服务端请求角色数据");
  onConnected();
}

void GameSocketManager::tryAgain() {
  traceSocket(className, "网络连接Error, 已连接次数", connectCount_);
  App::gameBus.sendMsg(GameEvent::CONNECTION_LOST);  // the next one knows nothing of what was asked on this one
  // After attempts 1 to 9 another is scheduled; after the tenth it gives up. The cast to void
  // gives both branches the same type.
  connectCount_ < CONNECT_COUNT ? void(App::timer.doOnce(4000, {this, &GameSocketManager::conn})) : giveUp();
}

void GameSocketManager::giveUp() {
  traceSocket(className, "彻底连接失败");
  connectCount_ = 0;
  onFailed();
}

void GameSocketManager::refused() {
  traceSocket(className, "安全沙箱问题 , 已连接次数", connectCount_);
  // No retry is scheduled here, unlike after an I/O error.
  onFailed();
}

void GameSocketManager::closed() {
  traceSocket(className, "网络连接断开, 已连接次数", connectCount_);
  onClosed();
}

// One handler's fault is reported and keeps none of the others from the message.
void GameSocketManager::dispatch(const AnyMessage& message) {
  // One that is added during this round first hears the next message of the command.
  const std::vector<Handler> handlers = handlers_[message.commandId()];  // a copy: a handler may add others
  if (handlers.empty()) traceSocket(className, "没有处理协议信息:协议ID.", message.commandId());
  for (const Handler& handler : handlers) {
    try {
      handler(message);
    } catch (const std::exception& error) {
      // For command 1011 the report begins with "U1011: ".
      Faults::tell("U" + std::to_string(message.commandId()) + ": " + error.what());
    }
  }
}
