/*
 * Lists every live data manager in the order of construction and resets those whose lifetime has
 * ended.
 */
#include "game/core/GameDataManager.h"

#include <algorithm>

namespace {
struct Listed {
  IDataManager* manager;
  IDataManager::Ends ends;
};
std::vector<Listed>& managers() {
  // Never deleted, so that static managers destroyed at exit can still take themselves off the
  // list.
  static auto* all = new std::vector<Listed>;
  return *all;
}

void disposeAll(bool (*ended)(IDataManager::Ends)) {
  for (size_t i = 0; i < managers().size(); ++i) {  // by index: a reset lists a new one for a moment
    if (ended(managers()[i].ends)) managers()[i].manager->dispose();
  }
}
}  // namespace

IDataManager::IDataManager(Ends ends) { managers().push_back({this, ends}); }
IDataManager::~IDataManager() {
  std::erase_if(managers(), [this](const Listed& listed) { return listed.manager == this; });
}

void GameDataManager::disposeGameData() {
  disposeAll([](IDataManager::Ends) { return true; });
}

// Alliance data goes too, as only withAccount is spared.
void GameDataManager::disposeLoginData() {
  disposeAll([](IDataManager::Ends ends) { return ends != IDataManager::withAccount; });
}

void GameDataManager::disposeAllianceData() {
  disposeAll([](IDataManager::Ends ends) { return ends == IDataManager::withAlliance; });
}
