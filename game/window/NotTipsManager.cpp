/*
 * Keeps a set of the question types that the player has silenced. Setting or clearing one twice
 * changes nothing, and a type never set counts as not silenced.
 */
#include "game/window/NotTipsManager.h"

#include <set>

#include "game/core/GameDataManager.h"

namespace {
struct Silenced : DataManager<Silenced, IDataManager::withAccount> {
  std::set<Alert::NotTips> types;
} silenced;
}  // namespace

void NotTipsManager::setNoTips(Alert::NotTips type, bool silent) {
  silent ? void(silenced.types.insert(type)) : void(silenced.types.erase(type));
}
bool NotTipsManager::getNoTips(Alert::NotTips type) { return silenced.types.contains(type); }
