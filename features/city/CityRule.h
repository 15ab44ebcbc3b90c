#pragma once
#include <string_view>

#include "runtime/core/Geometry.h"

// What is fixed about the city's buildings: which code of the system-open table unlocks each, and how large it stands there.
namespace CityRule {
int getOpenId(int building);  // 0 for what always stands open
int getLevelOpen(int code);   // the building that it unlocks, or 0
bool getIsCityOpen(int building);
Point getBuildWH(int building);
std::string_view getGuideId(int building);  // "" for what the guide never leads to
int getGuided(std::string_view guideId);    // and back, or 0
}  // namespace CityRule
