#include "runtime/core/Log.h"

#include <cstdio>
#include <set>

namespace {
void line(const char* level, std::string_view text) {
  std::fprintf(stderr, "%s%.*s\n", level, static_cast<int>(text.size()), text.data());
}
}  // namespace

void Log::info(std::string_view text) { line("", text); }
void Log::warn(std::string_view text) { line("warning: ", text); }

void Log::once(std::string_view text) {
  constexpr size_t most = 4096;  // a client runs for hours: what it remembers has an end
  static std::set<std::string, std::less<>> said;
  if (said.contains(text)) return;
  if (said.size() < most) said.emplace(text);
  warn(text);
}
