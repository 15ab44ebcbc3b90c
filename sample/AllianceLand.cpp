#include <numbers>

#include "sample/Scenes.h"
#include "sample/art/Frames.h"
#include "sample/art/Noise.h"
#include "sample/art/Scenery.h"
#include "sample/art/Town.h"
#include "sample/art/Yard.h"

// The alliance's land: a fortress on a river island, in morning mist.
namespace {
constexpr double width = 926, height = 531;

constexpr Point square{668, 270};  // where all roads meet
const std::vector<Point> roads[] = {{{647, 197}, {655, 232}, square}, {{370, 239}, {500, 262}, square},
                                    {{831, 165}, {750, 226}, square}, {{872, 246}, {780, 258}, square},
                                    {{763, 332}, {712, 306}, square}, {{561, 384}, {640, 336}, square}};
constexpr Rect buildings[] = {{545, 33, 204, 190},  {831, 166, 95, 112},  {760, 55, 142, 134},
                              {692, 206, 142, 164}, {460, 246, 202, 176}, {270, 108, 180, 160}};

// How far inland a place lies, in pixels; below 0 it is water.
double inland(double x, double y) {
  const double dx = (std::min(x, 760.0) - 640) / 432, dy = (y - 290) / 226, reach = std::hypot(dx, dy);
  return (1 - reach) * 215 + (cloud(x / 74, y / 52, 4, 23) - 0.5) * 118;
}

Colour meadowAt(double x, double y, double inside) {
  const double broad = cloud(x / 70, y / 36, 3, 6), fine = cloud(x / 7, y / 4, 2, 9) - 0.5;
  Colour tone = mix(0x7FAE54, 0xA6C468, smooth(0.4, 0.6, broad));
  tone = mix(tone, fine > 0 ? silk::white : ink::black, std::abs(fine) * 0.22);
  return mix(mix(0xE4D8A0, tone, smooth(2, 9, inside + fine * 6)), silk::white, 0.12 * (1 - smooth(60, 300, y)));
}

Colour waterAt(double x, double y, double out, double fromRock) {
  const double wave = cloud(x / 34, y / 4, 3, 14) - 0.5;
  const Colour tone =
      mix(mix(0x8CD0C0, 0x3E8290, smooth(0, 120, out)), 0xB4D4CC, 0.65 * (1 - smooth(86, 190, y)));  // hazy far away
  const double foam = 1 - smooth(0, 2.2, std::abs(fromRock - 2.5 - wave * 5));
  return mix(mix(tone, wave > 0 ? silk::white : ink::night, std::abs(wave) * 0.3), 0xF4FFF8, foam * 0.7);
}

void island(Canvas& c) {
  constexpr int cliff = 13;
  for (int x = 0; x < c.width(); ++x) {
    int below = 1000;  // the last land above this pixel
    for (int y = 84; y < c.height(); ++y) {
      const double inside = inland(x, y);
      below = inside > 0 ? 0 : below + 1;
      const double stone = cloud(x / 5.0, y / 16.0, 2, 31) - 0.5;
      const Colour tone = !below           ? meadowAt(x, y, inside)
                          : below <= cliff ? mix(0xC8A878, 0x5A4C40, std::clamp(below / 13.0 + stone, 0.0, 1.0))
                                           : waterAt(x, y, -inside, std::min(-inside, below - 13.0));
      c.row(y)[x] = packed(mix(Colour(c.row(y)[x] & 0xFFFFFF), tone, smooth(84, 100, y)));
    }
  }
}

void paving(Canvas& c) {
  for (const auto& [tone, thick] : {std::pair{Colour(0x7A8A4A, 0.6), 21.0}, {Colour(0xCDB684), 16.0}, {Colour(0xE6D4A4), 11.0}})
    for (const auto& road : roads) c.curve(road, false).stroke(tone, thick);
  c.oval(square.x, square.y + 4, 62, 32).fill(0x8A7A58);
  c.oval(square.x, square.y, 60, 31).fill(slanted(0xF0E6CC, 0xCBB68C));
  for (const double ring : {0.36, 0.68, 0.97})
    c.oval(square.x, square.y, 60 * ring, 31 * ring).stroke(Colour(0x8A7450, 0.7), 1.3);
  for (int i = 0; i < 16; ++i) {
    const double angle = i * std::numbers::pi / 8, from = i % 2 ? 0.68 : 0.36;
    const auto at = [&](double reach) {
      return Point{square.x + static_cast<float>(std::cos(angle) * 60 * reach),
                   square.y + static_cast<float>(std::sin(angle) * 31 * reach)};
    };
    c.lines({at(from), at(0.97)}, false).stroke(Colour(0x8A7450, 0.6), 1.1);
  }
}

bool isFree(const Point& p, double room) {
  for (const Rect& b : buildings)
    if (p.x > b.x - room && p.x < b.x + b.w + room && p.y > b.y + b.h * 0.3 && p.y < b.y + b.h + room) return false;
  for (const auto& road : roads)
    for (size_t i = 0; i + 1 < road.size(); ++i)
      for (float t = 0; t <= 1; t += 0.125f) {
        const Point at = road[i] + (road[i + 1] - road[i]) * t;
        if (std::hypot(p.x - at.x, (p.y - at.y) * 1.6) < 15 + room) return false;
      }
  return std::hypot((p.x - square.x) / 74, (p.y - square.y) / 42) > 1 && inland(p.x, p.y) > 9 + room;
}

// What stands between the great buildings, from the far end to the near one.
void village(Canvas& c) {
  std::vector<std::pair<Point, std::function<void()>>> things;
  constexpr Point cottages[] = {{418, 126}, {392, 306}, {360, 342}, {438, 224}, {694, 116}, {700, 196}, {884, 300},
                                {846, 330}, {642, 420}, {690, 444}, {748, 424}, {806, 386}, {396, 410}};
  for (const Point& p : cottages)
    things.push_back({p, [&c, p] {
                        const View v{c, p.x, p.y - 14, 0.95};
                        groundShadow(v, {0, 0, 20, 16, 0, 9}), pavilion(v, {0, 0, 20, 16, 0, 9}, thatched, 1);
                      }});
  Dice dice(11);
  for (int tries = 0; tries < 9000 && things.size() < std::size(cottages) + 150; ++tries) {
    const Point p{static_cast<float>(dice.between(220, width)), static_cast<float>(dice.between(92, height))};
    const double grove = cloud(p.x / 52, p.y / 34, 2, 44), size = dice.between(15, 25) * std::lerp(0.8, 1.1, p.y / height);
    const bool clear = std::ranges::none_of(
        cottages, [&](const Point& at) { return std::abs(p.x - at.x) < 22 && p.y > at.y - 16 && p.y < at.y + 26; });
    if (grove < 0.47 || !clear || !isFree(p, 3)) continue;
    things.push_back({p, [&c, p, size, tries] {
                        const auto leaves = cloud(p.x / 90, p.y / 60, 1, 71) > 0.62 ? yard::Leaves::blossom
                                            : tries % 3                             ? yard::Leaves::green
                                                                                    : yard::Leaves::dark;
                        tries % 4 ? yard::tree({c, p.x, p.y}, {0, 0}, size, leaves, static_cast<uint32_t>(tries))
                                  : yard::pine({c, p.x, p.y}, {0, 0}, size * 1.3);
                      }});
  }
  std::ranges::stable_sort(things, {}, [](const auto& thing) { return thing.first.y; });
  for (const auto& thing : things) thing.second();
}

void boat(Canvas& c, double x, double y, double scale) {
  c.place({.x = x, .y = y, .scale = scale}, [&] {
    c.oval(2, 5, 34, 5).fill(Colour(0x1E4A54, 0.4));
    c.curve({{-34, -9}, {-22, 2}, {0, 6}, {22, 2}, {36, -11}, {20, -5}, {0, -2}, {-20, -4}}).fill(down(0xA8744A, 0x4A2E1E));
    c.curve({{-14, -3}, {-13, -14}, {0, -19}, {13, -14}, {14, -3}, {0, -1}})
        .fill(slanted(0xE0C084, 0x8A6434))
        .stroke(0x4A3020, 1.2);
    for (const float rib : {-7.f, 0.f, 7.f}) c.lines({{rib, -2}, {rib * 0.8f, -17}}, false).stroke(Colour(0x6A4A28, 0.8), 1.2);
  });
}

void jetty(Canvas& c, const Point& from, const Point& until) {
  for (float t = 0; t <= 1; t += 0.2f) {
    const Point p = from + (until - from) * t;
    c.lines({{p.x, p.y - 3}, {p.x, p.y + 9}}, false).stroke(0x4A3020, 3);
  }
  c.lines({from, until}, false).stroke(0x5A3A24, 12).stroke(0xB88A58, 9);
  for (float t = 0; t < 1; t += 0.09f) {
    const Point p = from + (until - from) * t;
    c.lines({{p.x, p.y - 4}, {p.x, p.y + 4}}, false).stroke(Colour(0x5A3A24, 0.7), 1);
  }
}

void land(Canvas& c) {
  c.box(0, 0, width, height).fill(down(0xA8C4C0, 0x8CB4B0, 0x3E8290));
  mountains(c, {.base = 44, .rise = 40, .width = 190, .colour = 0x6E9088, .mist = 0xB8CEC4, .fade = 60, .seed = 8});
  mountains(c, {.base = 74, .rise = 24, .width = 120, .colour = 0x5A8070, .mist = 0xB4D4CC, .fade = 40, .seed = 3});
  island(c), paving(c);
  jetty(c, {226, 250}, {164, 262}), boat(c, 146, 284, 0.9), boat(c, 66, 206, 0.62), boat(c, 92, 372, 1.1);
  village(c);
  drift(c, 92, 46, Colour(0xE8F0E8, 0.5), 4);
  light(c, 180, 40, 300, silk::gold, 0.22);
  vignette(c, 0.3);
  constexpr int tabs = 17;  // reach down to here
  for (int y = 0; y < tabs; ++y) std::fill_n(c.row(y), c.width(), 0);
}

void faded(Canvas& c) {
  for (int y = 0; y < c.height(); ++y) {
    uint32_t* row = c.row(y);
    for (int x = 0; x < c.width(); ++x) {
      const uint32_t p = row[x], grey = ((p >> 16 & 255) * 3 + (p >> 8 & 255) * 6 + (p & 255)) / 11;
      uint32_t out = p & 0xFF000000u;
      for (int shift = 0; shift < 24; shift += 8) out |= ((p >> shift & 255) * 4 + grey * 6) / 10 << shift;
      row[x] = out;
    }
  }
}

struct Building {
  const char* name;
  void (*draw)(Canvas&, int);
  town::Plot plot;
  double scale;
  int width, height;
  const char* words;
};

Draw house(const Building& is, bool open) {
  return [=](Canvas& c) {
    const double foot = c.height() - 30;
    c.place({.x = c.width() / 2.0 * (1 - is.scale), .y = foot - c.height() * is.scale, .scale = is.scale}, [&] {
      is.draw(c, 2);
      if (!open) yard::scaffold(is.plot.on(c), {10, 8, is.plot.width - 20, is.plot.length - 20, 0, 34});
    });
    if (!open) faded(c);
    const double w = textWidth(is.words, Font::title, 19, 2) + 26, middle = c.width() / 2.0;
    c.box(middle - w / 2, foot, w, 28, 5).fill(Colour(0x14201A, 0.86)).stroke(open ? Colour(0x9AB874) : Colour(0x7A7A74), 1.4);
    c.text(is.words, Font::title, 19, middle, foot + 14, 2).fill(open ? silk::gold : silk::shade);
  };
}

void padlock(Canvas& c) {
  lift(c, {.scale = c.width() / 100.0}, 4, [](Canvas& lock) {
    lock.box(30, 12, 40, 50, 20).stroke(0x1E1418, 15).stroke(0x8A949C, 10);
    lock.box(18, 40, 64, 48, 7).fill(slanted(0xE8B86A, 0x5A3414)).stroke(0x1E1418, 3.4);
    lock.disc(50, 58, 7.5).fill(0x1E1418).box(47, 58, 6, 17, 2).fill(0x1E1418);
  });
}
}  // namespace

