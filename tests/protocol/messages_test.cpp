#include <gtest/gtest.h>
#include <filesystem>
#include <fstream>
#include <random>
#include <regex>
#include <sstream>

#include "game/protocol/Chat.h"
#include "game/protocol/CommandCollector.h"
#include "game/protocol/FramePrinter.h"

namespace {
std::string printed(const std::string& line) {
  std::istringstream in(line);
  std::ostringstream out;
  printFrames(in, out);
  return out.str();
}

std::string without(std::string text, char c) {
  std::erase(text, c);
  return text;
}

// Values that use the whole width of each field, and two records in each list.
class Filler : public Fields {
  void number(uint32_t& value, int bytes) override { value = random_() >> (32 - 8 * bytes); }
  void number(int32_t& value, int bytes) override { value = static_cast<int32_t>(random_()) >> (32 - 8 * bytes); }
  void number(double& value) override { value = random_() / 64.0; }
  void text(std::string& value) override { value = "张辽" + std::to_string(random_() % 100); }
  void count(size_t& records) override { records = 2; }
  std::mt19937 random_{7};
};
}  // namespace

// Both ways at once: the bytes are read, named and written again.
TEST(Messages, StandOnTheWireAsTheServerHasThem) {
  const std::pair<std::string, std::string> layouts[] = {
      {"2710", "P10000 []"},
      {"319D 01 00000005", "P12701 [1,5]"},
      {"319E 0003 0002 000003E9 000003EA", "P12702 [3,[[1001],[1002]]]"},
      {"2783 0001 00000009 0001 00000007 0000000A", "P10115 [[[9]],[[7,10]]]"},
      {"2CED 0001 FD 0B 0001 0C 00000078", "P11501 [[[-3,11]],[[12,120]]]"},
      {"03F3 FF 0000 5F5E1000 0003 E5BCA0 0000", R"(U1011 [-1,"",1600000000,"张",""])"},
      {"2781 01 00000000 00000009 05 0002 01 03 0002 6F6B", R"(U10113 [1,0,9,5,[[1],[3]],"ok"])"},
      {"2872 0000012C 01", "U10354 [300,1]"},
      {"2922 01 03 FB 00000000 FFFFFF9C 00000000 0000 0000 0000 0000", "U10530 [1,3,-5,0,-100,0,[],[],[],[]]"},
      {"29CB 00002711 0000 0000 4018800000000000 0000", R"(U10699 [10001,"","",6.125,""])"},
      {"2B05 01 0000 00000007 0000 0102", R"(U11013 [1,"",7,"",258])"},
      {"2BC5 0001 07 01 00 01 00", "U11205 [[[7,1,0]],1,0]"},
      {"3071 00000064 00000032 0001 0001 00000007 0000 00000102 0001 61 0000000A", R"(U12401 [100,50,1,[[7,"",258,"a",10]]])"},
      {"314C 0001 00000007 0000 0102 0001 61 0003 0000000A 00000005 01", R"(U12620 [[[7,"",258,"a",3,10,5,1]]])"},
      {"3203 0001 0001 0002 0065 00000000 0000 0000 0000 0000 01 0001 0004 0001 0000 0000 0001 0A 00004E21 0001 0002",
       R"(U12803 [[[1,2,101,0,"","","","",1,[[4,1,"",[],[[10,20001,1,2]]]]]]])"},
      {"3264 0000 00000001 00000002 00000003 00000004 00000005 0006", "U12900 [[],1,2,3,4,5,6]"},
  };
  for (const auto& [spaced, values] : layouts) {
    const std::string frame = without(spaced, ' ');
    EXPECT_EQ(printed(values.substr(0, 1) + " " + frame), values + " " + frame + "\n");
  }
}

TEST(Messages, AreRefusedWithTheReason) {
  EXPECT_EQ(printed("U 03F3010000\nU 03\nU 044C\nP 044C\nU 0\nQ 2710\n\nP 271000"),
            "refused: U1011 ends before its last field\n"
            "refused: too short for a command id\n"
            "refused: U1100 ends before its last field\n"
            "refused: command Id : 1100 not found!\n"
            "refused: not U or P and a frame in hex\n"
            "refused: not U or P and a frame in hex\n"
            "refused: not U or P and a frame in hex\n"
            "P10000 [] 2710\n");
}

TEST(Messages, ComeBackEqualAndAreRefusedCutShort) {
  Filler filler;
  for (const Command& command : CommandCollector::all()) {
    const auto message = command.make();
    message->visit(filler);
    const std::string frame = *CommandCollector::encode(*message);
    const auto [decoded, fault] = CommandCollector::decode(command.direction, frame + "more");
    ASSERT_TRUE(decoded) << fault;
    EXPECT_EQ(toJson(*decoded), toJson(*message)) << command.id;
    for (size_t size = 0; size < frame.size(); ++size) {
      EXPECT_FALSE(CommandCollector::decode(command.direction, frame.substr(0, size)).message) << command.id << " of " << size;
    }
  }
}

// A message that its family does not list would be unknown to the link.
TEST(Messages, AreAllListedUnderTheirNames) {
  const std::regex declared(R"((?:struct|using) ([PU])(\d+) [:=] .*?(\d+)>.*)");
  size_t count = 0;
  for (const auto& file : std::filesystem::directory_iterator(SOURCE_FOLDER "/game/protocol")) {
    std::ifstream source(file.path());
    std::smatch found;
    for (std::string line; std::getline(source, line);) {
      if (!std::regex_match(line, found, declared)) continue;
      ++count;
      EXPECT_EQ(found[2], found[3]) << line;
      EXPECT_TRUE(CommandCollector::find(found[1].str()[0], static_cast<uint16_t>(std::stoi(found[2])))) << line;
    }
  }
  EXPECT_EQ(count, CommandCollector::all().size());
}

TEST(Messages, KeepToTheLimitsOfTheirFields) {
  using namespace std::string_literals;
  EXPECT_EQ(CommandCollector::encode(P9901{.channel = 300, .msg = "a"}), "\x26\xAD\x2C\0\1a"s);
  EXPECT_TRUE(CommandCollector::encode(P9901{.msg = std::string(65535, 'a')}));
  EXPECT_FALSE(CommandCollector::encode(P9901{.msg = std::string(65536, 'a')}));
}
