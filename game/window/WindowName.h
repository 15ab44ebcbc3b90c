#pragma once
#include "game/window/names/Adventures.h"
#include "game/window/names/Alliance.h"
#include "game/window/names/AllianceWar.h"
#include "game/window/names/Battle.h"
#include "game/window/names/Boss.h"
#include "game/window/names/City.h"
#include "game/window/names/Common.h"
#include "game/window/names/Contests.h"
#include "game/window/names/Daily.h"
#include "game/window/names/Forging.h"
#include "game/window/names/Growth.h"
#include "game/window/names/Heroes.h"
#include "game/window/names/Match.h"
#include "game/window/names/Social.h"
#include "game/window/names/Store.h"

// Every window of the client. Screens of different features meet only through these names, of which each file includes the areas
// that it uses: a new window then rebuilds little.
