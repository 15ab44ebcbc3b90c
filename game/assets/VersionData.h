#pragma once
#include <map>
#include <set>
#include <string>
#include <string_view>
#include <vector>

// Which version of each file the client came with, which a resource update has stored, and which files are therefore read
// from the storage folder.
class VersionData {
 public:
  static constexpr const char* VER_DAT_NAME = "ver.dat";
  struct File {
    std::string path, version;
  };
  static VersionData& instance();
  static std::vector<File> read(std::string_view list);  // throws std::runtime_error; paths that lead elsewhere are left out

  std::string convertUrl(const std::string& url) const;
  void tagInStorage(const std::string& path) { newPaths_.insert(path); }
  bool discard(const std::string& path);  // a stored file that can't be read: the shipped one serves until it is fetched anew

  // For the update. A version that isOriginVersion() or isOldVersion() denies makes it store the new list at its end.
  void initOriginVersion(std::string_view list) { originVersions_ = table(list); }
  void initOldVersion(std::string_view list) { oldVersions_ = table(list); }
  void cloneNewVersion(std::string_view list) { newVerCopy_ = list; }  // as it was downloaded
  bool notOriginVersion(const std::string& path, const std::string& version) const {
    return !holds(originVersions_, path, version);
  }
  bool isOriginVersion(const std::string& path, const std::string& version) { return confirm(originVersions_, path, version); }
  bool isOldVersion(const std::string& path, const std::string& version) { return confirm(oldVersions_, path, version); }
  void onUpdateComplete();  // throws std::system_error when the list can't be written

 private:
  using Versions = std::map<std::string, std::string>;
  static Versions table(std::string_view list);
  static bool holds(const Versions& versions, const std::string& path, const std::string& version);
  bool confirm(const Versions& versions, const std::string& path, const std::string& version);

  std::set<std::string> newPaths_;
  Versions originVersions_, oldVersions_;
  std::string newVerCopy_;
  bool needUpdateVerDat_ = false;
};