UiPictures allianceLandPictures() {
  UiPictures all{{"alliance/wordLD", 116, 36, caption("联盟领地", 24, 1)},
                 {"alliance/possession/possessionBG", static_cast<int>(width), static_cast<int>(height), land},
                 {"alliance/possession/unopen", 44, 44, padlock},
                 {"alliance/possession/addPossession", 150, 46, button("获取贡献", Look::red, 22)}};
  constexpr Building buildings[] = {{"meetingHall", town::alliance, {84, 78}, 1.22, 204, 190, "议事厅"},
                                    {"treasury", town::storage, {64, 58}, 0.78, 95, 112, "银库"},
                                    {"barrack", town::barracks, {96, 84}, 0.76, 142, 134, "兵营"},
                                    {"arsenal", town::arsenal, {110, 84}, 0.72, 142, 164, "军备所"},
                                    {"forging", town::forge, {118, 92}, 0.94, 202, 176, "锻造所"},
                                    {"shop", town::market, {80, 66}, 1.2, 180, 160, "奇珍阁"}};
  for (const Building& building : buildings) {
    const std::string name = std::string("alliance/possession/") + building.name;
    all.push_back({name, building.width, building.height, house(building, true)});
    all.push_back({name + "2", building.width, building.height, house(building, false)});
  }
  return all;
}
