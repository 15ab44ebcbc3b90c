/*
 * Holds the colours and filters that the interface draws with: numbers for display objects,
 * strings for html text, and a table that gives both, with a name, for a quality. The colours are
 * constants and the filters are made anew by each call.
 */
#pragma once
#include <cstdint>
#include <string>

#include "runtime/gpu/Filter.h"

// The interface's colours, for display objects and for html text.
namespace ColorUtils {
inline constexpr uint32_t WHITE = 0xEEF4FF, GREEN = 0x3FEB23, BLUE = 0x09BCFF, PURPLE = 0xFF4FF1, ORANGE = 0xFFA820,
                          RED = 0xFF403C, YELLOW = 0xFFC900, GOLD = 0xFFDF8C, GREY = 0xB6C0D4, CYAN = 0x49F5FF, BLACK = 0x000000;
// Written out separately from the numbers above, so a change there has to be made here too. The
// two reds differ: 0xFF403C there, #ff3636 here.
inline constexpr const char *HTML_WHITE = "#eef4ff", *HTML_GREEN = "#3feb23", *HTML_BLUE = "#09bcff", *HTML_PURPLE = "#ff4ff1",
                            *HTML_ORANGE = "#ffa820", *HTML_RED = "#ff3636", *HTML_YELLOW = "#ffc900", *HTML_GREY = "#b6c0d4",
                            *HTML_CYAN = "#49f5ff", *HTML_BLACK = "#000000";

struct Quality {
  uint32_t color;
  const char *html, *name;
};
// 1 white to 5 orange; any other reads as white.
constexpr Quality quality(int value) {
  // The numbers are the table's own, such as 0x00FF06 for green where GREEN is 0x3FEB23, while the
  // strings are the shared ones.
  constexpr Quality all[] = {{0xEEF4FF, HTML_WHITE, "白"},
                             {0x00FF06, HTML_GREEN, "绿"},
                             {0x0088FF, HTML_BLUE, "蓝"},
                             {0xFF00EA, HTML_PURPLE, "紫"},
                             {0xFF9600, HTML_ORANGE, "橙"}};
  // Quality 3 takes entry 2, blue; 0 and 6 both fall back to entry 0.
  return all[value >= 1 && value <= 5 ? value - 1 : 0];
}
constexpr uint32_t getQualityColor(int value) { return quality(value).color; }
constexpr const char* getQualityHtmlColor(int value) { return quality(value).html; }
constexpr const char* getQualityColorName(int value) { return quality(value).name; }
}  // namespace ColorUtils

namespace FilterTools {
inline Filter grayFilter() { return Filter::grey(); }
inline Filter sunFilter() { return Filter::brightness(0.5f); }
inline Filter glowFilter() { return Filter::glow(); }
inline Filter fuzzyFilter() { return Filter::blur(); }
inline Filter shadowFilter() { return Filter::shadow(); }
inline Filter invertFilter() { return Filter::invert(); }
inline Filter hueFilter() { return Filter::hue(1); }
}  // namespace FilterTools
