#pragma once
#include <set>
#include <string>

#include "runtime/core/Listeners.h"
#include "runtime/core/Value.h"

struct LoaderEvent {
  std::string url;  // as it was asked for
  Value data;       // a Ref<Texture> for "png" and "jpg", else a text with the file's bytes
};

// Single files, one after another. Every listener hears of every file, and looks for its own.
class LoaderManager : public Object {
 public:
  static LoaderManager& getInstance();
  void load(const std::string& url, bool isByte = false);  // isByte: bytes whatever the ending

  Listeners<const LoaderEvent&> complete;
  Listeners<const std::string&> ioError;  // the url

 private:
  LoaderManager() = default;
  struct File;
  void onLoaded(const File& file);
  std::set<std::string> waiting_;
};
