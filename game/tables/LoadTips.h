#pragma once
#include <string>

// What a player should know, in a line: said while something loads, and by the city's people.
namespace LoadTips {
std::string getRandomTip();
}
