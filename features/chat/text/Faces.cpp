#include "features/chat/text/Faces.h"

#include <algorithm>

namespace {
constexpr std::string_view names[Faces::count] = {"微笑", "疑问", "晕", "汗",   "鼓掌", "无语", "爱",   "鼻涕", "衰",   "鄙视",
                                                  "傻笑", "骂",   "吐", "萌",   "可怜", "抓狂", "拜拜", "偷笑", "嘟嘴", "惊",
                                                  "呲牙", "可爱", "怒", "内涵", "哭",   "困",   "闭嘴", "羞",   "大哭", "酷"};

bool isDigit(char c) { return c >= '0' && c <= '9'; }
}  // namespace

std::string Faces::tag(int face) { return face >= 1 && face <= count ? "[" + std::string(names[face - 1]) + "]" : ""; }

int Faces::getFaceIndexByName(std::string_view tag) {
  if (tag.size() < 3 || tag.front() != '[' || tag.back() != ']') return 0;
  const std::string_view name = tag.substr(1, tag.size() - 2);
  const auto* found = std::ranges::find(names, name);
  if (found != std::end(names)) return static_cast<int>(found - names) + 1;
  if (name.size() != 2 || !isDigit(name[0]) || !isDigit(name[1])) return 0;
  const int number = 10 * (name[0] - '0') + name[1] - '0';
  return number <= count ? number : 0;
}

std::vector<int> Faces::take(std::string& text, std::string_view place) {
  std::vector<int> faces;
  std::string rest;
  std::string_view left = text;
  while (true) {
    const size_t end = left.find(']'), open = end == left.npos ? end : left.rfind('[', end);
    if (open == left.npos && end == left.npos) break;
    const int face = open == left.npos ? 0 : getFaceIndexByName(left.substr(open, end + 1 - open));
    rest += left.substr(0, face ? open : end + 1);
    if (face) rest += place, faces.push_back(face);
    left.remove_prefix(end + 1);
  }
  text = rest += left;
  return faces;
}
