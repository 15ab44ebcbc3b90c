#pragma once
#include "game/protocol/CommandCollector.h"
#include "game/protocol/Framing.h"
#include "runtime/net/TcpSocket.h"

// The link to the game server: whole messages in both directions, so many a second on the way out.
class GameSocket : public Object {
 public:
  Callback<> onConnect, onClose, onIoError, onSecurityError;
  Callback<const AnyMessage&> receivedHandle;

  GameSocket();
  bool connect(const std::string& host, uint16_t port);  // false while it is connected
  void close() { socket_.close(); }                      // reports nothing
  bool isSocketConnected() const { return socket_.connected(); }
  std::string remoteAddress() const { return socket_.remoteAddress(); }

  // An encoded message. False when it is dropped: there is no connection, or too much went out within a second.
  bool send(const std::optional<std::string>& frame);
  void writeUTFBytes(std::string_view text) { socket_.send(text); }

 private:
  void connected();
  void received(std::string_view bytes);
  void failed(int error, const std::string& text);
  void dispatch(std::string_view frame);

  TcpSocket socket_;
  FrameSplitter frames_;
  SendBudget budget_;
  Milliseconds last_;  // when a message was sent or received
};
