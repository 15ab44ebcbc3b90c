#include "sample/Pages.h"

namespace {
constexpr const char* atlases[] = {"ui/common", "ui/activityResource"};
}

bool Pages::mayBeSeveral(const std::string& atlas) {
  return std::ranges::any_of(atlases, [&](const char* one) { return atlas.ends_with(one); });
}

std::string Pages::name(const std::string& atlas, int page) { return page == 1 ? atlas : atlas + "_" + std::to_string(page); }

std::vector<std::string> Pages::shared(const std::filesystem::path& assets) {
  std::vector<std::string> pages;
  for (const char* atlas : atlases) {
    for (int page = 1; std::filesystem::exists(assets / (name(atlas, page) + ".atf")); ++page)
      pages.push_back(name(atlas, page) + ".atf");
  }
  return pages;
}
