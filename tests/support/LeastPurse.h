#pragma once
#include <functional>
#include <map>
#include <set>

#include "game/protocol/Message.h"

using Holdings = std::map<int, Amount>;  // by currency

// The least of each currency that is enough, if nothing else is short; none of what isn't needed. `likely` amounts are tried
// first.
Holdings leastPurse(const Holdings& all, const std::set<Amount>& likely, const std::function<bool(const Holdings&)>& isEnough);
