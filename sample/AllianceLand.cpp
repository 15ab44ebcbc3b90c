#include "sample/Scenes.h"
#include "sample/art/Frames.h"
#include "sample/art/Noise.h"
#include "sample/art/Scenery.h"
#include "sample/art/Town.h"
#include "sample/art/Yard.h"

// The alliance's land: a fortress on a river island, in morning mist.
namespace {
constexpr double width = 926, height = 514;

void trees(const View& v) {
  Dice dice(11);
  constexpr Point groves[] = {{250, 290}, {420, 90},  {640, 120}, {880, 130}, {612, 300},
                              {860, 400}, {700, 450}, {330, 420}, {400, 300}};
  for (const Point& grove : groves) {
    for (int i = 0; i < 4; ++i) {
      const double x = grove.x + dice.between(-26, 26), y = grove.y + dice.between(-12, 12);
      const View here{v.to, x, y};
      i % 3 ? yard::tree(here, {0, 0}, dice.between(16, 24), yard::Leaves::green, static_cast<uint32_t>(i + 3))
            : yard::pine(here, {0, 0}, dice.between(20, 28));
    }
  }
}

void land(Canvas& c) {
  c.box(0, 0, width, height).fill(down(0xA8C4C0, 0x5E8E96, 0x2E5A68));
  mountains(c, {.base = 44, .rise = 40, .width = 190, .colour = 0x6E9088, .mist = 0xB8CEC4, .fade = 60, .seed = 8});
  mountains(c, {.base = 74, .rise = 24, .width = 120, .colour = 0x5A8070, .mist = 0xA8C4B8, .fade = 50, .seed = 3});
  for (int i = 0; i < 26; ++i) {  // ripples on the open water
    const double x = 18 + i * 61 % 230, y = 150 + i * 37 % 350;
    c.oval(x, y, 20 + i % 4 * 7, 1.2).fill(Colour(0xE8F4F0, 0.28));
  }
  const std::initializer_list<Point> shore{{214, 250}, {262, 170}, {380, 96},  {540, 62},  {760, 60},  {940, 90},
                                           {960, 320}, {930, 470}, {720, 506}, {500, 498}, {330, 450}, {236, 350}};
  c.place({.y = 16}, [&] { c.curve(shore).fill(Colour(0x16343E, 0.5)); });
  c.place({.y = 9}, [&] { c.curve(shore).fill(down(0x8A7A5E, 0x4E4636)); });
  c.curve(shore).fill(slanted(0x9AB874, 0x5E8450)).stroke(Colour(0xD8CCA0, 0.9), 5);
  for (const auto& road : {std::vector<Point>{{572, 180}, {590, 230}, {600, 270}},
                           {{340, 235}, {470, 276}, {600, 270}},
                           {{783, 146}, {700, 222}, {600, 270}},
                           {{862, 238}, {740, 262}, {600, 270}},
                           {{729, 318}, {664, 300}, {600, 270}},
                           {{523, 386}, {572, 330}, {600, 270}}})
    c.curve(road, false).stroke(0xA8946A, 18).stroke(0xD8C496, 13);
  trees({c, 0, 0});
  drift(c, 96, 60, Colour(0xE8F0E8, 0.5), 4);
  drift(c, 470, 70, Colour(0xD8E8E4, 0.35), 9);
  light(c, 180, 40, 300, silk::gold, 0.22);
  vignette(c, 0.35);
}

void greyed(Canvas& c) {
  for (int y = 0; y < c.height(); ++y) {
    uint32_t* row = c.row(y);
    for (int x = 0; x < c.width(); ++x) {
      const uint32_t p = row[x], tone = ((p >> 16 & 255) * 3 + (p >> 8 & 255) * 6 + (p & 255)) / 12;
      row[x] = (p & 0xFF000000u) | tone << 16 | tone << 8 | tone;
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
    if (!open) greyed(c);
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
  UiPictures all{{"alliance/wordLMLD", 116, 36, caption("联盟领地", 24, 1)},
                 {"alliance/possession/possessionBG", static_cast<int>(width), static_cast<int>(height), land},
                 {"alliance/possession/unopen", 44, 44, padlock},
                 {"alliance/possession/addPossession", 150, 46, button("获取贡献", Look::red, 22)}};
  constexpr Building buildings[] = {{"meetingHall", town::alliance, {84, 78}, 1.22, 204, 190, "议事厅"},
                                    {"treasury", town::storage, {64, 58}, 0.86, 110, 112, "银库"},
                                    {"barrack", town::barracks, {96, 84}, 0.76, 142, 134, "兵营"},
                                    {"arsenal", town::arsenal, {110, 84}, 0.72, 142, 164, "兵工院"},
                                    {"forging", town::forge, {118, 92}, 0.94, 202, 176, "锻造所"},
                                    {"shop", town::market, {80, 66}, 1.2, 180, 160, "奇珍阁"}};
  for (const Building& building : buildings) {
    const std::string name = std::string("alliance/possession/") + building.name;
    all.push_back({name, building.width, building.height, house(building, true)});
    all.push_back({name + "2", building.width, building.height, house(building, false)});
  }
  return all;
}
