/*
 * Runs web requests through curl's multi interface without blocking, driven by the loop. send()
 * wraps a request in a Transfer and lists it; look() then lets curl work, ends what has finished
 * and watches the rest for silence. Both ways out of a transfer go through drop(), which takes it
 * from curl and from the list before a result is told. As listeners may send or cancel from within
 * their calls, membership in the list decides whether a transfer still counts. The address checks
 * at the end share one parser, partOf().
 */
#include "runtime/net/Http.h"

#include <curl/curl.h>
#include <csignal>

#include "runtime/Loop.h"

namespace {
constexpr double slowestLine = 2;  // bytes a millisecond, of those that are still worth waiting for

// Curl holds bare pointers to this object and to `sent`, so it must outlive its time in the multi
// handle; the list of transfers sees to that.
struct Transfer : Object {
  // `heard` reads this->request because the parameter has been moved from by then, so `request`
  // must stay declared first.
  explicit Transfer(HttpRequest request) : request(std::move(request)), heard(this->request.done || this->request.failed) {}
  ~Transfer() override { curl_easy_cleanup(handle); }

  HttpRequest request;
  const bool heard;  // somebody waited for it when it began
  CURL* handle = curl_easy_init();
  std::string sent, reply;
  size_t reported = 0;
  // No real count is -1, so the first look sees a change and sets lastMove.
  curl_off_t moved = -1;
  Milliseconds lastMove;
  const Milliseconds began = Clock::now();
};
using Transfers = std::vector<Ref<Transfer>>;

size_t take(char* bytes, size_t, size_t size, void* data) {
  auto& transfer = *static_cast<Transfer*>(data);
  // Taking fewer bytes than offered makes curl end the transfer with CURLE_WRITE_ERROR, which
  // failure() reports as too many bytes.
  if (transfer.reply.size() + size > transfer.request.most) return 0;
  transfer.reply.append(bytes, size);
  return size;
}

// The pairs a = "1 2" and b = "3" become a=1%202&b=3.
std::string encode(const HttpRequest& request) {
  std::string text;
  for (const auto& [name, value] : request.form) {
    if (!text.empty()) text += '&';
    text += Http::escape(name) + '=' + Http::escape(value);
  }
  return text;
}

// Empty both when the address can't be parsed and when it lacks the part, so callers can't tell
// the two apart.
std::string partOf(const std::string& url, CURLUPart part, unsigned flags = 0) {
  const std::unique_ptr<CURLU, decltype(&curl_url_cleanup)> parts(curl_url(), curl_url_cleanup);
  char* text = nullptr;
  if (curl_url_set(parts.get(), CURLUPART_URL, url.c_str(), 0) || curl_url_get(parts.get(), part, &text, flags)) return {};
  const std::string copy = text;
  curl_free(text);
  return copy;
}

bool isThisMachine(const std::string& url) {
  const std::string host = partOf(url, CURLUPART_HOST);
  // Digits and dots alone are required, so that a host name which merely begins with "127."
  // doesn't count.
  const bool isLoop = host.starts_with("127.") && host.find_first_not_of("0123456789.") == host.npos;
  return isLoop || host == "[::1]" || host == "localhost";
}

void prepare(Transfer& transfer) {
  const auto set = [&](CURLoption option, auto value) { curl_easy_setopt(transfer.handle, option, value); };
  const bool secure = transfer.request.url.starts_with("https:");
  set(CURLOPT_URL, transfer.request.url.c_str());
  set(CURLOPT_PROTOCOLS_STR, "http,https");
  set(CURLOPT_REDIR_PROTOCOLS_STR, secure ? "https" : "http,https");  // what began protected stays so
  set(CURLOPT_FOLLOWLOCATION, 1L);
  set(CURLOPT_MAXREDIRS, 8L);
  if (isThisMachine(transfer.request.url)) set(CURLOPT_PROXY, "");  // whatever the environment says
  set(CURLOPT_NOSIGNAL, 1L);
  set(CURLOPT_QUICK_EXIT, 1L);  // a request dropped during its name lookup doesn't wait for that
  if (const char* authorities = std::getenv("SSL_CERT_FILE")) set(CURLOPT_CAINFO, authorities);
  if (transfer.request.body || !transfer.request.form.empty()) {
    // Curl doesn't copy the post data, so the text is kept in the transfer and must not change
    // while it runs. A body goes before form fields; with neither, the request stays a GET.
    transfer.sent = transfer.request.body ? std::move(*transfer.request.body) : encode(transfer.request);
    set(CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(transfer.sent.size()));
    set(CURLOPT_POSTFIELDS, transfer.sent.c_str());
  }
  set(CURLOPT_WRITEFUNCTION, take);
  set(CURLOPT_WRITEDATA, &transfer);
  set(CURLOPT_PRIVATE, &transfer);
}

// T must be the very type curl writes for this info, long or curl_off_t, as curl fills it through
// a plain pointer.
template <class T>
T ask(const Transfer& transfer, CURLINFO info) {
  T value{};
  curl_easy_getinfo(transfer.handle, info, &value);
  return value;
}

HttpFailure failure(const Transfer& transfer, CURLcode result, int status) {
  switch (result) {
    // Curl did its part here, but the server answered with a status outside 200 to 299.
    case CURLE_OK: return {HttpFailure::Kind::status, status, "status " + std::to_string(status)};
    case CURLE_WRITE_ERROR:
      return {HttpFailure::Kind::io, status, "more than " + std::to_string(transfer.request.most) + " bytes"};
    case CURLE_PEER_FAILED_VERIFICATION:
    case CURLE_SSL_ISSUER_ERROR:
    case CURLE_SSL_CACERT_BADFILE:
    case CURLE_UNSUPPORTED_PROTOCOL: return {HttpFailure::Kind::refused, status, curl_easy_strerror(result)};
    default: return {HttpFailure::Kind::io, status, curl_easy_strerror(result)};
  }
}

class Requests : public Object {
 public:
  Requests() { std::signal(SIGPIPE, SIG_IGN); }  // a server that hangs up is a failure, not the client's end

