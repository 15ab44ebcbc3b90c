/*
 * Keeps a map of texts in memory, filled once from a JSON object on disk and written out whole at
 * each change.
 */
#include "runtime/data/KeyValueStore.h"

#include <nlohmann/json.hpp>

#include "runtime/data/Json.h"
#include "runtime/files/Disk.h"

using nlohmann::json;

KeyValueStore::KeyValueStore(std::filesystem::path file) : file_(std::move(file)) {
  Disk::readOwn(file_, [this](const std::string& text) {
    const json stored = readOutsideJson(text);
    if (!stored.is_object()) return false;
    // Entries that aren't texts are passed over, so the next write drops them from the file.
    for (const auto& [key, value] : stored.items())
      if (value.is_string()) texts_[key] = value;
    return true;
  });
}

std::optional<std::string> KeyValueStore::get(const std::string& key) const {
  const auto found = texts_.find(key);
  return found == texts_.end() ? std::nullopt : std::optional(found->second);
}

bool KeyValueStore::set(const std::string& key, std::string text) {
  // After a failed write even an unchanged text is written again.
  if (saved_ && get(key) == text) return true;
  texts_[key] = std::move(text);
  // Bytes that aren't UTF-8 are replaced; by default dump() would throw on them.
  return saved_ = Disk::writeOwn(file_, json(texts_).dump(1, ' ', false, json::error_handler_t::replace));
}
