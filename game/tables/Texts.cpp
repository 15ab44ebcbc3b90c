/*
 * Turns text columns into lists. Brace groups, id lists and points all go through split, and whole
 * numbers through toNumber. Malformed input gives zeros or is dropped, without an error.
 */
#include "game/tables/Texts.h"

#include <charconv>
#include <cstdlib>

namespace {
// Empty pieces are kept: "1,,2" gives three parts, and an empty text gives one empty part.
std::vector<std::string> split(const std::string& text, char at = ',') {
  std::vector<std::string> parts;
  size_t from = 0;
  for (size_t mark; (mark = text.find(at, from)) != std::string::npos; from = mark + 1)
    parts.push_back(text.substr(from, mark - from));
  parts.push_back(text.substr(from));
  return parts;
}
}  // namespace

// Text outside braces is ignored, and a group without its closing brace is dropped. Braces don't
// nest.
std::vector<std::vector<std::string>> braceGroups(std::string_view text) {
  std::vector<std::vector<std::string>> groups;
  std::string group;
  bool inside = false;
  for (const char c : text) {
    if (c == ' ') continue;
    if (c == '{') {
      inside = true;
    } else if (c == '}') {
      inside = false;
      groups.push_back(split(group));
      group.clear();
    } else if (inside) {
      group += c;
    }
  }
  return groups;
}

int32_t toNumber(std::string_view text) {
  while (!text.empty() && text.front() == ' ') text.remove_prefix(1);
  int32_t number = 0;
  // Digits are read up to the first other character, so "12ab" gives 12. Without digits, or beyond
  // the int32_t range, number stays 0.
  std::from_chars(text.data(), text.data() + text.size(), number);
  return number;
}

std::vector<RewardTuple> RewardText::list() const {
  std::vector<RewardTuple> rewards;
  for (const auto& group : braceGroups(*this)) {
    // Missing values count as 0: "{2,500}" becomes {2, 500, 0, 0}.
    const auto value = [&](size_t i) { return i < group.size() ? static_cast<uint32_t>(toNumber(group[i])) : 0; };
    rewards.push_back({value(0), value(1), value(2), value(3)});
  }
  return rewards;
}

std::vector<int32_t> IdText::list() const {
  std::vector<int32_t> ids;
  // Without this, the one empty part from split would become an id 0.
  if (empty()) return ids;
  for (const std::string& id : split(*this)) ids.push_back(toNumber(id));
  return ids;
}

std::vector<Point> PointsText::list() const {
  std::vector<Point> points;
  if (empty()) return points;
  for (const std::string& point : split(*this, '|')) {
    const std::vector<std::string> parts = split(point);
    // An entry without a comma is skipped, so the result can be shorter than the text suggests.
    if (parts.size() > 1) points.push_back({std::strtof(parts[0].c_str(), nullptr), std::strtof(parts[1].c_str(), nullptr)});
  }
  return points;
}
