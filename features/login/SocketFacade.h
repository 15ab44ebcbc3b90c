#pragma once
#include <string>

#include "runtime/core/Callback.h"

struct U9910;

// Tells the player when the connection to the game server is lost, refused or ended, and leads back from there.
class SocketAlertManager : public Object {
 public:
  Callback<> onLeave;  // back to the login page, from whatever the game shows

  static constexpr const char* disconnected = "主公，您与游戏服断开连接，请检查您的设备网路！";
  void registerEvent();
  void backLoginPage(const std::string& msg = disconnected);  // nothing while the player hasn't answered the last one
  void serverCloseConnect(const U9910& notice);

 private:
  void interrupt(const std::string& msg, bool again);
  void confirmConnectClose();
  void confirmReconnection();
};

struct SocketFacade {
  static inline SocketAlertManager socketAlert;
};
