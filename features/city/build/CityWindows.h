#pragma once

// The building list and the windows of the farm, the market, the storage and the city hall.
namespace CityWindows {
void init();
}
