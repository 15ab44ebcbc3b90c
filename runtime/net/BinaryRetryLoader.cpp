/*
 * Fetches one address at a time and sends the same request again after a failure, until the tries
 * or the patience run out. load() first cancels what is under way, then stores all that a repeated
 * send() needs. Each progress report sets the clock of the patience anew, while the count of tries
 * runs on.
 */
#include "runtime/net/BinaryRetryLoader.h"

namespace {
constexpr int mostTries = 10;
constexpr Milliseconds patience = 12000;  // with a host that says nothing, or nothing more
}  // namespace

void BinaryRetryLoader::load(std::string url, Complete onItemComplete, Failed onItemError, size_t most,
                             Callback<size_t, size_t> onProgress) {
  dispose();
  url_ = std::move(url);
  most_ = most;
  onItemComplete_ = std::move(onItemComplete);
  onItemError_ = std::move(onItemError);
  onProgress_ = std::move(onProgress);
  retryNum_ = 0;
  lastByte_ = Clock::now();
  send();
}

// Requests are found by their `done` callback, so this must name the same one as send().
void BinaryRetryLoader::dispose() { Http::cancel({this, &BinaryRetryLoader::onLoaded}); }

void BinaryRetryLoader::send() {
  Http::send({.url = url_,
              .done = {this, &BinaryRetryLoader::onLoaded},
              .failed = {this, &BinaryRetryLoader::onFailed},
              .progress = {this, &BinaryRetryLoader::onMoved},
              .patience = patience,
              .most = most_});
}

void BinaryRetryLoader::onMoved(size_t came, size_t total) {
  lastByte_ = Clock::now();
  // Called through a copy, as the listener may call load() and replace the member.
  const auto progress = onProgress_;
  progress(came, total);
}

void BinaryRetryLoader::onLoaded(const std::string& bytes) {
  const Complete complete = onItemComplete_;  // it may load the next file
  complete(bytes);
}

void BinaryRetryLoader::onFailed(const HttpFailure& failure) {
  // The count includes the try that just failed: the ninth failure may still send again, the tenth
  // is told.
  if (++retryNum_ < mostTries && Clock::now() - lastByte_ < patience) return send();
  const Failed failed = onItemError_;
  failed(url_, failure.kind == HttpFailure::Kind::refused ? "securityError" : "ioError");
}
