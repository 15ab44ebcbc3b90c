/*
 * Checks what TcpSocket reports and when, against servers on this machine. A Line writes the
 * reports of its socket into one string, so their order and number are compared at once. Reports
 * are made while the Loop turns, so the tests wait with turnUntil() and sometimes turn once more
 * to catch one too many. The last test holds the Clock to let a connection time out.
 */
#include <gtest/gtest.h>

#include "runtime/net/TcpSocket.h"
#include "tests/runtime/net/LoopbackServer.h"

namespace {
// The spaces are part of what is compared: "connected " has its own behind it and " closed" before
// it, so bytes stand between them unchanged.
struct Line : Object {
  Ref<TcpSocket> socket = make<TcpSocket>();
  std::string heard;
  Line() {
    socket->onConnect = {this, [this] { heard += "connected "; }};
    socket->onData = {this, [this](std::string_view bytes) { heard += bytes; }};
    socket->onClose = {this, [this] { heard += " closed"; }};
    socket->onError = {this, [this](int error) { heard += " error " + std::to_string(error); }};
  }
};

// After the second echo the handler returns and the server closes the connection, which gives the
// client its " closed".
void echoTwice(int client) {
  for (int i = 0; i < 2; ++i) LoopbackServer::write(client, LoopbackServer::read(client));
}
}  // namespace

TEST(TcpSocket, ReportsEachStepOnceAndConnectsAgain) {
  LoopbackServer server(echoTwice);
  Line line;
  // The second round uses the same socket after the server has closed it, and must go just like
  // the first.
  for (int round = 0; round < 2; ++round) {
    line.heard.clear();
    // Without a connection these bytes are dropped; were they kept, they would come back before
    // "one".
    line.socket->send("too early");
    line.socket->connect("localhost", server.port());
    ASSERT_TRUE(turnUntil([&] { return line.heard == "connected "; }));
    EXPECT_EQ(line.socket->remoteAddress(), "127.0.0.1");
    line.socket->send("one");
    ASSERT_TRUE(turnUntil([&] { return line.heard == "connected one"; }));
    line.socket->send("two");
    ASSERT_TRUE(turnUntil([&] { return line.heard == "connected onetwo closed"; }));
    EXPECT_FALSE(line.socket->connected());
    EXPECT_EQ(line.socket->remoteAddress(), "");
  }
  // One more turn, so that a second report of the close would show.
  Loop::turn();
  EXPECT_EQ(line.heard, "connected onetwo closed");
}

TEST(TcpSocket, WhatHadNotLeftIsNotForTheNextConnection) {
  LoopbackServer server(echoTwice);
  Line line;
  line.socket->connect("127.0.0.1", server.port());
  ASSERT_TRUE(turnUntil([&] { return line.socket->connected(); }));
  // This is 32 MiB, so part of it is still waiting in the socket when close() comes.
  line.socket->send(std::string(1 << 25, 'x'));  // more than any system takes at once
  line.socket->close();
  line.heard.clear();
  line.socket->connect("127.0.0.1", server.port());
  ASSERT_TRUE(turnUntil([&] { return line.socket->connected(); }));
  line.socket->send("one");
  // Waits for the first bytes beyond "connected ", whatever they are, so a leftover x would be
  // seen in the comparison.
  ASSERT_TRUE(turnUntil([&] { return line.heard.size() > std::string("connected ").size(); }));
  EXPECT_EQ(line.heard, "connected one");
}

// The first socket is closed and the second destroyed while its own onData is still running, so
// the socket must not touch itself unguarded after a report.
TEST(TcpSocket, MayBeClosedReusedAndDestroyedFromItsReports) {
  LoopbackServer server(echoTwice);
  Line closing, dying;
  // These replace the handlers that Line had set, so "connected" is not written and the first
  // thing heard is "data ".
  closing.socket->onConnect = {&closing, [&] { closing.socket->send("x"); }};
  closing.socket->onData = {&closing, [&] { closing.heard += "data ", closing.socket->close(); }};
  closing.socket->connect("127.0.0.1", server.port());
  ASSERT_TRUE(turnUntil([&] { return !closing.heard.empty(); }));
  dying.socket->onConnect = {&dying, [&] { dying.socket->send("x"); }};
  dying.socket->onData = {&dying, [&] { dying.heard += "data ", dying.socket.reset(); }};
  dying.socket->connect("127.0.0.1", server.port());
  ASSERT_TRUE(turnUntil([&] { return !dying.heard.empty(); }));
  Loop::turn();
  EXPECT_EQ(closing.heard + dying.heard, "data data ");
}

TEST(TcpSocket, SaysWhyThereIsNoConnection) {
  Clock::hold();
  // The handler stays in read() after its greeting, so the server's thread accepts nobody else for
  // up to five seconds.
  LoopbackServer busy([](int client) { LoopbackServer::write(client, "served"), LoopbackServer::read(client); }, 0);
  Line served, waiting, refused, nameless, late;  // the server has one place to wait: the third gets no answer at all
  served.socket->connect("127.0.0.1", busy.port());
  // The first must have been accepted before the second connects, or it would still take up the
  // one waiting place itself.
  ASSERT_TRUE(turnUntil([&] { return served.heard == "connected served"; }));
  waiting.socket->connect("127.0.0.1", busy.port());
  ASSERT_TRUE(turnUntil([&] { return !waiting.heard.empty(); }));
  refused.socket->connect("127.0.0.1", 1);
  nameless.socket->connect("no such name", 80);
  late.socket->connect("127.0.0.1", busy.port(), 5000);
  EXPECT_EQ(refused.heard + nameless.heard + late.heard, "") << "reports come in a turn";
  EXPECT_TRUE(turnUntil([&] { return !refused.heard.empty() && !nameless.heard.empty(); }));
  EXPECT_EQ(refused.heard, " error " + std::to_string(ECONNREFUSED));
  // A name that can't be looked up is reported as an unreachable host, not with a code of its own.
  EXPECT_EQ(nameless.heard, " error " + std::to_string(EHOSTUNREACH));
  EXPECT_EQ(late.heard, "");
  // The whole patience of 5000 ms passes at once on the held clock, and a single turn must then
  // report it.
  Clock::pass(5000);
  Loop::turn();
  EXPECT_EQ(late.heard, " error " + std::to_string(ETIMEDOUT));
}
