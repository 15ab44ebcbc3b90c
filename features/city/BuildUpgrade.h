#pragma once
#include "features/city/CityBuildVo.h"

class BitmapButton;

// What stands between the player and a higher building. Whatever is in the way is told, or offered to be cleared.
namespace BuildUpgrade {
void request(const CityBuildVo& building, BitmapButton* button = nullptr);
void buy(const CityBuildVo& building, BitmapButton* button = nullptr);  // only asks for the price
void mark(BitmapButton& button, int building);                          // grey while that one's order waits
}  // namespace BuildUpgrade