  void add(HttpRequest request) {
    const Ref<Transfer> transfer = make<Transfer>(std::move(request));
    prepare(*transfer);
    // This only enrols the request; its bytes begin to move when look() runs.
    curl_multi_add_handle(multi_, transfer->handle);
    transfers_.push_back(transfer);
    Loop::arrivals().add({this, &Requests::look});
  }

  void cancel(const Callback<const std::string&>& done) {
    // Goes through a copy, since drop() erases from the list itself.
    for (const auto& transfer : Transfers(transfers_))
      if (transfer->request.done == done) drop(transfer);
  }

 private:
  // Listeners may start and cancel requests: each step looks at what is left.
  void look() {
    int left;
    curl_multi_perform(multi_, &left);
    while (const CURLMsg* message = curl_multi_info_read(multi_, &left)) {
      Transfer* ended = nullptr;
      curl_easy_getinfo(message->easy_handle, CURLINFO_PRIVATE, &ended);
      // The message is no longer valid once end() removes the handle, so its result is passed on
      // by value.
      end(Ref(ended), message->data.result);
    }
    for (const auto& transfer : Transfers(transfers_))
      if (waiting(transfer)) watch(transfer);
  }

  void watch(const Ref<Transfer>& transfer) {
    const HttpRequest& request = transfer->request;
    // Nobody is left to hear the result, so it is dropped without a word. A request that had no
    // listener from the start runs on.
    if (transfer->heard && !request.done && !request.failed) return drop(transfer);
    // Bytes sent, headers and reply all count, so a long upload isn't taken for silence.
    const curl_off_t moved = ask<curl_off_t>(*transfer, CURLINFO_SIZE_UPLOAD_T) + ask<long>(*transfer, CURLINFO_HEADER_SIZE) +
                             static_cast<curl_off_t>(transfer->reply.size());
    const Milliseconds now = Clock::now();
    if (std::exchange(transfer->moved, moved) != moved) transfer->lastMove = now;
    // Silence is measured from the last movement, trickling from the beginning: with a patience of
    // 12000 and 100000 bytes moved, 12000 + 100000 / 2 = 62000 milliseconds are allowed in all.
    const bool isSilent = now - transfer->lastMove > request.patience,
               trickles = now - transfer->began > request.patience + static_cast<double>(moved) / slowestLine;
    isSilent || trickles ? end(transfer, CURLE_OPERATION_TIMEDOUT) : report(*transfer);
  }

