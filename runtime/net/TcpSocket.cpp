/*
 * Runs one non-blocking TCP connection from the turns of the loop. connect() registers look(),
 * which moves the attempt on a step at a time: wait for the name, dial an address, check the dial,
 * and once connected flush and receive. An address that can't be reached gives way to the next,
 * and the error of the last one tried is reported. Failure and the other side's end both go
 * through close() before the listener hears of it, so the listener finds the socket ready for
 * another connect().
 */
#include "runtime/net/TcpSocket.h"

#include <netdb.h>
#include <netinet/in.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <unistd.h>
#include <system_error>

#include "runtime/Loop.h"
#include "runtime/core/Background.h"

namespace {
constexpr size_t mostUnsent = 1 << 20;
constexpr int mostReads = 64;  // a turn, so that a flood can't hold up the frame

void tune(int handle) {
  const auto set = [&](int level, int name, int value) { setsockopt(handle, level, name, &value, sizeof value); };
  set(IPPROTO_TCP, TCP_NODELAY, 1);
  // A network that went away says nothing: ask an idle line, and don't wait a quarter of an hour for what was sent.
  set(SOL_SOCKET, SO_KEEPALIVE, 1);
  set(IPPROTO_TCP, TCP_KEEPIDLE, 30);
  set(IPPROTO_TCP, TCP_KEEPINTVL, 10);
  set(IPPROTO_TCP, TCP_USER_TIMEOUT, 30000);
}
}  // namespace

TcpSocket::Addresses TcpSocket::resolve(const std::string& host, uint16_t port, int flags) {
  addrinfo hints{.ai_flags = flags, .ai_socktype = SOCK_STREAM}, *found = nullptr;
  Addresses addresses;
  if (getaddrinfo(host.c_str(), std::to_string(port).c_str(), &hints, &found)) return addresses;
  for (const addrinfo* entry = found; entry; entry = entry->ai_next) {
    addresses.push_back({{}, entry->ai_addrlen});
    std::memcpy(&addresses.back().data, entry->ai_addr, entry->ai_addrlen);
  }
  freeaddrinfo(found);
  return addresses;
}

void TcpSocket::connect(const std::string& host, uint16_t port, Milliseconds patience) {
  close();
  // One deadline covers the lookup and all the addresses after it; a new dial doesn't renew it.
  deadline_ = Clock::now() + patience;
  // An address in digits is parsed here without asking a name server. Any other name but localhost
  // gives an empty list, and the lookup that may take long goes to the background.
  addresses_ = resolve(host, port, host == "localhost" ? 0 : AI_NUMERICHOST);
  if (addresses_.empty()) lookup_ = Background::run([=] { return resolve(host, port, 0); });
  Loop::arrivals().add({this, &TcpSocket::look});
}

void TcpSocket::close() {
  Loop::arrivals().remove({this, &TcpSocket::look});
  if (handle_ >= 0) ::close(std::exchange(handle_, -1));
  connected_ = false;
  lookup_ = {};
  unsent_.clear();
}

void TcpSocket::send(std::string_view bytes) {
  if (!connected_) return;
  unsent_ += bytes;
  flush();
}

std::string TcpSocket::remoteAddress() const {
  sockaddr_storage address;
  socklen_t size = sizeof address;
  char digits[NI_MAXHOST];
  auto* peer = reinterpret_cast<sockaddr*>(&address);
  if (!connected_ || getpeername(handle_, peer, &size)) return {};
  return getnameinfo(peer, size, digits, sizeof digits, nullptr, 0, NI_NUMERICHOST) ? "" : digits;
}

void TcpSocket::look() {
  if (connected_) {
    flush();
    unsent_.size() > mostUnsent ? fail(ETIMEDOUT) : receive();
  } else if (handle_ >= 0) {
    checkDial();
  } else if (!lookup_.valid() || Background::ready(lookup_)) {
    // get() leaves the future invalid. Without a lookup the addresses are those that connect()
    // found itself.
    if (lookup_.valid()) addresses_ = lookup_.get();
    dial(EHOSTUNREACH);
  } else if (Clock::now() >= deadline_) {
    fail(ETIMEDOUT);
  }
}

// `error` is reported when no address is left to try.
void TcpSocket::dial(int error) {
  // Each address leaves the list before it is tried, so when checkDial() calls again after a
  // failure, the walk goes on with the next one.
  while (!addresses_.empty()) {
    const Address to = addresses_.front();
    addresses_.erase(addresses_.begin());
    handle_ = socket(to.data.ss_family, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
    // A non-blocking connect normally answers EINPROGRESS: the handle is then kept, and
    // checkDial() learns the outcome in a later turn.
    if (handle_ >= 0 && (!::connect(handle_, reinterpret_cast<const sockaddr*>(&to.data), to.size) || errno == EINPROGRESS))
      return;
    error = errno;
    if (handle_ >= 0) ::close(std::exchange(handle_, -1));
  }
  fail(error);
}

void TcpSocket::checkDial() {
  pollfd answer{handle_, POLLOUT, 0};
  if (!poll(&answer, 1, 0)) {
    if (Clock::now() >= deadline_) fail(ETIMEDOUT);
    return;
  }
  int error = 0;
  socklen_t size = sizeof error;
  // The handle turns writable when the attempt is over, whether it succeeded or not; only SO_ERROR
  // tells which.
  getsockopt(handle_, SOL_SOCKET, SO_ERROR, &error, &size);
  if (error) {
    ::close(std::exchange(handle_, -1));
    return dial(error);
  }
  tune(handle_);
  connected_ = true;
  onConnect();
}

// What fails here is found, and reported, by the next receive().
void TcpSocket::flush() {
  // A full kernel buffer gives -1 and ends the loop; the rest stays queued until look() comes
  // again. Without MSG_NOSIGNAL, writing to a broken connection would raise SIGPIPE and end the
  // process.
  ssize_t sent = 0;
  while (!unsent_.empty() && (sent = ::send(handle_, unsent_.data(), unsent_.size(), MSG_NOSIGNAL)) > 0) unsent_.erase(0, sent);
}

void TcpSocket::receive() {
  const WeakRef<TcpSocket> self(this);
  char bytes[1 << 16];
  for (int i = 0; i < mostReads; ++i) {
    const ssize_t size = recv(handle_, bytes, sizeof bytes, 0);
    if (size < 0) {
      if (errno != EAGAIN && errno != EINTR) fail(errno);
      return;
    }
    if (!size) {
      close();
      return onClose();
    }
    onData({bytes, static_cast<size_t>(size)});
    // The listener may have destroyed the socket, so `self` is asked before any member. After a
    // close() or a new connect() inside it, connected_ is false, and nothing is read from the
    // wrong handle.
    if (!self || !connected_) return;
  }
}

void TcpSocket::fail(int error) {
  close();
  onError(error, std::system_category().message(error));
}
