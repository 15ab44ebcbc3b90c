#include "runtime/data/KeyValueStore.h"

#include <fstream>
#include <nlohmann/json.hpp>

#include "runtime/core/Log.h"

using nlohmann::json;

KeyValueStore::KeyValueStore(std::filesystem::path file) : file_(std::move(file)) {
  std::ifstream stream(file_);
  const json stored = stream ? json::parse(stream, nullptr, false) : json::object();
  if (!stored.is_object()) Log::warn(file_.filename().string() + " is damaged and begins anew");
  for (const auto& [key, text] : stored.items())
    if (text.is_string()) texts_[key] = text;
}

std::optional<std::string> KeyValueStore::get(const std::string& key) const {
  const auto found = texts_.find(key);
  return found == texts_.end() ? std::nullopt : std::optional(found->second);
}

bool KeyValueStore::set(const std::string& key, std::string text) {
  if (saved_ && get(key) == text) return true;
  texts_[key] = std::move(text);
  return saved_ = save();
}

// Written aside and renamed: a full disk or a sudden end leaves the file as it was.
bool KeyValueStore::save() const {
  const std::filesystem::path aside = file_.string() + ".new";
  std::ofstream stream(aside, std::ios::binary);
  stream << json(texts_).dump(1, ' ', false, json::error_handler_t::replace);
  stream.close();
  std::error_code failed;
  if (stream) std::filesystem::rename(aside, file_, failed);
  const bool saved = stream && !failed;
  if (!saved) Log::warn(file_.filename().string() + " can't be written");
  return saved;
}
