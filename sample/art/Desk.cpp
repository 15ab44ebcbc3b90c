/*
 * Paints a room with a writing desk and the things that stand on it, and makes two Draws, a title
 * with a sign and a tilted stamp. `desk` works from back to front inside one rounded clip: wall,
 * window, beams, table top, grain, glow. Signs and objects are scaled from a field of 100 where
 * they are placed.
 */
#include "sample/art/Desk.h"

#include "sample/art/Frames.h"
#include "sample/art/Gear.h"
#include "sample/art/Scenery.h"

namespace {
void lattice(Canvas& to, double x, double y, double w, double h) {
  to.box(x, y, w, h, 3).fill(down(0xFFEFC4, 0xE0B070));
  to.box(x, y, w, h, 3).clipped([&] {
    // Bars stand 26 apart from 13 on, so a window 100 wide gets them at 13, 39, 65 and 91; the
    // clip keeps them inside the rounded pane.
    for (double at = x + 13; at < x + w; at += 26) to.box(at, y, 2.6, h).fill(0x4A2C18);
    for (double at = y + 13; at < y + h; at += 26) to.box(x, at, w, 2.6).fill(0x4A2C18);
  });
  to.box(x - 3, y - 3, w + 6, h + 6, 4).stroke(0x3A2212, 7).stroke(0x7A5030, 2);
}

// Four brushes hang from a frame.
void brushStand(Canvas& to) {
  to.box(12, 12, 76, 7, 3).fill(down(0x9A5A34, 0x4A2414)).stroke(0x1E0E08, 1.6);
  for (const double x : {16.0, 78.0}) to.box(x, 14, 6, 78, 2).fill(across({{0, 0x9A5A34}, {1, 0x4A2414}})).stroke(0x1E0E08, 1.6);
  to.box(6, 88, 88, 9, 3).fill(down(0x8A4E2C, 0x3A1C10)).stroke(0x1E0E08, 1.6);
  for (int i = 0; i < 4; ++i) {
    const double x = 29 + i * 13.5;
    to.box(x - 2, 20, 4, 38, 2).fill(i % 2 ? Colour(0xC89A5A) : Colour(0xA8341E)).stroke(0x1E0E08, 1);
    const auto at = static_cast<float>(x);
    to.curve({{at - 4, 58}, {at + 4, 58}, {at + 3, 70}, {at, 80}, {at - 3, 70}})
        .fill(down(0xF4ECD9, 0x241F1C))
        .stroke(0x1E0E08, 1);
  }
}
}  // namespace

void desk(Canvas& to, double edge, bool window) {
  const double w = to.width(), h = to.height();
  to.box(0, 0, w, h, 6).clipped([&] {
    to.box(0, 0, w, edge + 2).fill(across({{0, 0x6A4A2C}, {0.4, 0x46301E}, {1, 0x241810}}));
    // With w 1000 and edge 200 the window is 144 high and 165.6 wide. A wall of 60 or less gets
    // none, though the beams are still painted.
    const double high = std::min(edge * 0.72, 190.0), wide = std::min(w * 0.24, high * 1.15);
    if (window && edge > 60) lattice(to, w * 0.035, edge * 0.08, wide, high);
    for (int i = 0; i < 3; ++i) {  // beams across the room
      const auto x = static_cast<float>(w * 0.035 + wide * (0.15 + 0.3 * i)), far = static_cast<float>(w * 0.34 + i * wide * 0.5);
      const auto bottom = static_cast<float>(h);
      to.lines({{x, 0}, {x + 34, 0}, {far + 120, bottom}, {far, bottom}}).fill(Colour(0xFFE0A0, 0.09));
    }
    // The table top goes over the lower part of the beams, which run to the bottom of the canvas,
    // so they show on the wall alone.
    to.box(0, edge, w, h - edge).fill(down(0x8A5A34, 0x4A2A18, 0x24130C));
    to.box(0, edge, w, 2).fill(across({{0, 0xFFD898}, {0.5, Colour(0xD89A5A, 0.8)}, {1, Colour(0x8A5A34, 0.4)}}));
    Canvas wood = to.blank();
    wood.box(0, edge + 3, w, h).fill(Colour(0x1E0E08, 0.35));
    to.put(wood.grain(0.7, 0.01, 0.3, 5));
    light(to, w * 0.16, edge, std::min(w * 0.3, 260.0), 0xFFD898, 0.35);
  });
}

void writingThings(Canvas& to, double x, double foot, double size) {
  const double scale = size / 100;
  lift(to, {.x = x, .y = foot - size, .scale = scale}, 4, brushStand);
  lift(to, {.x = x + size * 1.02, .y = foot - size * 0.84, .scale = scale * 0.86}, 4, gear::seal);
  lift(to, {.x = x + size * 1.95, .y = foot - size * 0.84, .scale = scale * 0.86}, 4, [](Canvas& c) { gear::strips(c, "政"); });
}

Draw titled(const char* words, void (*sign)(Canvas&)) {
  return [=](Canvas& c) {
    constexpr double size = 28, side = 34, gap = 8;
    // Sign, gap and words are centred as one; the width is measured with the size and spacing used
    // for the lettering, or the group would sit off centre. `words` is kept as a pointer and must
    // outlive the Draw.
    const double text = textWidth(words, Font::title, size, 2), left = (c.width() - side - gap - text) / 2;
    lift(c, {.x = left, .y = (c.height() - side) / 2.0, .scale = side / 100}, 1.5, sign);
    lettering(c, words, size, left + side + gap + text / 2, c.height() / 2.0, gilded(), 2);
  };
}

Draw seal(const char* word, const Colour& colour) {
  return [=](Canvas& c) {
    const double m = c.width() / 2.0, y = c.height() / 2.0;
    // The origin moves to the middle, so that frame and word turn together about it.
    c.place({.x = m, .y = y, .turn = -8}, [&] {
      c.box(-m + 6, -y + 6, 2 * m - 12, 2 * y - 12, 7).stroke(colour, 5);
      c.text(word, Font::title, 2 * y - 26, 0, 0).fill(colour);
    });
  };
}
