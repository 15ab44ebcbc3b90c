/*
 * Checks that the log window shows earlier lines, returns to unlocked when put away and starts
 * afresh when full.
 */
#include "features/debug/LogWindow.h"
#include "tests/support/Client.h"

using TestersLog = Client;

TEST_F(TestersLog, BeginsAnewWhenFullAndUnlocksWhenPutAway) {
  LogWindow::keep("said before there was a window");
  const auto log = make<LogWindow>();
  screen->stage().add(log);
  EXPECT_TRUE(shows("said before there was a window"));
  tap("锁屏");
  EXPECT_TRUE(shows("解屏"));
  log->removeFromParent();
  screen->stage().add(log);
  EXPECT_TRUE(shows("锁屏"));

  int lines = 0;
  // Ends when the line just added is itself no longer shown; the limit of 1000 stops a window that
  // doesn't clear.
  do {
    log->addChatData("line " + std::to_string(++lines));
  } while (lines < 1000 && shows("line " + std::to_string(lines)));
  EXPECT_GT(lines, 200);
  EXPECT_LT(lines, 400) << "the line that is too much goes with the others";
  log->removeFromParent();
}
