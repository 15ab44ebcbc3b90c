#pragma once
#include "runtime/core/Callback.h"
#include "runtime/core/Time.h"

// What changes at a moment of the server's clock though no message comes: a badge, a truce. It is done then, or as soon as the
// client wakes from a sleep. All ends with the log-off.
//   Due::at(nextFree, {&manager, &StoreDataManager::showBadge});
namespace Due {
void at(ServerTime moment, MethodCallback<> then);  // in place of its moment before; one that has passed: never
}
