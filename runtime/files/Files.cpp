/*
 * Turns the program's own paths into places below two folders, one for the application and one for
 * storage, and leaves the work to Disk. Reading goes through locate(), which picks the folder by
 * the start of the path; writing, discarding and the stored lookups use the storage folder alone.
 * setFolders() has to come first, or both are the working directory.
 */
#include "runtime/files/Files.h"

#include <unistd.h>

#include <system_error>

#include "runtime/files/Disk.h"

namespace fs = std::filesystem;

namespace {
struct Folders {
  fs::path application = ".", storage = ".";
};
Folders& folders() {
  static auto* folders = new Folders;  // files may still be read while the statics go
  return *folders;
}

fs::path below(const fs::path& folder, std::string_view path) {
  // The same type that Disk throws, so a caller of read() handles both alike.
  if (!Files::isInside(path)) throw std::system_error(EACCES, std::generic_category());
  return folder / path;
}
}  // namespace

void Files::setFolders(fs::path applicationFolder, fs::path storageFolder) {
  folders() = {std::move(applicationFolder), std::move(storageFolder)};
}

bool Files::isInside(std::string_view path) {
  const fs::path parts(path);
  // Joining a folder with an absolute path would drop the folder, and a zero character would cut
  // the path short. Whole parts are compared: "a/../b" is refused, "a..b" is not.
  return !path.empty() && path.find('\0') == path.npos && !parts.has_root_path() && std::ranges::find(parts, "..") == parts.end();
}

fs::path Files::locate(std::string_view path) {
  return path.starts_with(storage) ? below(folders().storage, path.substr(storage.size())) : below(folders().application, path);
}

std::string Files::read(std::string_view path) { return Disk::read(locate(path)); }

void Files::discard(std::string_view path) {
  std::error_code ignored;
  fs::remove(below(folders().storage, path), ignored);
}

// The path is checked before Disk::find() runs, so one that leads outside throws instead of giving
// nothing.
std::optional<std::string> Files::readStored(std::string_view path) { return Disk::find(below(folders().storage, path)); }

bool Files::isStored(std::string_view path) { return !access(below(folders().storage, path).c_str(), R_OK); }

bool Files::write(std::string_view path, std::string_view bytes) { return Disk::write(below(folders().storage, path), bytes); }
