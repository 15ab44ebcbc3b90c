#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace standin {

// Somebody who has connected.
class Peer {
 public:
  virtual ~Peer() = default;
  virtual void received(std::string_view bytes) = 0;
  void send(std::string_view bytes) { unsent_ += bytes; }
  void hangUp() { hangsUp_ = true; }  // once everything has gone out; from now on nobody listens
  void die() { isDead_ = true; }      // as when the network goes away: the other side is told nothing, and gets no answer

 private:
  friend class Sockets;
  std::string unsent_;
  bool hangsUp_ = false, isDead_ = false;
};

// All connections of the server, on one thread and on loopback only.
class Sockets {
 public:
  using Welcome = std::function<std::unique_ptr<Peer>()>;
  Sockets() = default;
  Sockets(const Sockets&) = delete;
  ~Sockets();

  uint16_t listen(uint16_t port, Welcome welcome);  // 0: a free one. Throws std::system_error when it is taken.
  void watch(int handle, std::function<void()> ready) { doors_.push_back({handle, std::move(ready)}); }
  void turn(int patience);  // what has come and what can go; waits so many milliseconds for news

 private:
  struct Door {
    int handle;
    std::function<void()> ready;
  };
  struct Connection {
    int handle;
    std::unique_ptr<Peer> peer;
    bool saidGoodbye = false, ended = false, buried = false;
  };
  void welcome(int listener, const Welcome& welcome);
  static void flush(Connection& connection);
  static void receive(Connection& connection);
  static void bury(Connection& connection);

  std::vector<Door> doors_;
  std::vector<Connection> connections_;
};

}  // namespace standin
