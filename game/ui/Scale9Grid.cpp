/*
 * Chooses the part of a picture that stretches: a listed rectangle where there is one that fits,
 * else one or two pixels in the middle.
 */
#include "game/ui/Scale9Grid.h"

#include <algorithm>
#include <cmath>

namespace {
constexpr struct {
  std::string_view name;
  Rect grid;
} others[] = {
    {"common/bg_messageShow", {40, 10, 40, 5}},   {"common/btn/btn_checkBG", {60, 32, 2, 2}},
    {"common/card/bg_Line", {56, 172, 5, 5}},     {"common/citybuild/bg_White", {38, 18, 2, 2}},
    {"common/task/task_bg", {28, 38, 3, 1}},      {"common/tips/bg_Tips", {17, 40, 3, 3}},
    {"embattle/bg_PannelInfo", {29, 50, 2, 2}},   {"common/window/bg_Window", {30, 65, 8, 1}},
    {"common/window/item_frame_", {8, 8, 2, 56}}, {"common/window/dragBg", {3, 3, 1, 490}},
    {"common/window/dragButton", {5, 5, 11, 45}}, {"common/window/resources_bg", {8, 8, 8, 4}},
    {"common/window/titleBg_2", {340, 23, 2, 2}},
};
}  // namespace

Rect scale9Grid(std::string_view name, Point size) {
  // "common/window/item_frame_3" is also looked up without its 3. The full name counts too, for a
  // listed name may itself end in a digit.
  const std::string_view kind = name.substr(0, name.find_last_not_of("0123456789") + 1);  // all qualities of a frame
  for (const auto& other : others) {
    const Rect& grid = other.grid;
    // A grid that reaches the picture's edge is passed over.
    if ((other.name == name || other.name == kind) && grid.x + grid.w < size.x && grid.y + grid.h < size.y) return grid;
  }
  // Keeps the borders whole: 10 is cut into 4, 2, 4 and 11 into 5, 1, 5.
  const auto middle = [](float length) { return std::fmod(length, 2.f) == 0 ? 2.f : 1.f; };
  const float w = std::min(size.x, middle(size.x)), h = std::min(size.y, middle(size.y));
  return {(size.x - w) / 2, (size.y - h) / 2, w, h};
}
