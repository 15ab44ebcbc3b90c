#include "game/tables/Texts.h"

#include <charconv>

namespace {
std::vector<std::string> split(const std::string& text) {
  std::vector<std::string> parts;
  size_t from = 0;
  for (size_t comma; (comma = text.find(',', from)) != std::string::npos; from = comma + 1)
    parts.push_back(text.substr(from, comma - from));
  parts.push_back(text.substr(from));
  return parts;
}
}  // namespace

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
  std::from_chars(text.data(), text.data() + text.size(), number);
  return number;
}

std::vector<RewardTuple> RewardText::list() const {
  std::vector<RewardTuple> rewards;
  for (const auto& group : braceGroups(*this)) {
    const auto value = [&](size_t i) { return i < group.size() ? static_cast<uint32_t>(toNumber(group[i])) : 0; };
    rewards.push_back({value(0), value(1), value(2), value(3)});
  }
  return rewards;
}

std::vector<int32_t> IdText::list() const {
  std::vector<int32_t> ids;
  if (empty()) return ids;
  for (const std::string& id : split(*this)) ids.push_back(toNumber(id));
  return ids;
}
