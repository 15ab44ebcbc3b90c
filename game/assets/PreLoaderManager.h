#pragma once
#include "game/assets/LoaderManager.h"

// The files of the preload list, one after another through the LoaderManager. One that can't be read is left out.
class PreLoaderManager : public Object {
 public:
  static PreLoaderManager& getInstance();
  void addItem(const std::string& url) { itemList_.push_back(url); }
  void load();
  double proNum() const { return maxNum_ ? 1 - static_cast<double>(itemList_.size()) / static_cast<double>(maxNum_) : 0; }

  Listeners<const LoaderEvent&> itemComplete;
  Listeners<> loadComplete;

 private:
  PreLoaderManager() = default;
  void onComplete(const LoaderEvent& event);
  void onError(const std::string& url);
  void checkEnd();

  std::vector<std::string> itemList_;  // not yet finished
  size_t maxNum_ = 0;
};
