#include "sample/art/Icons.h"

#include <map>
#include <numbers>
#include <stdexcept>

#include "sample/art/Relief.h"

namespace {
const Colour line(0x1A100C, 0.9);

// All icons are drawn on 100 × 100.
using Draw100 = void (*)(Canvas&);

void silver(Canvas& c) {
  c.curve({{14, 44}, {30, 58}, {50, 62}, {70, 58}, {86, 44}, {92, 52}, {82, 76}, {62, 86}, {38, 86}, {18, 76}, {8, 52}})
      .fill(Paint(Paint::linear, {{0, 0xFFFFFF}, {0.4, 0xC6D0D6}, {1, 0x66747E}}, 70))
      .stroke(line, 4);
  c.oval(50, 48, 24, 20).fill(Paint(Paint::linear, {{0, 0xFFFFFF}, {0.5, 0xD2DADE}, {1, 0x8A98A2}}, 70)).stroke(line, 4);
  c.curve({{16, 50}, {34, 66}, {50, 69}, {66, 66}, {84, 50}}, false).stroke(Colour(0x4A5860, 0.6), 3);
  c.oval(42, 40, 8, 5, -25).fill(Colour(0xFFFFFF, 0.9));
}

void grain(Canvas& c) {
  c.curve({{34, 30}, {66, 30}, {84, 56}, {86, 80}, {68, 92}, {32, 92}, {14, 80}, {16, 56}})
      .fill(Paint(Paint::linear, {{0, 0xF0D8A0}, {0.5, 0xCDA465}, {1, 0x7E5A30}}, 60))
      .stroke(line, 4);
  c.curve({{30, 28}, {26, 12}, {42, 16}, {50, 10}, {60, 16}, {74, 12}, {70, 28}, {50, 33}})
      .fill(down(0xF7E6BC, 0xC09A60))
      .stroke(line, 4);
  c.brush({{30, 29}, {50, 35}, {70, 29}}, 7, lacquer::vermilion, 1, 1);
  c.disc(50, 62, 20).fill(0xA3301F).stroke(0x5A1A14, 2.5);
  c.text("粮", Font::title, 27, 50, 62).fill(0xFFE9B0);
}

void facets(Canvas& c, const Colour& light, const Colour& mid, const Colour& deep) {
  c.lines({{28, 18}, {72, 18}, {94, 42}, {50, 92}, {6, 42}}).fill(mid).stroke(line, 5);
  c.lines({{28, 18}, {36, 42}, {6, 42}}).fill(mix(light, silk::white, 0.4));
  c.lines({{28, 18}, {72, 18}, {64, 42}, {36, 42}}).fill(mix(light, Colour(0xFFFFFF), 0.6));
  c.lines({{72, 18}, {94, 42}, {64, 42}}).fill(light);
  c.lines({{6, 42}, {36, 42}, {50, 92}}).fill(mid);
  c.lines({{36, 42}, {64, 42}, {50, 92}}).fill(mix(mid, light, 0.55));
  c.lines({{64, 42}, {94, 42}, {50, 92}}).fill(deep);
  c.lines({{28, 18}, {72, 18}, {94, 42}, {50, 92}, {6, 42}}).stroke(Colour(0xFFFFFF, 0.35), 1.5);
}
void diamond(Canvas& c) { facets(c, 0x9FEAFF, 0x3FB4E4, 0x1A6CB0); }
void jewel(Canvas& c) {
  c.disc(50, 52, 40).fill(round(0xFFB0A0, 0x8A1420)).stroke(line, 4);
  c.disc(50, 52, 33).fill(Paint(Paint::linear, {{0, 0xFF8C78}, {0.5, 0xD0303C}, {1, 0x74101E}}, 60));
  c.oval(38, 36, 12, 7, -30).fill(Colour(0xFFFFFF, 0.8));
  c.disc(50, 52, 38).stroke(bronze::light, 5);
}

void medal(Canvas& c) {
  c.lines({{30, 6}, {48, 6}, {58, 44}, {40, 50}}).fill(lacquer::vermilion).stroke(line, 3);
  c.lines({{70, 6}, {52, 6}, {42, 44}, {60, 50}}).fill(0x9C2A1C).stroke(line, 3);
  c.disc(50, 64, 30).fill(Paint(Paint::linear, {{0, 0xFFF3B8}, {0.45, 0xEDB446}, {1, 0x93601A}}, 60)).stroke(line, 4);
  c.disc(50, 64, 21).stroke(0x8A5A1A, 2.5);
  c.text("望", Font::title, 27, 50, 64).fill(0x6A3A10);
}

void blades(Canvas& c) {
  for (const bool right : {false, true})
    c.place({.x = 50, .y = 50, .turn = right ? 42.0 : -42.0}, [&] {
      c.lines({{-7, 22}, {-7, -36}, {0, -50}, {7, -36}, {7, 22}})
          .fill(across({{0, 0xFFFFFF}, {0.5, 0xB4C0C8}, {0.51, 0x7E8C96}, {1, 0x5A6872}}))
          .stroke(line, 3.5);
      c.box(-17, 20, 34, 8, 4).fill(down(0xFFDF8C, 0xA06A1E)).stroke(line, 3);
      c.box(-4.5, 28, 9, 18, 3).fill(lacquer::vermilion).stroke(line, 3);
      c.disc(0, 48, 5.5).fill(0xE0A63C).stroke(line, 2.5);
    });
}

// A command token of metal or jade with its sign.
template <uint32_t high, uint32_t low, uint32_t ink_>
void token(Canvas& c, const char* sign) {
  c.lines({{50, 4}, {70, 14}, {84, 16}, {82, 78}, {50, 97}, {18, 78}, {16, 16}, {30, 14}})
      .fill(Paint(Paint::linear, {{0, mix(high, silk::white, 0.55)}, {0.35, high}, {1, low}}, 60))
      .stroke(line, 4.5);
  c.lines({{50, 14}, {66, 22}, {75, 24}, {73, 72}, {50, 86}, {27, 72}, {25, 24}, {34, 22}}).stroke(Colour(ink_, 0.7), 2.5);
  c.text(sign, Font::title, 44, 50, 51).fill(ink_);
}
constexpr auto bronzeToken = token<0xE0B25A, 0x7A4E1E, 0x4A240C>;
constexpr auto jadeToken = token<0x7CC8A4, 0x2A6A54, 0x0E3A2C>;
constexpr auto redToken = token<0xD4553C, 0x6E1A12, 0xFFE2A0>;
constexpr auto blueToken = token<0x6FA8D8, 0x27506E, 0xF4F8FF>;

void orb(Canvas& c, const Colour& light, const Colour& mid, const Colour& deep) {
  c.disc(50, 52, 46).fill(Paint(Paint::radial, {{0, mid.alpha(0.7)}, {0.7, mid.alpha(0.35)}, {1, mid.alpha(0)}}));
  c.curve({{50, 6}, {60, 28}, {80, 40}, {82, 66}, {64, 88}, {36, 88}, {18, 66}, {24, 42}, {40, 34}})
      .fill(down(light, mid, deep))
      .stroke(line, 3.5);
  c.curve({{50, 40}, {62, 56}, {60, 74}, {48, 80}, {36, 70}, {40, 54}}).fill(down(0xFFFFFF, light));
}

void ore(Canvas& c, const Colour& light, const Colour& mid, const Colour& deep) {
  const auto bar = [&](double x, double y) {
    c.place({.x = x, .y = y}, [&] {
      c.lines({{0, 16}, {12, 0}, {44, 0}, {54, 16}, {54, 34}, {0, 34}}).fill(mid).stroke(line, 4);
      c.lines({{0, 16}, {12, 0}, {44, 0}, {54, 16}}).fill(light);
      c.lines({{0, 16}, {54, 16}, {54, 34}, {0, 34}}).fill(down(mid, deep)).stroke(line, 2.5);
    });
  };
  bar(23, 14), bar(2, 50), bar(45, 50);
}

void crate(Canvas& c) {
  c.lines({{8, 36}, {50, 18}, {92, 36}, {50, 54}}).fill(0xD9A765).stroke(line, 4);
  c.lines({{8, 36}, {50, 54}, {50, 94}, {8, 74}}).fill(down(0xB07A40, 0x7A4E26)).stroke(line, 4);
  c.lines({{92, 36}, {50, 54}, {50, 94}, {92, 74}}).fill(down(0x8A5A2E, 0x54341A)).stroke(line, 4);
  c.lines({{22, 30}, {64, 48}, {64, 88}}, false).lines({{78, 30}, {36, 48}, {36, 88}}, false).stroke(0xA3301F, 5);
}

void helmet(Canvas& c) {
  c.brush({{50, 16}, {66, 2}, {86, 14}, {92, 40}}, 13, lacquer::vermilion, 0.5);
  c.curve({{14, 62}, {14, 40}, {30, 20}, {50, 14}, {70, 20}, {86, 40}, {86, 62}, {50, 56}})
      .fill(Paint(Paint::linear, {{0, 0xE8F0F2}, {0.5, 0x8A99A2}, {1, 0x43525B}}, 60))
      .stroke(line, 4);
  c.curve({{12, 60}, {50, 53}, {88, 60}, {90, 72}, {78, 92}, {70, 72}, {50, 68}, {30, 72}, {22, 92}, {10, 72}})
      .fill(down(0xF0C468, 0x8A5A20))
      .stroke(line, 4);
}

void scroll(Canvas& c) {
  c.box(20, 16, 60, 68).fill(across({{0, 0xCDB68A}, {0.3, 0xF4ECD9}, {1, 0xCDB68A}})).stroke(line, 4);
  for (const double y : {10.0, 78.0}) c.box(10, y, 80, 13, 6).fill(down(0xD8563A, 0x6E1A12)).stroke(line, 4);
  c.text("经", Font::brush, 42, 50, 50).fill(0x2A1C17);
}

void flag(Canvas& c) {
  c.lines({{22, 6}, {22, 96}}, false).stroke(line, 9).stroke(0xA87C3C, 4.5);
  c.curve({{25, 12}, {52, 8}, {90, 16}, {80, 38}, {90, 62}, {54, 56}, {25, 62}})
      .fill(slanted(0xD8563A, 0x7E1E14))
      .stroke(line, 4);
  c.text("盟", Font::title, 34, 54, 36).fill(0xFFE2A0);
}

void coins(Canvas& c) {
  for (int i = 0; i < 3; ++i) {
    const double x = 36 + i * 14, y = 66 - i * 16;
    c.disc(x, y, 27).fill(Paint(Paint::linear, {{0, 0xFFF3B8}, {0.45, 0xEDB446}, {1, 0x93601A}}, 60)).stroke(line, 4);
    c.box(x - 7, y - 7, 14, 14).fill(0x6A4010).stroke(0xFFE9A0, 2);
  }
}

void star(Canvas& c, const Colour& lit, const Colour& deep) {
  std::vector<Point> points;
  for (int i = 0; i < 10; ++i) {
    const double angle = (i * 36 - 90) * std::numbers::pi / 180, reach = i % 2 ? 21 : 48;
    points.push_back({static_cast<float>(50 + reach * std::cos(angle)), static_cast<float>(53 + reach * std::sin(angle))});
  }
  c.lines(points).fill(down(lit, deep)).stroke(line, 4.5);
  for (int i = 0; i < 10; i += 2) c.lines({{50, 53}, points[i], points[i + 1]}).fill(Colour(0xFFFFFF, 0.28));
}

const std::map<std::string, Draw100>& icons() {
  static const std::map<std::string, Draw100> all{
      {"gold", diamond},
      {"coin", silver},
      {"food", grain},
      {"goods", crate},
      {"item", crate},
      {"barracks", helmet},
      {"exp", scroll},
      {"medal", medal},
      {"fight", blades},
      {"gem", jewel},
      {"will", [](Canvas& c) { redToken(c, "点"); }},
      {"refresh", [](Canvas& c) { blueToken(c, "刷"); }},
      {"advance", [](Canvas& c) { bronzeToken(c, "进"); }},
      {"feat", [](Canvas& c) { bronzeToken(c, "勋"); }},
      {"challenge", [](Canvas& c) { redToken(c, "战"); }},
      {"contri", [](Canvas& c) { jadeToken(c, "功"); }},
      {"contribute", [](Canvas& c) { jadeToken(c, "功"); }},
      {"append", [](Canvas& c) { orb(c, 0xC8FFE8, 0x4EC49A, 0x1A6A5A); }},
      {"godSoul", [](Canvas& c) { orb(c, 0xF2D8FF, 0xB06ADC, 0x54248A); }},
      {"copy_star", [](Canvas& c) { star(c, 0xFFF0A8, 0xE08A1E); }},
      {"materials", [](Canvas& c) { ore(c, 0xE8B87A, 0xA8733A, 0x5A3818); }},
      {"mate", [](Canvas& c) { ore(c, 0xE4EEF2, 0x8FA0AA, 0x43525B); }},
      {"star", [](Canvas& c) { star(c, 0xFFF0A8, 0xE08A1E); }},
      {"alliance", flag},
      {"money", coins},
  };
  return all;
}
}  // namespace

std::vector<std::string> iconWords() {
  std::vector<std::string> words;
  for (const auto& [word, draw] : icons()) words.push_back(word);
  return words;
}

Draw icon(const std::string& word) {
  const auto found = icons().find(word);
  if (found == icons().end()) throw std::runtime_error("no icon is called " + word);
  return [draw = found->second](Canvas& c) {
    const double size = std::min(c.width(), c.height());
    lift(c, {.x = (c.width() - size) / 2 + 1, .y = (c.height() - size) / 2, .scale = (size - 2) / 100}, 1, draw);
  };
}
