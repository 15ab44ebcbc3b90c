#include "sample/Catalogue.h"
#include "sample/Scenes.h"
#include "sample/art/Emblems.h"
#include "sample/art/Frames.h"
#include "sample/art/Gear.h"
#include "sample/art/Headline.h"
#include "sample/art/Noise.h"
#include "sample/art/Scenery.h"
#include "sample/art/Yard.h"

// Plundering: a valley at night, and the cities in it with their lit windows.
namespace {
constexpr Colour accent = Accent::plunder, dark = 0x0C1424, lamp = 0xFFC868;

double riverAt(double y) { return 812 - 196 * smooth(380, 740, y) + 9 * std::sin(y / 37) + 5 * std::sin(y / 13); }

// Fields lie aslant, each with its own crop, and hedges between them.
Colour fieldAt(double x, double y) {
  const double warp = 34 * (cloud(x / 140, y / 90, 2, 3) - 0.5), across = (x + 2 * y) / 92 + warp / 30, deep = (2 * y - x) / 74;
  const int i = static_cast<int>(std::floor(across)), j = static_cast<int>(std::floor(deep));
  const double edge = std::min({across - i, i + 1 - across, deep - j, j + 1 - deep}), kind = lattice(i, j, 7);
  const double furrow = 0.06 * std::sin((kind > 0.5 ? across : deep) * 44);
  const Colour crop = mix(mix(0x2C4A44, 0x5C7C68, kind), 0x8AA08A, furrow + 0.06);
  return mix(mix(0x1C3234, crop, 0.62), crop, smooth(0.01, 0.07, edge));
}

Colour groundAt(double x, double y) {
  const double broad = cloud(x / 110, y / 70, 4, 11), fine = cloud(x / 7, y / 4, 2, 5) - 0.5;
  const double rim = std::min({x, 1138 - x, (768 - y) * 1.3, y * 1.2});
  const Colour wood = mix(0x14262C, 0x22403C, cloud(x / 11, y / 8, 3, 21));
  Colour ground = mix(fieldAt(x, y), wood, smooth(0.5, 0.6, broad));
  ground = mix(wood, ground, smooth(6, 90, rim + 70 * (broad - 0.5)));
  const double bank = std::abs(x - riverAt(y)), width = 17 + 5 * smooth(200, 768, y);
  const Colour water = mix(0x20406A, 0x86A8C8, smooth(0.52, 0.8, cloud(x / 26, y / 5, 3, 2)) * 0.8);
  ground = mix(water, mix(0x0E1C26, ground, smooth(width + 1, width + 7, bank)), smooth(width - 1, width + 1, bank));
  return mix(ground, fine > 0 ? Colour(0xA8C0D0) : Colour(0x060C14), std::abs(fine) * 0.22);
}

void road(Canvas& c, std::initializer_list<Point> points) {
  c.curve(points, false).stroke(Colour(0x0C161C, 0.6), 9).stroke(Colour(0x74867E, 0.75), 5).stroke(Colour(0xA0AEA0, 0.35), 2);
}

void farmstead(Canvas& c, double x, double y, uint32_t seed) {
  const Style style{0x3C4654, 0x2C2630, 0x6A6870, 0x4A5260};
  const View v{c, x, y, 0.62};
  groundShadow(v, {0, 0, 24, 18, 0, 10});
  pavilion(v, {0, 0, 24, 18, 0, 9}, style, 1);
  yard::tree(v, {-8, 12}, 15, yard::Leaves::dark, seed);
  const Point window = v.at({12, 18, 5});
  c.box(window.x - 1.5, window.y - 2, 3.4, 4).fill(lamp);
  light(c, window.x, window.y, 20, lamp, 0.7);
}

void valley(Canvas& c) {
  for (int y = 0; y < c.height(); ++y) {
    uint32_t* line = c.row(y);
    for (int x = 0; x < c.width(); ++x) line[x] = packed(groundAt(x, y));
  }
  road(c, {{0, 300}, {170, 288}, {300, 236}, {450, 220}, {600, 300}, {810, 314}, {940, 260}, {1138, 300}});
  road(c, {{450, 220}, {455, 120}, {520, 0}});
  road(c, {{170, 288}, {190, 440}, {330, 560}, {470, 640}, {700, 650}, {900, 650}, {1138, 600}});
  road(c, {{600, 300}, {560, 440}, {470, 640}, {440, 768}});
  for (const double y : {314.0, 651.0}) {  // bridges
    const double x = riverAt(y);
    c.box(x - 32, y - 7, 64, 14, 4).fill(down(0x9A948C, 0x4A4A50)).stroke(0x0E141C, 1.6);
    for (int i = 0; i < 8; ++i) c.box(x - 30 + i * 8, y - 9, 2.4, 5).fill(0x6A6A70);
  }
  constexpr Point farms[] = {{286, 92},  {552, 84},  {250, 330},  {506, 268}, {1062, 196}, {60, 360},
                             {282, 512}, {548, 540}, {1044, 470}, {110, 640}, {620, 690},  {1010, 120}};
  uint32_t seed = 1;
  for (const Point& farm : farms) farmstead(c, farm.x, farm.y, ++seed);
  for (const double y : {70.0, 420.0, 700.0}) drift(c, y, 60, Colour(0x9AB4D0, 0.13), static_cast<uint32_t>(y));
  c.box(0, 0, c.width(), c.height()).fill(down(Colour(0x0A1430, 0.3), Colour(0x0A1430, 0.06), Colour(0x060A18, 0.36)));
}

// The higher its lord, the more a city has: huts, a hall, walls, a keep.
class City {
 public:
  City(Canvas& c, int kind) : c_(c), kind_(kind), side_((c.width() - 8) / 2.0), v_(c, c.width() / 2.0, c.height() - 6 - side_) {}
  void draw() {
    ground();
    if (kind_ > 2) wall(false);
    homes();
    if (kind_ > 2) wall(true);
    if (kind_ > 1) yard::flag(v_, {side_ * 0.5, side_ - 6}, 22 + kind_ * 4, accent, kind_ > 3 ? "守" : "");
    for (const Point& window : lit_) light(c_, window.x, window.y, 15 + kind_ * 2, lamp, 0.75);
  }

