#pragma once
#include "game/protocol/Army.h"
#include "standin/Player.h"

namespace standin {

// Who stands in the army has changed, or what he is: works out the army's strength anew and tells the client.
void renewArmy(Player& player);
U11500 armyOf(Player& player);

}  // namespace standin
