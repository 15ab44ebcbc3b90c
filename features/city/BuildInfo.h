#pragma once
#include <string>
#include <vector>

#include "features/city/CityBuildVo.h"

// One thing that a building gives, against the most there can be.
struct BuildBarVo {
  std::string iconTexture, wordName;
  Amount value = 0, addValue = 0, maxValue = 0;  // addValue: what the next level adds
  std::string timeStr;                           // a unit behind the value

  std::string barTxt() const { return wordName + "：" + std::to_string(value) + timeStr; }
  double barPercentage() const { return share(value); }
  double pushBarPercentage() const { return share(value + addValue); }  // with the next level

 private:
  double share(Amount part) const {
    return maxValue > 0 ? std::clamp(static_cast<double>(part) / static_cast<double>(maxValue), 0.0, 1.0) : 0;
  }
};
std::vector<BuildBarVo> getBuildBarList(const CityBuildVo& building);

std::string getBuildTitleUrl(int building);  // its name as a picture of the atlas "build"
