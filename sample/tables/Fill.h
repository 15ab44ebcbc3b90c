#pragma once
#include <string>
#include <vector>

#define FILL(subject) void subject();
#include "sample/tables/Fill.inc"
#undef FILL

std::string joined(const std::vector<int>& ids);  // "101,102"
