#pragma once
#include "runtime/net/Http.h"

// The bytes of a web address, tried up to ten times, but no longer than a player waits for the next byte, before the failure is
// told. A new load() takes the place of the one before.
class BinaryRetryLoader : public Object {
 public:
  using Complete = Callback<const std::string&>;                    // the bytes
  using Failed = Callback<const std::string&, const std::string&>;  // the url, and "ioError" or "securityError"

  static constexpr size_t answer = 1 << 20, download = 256 << 20;  // how many bytes it takes
  void load(std::string url, Complete onItemComplete, Failed onItemError, size_t most = answer,
            Callback<size_t, size_t> onProgress = {});
  void dispose();  // nothing is told of what is on its way

 private:
  void send();
  void onMoved(size_t came, size_t total);
  void onLoaded(const std::string& bytes);
  void onFailed(const HttpFailure& failure);

  std::string url_;
  size_t most_ = answer;
  Complete onItemComplete_;
  Failed onItemError_;
  Callback<size_t, size_t> onProgress_;
  int retryNum_ = 0;
  Milliseconds lastByte_;  // or the beginning
};
