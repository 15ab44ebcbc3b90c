/*
 * Checks how often BinaryRetryLoader asks again and what it tells in the end. The servers count
 * requests on their own thread while the test turns the Loop, hence the atomic counters. One test
 * lets connections fail at once; the other two hold the Clock and move it by hand to tell a slow
 * answer from a silent host.
 */
#include "runtime/net/BinaryRetryLoader.h"
#include "tests/runtime/net/LoopbackServer.h"

#include <gtest/gtest.h>
#include <future>

// The server hangs up as often as each case says.
TEST(BinaryRetryLoader, TellsOnlyTheLastOfTenFailures) {
  std::atomic<int> failures = 0, requests = 0;
  LoopbackServer server([&](int client) {
    LoopbackServer::readHttp(client);
    // With 9 failures the first nine requests are hung up on and the tenth gets "data"; with 99
    // none of the ten is answered.
    if (++requests > failures) LoopbackServer::write(client, "HTTP/1.1 200 OK\r\nContent-Length: 4\r\n\r\ndata");
  });
  const std::string address = "http://127.0.0.1:" + std::to_string(server.port()) + "/";
  // Address, failures, what is heard, and requests made. A file address is refused before anything
  // reaches the server, hence 0.
  const std::tuple<std::string, int, std::string, int> cases[] = {
      {address, 9, "data", 10},
      {address, 99, address + " ioError", 10},
      {"file:///etc/hostname", 0, "file:///etc/hostname securityError", 0}};
  BinaryRetryLoader loader;
  for (const auto& [url, fails, expected, tries] : cases) {
    std::string heard;
    // Set before the load, while no request of this case can be under way.
    failures = fails, requests = 0;
    loader.load(url, {&loader, [&](const std::string& bytes) { heard += bytes; }},
                {&loader, [&](const std::string& url, const std::string& type) { heard += url + " " + type; }});
    EXPECT_TRUE(turnUntil([&] { return !heard.empty(); }));
    EXPECT_EQ(heard, expected);
    EXPECT_EQ(requests, tries);
  }
  std::string heard;
  failures = 0;
  // A second load on the same loader takes the place of the first, whose receiver then hears
  // nothing.
  loader.load(address, {&loader, [&] { heard += "replaced"; }}, {});
  loader.load(address, {&loader, [&] { heard += "loaded"; }}, {});
  EXPECT_TRUE(turnUntil([&] { return !heard.empty(); }));
  EXPECT_EQ(heard, "loaded");
}

TEST(BinaryRetryLoader, TriesAgainHoweverLongTheBytesHaveCome) {
  Clock::hold();
  constexpr size_t size = 40000;
  std::atomic<int> requests = 0;
  // The two promises stop the first request before its head and again before it breaks off, so the
  // test can let time pass at each point.
  std::promise<void> begins, breaks;
  LoopbackServer server([&](int client) {
    LoopbackServer::readHttp(client);
    const bool isFirst = ++requests == 1;
    if (isFirst) begins.get_future().wait();
    // The flag counts as one, so the first answer brings 39999 of the 40000 bytes promised and the
    // second all of them.
    LoopbackServer::write(client, "HTTP/1.1 200 OK\r\nContent-Length: 40000\r\n\r\n" + std::string(size - isFirst, 'x'));
    if (isFirst) breaks.get_future().wait();
  });
  BinaryRetryLoader loader;
  size_t came = 0, loaded = 0;
  loader.load("http://127.0.0.1:" + std::to_string(server.port()) + "/",
              {&loader, [&](const std::string& bytes) { loaded = bytes.size(); }}, {}, BinaryRetryLoader::answer,
              {&loader, [&](size_t bytes) { came = bytes; }});
  EXPECT_TRUE(turnUntil([&] { return requests == 1; }));
  // Twice 11 seconds make 22, more than the 12 or so after which a silent host is given up.
  // Neither wait alone is that long, and bytes came in between.
  Clock::pass(11000);
  begins.set_value();
  // The bytes must have been noticed before the clock moves again, or both waits would count as
  // one silence.
  EXPECT_TRUE(turnUntil([&] { return came == size - 1; }));
  Clock::pass(11000);
  breaks.set_value();
  EXPECT_TRUE(turnUntil([&] { return loaded == size; }));
}

TEST(BinaryRetryLoader, AsksASilentHostOnce) {
  Clock::hold();
  std::atomic<int> requests = 0;
  LoopbackServer server([&](int client) {
    LoopbackServer::readHttp(client), ++requests;
    LoopbackServer::read(client);  // until the client hangs up
  });
  BinaryRetryLoader loader;
  std::string heard;
  loader.load("http://127.0.0.1:" + std::to_string(server.port()) + "/", {},
              {&loader, [&](const std::string&, const std::string& type) { heard += type; }});
  ASSERT_TRUE(turnUntil([&] { return requests == 1; }));
  // Nothing may be told at 11.9 seconds, and the error must come by 12.1. The request count stays
  // at 1, so silence is not tried again as a hang-up is.
  Clock::pass(11900);
  Loop::turn();
  EXPECT_EQ(heard, "");
  Clock::pass(200);
  EXPECT_TRUE(turnUntil([&] { return !heard.empty(); }));
  EXPECT_EQ(heard, "ioError");
  EXPECT_EQ(requests, 1);
}
