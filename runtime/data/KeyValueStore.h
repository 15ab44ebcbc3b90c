#pragma once
#include <filesystem>
#include <map>
#include <optional>
#include <string>

// Texts by name, in one small file. Each change is on the disk when set() returns, if the disk takes it.
class KeyValueStore {
 public:
  explicit KeyValueStore(std::filesystem::path file);

  std::optional<std::string> get(const std::string& key) const;
  bool set(const std::string& key, std::string text);  // false: it lasts no longer than this object

 private:
  const std::filesystem::path file_;
  std::map<std::string, std::string> texts_;
  bool saved_ = true;
};
