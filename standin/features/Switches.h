#pragma once
#include "standin/Player.h"

namespace standin {
// What the player lets strangers do.
bool takesMail(Player& player, const PlayerId& from);
bool takesRequests(Player& player);
}  // namespace standin
