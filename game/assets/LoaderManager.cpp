#include "game/assets/LoaderManager.h"

#include "game/assets/VersionData.h"
#include "runtime/files/Files.h"
#include "runtime/files/Loading.h"
#include "runtime/files/Picture.h"

struct LoaderManager::File {
  std::string url, path;
  bool isPicture;
  std::string bytes, failure;
  PictureLevels picture;

  void read() {
    try {
      if (isPicture) picture = Files::readWith(path, Picture::decode);
      else bytes = Files::readWith(path, std::identity());
    } catch (const std::exception& error) {
      failure = error.what();
    }
  }
};

LoaderManager& LoaderManager::getInstance() {
  static auto& loader = *new LoaderManager;
  return loader;
}

void LoaderManager::load(const std::string& url, bool isByte) {
  if (!waiting_.insert(url).second) return;
  const bool isPicture = !isByte && (url.ends_with("png") || url.ends_with("jpg"));
  const auto file = std::make_shared<File>(File{url, VersionData::instance().convertUrl(url), isPicture});
  Loading::run([file] { file->read(); }, {this, [this, file] { onLoaded(*file); }});
}

void LoaderManager::onLoaded(const File& file) {
  waiting_.erase(file.url);
  if (!file.failure.empty()) {
    Log::warn("IOErrorEvent: " + file.url + ": " + file.failure);
    ioError(file.url);
  } else if (file.isPicture) {
    complete({file.url, make<Texture>(Picture::page(file.picture, file.path))});
  } else {
    complete({file.url, file.bytes});
  }
}
