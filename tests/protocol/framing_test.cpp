#include <gtest/gtest.h>

#include "game/protocol/CommandCollector.h"
#include "game/protocol/FramePrinter.h"
#include "game/protocol/Framing.h"

namespace {
using namespace std::string_literals;

// What the pieces of a stream bring, refusals and all.
std::string received(std::initializer_list<std::string_view> pieces) {
  FrameSplitter splitter;
  std::string log;
  for (std::string_view piece : pieces) {
    splitter.add(piece);
    while (const auto frame = splitter.next()) {
      const auto [message, fault] = CommandCollector::decode('U', *frame);
      log += (message ? std::to_string(message->commandId()) + toJson(*message) : fault) + "; ";
    }
  }
  return log + (splitter.broken() ? "broken" : "");
}
}  // namespace

TEST(Framing, GivesTheSameHoweverTheBytesArrive) {
  const std::string level = "\0\0\0\x06\x27\x11\0\0\0\x19"s;
  const std::string stream =
      level + level + "\0\0\0\0"s + "\0\0\0\x01\x27"s + "\0\0\0\x03\x01\x01\x01"s + "\0\0\0\x05\x27\x11\0\0\0"s + level;
  const std::string expected =
      "10001[25]; 10001[25]; too short for a command id; command Id : 257 not found!; "
      "U10001 ends before its last field; 10001[25]; ";
  const std::string_view bytes = stream;
  for (size_t cut = 0; cut <= bytes.size(); ++cut) {
    EXPECT_EQ(received({bytes.substr(0, cut), bytes.substr(cut)}), expected) << cut;
  }
}

TEST(Framing, TakesFramesUpTo16MiB) {
  FrameSplitter splitter;
  splitter.add("\x01\0\0\0"s);
  const std::string piece(64, 'a');
  for (size_t size = 0; size < FrameSplitter::longest; size += piece.size()) {
    ASSERT_FALSE(splitter.next());
    splitter.add(piece);
  }
  EXPECT_EQ(splitter.next()->size(), FrameSplitter::longest);
  EXPECT_EQ(received({"\x01\0\0\x01"s, "\0\0\0\x06\x27\x11\0\0\0\x19"s}), "broken");
}

TEST(Framing, SendsSoMuchASecond) {
  SendBudget budget;
  const auto sent = [&](Milliseconds now, size_t size, int messages) {
    int count = 0;
    while (count < messages && budget.allows(now)) budget.spend(size), ++count;
    return count;
  };
  EXPECT_EQ(sent(5000, 6, 600), 500);
  EXPECT_EQ(sent(5999, 6, 1), 0);
  EXPECT_EQ(sent(6000, 9990, 1), 1);
  EXPECT_EQ(sent(6001, 200, 2), 1);
  EXPECT_EQ(sent(7000, 200, 60), 50);
}
