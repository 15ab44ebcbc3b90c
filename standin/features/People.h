#pragma once
#include "standin/Player.h"

namespace standin {

// What lords know of each other, whether somebody plays them or not.
bool isOnline(Player& lord);
void setOnline(Player& lord, bool online);  // one whom nobody plays
bool areFriends(Player& player, const PlayerId& other);
Player& lordNamed(Realm& realm, const std::string& name);  // for the console; throws when there is none

}  // namespace standin
