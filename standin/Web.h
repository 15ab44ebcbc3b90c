#pragma once
#include <map>
#include <string>

#include "standin/Sockets.h"

namespace standin {

class Realm;

struct WebRequest {
  std::string path;                           // without the query
  std::map<std::string, std::string> values;  // of the query and of the form
  std::string body;

  std::string value(const std::string& name) const {  // empty when there is none
    const auto found = values.find(name);
    return found == values.end() ? "" : found->second;
  }
};

struct WebReply {
  std::string body;
  std::string type = "text/plain; charset=utf-8";
  int status = 200;
};

// A connection to the HTTP services: one request, one reply.
class WebLink : public Peer {
 public:
  explicit WebLink(Realm& realm) : realm_(realm) {}

 private:
  void received(std::string_view bytes) override;
  WebReply answer(size_t head) const;
  void reply(const WebReply& reply);

  Realm& realm_;
  std::string request_;
};

}  // namespace standin
