#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "game/protocol/Message.h"
#include "runtime/core/Geometry.h"

// Columns that are a text in the file and a list to those who read them.

// The groups between "{" and "}", each as its values between commas; blanks don't count.
std::vector<std::vector<std::string>> braceGroups(std::string_view text);

int32_t toNumber(std::string_view text);  // 0 for what is no number

struct RewardText : std::string {  // "{2,10000,0,0}, {10,19001,1,2}"
  using std::string::string;
  RewardText(std::string text) : std::string(std::move(text)) {}
  std::vector<RewardTuple> list() const;
};

struct IdText : std::string {  // "101,102"
  using std::string::string;
  IdText(std::string text) : std::string(std::move(text)) {}
  std::vector<int32_t> list() const;
};

struct PointsText : std::string {  // "10,20|30.5,40"
  using std::string::string;
  PointsText(std::string text) : std::string(std::move(text)) {}
  std::vector<Point> list() const;
};
