/*
 * Serves files from the folder in the settings to requests that no other page takes. A file found
 * there wins, then come the stock answers for nothing new, and what neither has gives 404.
 */
#include <fstream>

#include "runtime/files/Files.h"
#include "runtime/files/Zlib.h"
#include "standin/Features.h"

namespace standin {
namespace {
// What the folder lacks says that there is nothing new.
std::optional<std::string> nothingNew(const std::string& path) {
  if (path.ends_with("/hotswap.xml")) return "<version><ver/><verName>0</verName><url/><switch>0</switch></version>";
  if (path.ends_with("/ver.dat")) return Zlib::deflate("");
  return std::nullopt;
}

std::optional<std::string> read(const std::string& folder, const std::string& path) {
  // The leading slash must go: appended to a path, "/a" would replace the folder instead of being
  // looked up inside it.
  const std::string inside = path.substr(std::min(path.size(), size_t{1}));
  if (folder.empty() || !Files::isInside(inside)) return std::nullopt;
  const auto place = std::filesystem::path(folder) / inside;
  std::ifstream file(place, std::ios::binary);
  // On some platforms a folder can be opened as a stream, so opening alone proves no file.
  if (!file || !std::filesystem::is_regular_file(place)) return std::nullopt;
  return std::string(std::istreambuf_iterator<char>(file), {});
}
}  // namespace

void features::updates() {
  page("", [](Realm& realm, const WebRequest& request) -> WebReply {  // every path that is no other page
    std::optional<std::string> file = read(realm.settings.folder, request.path);
    if (!file) file = nothingNew(request.path);
    if (!file) return {.status = 404};
    return {std::move(*file), "application/octet-stream"};
  });
}
}  // namespace standin
