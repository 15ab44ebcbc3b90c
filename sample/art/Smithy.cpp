/*
 * Builds the lists of named pictures for the arsenal and barracks windows. Each entry pairs a name
 * under the given atlas and a size with a function that paints it, so nothing is drawn while a
 * list is being made. The city and alliance windows share the same pictures apart from the title,
 * which depends on the atlas name.
 */
#include "sample/art/Smithy.h"

#include "sample/Scenes.h"
#include "sample/art/Frames.h"
#include "sample/art/Icons.h"
#include "sample/art/Scenery.h"
#include "sample/art/Soldier.h"

namespace {
// A technology's card: its name above, its troop on a lit ground, then words and the button.
Draw card(const Colour& accent) {
  // The painter runs after card has returned, so it holds the accent by value.
  return [=](Canvas& c) {
    const double w = c.width(), h = c.height();
    panel(0x1E1613, bronze::dark, 8)(c);
    c.box(5, 5, w - 10, 42, 6).fill(down(accent, mix(accent, ink::black, 0.5)));
    c.box(5, 48, w - 10, 156).fill(Paint(Paint::radial, {{0, 0xA88A5A}, {0.6, 0x54402C}, {1, 0x1E1612}}));
    for (const double y : {47.0, 204.0, 298.0})
      c.box(5, y, w - 10, 1.4).fill(across({{0, bronze::dark}, {0.5, bronze::light}, {1, bronze::dark}}));
    // The metal rim comes last and covers the ends of the ground and the dividing lines.
    emboss(c, bronzeMetal, 1.3, [&](Canvas& rim) { rim.box(2, 2, w - 4, h - 4, 8).stroke(ink::black, 3); });
  };
}

// Ranks of recruits on the drill ground; the more, the better armed.
Draw muster(int ranks, const Colour& cloth) {
  return [=](Canvas& c) {
    const double w = c.width(), h = c.height();
    sky(c, 0x5E7C8C, 0xB8B894, 0xE8D0A0, h * 0.42);
    mountains(c, {.base = h * 0.36, .rise = 26, .width = 90, .colour = 0x6A7E6E, .mist = 0xC8C4A0, .fade = 40, .seed = 5});
    c.box(0, h * 0.42, w, h * 0.58).fill(down(0xC8A878, 0x8A6644));
    // The winds are opposite, so both banners fly towards the middle.
    for (const double x : {22.0, w - 22}) banner(c, x, h * 0.62, 86, "兵", cloth, x < w / 2 ? 1 : -1, 3);
    for (int row = 0; row < ranks; ++row) {
      const int count = 3 + row;
      for (int i = 0; i < count; ++i) {
        Canvas one(120, 120);
        // The number of ranks also sets the uniform: one rank wears the plainest, three wear rank
        // 2.
        soldier::draw(one, {soldier::Family::spear, ranks - 1}, {}, soldier::Way::downRight);
        // Rows are centred: three men stand at -46, 0 and 46 from the middle. Each further row
        // stands 27 lower and is drawn over the one behind. A single rank moves down by 32 to fill
        // the ground.
        const double x = w / 2 + (i - (count - 1) / 2.0) * 46, foot = h * 0.62 + row * 27 + (3 - ranks) * 16;
        c.oval(x, foot, 15, 5).fill(Colour(0x3A2412, 0.4));
        c.put(one, 1, CAIRO_OPERATOR_OVER, x - 60, foot - 60);
      }
    }
    vignette(c, 0.4);
    c.box(1, 1, w - 2, h - 2, 4).stroke(bronze::dark, 2);
  };
}
}  // namespace

Draw windowTitle(const std::string& words) {
  return [=](Canvas& c) {
    Canvas sign(34, 34);
    icon("alliance")(sign);
    c.put(sign, 1, CAIRO_OPERATOR_OVER, 2, (c.height() - 34) / 2.0);
    // The words are centred 18 to the right of the middle to make room for the emblem.
    lettering(c, words, 30, c.width() / 2.0 + 18, c.height() / 2.0, gilded(), 2);
  };
}

UiPictures arsenalPictures(const std::string& atlas, const std::string& title, const Colour& accent) {
  UiPictures all{{atlas + "/itemBg", 275, 412, card(accent)},
                 {atlas + "/speedIcon", 48, 48, hurry},
                 {atlas + "/upGrade", 150, 52, button("升 级", Look::red, 25)}};
  for (int troop = 1; troop <= 7; ++troop)
    all.push_back({atlas + "/icon_Troop" + std::to_string(troop), 130, 130, troopBadge(troop)});
  // Only the atlas named exactly "arsenal" gets the plain caption; any other gets the title with
  // the emblem.
  all.push_back({atlas + "/army_Title", 200, 42, atlas == "arsenal" ? caption(title, 30) : windowTitle(title)});
  return all;
}

UiPictures barracksPictures(const std::string& atlas, const std::string& title, const Colour& cloth) {
  UiPictures all{{atlas + "/btn_speed", 150, 52, button("招 募", Look::red, 25)}};
  // The number in the name is the number of ranks shown.
  for (int ranks = 1; ranks <= 3; ++ranks)
    all.push_back({atlas + "/barrack_" + std::to_string(ranks), 280, 184, muster(ranks, cloth)});
  all.push_back({atlas + "/barrackTitle", 200, 42, atlas == "barracks" ? caption(title, 30) : windowTitle(title)});
  return all;
}
