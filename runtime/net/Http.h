#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "runtime/core/Callback.h"
#include "runtime/core/Time.h"

struct HttpFailure {
  enum class Kind { io, refused, status } kind = Kind::io;  // refused: the certificate or the kind of address
  int status = 0;                                           // what the server answered, 0 when it didn't
  std::string text;
};

// Http::send({.url = url, .done = {this, &Loader::loaded}, .failed = {this, &Loader::failed}});
// Every request ends in one call of `done` or `failed`, in a later turn of the loop; one whose listeners are gone is dropped.
struct HttpRequest {
  std::string url;
  std::vector<std::pair<std::string, std::string>> form;  // with a form or a body it is a POST
  std::optional<std::string> body;
  Callback<const std::string&> done;  // the bytes of the reply
  Callback<const HttpFailure&> failed;
  Callback<size_t, size_t> progress;  // bytes that came, of how many (0: not known)
  Milliseconds patience = 30000;      // how long nothing at all may happen, or no more than a trickle
  size_t most = 1 << 20;              // bytes of the reply
};

namespace Http {
void send(HttpRequest request);
void cancel(const Callback<const std::string&>& done);              // every request that would report there
bool isWebAddress(const std::string& url);                          // a sound http or https address
bool isWithin(const std::string& url, const std::string& service);  // as it will be called: the service itself, or beneath it
bool isProtected(const std::string& url);   // nobody can change what comes: by https, or from this machine
std::string escape(std::string_view text);  // for a value in an address
}  // namespace Http
