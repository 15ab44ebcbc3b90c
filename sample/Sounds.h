#pragma once
#include <functional>
#include <string>
#include <vector>

#include "sample/sound/Tape.h"

struct SoundRow {
  std::string name;
  double seconds;
  bool looped;
  double peak;  // how loud it is at most
  std::function<void(Tape&)> compose;
};
std::vector<SoundRow> sounds();
