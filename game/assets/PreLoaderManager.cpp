#include "game/assets/PreLoaderManager.h"

PreLoaderManager& PreLoaderManager::getInstance() {
  static auto& loader = *new PreLoaderManager;
  return loader;
}

void PreLoaderManager::load() {
  maxNum_ = itemList_.size();
  LoaderManager& loader = LoaderManager::getInstance();
  loader.complete.add({this, &PreLoaderManager::onComplete});
  loader.ioError.add({this, &PreLoaderManager::onError});
  for (const std::string& url : itemList_) loader.load(url);
  checkEnd();
}

void PreLoaderManager::onComplete(const LoaderEvent& event) {
  if (!std::erase(itemList_, event.url)) return;
  itemComplete(event);
  checkEnd();
}

void PreLoaderManager::onError(const std::string& url) {
  if (std::erase(itemList_, url)) checkEnd();
}

void PreLoaderManager::checkEnd() {
  if (!itemList_.empty()) return;
  LoaderManager::getInstance().complete.remove({this, &PreLoaderManager::onComplete});
  LoaderManager::getInstance().ioError.remove({this, &PreLoaderManager::onError});
  loadComplete();
}
