#include "runtime/files/Files.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <system_error>

namespace fs = std::filesystem;

namespace {
struct Folders {
  fs::path application = ".", storage = ".";
};
Folders& folders() {
  static auto* folders = new Folders;  // files may still be read while the statics go
  return *folders;
}

[[noreturn]] void fail(int error) { throw std::system_error(error, std::generic_category()); }

struct Handle {
  const int number;
  explicit Handle(int number) : number(number) {
    if (number < 0) fail(errno);
  }
  Handle(const Handle&) = delete;
  ~Handle() { close(number); }
};

// Calls `part` with what is left until it has taken all.
void whole(size_t size, auto part) {
  for (size_t done = 0; done < size;) {
    const ssize_t taken = part(done, size - done);
    if (taken < 0 && errno != EINTR) fail(errno);
    if (taken == 0) fail(EIO);
    if (taken > 0) done += static_cast<size_t>(taken);
  }
}

fs::path below(const fs::path& folder, std::string_view path) {
  if (!Files::isInside(path)) fail(EACCES);
  return folder / path;
}

std::string readWhole(const fs::path& path) {
  const Handle file(open(path.c_str(), O_RDONLY | O_CLOEXEC));
  struct stat about {};
  if (fstat(file.number, &about)) fail(errno);
  std::string bytes(static_cast<size_t>(about.st_size), '\0');
  whole(bytes.size(), [&](size_t done, size_t left) { return ::read(file.number, &bytes[done], left); });
  return bytes;
}
}  // namespace

void Files::setFolders(fs::path applicationFolder, fs::path storageFolder) {
  folders() = {std::move(applicationFolder), std::move(storageFolder)};
}

bool Files::isInside(std::string_view path) {
  const fs::path parts(path);
  return !path.empty() && path.find('\0') == path.npos && !parts.has_root_path() && std::ranges::find(parts, "..") == parts.end();
}

fs::path Files::locate(std::string_view path) {
  return path.starts_with(storage) ? below(folders().storage, path.substr(storage.size())) : below(folders().application, path);
}

std::string Files::read(std::string_view path) { return readWhole(locate(path)); }

void Files::discard(std::string_view path) {
  std::error_code ignored;
  if (path.starts_with(storage)) fs::remove(locate(path), ignored);
}

std::optional<std::string> Files::readStored(std::string_view path) {
  const fs::path file = below(folders().storage, path);
  if (!fs::exists(file)) return {};
  return readWhole(file);
}

void Files::write(std::string_view path, std::string_view bytes) {
  const fs::path target = below(folders().storage, path);
  fs::create_directories(target.parent_path());
  std::string aside = target.string() + ".XXXXXX";
  const Handle file(mkstemp(aside.data()));
  try {
    whole(bytes.size(), [&](size_t done, size_t left) { return ::write(file.number, &bytes[done], left); });
    if (fsync(file.number)) fail(errno);
    fs::rename(aside, target);
  } catch (...) {
    unlink(aside.c_str());
    throw;
  }
}
