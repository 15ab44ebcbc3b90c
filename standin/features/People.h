#pragma once
#include "standin/Player.h"

namespace standin {

// A lord as the others see him: somebody's, or one whom the stand-in plays.
struct Person {
  PlayerId player;
  std::string name;
  uint32_t lev = 1, honor = 0, vipLev = 0;
  std::string clan = {};
  Player* real = nullptr;
  bool online = true;
};

std::vector<Person> people(const Player& seenBy);  // all but himself
std::optional<Person> person(const Player& seenBy, const PlayerId& player);
bool areFriends(Player& player, const PlayerId& other);
void setOnline(Realm& realm, const Person& person, bool online);  // one whom the stand-in plays

}  // namespace standin
