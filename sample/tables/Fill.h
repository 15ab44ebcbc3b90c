#pragma once
#include <string>
#include <vector>

namespace tables {
#define FILL(subject) void subject();
#include "sample/tables/Fill.inc"
#undef FILL
}  // namespace tables

std::string joined(const std::vector<int>& ids);  // "101,102"