 private:
  Style style(bool great) const {
    constexpr Colour tiles[] = {0x5A5240, 0x4A5260, 0x3A5C7C, 0x3E5A9A, 0x8A6A3A};
    const Colour roof = great ? tiles[kind_ - 1] : kind_ < 2 ? tiles[0] : Colour(0x48505E);
    return {roof, 0x5A3028, 0x98887C, stone, mix(roof, great && kind_ > 3 ? Colour(silk::gold) : Colour(0xA8C0E0), 0.4)};
  }
  void ground() const {
    const Room plot{0, 0, side_, side_, 0, 4};
    groundShadow(v_, plot);
    block(v_, plot, kind_ > 2 ? stone : Colour(0x4A5648));
  }
  void house(double across, double deep, double size, double high, int storeys, bool great = false) {
    const Room room{across * side_, deep * side_, size, size * 0.8, 4, high};
    groundShadow(v_, room);
    pavilion(v_, room, style(great), storeys);
    const Point window = v_.at({room.across + size * 0.3, room.deep + room.length, 4 + high * 0.5});
    c_.box(window.x - 2, window.y - 3, 4.6, 6).fill(lamp);
    lit_.push_back(window);
  }
  void homes() {
    const double hut = 15 + kind_;
    house(0.12, 0.14, hut, 9, 1);
    if (kind_ > 1) house(0.7, 0.12, hut, 9, 1);
    if (kind_ > 1) house(0.12, 0.68, hut, 9, 1);
    if (kind_ == 1) house(0.58, 0.3, hut + 5, 11, 1), yard::tree(v_, {side_ * 0.2, side_ * 0.8, 4}, 17, yard::Leaves::dark, 4);
    if (kind_ > 1) house(0.34, 0.32, 24 + kind_ * 4.0, 12 + kind_, kind_ > 4 ? 3 : kind_ > 2 ? 2 : 1, true);
    if (kind_ > 3) house(0.72, 0.7, hut, 9, 1);
  }
  // The far walls first, the near ones once all within stands.
  void wall(bool near) {
    const double high = 8 + 3 * kind_, thick = 6, at = near ? side_ - thick : 0;
    for (const Room& room : {Room{0, at, side_, thick, 4, high}, Room{at, 0, thick, side_, 4, high}})
      battlement(v_, room, {.first = 2, .pitch = 9, .wide = 5, .high = 3}, stone);
    if (!near) return;
    v_.leftWall({side_ * 0.5 - 8, side_, 4}, [&] { c_.box(0, -14, 15, 14, 7).fill(0x1A1218).stroke(0xA8B0BC, 1.4); });
    lit_.push_back(v_.at({side_ * 0.5, side_, 10}));
    const double tower = 12 + kind_;
    for (const auto& [a, d] : {std::pair{0.0, side_ - tower}, {side_ - tower, 0.0}, {side_ - tower, side_ - tower}}) {
      block(v_, {a, d, tower, tower, 4, high + 4}, stone);
      if (kind_ > 3) pavilion(v_, {a + 1, d + 1, tower - 2, tower - 2, high + 8, 7}, style(kind_ > 4), 1);
    }
  }

