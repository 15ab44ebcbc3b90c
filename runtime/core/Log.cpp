#include "runtime/core/Log.h"

#include <cstdio>
#include <mutex>
#include <set>

namespace {
std::FILE* kept = nullptr;

void line(std::FILE* to, const char* level, std::string_view text) {
  std::fprintf(to, "%s%.*s\n", level, static_cast<int>(text.size()), text.data());
}
}  // namespace

void Log::keepIn(const std::string& file) {
  kept = std::fopen(file.c_str(), "w");
  if (!kept) return warn("no log can be written to " + file);
  std::setvbuf(kept, nullptr, _IOLBF, 0);
}

void Log::info(std::string_view text) { line(kept ? kept : stderr, "", text); }

void Log::warn(std::string_view text) {
  line(stderr, "warning: ", text);
  if (kept) line(kept, "warning: ", text);
}

void Log::once(std::string_view text) {
  constexpr size_t most = 4096;                                 // a client runs for hours: what it remembers has an end
  static auto& said = *new std::set<std::string, std::less<>>;  // some still log while the statics go
  static std::mutex mutex;                                      // files are also read beside the main thread
  const std::scoped_lock lock(mutex);
  if (said.contains(text)) return;
  if (said.size() < most) said.emplace(text);
  warn(text);
}
