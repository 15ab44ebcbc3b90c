#pragma once
#include "tests/support/Client.h"
#include "tests/support/TestFiles.h"
#include "tests/support/TestServer.h"

// The whole game with the sample art, and in it a lord who has played for long. What a feature has to show him stands in a file
// of its own in tests/world/:
//
//   const World::Part mail{[](World& world) {
//     world.tell("mail 12");                                // a line of the stand-in server's console
//     world.opens(WindowName::MAILSEND_VIEW, MailTo{"刘备"});  // with such data; again for each other kind
//   }};
class World : public Client {
 public:
  struct Part {
    Part(void (*fill)(World&)) { parts().push_back(fill); }
  };
  void tell(const std::string& line);
  void opens(const std::string& window, Value data) { openings_[window].push_back(std::move(data)); }
  void leaves(const std::string& window) { openings_[window]; }  // that can't be opened by itself

 protected:
  static void SetUpTestSuite();
  static void TearDownTestSuite();
  void SetUp() override;
  void TearDown() override;

  std::vector<Value> openings(const std::string& window) const;

 private:
  static std::vector<void (*)(World&)>& parts();
  static inline std::optional<TestServer> server_;
  static inline std::optional<TestFiles> files_;
  std::map<std::string, std::vector<Value>> openings_;
};
