#include "sample/Catalogue.h"
#include "sample/Scenes.h"
#include "sample/art/Fade.h"
#include "sample/art/Frames.h"
#include "sample/art/Gear.h"
#include "sample/art/Headline.h"
#include "sample/art/Noise.h"
#include "sample/art/Portrait.h"
#include "sample/art/Scenery.h"

// Exploring: a gorge by torchlight, and who waits there.
namespace {
constexpr double pitch = 139.6, middle = 68.5;  // of the openings, as the window places them
constexpr Colour wallLit = 0x5E7472, wallDark = 0x10201F;

void torch(Canvas& c, double x, double y, uint32_t seed) {
  c.lines({{static_cast<float>(x - 2.5), static_cast<float>(y)},
           {static_cast<float>(x + 2.5), static_cast<float>(y)},
           {static_cast<float>(x + 1.6), static_cast<float>(y + 44)},
           {static_cast<float>(x - 1.6), static_cast<float>(y + 44)}})
      .fill(across({{0, 0x9A6A3E}, {1, 0x3A2212}}))
      .stroke(gear::outline, 1.4);
  c.box(x - 7, y - 2, 14, 8, 2).fill(sheen(bronzeMetal)).stroke(gear::outline, 1.4);
  flame(c, x, y, 24, seed, 5);
}

// Cut off by the darkness above; below lies the sand of the dry river.
void gorge(Canvas& c) {
  const double w = c.width(), h = c.height(), sand = 343;
  c.box(0, 0, w, h, 6).clipped([&] {
    sky(c, 0x071013, 0x123036, Accent::explore, 150);
    mountains(c, {58, 74, 210, mix(Accent::explore, ink::night, 0.5), 0x1C4448, 190, 31});
    mountains(c, {96, 62, 130, 0x2E4A4A, 0x142524, 250, 8});
    for (int i = 0; i < 26; ++i) {  // clefts down the wall
      Dice dice(i + 3);
      const float x = static_cast<float>(dice.between(0, w)), y = static_cast<float>(dice.between(90, 200));
      c.brush({{x, y},
               {x + static_cast<float>(dice.between(-12, 12)), y + 50},
               {x + static_cast<float>(dice.between(-9, 9)), y + 108}},
              dice.between(2, 5), wallDark.alpha(0.6), 0.4, 0.1);
    }
    for (int i = 0; i < 5; ++i) torch(c, middle + (i + 0.5) * pitch, 142 + i % 2 * 10, static_cast<uint32_t>(i + 2));
    c.box(0, 286, w, sand - 286)
        .fill(Paint(Paint::linear, {{0, Colour(0x060B0C, 0)}, {0.25, Colour(0x060B0C, 0.86)}, {1, 0x0A1011}}));
    c.box(0, sand, w, h - sand).fill(down(0xE6D6AC, 0xC6AE7E));
    Dice dice(77);
    for (int i = 0; i < 240; ++i)
      c.oval(dice.between(0, w), dice.between(sand + 3, h), dice.between(0.8, 2.6), dice.between(0.5, 1.3))
          .fill(Colour(i % 3 ? 0x9A8458 : 0xFFF4D4, 0.5));
    std::vector<Point> shore{{0, static_cast<float>(sand - 8)}};
    for (int x = 0; x <= static_cast<int>(w); x += 12)
      shore.push_back({static_cast<float>(x), static_cast<float>(sand + 3 * cloud(x / 40.0, 2, 3, 5) - 1)});
    shore.push_back({static_cast<float>(w), static_cast<float>(sand - 8)});
    c.lines(shore).fill(0x0A1011);
  });
  emboss(c, bronzeMetal, 1.4, [&](Canvas& rim) { rim.box(2, 2, w - 4, h - 4, 6).stroke(ink::black, 3.4); });
}

// A cave between boulders, darker the deeper one looks.
void opening(Canvas& c) {
  const float w = c.width(), h = c.height(), foot = h - 4;
  const std::vector<Point> rim{{13, foot},         {11, h * 0.74f},     {9, h * 0.54f},      {12, h * 0.36f},
                               {22, h * 0.2f},     {38, h * 0.1f},      {w / 2, h * 0.075f}, {w - 36, h * 0.1f},
                               {w - 21, h * 0.2f}, {w - 12, h * 0.37f}, {w - 9, h * 0.55f},  {w - 12, h * 0.75f},
                               {w - 13, foot}};
  c.curve(rim).fill(Paint(Paint::radial, {{0, 0x1F545B}, {0.5, 0x0E262B}, {1, 0x04090B}}));
  Dice dice(19);
  for (size_t place = 0; place < 2 * rim.size() - 1; ++place) {
    const Point at = (rim[place / 2] + rim[(place + 1) / 2]) * 0.5f;
    std::vector<Point> stone;
    const double size = dice.between(7.5, 10.5), turn = dice.between(0, 1);
    for (int i = 0; i < 7; ++i) {
      const double angle = (i + turn) * 0.8976, reach = size * dice.between(0.78, 1.12);
      stone.push_back({std::clamp(at.x + static_cast<float>(std::cos(angle) * reach), 3.f, w - 3),
                       std::min(at.y + static_cast<float>(std::sin(angle) * reach * 1.15), foot)});
    }
    c.curve(stone).fill(slanted(mix(wallLit, silk::sand, dice.between(0, 0.3)), 0x1E302F)).stroke(gear::outline, 1.8);
  }
}

void mask(Sitter& s) {  // it leaves only the eyes free
  s.shape({{-54, 8}, {-28, 14}, {0, 10}, {28, 14}, {54, 8}, {50, 52}, {30, 82}, {0, 92}, {-30, 82}, {-50, 52}},
          slanted(0x4A2A2A, 0x180C0E));
  for (const float y : {28.f, 48.f, 66.f})
    s.to.brush({{-44 + y * 0.2f, y}, {0, y + 8}, {44 - y * 0.2f, y}}, 2.4, Colour(0x0C0606, 0.7), 0.3, 0.3);
}

constexpr Hero pedlar{0,
                      headgear::strawHat,
                      beard::goatee,
                      dress::tunic,
                      weapon::lantern,
                      {0x8A6A42, 0xC89A5A},
                      {Eyes::narrow, Brows::arched, Nose::broad, 0.6, -0.8},
                      {.age = 0.7, .skin = 0xD8A478, .turn = 12}};
constexpr Hero rider{0,
                     headgear::hood,
                     beard::shaven,
                     dress::caped,
                     weapon::sabre,
                     {0x3A2E3A, 0x8A2A22, ironMetal},
                     {Eyes::narrow, Brows::rising, Nose::straight, 0.6, 0.9},
                     {.turn = -12, .mark = mask}};

// Only so much of him as an opening shows; his feet are lost in the dark.
Draw waiting(const Hero& hero) {
  return [&hero](Canvas& c) {
    Canvas whole(512, 512);
    drawFigure(whole, hero);
    const double w = c.width(), h = c.height();
    c.box(0, 0, w, h).clipped([&] { c.place({.x = w / 2 - 243 * 0.94, .y = -52, .scale = 0.94}, [&] { c.put(whole); }); });
    fade(c, [=](double x, double y) {
      const double arch = std::hypot((x - w / 2) / (w / 2), std::min(0.0, y / (h * 0.45) - 1));
      return (1 - smooth(0.6, 0.82, arch)) * smooth(0, 90, h - 1 - y);
    });
  };
}

Draw news(const char* words, const Colour& cloth) {
  return [=](Canvas& c) {
    sash(c, c.height() / 2.0, 46, cloth);
    lettering(c, words, 30, c.width() / 2.0, c.height() / 2.0, gilded(), 5);
  };
}
}  // namespace

UiPictures explorationPictures() {
  return {{"explore/title", headlineWidth(2), 44, headline(gear::compass, "探险")},
          {"explore/gorge", 835, 400, gorge},
          {"explore/slot", 107, 232, opening},
          {"explore/icon_SpecialLevel", 380, 64, news("发现隐藏关卡", 0xA82F1E)},
          {"explore/icon_SpecialFunc", 380, 64, news("发现神秘商人", 0x1E5A60)},
          {"explore/btn_buy", 98, 44, button("购 买", Look::jade, 21)},
          {"explore/btn_explore", 152, 64, button("探 险", Look::red, 29)}};
}

FilePictures wildernessPictures() {
  return {{"citizen/people_400", "people_400", 190, 372, waiting(pedlar)},
          {"citizen/people_403", "people_403", 190, 372, waiting(rider)}};
}
