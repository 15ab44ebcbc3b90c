#pragma once
#include <filesystem>
#include <string>
#include <vector>

// The atlases that all windows share may take several pages: "ui/common.atf", "ui/common_2.atf" and
// so on. The client loads them all at its start.
namespace Pages {
bool mayBeSeveral(const std::string& atlas);
std::string name(const std::string& atlas, int page);                  // from 1 on
std::vector<std::string> shared(const std::filesystem::path& assets);  // all that were written
}  // namespace Pages
