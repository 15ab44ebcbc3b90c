#pragma once
#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>
#include <atomic>
#include <chrono>
#include <functional>
#include <string>
#include <thread>

#include "runtime/Loop.h"

// Turns the loop until `there` holds; false when that takes unreasonably long.
inline bool turnUntil(const std::function<bool()>& there) {
  using namespace std::chrono;
  // A round is charged 50 ms at most, so the ten seconds last for at least 200 rounds even if the
  // process was suspended meanwhile.
  steady_clock::duration left = 10s;
  while (!there()) {
    const auto start = steady_clock::now();
    if (left < 0s) return false;
    Loop::turn();
    std::this_thread::yield();
    left -= std::min<steady_clock::duration>(steady_clock::now() - start, 50ms);  // the machine may have stood still
  }
  return true;
}

// Hands each connection in turn to `serve`, on a thread of its own. Reads give up after a while, so that it always ends.
class LoopbackServer {
 public:
  // The port is left zero, so the system picks a free one, and getsockname() reads it back before
  // the thread starts.
  explicit LoopbackServer(std::function<void(int)> serve, int waiting = 16)
      : listener_(socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0)) {
    sockaddr_in address{.sin_family = AF_INET, .sin_addr = {htonl(INADDR_LOOPBACK)}};
    socklen_t size = sizeof address;
    bind(listener_, reinterpret_cast<sockaddr*>(&address), size);
    listen(listener_, waiting);
    getsockname(listener_, reinterpret_cast<sockaddr*>(&address), &size);
    port_ = ntohs(address.sin_port);
    thread_ = std::thread([this, serve = std::move(serve)] {
      for (int client; (client = accept(listener_, nullptr, nullptr)) >= 0; ::close(client)) {
        const timeval patience{5, 0};
        setsockopt(client, SOL_SOCKET, SO_RCVTIMEO, &patience, sizeof patience);
        serve(client);
      }
    });
  }
  // The shutdown makes a blocked accept() fail, which ends the thread's loop. The descriptor is
  // closed after the join, so that the thread can't use a number given out anew.
  ~LoopbackServer() {
    shutdown(listener_, SHUT_RDWR);
    thread_.join();
    ::close(listener_);
  }

  uint16_t port() const { return port_; }

  static std::string read(int client, size_t most = 65536) {
    std::string bytes(most, 0);
    // An error gives -1, which becomes an empty string, just like a closed connection.
    bytes.resize(std::max<ssize_t>(0, recv(client, bytes.data(), most, 0)));
    return bytes;
  }
  static std::string readHttp(int client) {
    std::string request;
    const auto complete = [&] {
      // Without a Content-Length in the head the request ends at the blank line; with a length of
      // 5 it needs head + 4 + 5 bytes.
      const size_t head = request.find("\r\n\r\n"), length = request.find("Content-Length: ");
      return head < request.size() && (length > head || request.size() >= head + 4 + std::stoul(request.substr(length + 16)));
    };
    while (!complete()) {
      const std::string more = read(client);
      if (more.empty()) break;
      request += more;
    }
    return request;
  }
  // A client that has hung up gives an error here instead of a SIGPIPE that would end the test.
  static void write(int client, const std::string& bytes) { send(client, bytes.data(), bytes.size(), MSG_NOSIGNAL); }

 private:
  int listener_;
  uint16_t port_ = 0;
  std::thread thread_;
};
