/*
 * Talks to the web side of the test server: the server list, files for updates and the addresses
 * where clients post reports. Ordinary requests use fetch, while malformed ones go as raw bytes
 * over a socket, so that nothing tidies them up on the way.
 */
#include <gmock/gmock.h>
#include <filesystem>
#include <fstream>
#include <nlohmann/json.hpp>

#include "runtime/files/Zlib.h"
#include "tests/standin/TestClient.h"

namespace {
using testing::HasSubstr;
using testing::StartsWith;

// Bytes as no browser would send them, and all that comes back.
std::string say(TestServer& server, const std::string& bytes) {
  TcpSocket socket;
  std::string reply;
  bool closed = false;
  socket.onConnect = {&socket, [&] { socket.send(bytes); }};
  socket.onData = {&socket, [&](std::string_view more) { reply += more; }};
  socket.onClose = {&socket, [&] { closed = true; }};
  socket.connect("127.0.0.1", server.server.webPort());
  // The reply is whole only when the server has closed the connection. The handlers write to
  // locals, so this function must not return earlier.
  EXPECT_TRUE(turnUntil([&] { return closed; }));
  return reply;
}
}  // namespace

TEST(StandinServices, HandOutServersUpdatesAndNothingElse) {
  // The process id keeps test runs at the same time apart. The second file lies beside the served
  // folder, just where a step upwards would lead.
  const std::filesystem::path folder = testing::TempDir() + "web" + std::to_string(getpid());
  std::filesystem::create_directories(folder / "open");
  std::ofstream(folder / "open/a b.txt") << "news";
  std::ofstream(folder / "secret.txt") << "secret";
  TestServer server({.folder = folder / "open"});

  const auto servers = nlohmann::json::parse(server.fetch("/svrlist?platform=dev&media=dev"));
  ASSERT_EQ(servers.size(), 23u);
  EXPECT_EQ(servers[22]["id"], 23);
  EXPECT_EQ(servers[22]["port"], server.server.gamePort());

  EXPECT_EQ(server.fetch("/a%20b.txt?v=0.5"), "news");
  EXPECT_THAT(server.fetch("/dev/hotswap.xml"), HasSubstr("<switch>0</switch>")) << "nothing new";
  EXPECT_EQ(Zlib::inflate(server.fetch("/v1_3_1/ver.dat")), "");
  for (const char* path : {"/../secret.txt", "/%2e%2e/secret.txt", "//etc/passwd", "/", "x"})
    EXPECT_THAT(say(server, "GET " + std::string(path) + " HTTP/1.1\r\n\r\n"), StartsWith("HTTP/1.1 404")) << path;
  EXPECT_THAT(say(server, "PUT / HTTP/1.1\r\n\r\n"), StartsWith("HTTP/1.1 405"));
  // Only the announced length is too large. No body follows, so the server must answer without
  // waiting for it.
  EXPECT_THAT(say(server, "POST / HTTP/1.1\r\ncontent-length: 99999999\r\n\r\n"), StartsWith("HTTP/1.1 413"));
  // The request has no end of line; it must be refused for its size instead of being gathered
  // further.
  EXPECT_THAT(say(server, "GET /" + std::string(20000, 'a')), StartsWith("HTTP/1.1 431"));
  std::filesystem::remove_all(folder);
}

TEST(StandinServices, RememberWhatClientsReport) {
  TestServer server;
  server.fetch("/api/count.php", {{"stype", "3"}});
  // The & and + would be lost or changed if the form fields were encoded or decoded wrongly.
  server.fetch("/api/game.php", {{"data", R"({"日志信息":"a & b+c"})"}});
  server.fetch("/api/fb.php?", {{"content", "好"}});
  EXPECT_EQ(server("reports"), R"({"errors":[{"日志信息":"a & b+c"}],"feedback":[{"content":"好"}],"steps":["3"]})");
}
