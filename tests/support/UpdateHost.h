/*
 * Serves files from memory over HTTP, for tests of the updating. Requests are answered on the
 * server's thread while the test calls put and asked on its own, so files_ and asked_ are touched
 * under mutex_ alone. A path is noted before it is looked up, so asked also tells of those
 * answered with 404.
 */
#pragma once
#include <map>
#include <mutex>

#include "runtime/files/Zlib.h"
#include "tests/runtime/net/LoopbackServer.h"

// The paths and versions of an update host's "ver.dat".
inline std::string versionList(const std::vector<std::pair<std::string, std::string>>& versions) {
  std::string bytes;
  for (const auto& [path, version] : versions) {
    // Each text follows its length in two bytes, the higher first. That one is zero here, so a
    // text may have up to 255 bytes: "a.png" becomes 00 05 and its five letters.
    for (const std::string& text : {path, version}) bytes += std::string{'\0', static_cast<char>(text.size())} + text;
  }
  return Zlib::deflate(bytes);
}

// Hands out files by their paths, and remembers which were asked for.
class UpdateHost {
 public:
  explicit UpdateHost(std::map<std::string, std::string> files = {}) : files_(std::move(files)) {}

  std::string address() const { return "http://127.0.0.1:" + std::to_string(server_.port()); }
  void put(const std::string& path, std::string bytes) {
    const std::scoped_lock lock(mutex_);
    files_[path] = std::move(bytes);
  }
  std::function<void(const std::string& path)> heard;  // before the answer, on another thread
  std::vector<std::string> asked() {
    const std::scoped_lock lock(mutex_);
    return std::exchange(asked_, {});
  }

 private:
  void serve(int client) {
    const std::string request = LoopbackServer::readHttp(client);
    const size_t start = request.find(' ') + 1;
    // "GET /a.png?v=3 HTTP/1.1" gives "/a.png", so the keys of files_ begin with a slash.
    const std::string path = request.substr(start, request.find_first_of(" ?", start) - start);
    // Called before the lock is taken, so it may call put and so change this very answer.
    if (heard) heard(path);
    const std::scoped_lock lock(mutex_);
    asked_.push_back(path);
    const auto file = files_.find(path);
    if (file == files_.end()) return LoopbackServer::write(client, "HTTP/1.1 404 None\r\nContent-Length: 0\r\n\r\n");
    LoopbackServer::write(
        client, "HTTP/1.1 200 OK\r\nContent-Length: " + std::to_string(file->second.size()) + "\r\n\r\n" + file->second);
  }

  std::mutex mutex_;
  std::map<std::string, std::string> files_;
  std::vector<std::string> asked_;
  // Declared last: its thread uses the members above, which must be there before it starts and
  // until it has ended.
  LoopbackServer server_{[this](int client) { serve(client); }};
};
