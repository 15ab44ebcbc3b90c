#pragma once
#include <sys/socket.h>
#include <future>
#include <string>
#include <string_view>
#include <vector>

#include "runtime/core/Callback.h"
#include "runtime/core/Time.h"

// One connection at a time, any number one after another. All reports come in a turn of the loop; closing, connecting again
// and destroying the socket are allowed from inside each of them.
class TcpSocket : public Object {
 public:
  Callback<> onConnect;
  Callback<std::string_view> onData;
  Callback<> onClose;                         // by the other side; close() reports nothing
  Callback<int, const std::string&> onError;  // the connection failed or broke: the system's number and text

  ~TcpSocket() override { close(); }

  void connect(const std::string& host, uint16_t port, Milliseconds patience = 50000);
  void send(std::string_view bytes);  // nothing while there is no connection
  void close();
  bool connected() const { return connected_; }
  std::string remoteAddress() const;  // in digits; empty without a connection

 private:
  struct Address {
    sockaddr_storage data;
    socklen_t size;
  };
  using Addresses = std::vector<Address>;
  static Addresses resolve(const std::string& host, uint16_t port, int flags);

  void look();
  void dial(int error);
  void checkDial();
  void flush();
  void receive();
  void fail(int error);

  std::future<Addresses> lookup_;
  Addresses addresses_;  // not tried yet
  Milliseconds deadline_;
  int handle_ = -1;
  bool connected_ = false;
  std::string unsent_;
};
