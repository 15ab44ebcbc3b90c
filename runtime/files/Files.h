#pragma once
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

#include "runtime/core/Log.h"

// The files the client came with, which it only reads, and the folder that it writes to. A path lies below one of the two; one
// that would leave it is refused. What fails throws std::system_error.
namespace Files {
inline constexpr std::string_view storage = "app-storage:/";  // before a path: read it from the storage folder

void setFolders(std::filesystem::path applicationFolder, std::filesystem::path storageFolder);
bool isInside(std::string_view path);

std::filesystem::path locate(std::string_view path);  // for who must open a file by itself
std::string read(std::string_view path);

// In the storage folder.
std::optional<std::string> readStored(std::string_view path);  // nothing when there is none that can be read
bool isStored(std::string_view path);                          // one that can be read
bool write(std::string_view path, std::string_view bytes);     // false when the disk doesn't take it
void discard(std::string_view path);

// What `reader` makes of a file. A stored one that it can't read is removed, and the file that the client came with serves.
template <class Reader>
auto readWith(std::string_view path, const Reader& reader) {
  try {
    return reader(read(path));
  } catch (const std::exception& error) {
    if (!path.starts_with(storage)) throw;
    Log::warn(std::string(path) + ": " + error.what());
  }
  path.remove_prefix(storage.size());
  discard(path);
  return reader(read(path));
}
}  // namespace Files