  static constexpr Colour stone = 0x707C90;
  Canvas& c_;
  int kind_;
  double side_;
  View v_;
  std::vector<Point> lit_;
};

Draw city(int kind) {
  return [kind](Canvas& c) { City(c, kind).draw(); };
}

void nameBg(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(0, 0, w, h, 4).fill(down(mix(accent, silk::white, 0.12), mix(accent, ink::black, 0.45)));
  c.box(2, 2, 38, h - 4, 3).fill(Colour(0x0A1220, 0.7));
  emboss(c, bronzeMetal, 1, [&](Canvas& rim) { rim.box(1, 1, w - 2, h - 2, 4).stroke(ink::black, 2); });
}

void coin(Canvas& c, double x, double y) {
  c.disc(x, y, 10).fill(sheen(silverMetal)).stroke(gear::outline, 1.6);
  c.box(x - 3, y - 3, 6, 6).fill(0x2A3038);
}

void changeBatch(Canvas& c) {
  const double w = c.width();
  button("", Look::jade)(c);
  lettering(c, "换一批", 25, w / 2, 22, silk::white, 3);
  c.box(16, 39, w - 32, 27, 8).fill(Colour(0x0A1816, 0.6));
  coin(c, 34, 52.5);
}

void ownStrength(Canvas& c) {
  const double w = c.width(), h = c.height();
  ribbon(mix(accent, ink::black, 0.5), 0.95)(c);
  lettering(c, "战斗力", 25, w * 0.3, h / 2, gilded(), 3);
}

void arming(Canvas& c) {
  medallion(c, c.width() / 2.0, 42, 40, accent, emblem::warBanner);
  lettering(c, "布 防", 24, c.width() / 2.0, 82, gilded());
}

void portraitGround(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(0, 0, w, h, 8).fill(slanted(mix(accent, silk::white, 0.15), mix(accent, ink::black, 0.6)));
  emboss(c, goldMetal, 1.4, [&](Canvas& rim) { rim.box(2, 2, w - 4, h - 4, 7).stroke(ink::black, 3.4); });
}
}  // namespace

UiPictures plunderPictures() {
  const Colour soft = mix(accent, ink::black, 0.5);
  return {{"pvpMatch/pvpMap", 1138, 768, valley},
          {"pvpMatch/build_1", 128, 104, city(1)},
          {"pvpMatch/build_2", 150, 124, city(2)},
          {"pvpMatch/build_3", 174, 146, city(3)},
          {"pvpMatch/build_4", 194, 164, city(4)},
          {"pvpMatch/build_5", 204, 170, city(5)},
          {"pvpMatch/nameBg", 196, 30, nameBg},
          {"pvpMatch/gray_bg", 24, 24, panel(dark, mix(accent, silk::white, 0.2), 4, 0.86)},
          {"pvpMatch/tron", 128, 68, stamp("已攻破", 0xB8281A)},
          {"pvpMatch/changeBatch", 164, 74, changeBatch},
          {"pvpMatch/fighting_bg", 300, 50, ownStrength},
          {"pvpMatch/armingBtn", 88, 98, arming},
          {"pvpMatchInfo/info_title", headlineWidth(4), 44, headline(emblem::house, "敌城情报")},
          {"pvpMatchInfo/headBigBg", 116, 112, panel(dark, mix(accent, silk::white, 0.2), 8, 0.9)},
          {"pvpMatchInfo/headBg", 96, 96, portraitGround},
          {"pvpMatchInfo/pvpLine", 720, 6, divider()},
          {"pvpMatchInfo/campTitleBG", 200, 32, ribbon(soft, 0.95)},
          {"pvpMatchInfo/pvpBtn", 160, 62, button("掠 夺", Look::red, 28)}};
}
