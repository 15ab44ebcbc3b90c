/*
 * Gathers one HTTP request until head and body are complete, has a registered page answer it and
 * sends the reply. received() runs for each piece that arrives and returns silently while
 * something is missing; the size limits are checked before the rest is waited for. Every reply
 * hangs up, after which the sockets pass on no more bytes, so a link replies once.
 */
#include "standin/Web.h"

#include <charconv>

#include "standin/Feature.h"

namespace standin {
namespace {
constexpr size_t longestHead = 16 << 10, longestBody = 1 << 20;
constexpr std::string_view headEnd = "\r\n\r\n";

// Turns "%41" into "A"; a percent sign without two hex digits after it, as in "%4g", stays as it
// is.
std::string decoded(std::string_view text, char plus = ' ') {
  std::string plain;
  for (size_t i = 0; i < text.size(); ++i) {
    const char *digits = text.data() + i + 1, *end = digits + 2;
    uint8_t byte = 0;
    if (text[i] == '%' && i + 2 < text.size() && std::from_chars(digits, end, byte, 16).ptr == end) {
      plain += static_cast<char>(byte);
      i += 2;
    } else {
      plain += text[i] == '+' ? plus : text[i];
    }
  }
  return plain;
}

void addValues(std::string_view pairs, std::map<std::string, std::string>& values) {
  while (!pairs.empty()) {
    const std::string_view pair = pairs.substr(0, pairs.find('&'));
    // Takes the ampersand along; the last pair has none, hence the minimum.
    pairs.remove_prefix(std::min(pairs.size(), pair.size() + 1));
    const size_t equals = std::min(pair.find('='), pair.size());
    // A name that comes again replaces the earlier value, so in a POST the form wins over the
    // query.
    values[decoded(pair.substr(0, equals))] = decoded(pair.substr(std::min(pair.size(), equals + 1)));
  }
}

// Gives 0 when the header is absent, and one more than the limit when its number can't be read, so
// that the caller refuses with 413.
size_t bodyLength(std::string_view head) {
  constexpr std::string_view name = "content-length:";
  const auto same = [](char a, char b) { return std::tolower(static_cast<unsigned char>(a)) == b; };
  const auto found = std::search(head.begin(), head.end(), name.begin(), name.end(), same);
  if (found == head.end()) return 0;
  std::string_view value = head.substr(static_cast<size_t>(found - head.begin()) + name.size());
  value.remove_prefix(std::min(value.find_first_not_of(' '), value.size()));
  size_t length = 0;
  const auto read = std::from_chars(value.data(), value.data() + value.size(), length);
  return read.ec == std::errc() ? length : longestBody + 1;
}
}  // namespace

void WebLink::received(std::string_view bytes) {
  request_ += bytes;
  const size_t head = request_.find(headEnd);
  // While the end of the head is missing, find gives npos, the largest size_t, and the minimum is
  // what has come so far.
  if (std::min(head, request_.size()) > longestHead) return reply({.status = 431});
  if (head == std::string::npos) return;
  const size_t body = bodyLength(std::string_view(request_).substr(0, head));
  if (body > longestBody) return reply({.status = 413});
  const size_t end = head + headEnd.size() + body;
  if (request_.size() < end) return;
  // Cuts off whatever follows the body, because answer() takes all that is left after the head as
  // the body.
  request_.resize(end);
  reply(answer(head));
}

WebReply WebLink::answer(size_t head) const {
  const std::string_view whole = request_, line = whole.substr(0, whole.find("\r\n"));
  const size_t space = line.find(' ');
  const std::string_view method = line.substr(0, space);
  if (method != "GET" && method != "POST") return {.status = 405};
  std::string_view address = line.substr(space + 1);
  address = address.substr(0, address.find(' '));
  const size_t query = std::min(address.find('?'), address.size());

  // In a path a plus sign stands for itself, in the values for a space.
  WebRequest request{.path = decoded(address.substr(0, query), '+')};
  addValues(address.substr(std::min(address.size(), query + 1)), request.values);
  request.body = whole.substr(head + headEnd.size());
  if (method == "POST") addValues(request.body, request.values);
  const auto& pages = registry::all<registry::Pages>();
  const auto page = pages.find(request.path);
  try {
    return (page == pages.end() ? pages.at("") : page->second)(realm_, request);
  } catch (const std::exception& error) {
    Log::warn(request.path + ": " + error.what());
    return {.status = 500};
  }
}

void WebLink::reply(const WebReply& reply) {
  send("HTTP/1.1 " + std::to_string(reply.status) + (reply.status == 200 ? " OK" : " Refused") + "\r\nContent-Type: " +
       reply.type + "\r\nContent-Length: " + std::to_string(reply.body.size()) + "\r\nConnection: close\r\n\r\n" + reply.body);
  // Only marks the link; the sockets send the whole reply before they close their side.
  hangUp();
}

}  // namespace standin
