#include "game/core/GameDataManager.h"

namespace {
std::vector<WeakRef<IDataManager>>& managers() {
  static auto* all = new std::vector<WeakRef<IDataManager>>;
  return *all;
}
}  // namespace

IDataManager::IDataManager() { managers().emplace_back(this); }

void GameDataManager::disposeGameData() {
  for (size_t i = 0; i < managers().size(); ++i) {
    if (IDataManager* manager = managers()[i].get()) manager->dispose();
  }
}
