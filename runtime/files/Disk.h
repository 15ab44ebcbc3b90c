#pragma once
#include <filesystem>
#include <functional>
#include <optional>
#include <string>
#include <string_view>

// What is stored by this system, by its place on the disk. A file is written whole or not at all, and one that can't be read is
// as good as missing.
namespace Disk {
using Path = std::filesystem::path;

std::string read(const Path& file);  // throws std::system_error
std::optional<std::string> find(const Path& file);
bool write(const Path& file, std::string_view bytes);  // false when the disk doesn't take it

// What a player has made, and nobody can make again, lies there twice. What `take` refuses, as damaged, or can't be read is set
// aside, and never written over. False when that was all there is.
bool readOwn(const Path& file, const std::function<bool(const std::string&)>& take);
bool writeOwn(const Path& file, std::string_view bytes);
}  // namespace Disk
