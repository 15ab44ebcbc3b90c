/*
 * Keeps one BattleKind per battle type; binding a type again replaces its entry, and an unbound
 * type gets the defaults.
 */
#include "features/battle/BattleKinds.h"

#include <map>

#include "features/battle/BattleFacade.h"

namespace {
std::map<int, BattleKind> kinds;
}

void BattleKinds::bind(int battleType, BattleKind kind) { kinds[battleType] = std::move(kind); }

const BattleKind& BattleKinds::current() {
  static const BattleKind usual;
  const auto found = kinds.find(BattleFacade::dataManager.type());
  return found == kinds.end() ? usual : found->second;
}
