/*
 * Paints two backgrounds of equal size, a drill ground at dusk and a study, and lists them under
 * their picture names. The drill ground is built from the horizon forwards, from sky and mountains
 * through tents, palisade and earth to banners and fires, and each layer covers part of the one
 * before.
 */
#include "sample/Catalogue.h"
#include "sample/art/Desk.h"
#include "sample/art/Noise.h"
#include "sample/art/Scenery.h"

// What lies behind the icons that one icon of the main screen stands for; its middle stays quiet.
namespace {
// Soldiers drill here by day; now it is dusk, and the fires burn.
void drillGround(Canvas& c) {
  const double w = c.width(), h = c.height(), far = 132;
  sky(c, 0x2A2444, 0x8A4A56, 0xF0A060, far);
  mountains(c, {.base = far - 12, .rise = 50, .width = 150, .colour = 0x4A3450, .mist = 0xC07A5A, .fade = 60, .seed = 12});
  // The remainder varies the tents without chance: their heights run 26, 33, 28, 35 and so on, up
  // to 37.
  for (int i = 0; i < 9; ++i) {  // tents behind the palisade
    const auto x = static_cast<float>(24 + i * 67), y = static_cast<float>(far), high = 26.f + i * 7 % 12;
    c.lines({{x - 26, y}, {x, y - high}, {x + 26, y}}).fill(across({{0, 0x8A5A4A}, {0.5, 0x5A3640}, {1, 0x3A2430}}));
    c.lines({{x, y - high}, {x, y - high - 9}}, false).stroke(0x3A2028, 1.6);
  }
  // The stakes reach down to 140, past the first row of earth at 136, so the earth must be painted
  // afterwards to hide their feet.
  for (float x = 0; x < w; x += 7) {
    const auto top = static_cast<float>(far - 13 - static_cast<int>(x) % 3 * 2);
    c.lines({{x, 140}, {x, top + 4}, {x + 3, top}, {x + 6, top + 4}, {x + 6, 140}}).fill(down(0x4A2C28, 0x2A181A));
  }
  for (int y = static_cast<int>(far) + 4; y < c.height(); ++y)
    for (int x = 0; x < c.width(); ++x) {
      // From 0 at the horizon towards 1 at the bottom. It stretches the noise from 40 by 12 to 100
      // by 28, so worn patches grow as they come nearer.
      const double near = (y - far) / (h - far), worn = cloud(x / (40 + 60 * near), y / (12 + 16 * near), 3, 5) - 0.5;
      const Colour tone = mix(0x7A4C3C, 0x33211F, smooth(0, 0.9, near));
      // Replaces the pixel outright, so banners and fires have to come later.
      c.row(y)[x] = packed(mix(tone, worn > 0 ? Colour(0xD08A58) : ink::black, std::abs(worn) * 0.5));
    }
  for (const bool right : {false, true}) banner(c, right ? w - 14 : 14, 226, 172, "汉", 0x9C2A1C, right ? -0.78 : 0.78, right);
  for (const auto& [x, foot, size] :
       {std::tuple{212.0, 172.0, 20.0}, {374.0, 172.0, 20.0}, {38.0, 334.0, 34.0}, {w - 38, 334.0, 34.0}}) {
    const auto px = static_cast<float>(x), py = static_cast<float>(foot), s = static_cast<float>(size);
    c.oval(x, foot + size * 0.72, size * 2.6, size * 0.7).fill(round(Colour(0xFF9A3A, 0.45), Colour(0xFF9A3A, 0)));
    for (const float lean : {-0.5f, 0.f, 0.5f})
      c.lines({{px + lean * s * 0.5f, py}, {px + lean * s * 1.1f, py + s * 0.8f}}, false).stroke(0x1A0E0C, s * 0.1);
    // The flame stands before the bowl in order, so that the bowl hides its foot.
    flame(c, x, foot, size, static_cast<uint32_t>(x), 5);
    c.curve({{px - s * 0.6f, py - s * 0.14f},
             {px + s * 0.6f, py - s * 0.14f},
             {px + s * 0.34f, py + s * 0.26f},
             {px - s * 0.34f, py + s * 0.26f}})
        .fill(down(0x8A5A3A, 0x2A1612))
        .stroke(0x140A08, 1.4);
  }
  vignette(c, 0.25);
}

void study(Canvas& c) {
  desk(c, 36, false);
  vignette(c, 0.2);
}
}  // namespace

UiPictures iconGroupPictures() {
  constexpr int width = 586, height = 366;  // the ground of their window
  return {{"iconGroup/contests", width, height, drillGround}, {"iconGroup/daily", width, height, study}};
}
