/*
 * Reads and writes whole files through POSIX calls. Inside, a failure is thrown as
 * std::system_error; find() and write() turn it into a log line and an empty or false result.
 * write() fills a file beside the target and renames it over the target, so a reader finds the old
 * content or the new. readOwn() and writeOwn() build on this to keep two copies, each of which can
 * restore the other.
 */
#include "runtime/files/Disk.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <system_error>

#include "runtime/core/Log.h"

namespace fs = std::filesystem;

namespace {
[[noreturn]] void fail(int error) { throw std::system_error(error, std::generic_category()); }

// Owns an open file. A negative number throws from the constructor, so the destructor closes only
// what was opened.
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
  // One call may take only a part: if 4 of 10 bytes go, the next starts at 4 with 6 left. An
  // interrupted call is repeated. Nothing taken is an error, as with a file that has shrunk since
  // it was measured; the loop would not end otherwise.
  for (size_t done = 0; done < size;) {
    const ssize_t taken = part(done, size - done);
    if (taken < 0 && errno != EINTR) fail(errno);
    if (taken == 0) fail(EIO);
    if (taken > 0) done += static_cast<size_t>(taken);
  }
}

// Who plays as root once can still read it all as himself.
void giveToOwnerOf(const fs::path& folder, const Handle& file) {
  struct stat about{};
  // The result is ignored, as only root may usually give files away, and the write goes on without
  // it.
  if (!stat(folder.c_str(), &about)) std::ignore = fchown(file.number, about.st_uid, about.st_gid);
}

// What a write that was killed has left.
void removeUnfinished(const fs::path& folder, const std::string& start) {
  std::error_code ignored;
  // `start` holds the name of the target, so the leftovers of other files stay.
  for (const fs::path& file : fs::directory_iterator(folder, ignored))
    if (file.filename().string().starts_with(start)) fs::remove(file, ignored);
}

void setAside(const fs::path& file, const std::string& fault) {
  int number = 1;
  // The first free number: with .damaged1 there, the file becomes .damaged2. A link that leads
  // nowhere counts as taken too.
  const auto aside = [&] { return file.string() + ".damaged" + std::to_string(number); };
  while (fs::exists(fs::symlink_status(aside()))) ++number;
  std::error_code failed;
  fs::rename(file, aside(), failed);
  Log::warn(file.string() + ": " + fault + (failed ? "" : "; it is set aside as " + aside()));
}

fs::path copyOf(const fs::path& file) { return file.string() + ".copy"; }  // where it lies the second time
}  // namespace

std::string Disk::read(const Path& path) {
  const Handle file(open(path.c_str(), O_RDONLY | O_CLOEXEC));
  struct stat about{};
  if (fstat(file.number, &about)) fail(errno);
  std::string bytes(static_cast<size_t>(about.st_size), '\0');
  whole(bytes.size(), [&](size_t done, size_t left) { return ::read(file.number, &bytes[done], left); });
  return bytes;
}

std::optional<std::string> Disk::find(const Path& file) try { return read(file); } catch (const std::system_error& error) {
  // A missing file is ordinary and not logged; other errors are.
  if (error.code() != std::errc::no_such_file_or_directory) Log::warn(file.string() + ": " + error.what());
  return {};
}

bool Disk::write(const Path& target, std::string_view bytes) {
  const std::string unfinished = target.string() + ".unfinished-";
  std::string aside = unfinished + "XXXXXX";
  try {
    const fs::path folder = fs::absolute(target).parent_path();
    fs::create_directories(folder);
    removeUnfinished(folder, Path(unfinished).filename());
    // Puts the real name into `aside`, which the rename and the unlink below need. It lies in the
    // target's folder, as a rename can't cross file systems.
    const Handle file(mkstemp(aside.data()));
    giveToOwnerOf(folder, file);
    whole(bytes.size(), [&](size_t done, size_t left) { return ::write(file.number, &bytes[done], left); });
    // The bytes must be on the disk before the name points to them, or a crash could leave the
    // target empty.
    if (fsync(file.number)) fail(errno);
    fs::rename(aside, target);
    return true;
  } catch (const std::system_error& error) {
    unlink(aside.c_str());
    Log::once(target.string() + " can't be written: " + error.what());
    return false;
  }
}

bool Disk::readOwn(const Path& file, const std::function<bool(const std::string&)>& take) {
  bool lost = false;
  const Path copy = copyOf(file);
  // Takes the first place whose content is accepted. If the file is damaged and the copy good, the
  // file is set aside, then written anew from the copy. If both are missing, nothing was lost:
  // `take` isn't called and the result is true.
  for (const auto& [place, other] : {std::pair(file, copy), {copy, file}}) {
    std::string bytes, fault = "it is damaged";
    try {
      bytes = read(place);
    } catch (const std::system_error& error) {
      if (error.code() == std::errc::no_such_file_or_directory) continue;
      fault = error.what();
    }
    // An empty file counts as damaged without asking `take`.
    if (!bytes.empty() && take(bytes)) {
      std::error_code none;
      if (!fs::exists(other, none)) write(other, bytes);
      return true;
    }
    setAside(place, fault);
    lost = true;
  }
  return !lost;
}

// The copy is touched only once the file is written, so a failure leaves at least one of them as
// it was.
bool Disk::writeOwn(const Path& file, std::string_view bytes) { return write(file, bytes) && write(copyOf(file), bytes); }
