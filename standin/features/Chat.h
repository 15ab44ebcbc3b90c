#pragma once
#include "standin/Player.h"

namespace standin {

void say(Player& lord, const std::string& text);  // to the world
void spread(Realm& realm, const std::string& rumour);

}  // namespace standin
