#pragma once
#include <gtest/gtest.h>

#include "runtime/net/Http.h"
#include "sample/tables/SampleTables.h"
#include "standin/Server.h"
#include "tests/runtime/net/LoopbackServer.h"

// When a test's server begins whose answers go by the calendar.
inline constexpr ServerTime mondayMorning{1'772'416'800};

// A server that takes turns with the test, as the client's loop does with the network.
struct TestServer : Object {
  standin::Server server;
  explicit TestServer(standin::Settings settings = {}) : server((fillTables(), Clock::hold(), std::move(settings))) {
    Loop::arrivals().add({this, [this] { server.turn(); }});
  }
  std::string operator()(const std::string& line) { return server.command(line); }

  // The reply's bytes, or the text of the failure.
  std::string fetch(const std::string& path, std::vector<std::pair<std::string, std::string>> form = {}) {
    std::optional<std::string> reply;
    const Callback<const std::string&> done{this, [&](const std::string& bytes) { reply = bytes; }};
    const Callback<const HttpFailure&> failed{this, [&](const HttpFailure& failure) { reply = failure.text; }};
    Http::send({.url = "http://127.0.0.1:" + std::to_string(server.webPort()) + path,
                .form = std::move(form),
                .done = done,
                .failed = failed});
    EXPECT_TRUE(turnUntil([&] { return reply.has_value(); }));
    return reply.value_or("");
  }
};
