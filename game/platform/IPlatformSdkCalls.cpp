/*
 * With no SDK to wait for, startInit lets the start go on within the same call.
 */
#include "game/platform/IPlatformSdkCalls.h"

#include "game/platform/AneFace.h"
#include "game/platform/GameEntry.h"
#include "runtime/Loop.h"

void ConcretePlatformSdkCalls::startInit() { GameEntry::entryStart(); }
void ConcretePlatformSdkCalls::exit() { AneFace::exit(); }
void ConcretePlatformSdkCalls::exitEx() { Loop::quit(); }
