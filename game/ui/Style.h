#pragma once
#include "game/ui/ColorUtils.h"
#include "runtime/text/TextFormat.h"

// How a text looks. A screen names one of the styles below and says what differs:
//   UITools::createTxt("本周签到", {.x = 40, .y = 75}, Style::body.middle().level().in(ColorUtils::YELLOW))
struct LabelStyle {
  Align align = Align::Start;
  uint32_t color = 0x000000;
  float size = 16;
  std::string_view font = "fzzy_GBK";
  bool bold = false;
  Align down = Align::Start;
  operator TextFormat() const;

  constexpr LabelStyle middle() const { return {Align::Middle, color, size, font, bold, down}; }
  constexpr LabelStyle end() const { return {Align::End, color, size, font, bold, down}; }
  constexpr LabelStyle level() const { return {align, color, size, font, bold, Align::Middle}; }  // halfway down its box
  constexpr LabelStyle in(uint32_t rgb) const { return {align, rgb, size, font, bold, down}; }
  constexpr LabelStyle sized(float units) const { return {align, color, units, font, bold, down}; }
  constexpr LabelStyle brush() const { return {align, color, size, "test_fzhl", bold, down}; }
  constexpr LabelStyle strong() const { return {align, color, size, font, true, down}; }
};

namespace Style {
inline constexpr LabelStyle note{.color = ColorUtils::WHITE, .size = 17};  // beside and beneath things
inline constexpr LabelStyle body{.color = ColorUtils::WHITE, .size = 20};
inline constexpr LabelStyle name{.color = ColorUtils::WHITE, .size = 24};  // of things and on buttons
inline constexpr LabelStyle title{.color = ColorUtils::WHITE, .size = 30};
inline constexpr LabelStyle sold = title.middle().level().brush().in(ColorUtils::RED);  // over what can be had no more
}  // namespace Style
