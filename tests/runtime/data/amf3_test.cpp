#include "runtime/data/Amf3.h"

#include <gtest/gtest.h>

namespace {
std::string bytes(std::initializer_list<int> values) { return {values.begin(), values.end()}; }

std::string show(const Value& value) {
  std::string text;
  if (const Amf3Object* object = value.as<Amf3Object>()) {
    for (const auto& [name, member] : object->members) text += name + ":" + show(member) + " ";
    return object->type + "{" + text + "}";
  }
  if (value.isList()) {
    for (const Value& entry : value.list()) text += show(entry) + " ";
    return "[" + text + "]";
  }
  if (value.isNumber()) return std::to_string(value.to<double>()).substr(0, 9);
  return value.isText() ? value.to<std::string>() : "-";
}
}  // namespace

TEST(Amf3, ReadsEachKindOfValue) {
  const std::pair<std::string, const char*> cases[] = {
      {bytes({1}), "-"},
      {bytes({3}), "1.000000"},
      {bytes({4, 0x81, 0x00}), "128.00000"},
      {bytes({4, 0xFF, 0xFF, 0xFF, 0xFF}), "-1.000000"},
      {bytes({5, 0x3F, 0xF8, 0, 0, 0, 0, 0, 0}), "1.500000"},
      {bytes({8, 1, 0x40, 0, 0, 0, 0, 0, 0, 0}), "2.000000"},
      {bytes({12, 5, 'b', 'c'}), "bc"},
      // ["ab", "ab", the list itself]
      {bytes({9, 7, 1, 6, 5, 'a', 'b', 6, 0, 9, 0}), "[ab ab - ]"},
      // an array with a named member
      {bytes({9, 3, 3, 'k', 4, 1, 1, 4, 2}), "{0:2.000000 k:1.000000 }"},
      // two objects of one class, then the first again
      {bytes({9, 7, 1, 10, 0x13, 3, 'T', 3, 'x', 4, 1, 10, 1, 4, 2, 10, 2}), "[T{x:1.000000 } T{x:2.000000 } T{x:1.000000 } ]"},
      // a plain object with free members
      {bytes({10, 0x0B, 1, 3, 'x', 2, 1}), "{x:0.000000 }"},
      {bytes({13, 5, 0, 0, 0, 0, 1, 0xFF, 0xFF, 0xFF, 0xFE}), "[1.000000 -2.000000 ]"},
      {bytes({14, 3, 0, 0x80, 0, 0, 1}), "[214748364 ]"},
      {bytes({15, 3, 0, 0x3F, 0xF8, 0, 0, 0, 0, 0, 0}), "[1.500000 ]"},
      {bytes({16, 3, 0, 1, 4, 7}), "[7.000000 ]"},
      {bytes({17, 3, 0, 6, 3, 'a', 4, 1}), "[[a 1.000000 ] ]"},
  };
  for (const auto& [encoded, expected] : cases) {
    const auto value = Amf3::read(encoded);
    EXPECT_EQ(value ? show(*value) : "damaged", expected);
    for (size_t size = 0; size < encoded.size(); ++size)
      EXPECT_FALSE(Amf3::read(encoded.substr(0, size))) << expected << " cut to " << size;
  }
}

// Small files can ask for endless nesting or memory.
TEST(Amf3, RefusesWhatWouldExhaustTheClient) {
  const auto number = [](int value) { return value < 128 ? bytes({value}) : bytes({value >> 7 | 0x80, value & 0x7F}); };
  const auto list = [&](int count) { return bytes({9}) + number(count << 1 | 1) + bytes({1}); };
  const std::pair<const char*, std::function<std::string(int)>> attacks[] = {
      {"lists in lists",
       [&](int count) {
         std::string nested;
         for (int i = 0; i < count; ++i) nested += list(1);
         return nested + bytes({1});
       }},
      {"each list holds the one before",
       [&](int count) {
         std::string chained = list(count + 1) + list(0);
         for (int i = 1; i <= count; ++i) chained += list(1) + bytes({9}) + number(i << 1);
         return chained;
       }},
      {"a long text named again and again",
       [&](int count) {
         std::string repeated = list(count + 1) + bytes({6, 0xC0, 0x80, 1}) + std::string(1 << 19, 'a');
         for (int i = 0; i < count; ++i) repeated += bytes({6, 0});
         return repeated;
       }},
  };
  for (const auto& [name, attack] : attacks) {
    EXPECT_TRUE(Amf3::read(attack(50))) << name;
    EXPECT_FALSE(Amf3::read(attack(200))) << name;
  }
  EXPECT_FALSE(Amf3::read(bytes({9, 0xFF, 0xFF, 0xFF, 0xFF, 1})));  // half a billion entries
  EXPECT_FALSE(Amf3::read(bytes({10, 7, 1})));                      // written in a way that only its class knows
}

TEST(Amf3, WritesWhatItReads) {
  const Value::List list{0, 127, 128, 16383, 16384, 2097151, 2097152, 268435455, -268435456, -1, 268435456, 0.5, "好", nullptr};
  const Value map = Amf3Object{"vo.MapData", {{"assetsId", 7}, {"armyList", list}}};
  const auto read = Amf3::read(Amf3::write(map));
  ASSERT_TRUE(read);
  EXPECT_EQ(show(*read), show(map));
  EXPECT_EQ(read->as<Amf3Object>()->get("width", 11), 11);
  EXPECT_EQ(read->as<Amf3Object>()->get<int>("assetsId"), 7);
}
