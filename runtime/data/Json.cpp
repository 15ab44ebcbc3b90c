#include "runtime/data/Json.h"

#include <nlohmann/json.hpp>

using nlohmann::json;

namespace {
// The library copies and writes each level with a call of its own, and the stack has an end.
bool isTooDeep(std::string_view text) {
  constexpr int deepest = 64;
  int depth = 0;
  bool quoted = false;
  for (size_t i = 0; i < text.size(); ++i) {
    const char c = text[i];
    if (c == '"') quoted = !quoted;
    else if (quoted) i += c == '\\';
    else if (c == ']' || c == '}') --depth;
    else if ((c == '[' || c == '{') && ++depth > deepest) return true;
  }
  return false;
}
}  // namespace

json readOutsideJson(std::string_view text) {
  return isTooDeep(text) ? json(json::value_t::discarded) : json::parse(text, nullptr, false);
}
