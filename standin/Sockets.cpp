/*
 * Carries bytes between non-blocking sockets and their peers whenever turn() runs. A peer's send
 * only appends to its buffer; the next turn flushes it, closes the connections that have ended,
 * polls, hands incoming bytes to the peers and calls the doors that are ready. A listener is
 * itself a door, whose call accepts one connection. receive only marks a connection as ended, and
 * the next turn removes it.
 */
#include "standin/Sockets.h"

#include <linux/filter.h>
#include <netinet/in.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <system_error>

namespace standin {
namespace {
constexpr size_t mostConnections = 256;

[[noreturn]] void fail(int handle) {
  // Kept before close, which may overwrite errno.
  const int error = errno;
  ::close(handle);
  throw std::system_error(error, std::generic_category());
}
}  // namespace

Sockets::~Sockets() {
  for (Connection& connection : connections_) {
    flush(connection);
    ::close(connection.handle);
  }
  for (const Door& door : doors_) ::close(door.handle);
}

uint16_t Sockets::listen(uint16_t port, Welcome welcome) {
  const int handle = socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
  const int yes = 1;
  setsockopt(handle, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
  sockaddr_in address{.sin_family = AF_INET, .sin_port = htons(port), .sin_addr = {htonl(INADDR_LOOPBACK)}};
  socklen_t size = sizeof address;
  if (bind(handle, reinterpret_cast<sockaddr*>(&address), size) || ::listen(handle, 64)) fail(handle);
  // Reads back the port that the kernel chose when 0 was asked for.
  getsockname(handle, reinterpret_cast<sockaddr*>(&address), &size);
  watch(handle, [this, handle, welcome = std::move(welcome)] { this->welcome(handle, welcome); });
  return ntohs(address.sin_port);
}

void Sockets::welcome(int listener, const Welcome& welcome) {
  const int handle = accept4(listener, nullptr, nullptr, SOCK_NONBLOCK | SOCK_CLOEXEC);
  if (handle < 0) return;
  const int yes = 1;
  setsockopt(handle, IPPROTO_TCP, TCP_NODELAY, &yes, sizeof yes);
  // Beyond the limit a connection is still accepted, then closed; left in the queue, it would wake
  // every poll.
  if (connections_.size() < mostConnections) {
    connections_.push_back({handle, welcome()});
  } else {
    ::close(handle);
  }
}

void Sockets::turn(int patience) {
  for (Connection& connection : connections_) flush(connection);
  // close returns 0 on success, so the predicate both closes the handle and lets the entry go.
  std::erase_if(connections_, [](const Connection& connection) { return connection.ended && !::close(connection.handle); });

  std::vector<pollfd> handles;
  for (const Connection& connection : connections_) {
    // An idle socket is nearly always writable, so asking for POLLOUT without need would end each
    // wait at once.
    const bool waits = !connection.peer->unsent_.empty();
    handles.push_back({connection.handle, static_cast<short>(waits ? POLLIN | POLLOUT : POLLIN), 0});
  }
  for (const Door& door : doors_) handles.push_back({door.handle, POLLIN, 0});
  if (poll(handles.data(), handles.size(), patience) <= 0) return;

  // Doors may add connections, so the count is taken before. With 3 connections and 2 doors,
  // handles 0 to 2 are connections, 3 and 4 doors.
  const size_t known = connections_.size();
  for (size_t i = 0; i < known; ++i) {
    // Errors and hang-ups go there too, since recv tells what has happened.
    if (handles[i].revents & ~POLLOUT) receive(connections_[i]);
  }
  for (size_t i = 0; i < doors_.size(); ++i) {
    if (handles[known + i].revents) doors_[i].ready();
  }
}

// The kernel throws away whatever comes in, and so confirms none of it.
void Sockets::bury(Connection& connection) {
  sock_filter nothing{.code = BPF_RET | BPF_K, .jt = 0, .jf = 0, .k = 0};
  const sock_fprog filter{.len = 1, .filter = &nothing};
  setsockopt(connection.handle, SOL_SOCKET, SO_ATTACH_FILTER, &filter, sizeof filter);
  connection.peer->unsent_.clear();
}

void Sockets::flush(Connection& connection) {
  if (connection.peer->isDead_) {
    if (!std::exchange(connection.buried, true)) bury(connection);
    return;
  }
  std::string& unsent = connection.peer->unsent_;
  if (!unsent.empty()) {
    // MSG_NOSIGNAL turns a broken pipe into an error instead of a signal that ends the process. If
    // 60 of 100 bytes are taken, 40 stay for the next turn.
    const ssize_t sent = ::send(connection.handle, unsent.data(), unsent.size(), MSG_NOSIGNAL);
    if (sent > 0) unsent.erase(0, static_cast<size_t>(sent));
  }
  // The other side closes first: a socket closed over unread bytes takes back what was sent last.
  if (unsent.empty() && connection.peer->hangsUp_ && !std::exchange(connection.saidGoodbye, true))
    shutdown(connection.handle, SHUT_WR);
}

void Sockets::receive(Connection& connection) {
  char bytes[1 << 16];
  const ssize_t size = recv(connection.handle, bytes, sizeof bytes, 0);
  if (size > 0) {
    // Bytes for a peer that no longer listens are read and dropped, or poll would report them
    // again and again.
    if (!connection.peer->hangsUp_ && !connection.peer->isDead_) connection.peer->received({bytes, static_cast<size_t>(size)});
  } else if (!size || (errno != EAGAIN && errno != EINTR)) {
    connection.ended = true;
  }
}

}  // namespace standin
