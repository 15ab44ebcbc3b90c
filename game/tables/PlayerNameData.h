#pragma once
#include <string>

// Made-up names of lords: a surname and one or two characters, four at most.
namespace PlayerNameData {
std::string getRandomName(bool isMan = true);
std::string getRandomName2();  // of either sex
}  // namespace PlayerNameData
