/*
 * Turns the byte stream of a TCP socket into messages and back. Arriving bytes go through the
 * frame splitter to dispatch, which decodes a frame and hands it to receivedHandle; send checks
 * the connection, the encoding and the budget before anything goes out. Socket errors are sorted
 * into the callbacks for a close, a refusal or a plain failure.
 */
#include "game/socket/GameSocket.h"

#include "game/report/ShowLog.h"
#include "game/socket/TraceSocket.h"
#include "runtime/core/Faults.h"

GameSocket::GameSocket() {
  socket_.onConnect = {this, &GameSocket::connected};
  socket_.onData = {this, &GameSocket::received};
  socket_.onClose = {this, [this] { onClose(); }};
  socket_.onError = {this, &GameSocket::failed};
}

bool GameSocket::connect(const std::string& host, uint16_t port) {
  if (isSocketConnected()) return false;
  traceSocket("GameSocket", "发送连接Socket");
  socket_.connect(host, port);
  return true;
}

void GameSocket::connected() {
  frames_ = {};  // what an earlier connection left
  onConnect();
}

void GameSocket::failed(int error, const std::string& text) {
  traceSocket("GameSocket", "连接错误：错误ID：", error, "错误内容：", text);
  if (error == ECONNRESET) return onClose();  // the server has gone, and left something unread
  const bool refusedHere = error == EACCES || error == EPERM;
  refusedHere ? onSecurityError() : onIoError();
}

void GameSocket::received(std::string_view bytes) {
  frames_.add(bytes);
  while (const auto frame = frames_.next()) {
    dispatch(*frame);
    // Frames still waiting are left alone then, and connected() discards them before the next
    // connection delivers anything.
    if (!isSocketConnected()) return;  // a handler has closed it
  }
  if (!frames_.broken()) return;
  // close() reports nothing, so failed() has to tell the owner. EPROTO is none of the special
  // cases there and ends in onIoError.
  close();
  failed(EPROTO, "an endless message");
}

void GameSocket::dispatch(std::string_view frame) {
  // The time since the last message in either direction, which is the time for an answer if
  // nothing came in between.
  const auto passed = static_cast<int>((Clock::now() - std::exchange(last_, Clock::now())).count);
  Message::showLog("接收数据:{0}---本次接收数据耗时:{1}豪秒", CommandCollector::idOf(frame), passed);
  const auto [message, fault] = CommandCollector::decode('U', frame);
  // A frame that can't be decoded is reported and skipped; the connection stays and the next frame
  // is read.
  message ? receivedHandle(*message) : Faults::tell(fault);
}

bool GameSocket::send(const std::optional<std::string>& frame) {
  if (!isSocketConnected()) return false;
  if (!frame) {
    Faults::tell("a message is too long to be sent");
    return false;
  }
  const uint16_t id = CommandCollector::idOf(*frame);
  if (!budget_.allows(Clock::now())) {
    Message::showFault("发送失败--" + std::to_string(id));
    traceSocket("GameSocket", "每秒发包次数超过最大包或超过最大字节，放弃此次发送", id);
    return false;
  }
  Message::showLog("--发送数据:{0}", id);
  last_ = Clock::now();
  // Spent here, past all the checks, so that a dropped message costs nothing. The size is the one
  // before withLength.
  budget_.spend(frame->size());
  socket_.send(withLength(*frame));
  return true;
}
