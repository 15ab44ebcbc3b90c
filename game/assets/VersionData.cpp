/*
 * Reads version lists and keeps track of which paths are served from the storage folder. An update
 * first fills the origin and old tables and copies the new list, then asks about its files. A
 * single mismatch is enough for onUpdateComplete() to write that copy.
 */
#include "game/assets/VersionData.h"

#include <stdexcept>
#include <system_error>

#include "game/protocol/Reader.h"
#include "runtime/core/Log.h"
#include "runtime/files/Files.h"
#include "runtime/files/Zlib.h"

VersionData& VersionData::instance() {
  static VersionData data;
  return data;
}

std::vector<VersionData::File> VersionData::read(std::string_view list) {
  const std::string bytes = Zlib::inflate(list);
  Reader from(bytes);
  std::vector<File> files;
  while (!from.atEnd()) {
    File file;
    from.str(file.path, file.version);
    // Checked before the entry is used, so half an entry never gets into the result.
    if (from.ranOut()) throw std::runtime_error("a version list that is cut short");
    if (Files::isInside(file.path)) {
      files.push_back(file);
    } else {
      Log::warn("the version list names a file outside the client's folder: " + file.path);
    }
  }
  return files;
}

std::string VersionData::convertUrl(const std::string& url) const {
  return newPaths_.contains(url) ? std::string(Files::storage) + url : url;
}

bool VersionData::discard(const std::string& path) {
  // A path that isn't tagged returns here, and nothing is discarded from storage.
  if (!newPaths_.erase(path)) return false;
  Files::discard(path);
  return true;
}

void VersionData::onUpdateComplete() {
  // The write comes before the resets: if it throws, the flag and the copy are still there for
  // another call.
  if (needUpdateVerDat_ && !Files::write(VER_DAT_NAME, newVerCopy_)) throw std::system_error(ENOSPC, std::generic_category());
  needUpdateVerDat_ = false;
  newVerCopy_ = {};
  originVersions_ = oldVersions_ = {};
}

VersionData::Versions VersionData::table(std::string_view list) {
  Versions versions;
  // If a path is listed twice, its last version counts.
  for (const File& file : read(list)) versions[file.path] = file.version;
  return versions;
}

bool VersionData::holds(const Versions& versions, const std::string& path, const std::string& version) {
  const auto found = versions.find(path);
  return found != versions.end() && found->second == version;
}

bool VersionData::confirm(const Versions& versions, const std::string& path, const std::string& version) {
  const bool same = holds(versions, path, version);
  // The flag only gathers: a later match doesn't take back an earlier mismatch.
  needUpdateVerDat_ |= !same;
  return same;
}
