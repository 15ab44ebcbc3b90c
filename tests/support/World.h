#pragma once
#include <source_location>

#include "tests/support/Client.h"
#include "tests/support/TestFiles.h"
#include "tests/support/TestServer.h"

// The whole game with the sample art, and in it a lord who has played for long. What a feature has to show him stands in a file
// of its own in tests/world/. What can be claimed, bought or used up he has in part: that is what the next lord must not see.
//
//   const World::Part mail{[](World& world) {
//     world.tell("mail system 3");                                       // a line of the stand-in server's console
//     world.opens(WindowName::MAIL_VIEW, MailTabIndex::SYSTEM_MESSAGE);  // with such data; again for each other kind
//   }};
class World : public Client {
 public:
  struct Part {
    Part(void (*fill)(World&), std::source_location from = std::source_location::current()) { parts()[from.file_name()] = fill; }
  };
  std::string tell(const std::string& line);
  void opens(const std::string& window, Value data) { openings_[window].push_back(std::move(data)); }
  void leaves(const std::string& window) { openings_[window]; }  // that can't be opened by itself
  // What the server doesn't tell: as usual, or as large as can be.
  std::string name(const std::string& usual) const { return isLargest_ ? "WWWWWWWWWWWWWW" : usual; }
  template <class T>
  T amount(T usual) const {
    return isLargest_ ? static_cast<T>(std::min<int64_t>(4'000'000'000, std::numeric_limits<T>::max())) : usual;
  }

 protected:
  static inline int width = 1138, height = 640;  // of the device, in pixels, from the start
  static void SetUpTestSuite();
  static void TearDownTestSuite();
  void SetUp() override;
  void TearDown() override;

  void enlarge();        // everybody's name and purse, as far as they can grow
  static void enter();   // with the account's lord, or a new one
  void comeAgain();      // after the server has closed the line
  static void settle();  // until the server has answered all, and all pictures have come
  std::vector<Value> openings(const std::string& window) const;

 private:
  static std::map<std::string, void (*)(World&)>& parts();  // in the order of their files, however they were built
  static inline std::optional<TestServer> server_;
  static inline std::optional<TestFiles> files_;
  std::map<std::string, std::vector<Value>> openings_;
  bool isLargest_ = false;
};
