#pragma once
#include <string>

// The login of this run. What the game server is told of it stands in the system record too.
class LoginInfoVo {
 public:
  std::string usePwd, sessionId, serverName;
  std::string host;  // the game server's address where a role last entered

  const std::string& useName() const { return useName_; }
  void setUseName(const std::string& name);
  int32_t serverId() const { return serverId_; }  // 0: none chosen yet
  void setServerId(int32_t id);

  bool isDevice() const;  // logged in as this device, without a password
  void flush() const;     // remembers it for the next start

 private:
  std::string useName_;
  int32_t serverId_ = 0;
};
