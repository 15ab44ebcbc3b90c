#pragma once
#include "standin/Realm.h"
#include "standin/Sockets.h"

namespace standin {

// The game server and the services beside it, for any number of clients. It works only while turn() runs, so that a test can
// take turns with it.
class Server {
 public:
  explicit Server(Settings settings);  // throws std::runtime_error when a port is taken
  ~Server();
  bool save() { return realm_.save(); }  // false when the disk doesn't take it

  uint16_t webPort() const { return realm_.webPort; }
  uint16_t gamePort() const { return realm_.gamePort; }
  void watch(int handle, std::function<void()> ready) { sockets_.watch(handle, std::move(ready)); }

  void turn(int patience = 0);                   // waits so many milliseconds for news
  std::string command(const std::string& line);  // of the console, answered in one line

 private:
  uint16_t listen(uint16_t port, Sockets::Welcome welcome);

  Realm realm_;
  Sockets sockets_;
};

}  // namespace standin
