#pragma once
#include <chrono>
#include <future>

#include "runtime/device/Credentials.h"

// Remembers passwords beyond the client's end, in the desktop's own store. Where that is missing, locked or silent they last
// for this run.
class Keyring : public Credentials {
 public:
  explicit Keyring(std::chrono::milliseconds patience = std::chrono::seconds(1)) : patience_(patience) {}
  ~Keyring() override;
  void keep(const std::string& account, const std::string& password) override;
  std::optional<std::string> find(const std::string& account) override;

 private:
  struct Answer {
    std::optional<std::string> password;
    std::string fault;
  };
  template <class Work>
  void ask(Work work);
  std::optional<std::string> answer();

  const std::chrono::milliseconds patience_;
  std::shared_future<Answer> last_;  // the store can only be waited for: it is asked on threads, one question after the other
  bool lost_ = false;
};