  static void report(Transfer& transfer) {
    const size_t size = transfer.reply.size();
    if (std::exchange(transfer.reported, size) == size) return;
    // Curl gives -1 for an unknown length, which listeners get as 0.
    const auto total = ask<curl_off_t>(transfer, CURLINFO_CONTENT_LENGTH_DOWNLOAD_T);
    Faults::guarded([&] { transfer.request.progress(size, total > 0 ? total : 0); });
  }

  void end(const Ref<Transfer>& transfer, CURLcode result) {
    const int status = ask<long>(*transfer, CURLINFO_RESPONSE_CODE);
    const bool good = result == CURLE_OK && status / 100 == 2;
    // The last progress is told before the result. That call may cancel the transfer, hence the
    // check that follows.
    if (good) report(*transfer);
    if (!waiting(transfer)) return;
    // Dropped before the listener is called, so a cancel() from there no longer finds it. The
    // caller's reference keeps the reply alive until the call returns.
    drop(transfer);
    good ? transfer->request.done(transfer->reply) : transfer->request.failed(failure(*transfer, result, status));
  }

  bool waiting(const Ref<Transfer>& transfer) const { return std::ranges::count(transfers_, transfer); }

  void drop(const Ref<Transfer>& transfer) {
    curl_multi_remove_handle(multi_, transfer->handle);
    std::erase(transfers_, transfer);
    // With nothing under way the loop needn't call look(); add() puts it back.
    if (transfers_.empty()) Loop::arrivals().remove({this, &Requests::look});
  }

  CURLM* multi_ = curl_multi_init();
  Transfers transfers_;
};

Requests& requests() {
  static auto* requests = new Requests;  // outlives every static that may still ask
  return *requests;
}
}  // namespace

void Http::send(HttpRequest request) { requests().add(std::move(request)); }
void Http::cancel(const Callback<const std::string&>& done) { requests().cancel(done); }

bool Http::isWebAddress(const std::string& url) {
  const std::string scheme = partOf(url, CURLUPART_SCHEME);
  return scheme == "http" || scheme == "https";
}

bool Http::isWithin(const std::string& url, const std::string& service) {
  // Scheme, user and host must agree exactly, and the port after filling in the scheme's default,
  // so https with and without :443 are the same.
  for (const CURLUPart part : {CURLUPART_SCHEME, CURLUPART_USER, CURLUPART_HOST})
    if (partOf(url, part) != partOf(service, part)) return false;
  if (partOf(url, CURLUPART_PORT, CURLU_DEFAULT_PORT) != partOf(service, CURLUPART_PORT, CURLU_DEFAULT_PORT)) return false;
  // Only the asked path is decoded, so that dots written as %2e are seen below. A "%" that remains
  // was encoded twice or stands for itself, and is turned down.
  const std::string path = partOf(url, CURLUPART_PATH, CURLU_URLDECODE), base = partOf(service, CURLUPART_PATH);
  for (const char* way : {"/..", "/./", "\\", "%"})  // what the host may still resolve to another place
    if (path.find(way) != path.npos) return false;
  // The added slash makes a base of /api take in /api/list but not /apiary. An unreadable service
  // has an empty base and contains nothing.
  return !base.empty() && (path == base || path.starts_with(base.ends_with('/') ? base : base + '/'));
}

bool Http::isProtected(const std::string& url) {
  const std::string scheme = partOf(url, CURLUPART_SCHEME);
  // Plain http passes only when it doesn't leave this machine.
  return scheme == "https" || (scheme == "http" && isThisMachine(url));
}

std::string Http::escape(std::string_view text) {
  if (text.empty()) return {};  // a length of 0 would ask for the text's end
  char* escaped = curl_easy_escape(nullptr, text.data(), static_cast<int>(text.size()));
  const std::string result = escaped;
  curl_free(escaped);
  return result;
}
